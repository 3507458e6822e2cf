/*
 * Gives the mass properties of a convex solid at a density of one, so that volume stands in for
 * mass. Of takes them from the hull or from the box or capsule formula, in the solid's own axes,
 * and then carries them into its frame. Because the results share one origin, a compound body is
 * their plain sum.
 */
using Housecat.Engine.Maths;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>The volume of a solid and its first and second moments about the origin. Solids add up.</summary>
internal readonly record struct MassShape(float Volume, Vector3 Moment, JSymmetricMatrix Inertia)
{
    public Vector3 Centre => Moment / Volume;

    public static MassShape Of(in Convex solid)
    {
        var own = solid.Hull?.Weigh(solid.Extents) ?? (solid.Radius > 0f ? OfCapsule(solid) : OfBox(solid.Extents));
        var centre = solid.Frame * own.Centre;
        // The parallel axis theorem holds from the centre of mass only, so the inertia is moved
        // there, turned, and then moved out to the new centre.
        var turned = Tensor.Turned(own.InertiaAboutCentre(), solid.Frame.Rotation);
        return new(own.Volume, centre * own.Volume, turned + Tensor.OfPoint(centre) * own.Volume);
    }

    public static MassShape operator +(MassShape a, MassShape b) =>
        new(a.Volume + b.Volume, a.Moment + b.Moment, a.Inertia + b.Inertia);

    public JSymmetricMatrix InertiaAboutCentre() => Inertia - Tensor.OfPoint(Centre) * Volume;

    private static MassShape OfBox(Vector3 extents)
    {
        var volume = 8f * extents.X * extents.Y * extents.Z;
        var squares = extents * extents;
        // Each axis gets the squares of the other two: extents of 1 give a volume of 8 and moments
        // of 8 / 3 * 2 = 5.33.
        return Centred(volume, (new Vector3(Vector3.Sum(squares)) - squares) * (volume / 3f));
    }

    private static MassShape OfCapsule(in Convex capsule)
    {
        var (radius, length) = (capsule.Radius, 2f * capsule.Extents.Y);
        var square = radius * radius;
        var (tube, ends) = (MathF.PI * square * length, 4f / 3f * MathF.PI * square * radius);
        var along = (tube * 0.5f + ends * 0.4f) * square;
        // Half a ball has its centre 3/8 of the radius beyond the tube's end, hence the last term.
        // At length 0 both moments become 0.4 * ends * square, those of a ball.
        var across =
            tube * (length * length / 12f + square / 4f)
            + ends * (0.4f * square + length * length / 4f + 0.375f * length * radius);
        return Centred(tube + ends, new Vector3(across).WithY(along));
    }

    private static MassShape Centred(float volume, Vector3 moments) =>
        new(volume, Vector3.Zero, JSymmetricMatrix.CreateScale(moments));
}
