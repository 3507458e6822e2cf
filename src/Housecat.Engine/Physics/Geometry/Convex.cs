using Housecat.Engine.Maths;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>
/// Any convex solid: a hull, or a box grown by a radius. A sphere is such a box with no size, and a capsule one with
/// only a height. A hull is scaled by <see cref="Extents"/>.
/// </summary>
internal readonly record struct Convex(Frame Frame, Vector3 Extents, float Radius, Hull? Hull = null) : ISupportMappable
{
    /// <summary>Colliders may shrink to nothing, but the solver needs some volume.</summary>
    private const float SmallestExtent = 0.001f;

    /// <summary>Of a capsule: the upper end is a disc of the same radius and height, not half a ball.</summary>
    public bool HasFlatTop { get; init; }

    private bool IsPlain => Hull is null && !HasFlatTop;

    public static Convex Box(Frame frame, Vector3 extents) =>
        new(frame, Vector3.Max(Vector3.Abs(extents), new(SmallestExtent)), 0f);

    public static Convex Sphere(Vector3 centre, float radius) => Capsule(new(centre, Quaternion.Identity), 0f, radius);

    /// <summary>Along Y. <paramref name="reach"/> is from its centre to the centre of either end.</summary>
    public static Convex Capsule(Frame frame, float reach, float radius) =>
        new(frame, new(0f, MathF.Max(0f, reach), 0f), MathF.Max(radius, SmallestExtent));

    public static Convex OfHull(Frame frame, Hull hull, Vector3 scale) =>
        new(frame, Vector3.CopySign(Vector3.Max(Vector3.Abs(scale), new(SmallestExtent)), scale), 0f, hull);

    public Convex Shifted(Vector3 offset) => this with { Frame = Frame with { Position = Frame.Position + offset } };

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        var isTurned = Frame.Rotation.W != 1f;
        if (isTurned)
            towards = Frame.Rotation.Inverted * towards;

        var point = Hull is null ? Vector3.CopySign(Extents, towards) : Hull.Furthest(towards * Extents) * Extents;
        if (HasFlatTop && towards.Y >= 0f)
            point += towards.WithY(0f).Normalized * Radius + Vector3.Up * Radius;
        else if (Radius > 0f && towards.Length() is > 0f and var length)
            point += towards * (Radius / length);
        result = Frame.Position + (isTurned ? Frame.Rotation * point : point);
    }

    public void GetCenter(out JVector point) => point = Hull is null ? Frame.Position : Frame * (Hull.Middle * Extents);

    /// <summary>The axis-aligned box around it, when it is carried by <paramref name="carrier"/>.</summary>
    public Bounds BoundsIn(Frame carrier) => BoxIn(carrier).Bounds;

    /// <summary>The box around it along its own axes.</summary>
    public TurnedBox BoxIn(Frame carrier)
    {
        var frame = carrier * Frame;
        if (Hull is not null)
            return new(
                frame with
                {
                    Position = frame.Position + frame.Rotation * (Hull.Bounds.Centre * Extents),
                },
                Extents * Hull.Bounds.Extents,
                0f
            );

        // The rim of a tilted disc reaches further out than a ball would.
        return HasFlatTop ? new(frame, Extents + new Vector3(Radius), 0f) : new(frame, Extents, Radius);
    }

    /// <summary>The point itself, if it is inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        if (!IsPlain)
            return NarrowPhase.Distance(
                this,
                SupportPrimitives.CreatePoint(),
                JQuaternion.Identity,
                point,
                out var onHull,
                out _,
                out _,
                out _
            )
                ? onHull
                : point;

        var local = Frame.Rotation.Inverted * (point - Frame.Position);
        var core = Vector3.Clamp(local, -Extents, Extents);
        var distance = Vector3.Distance(local, core);
        return distance <= Radius ? point : Frame * (core + (local - core) * (Radius / distance));
    }

    /// <summary>A ray that starts inside does not hit. <paramref name="direction"/> has length 1.</summary>
    public bool Raycast(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        if (!IsPlain)
        {
            var isHit = NarrowPhase.RayCast(this, origin, direction, out distance, out var onHull);
            normal = onHull;
            return isHit && distance > 0f;
        }

        var toLocal = Frame.Rotation.Inverted;
        origin = toLocal * (origin - Frame.Position);
        direction = toLocal * direction;
        var hits =
            Radius > 0f
                ? RayTests.Capsule(origin, direction, Extents.Y, Radius, out distance, out normal)
                : RayTests.Box(origin, direction, Extents, out distance, out normal);
        normal = Frame.Rotation * normal;
        return hits;
    }
}
