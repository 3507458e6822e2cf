using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>
/// Trousers in one piece, since a cat looks straight at the seat of them. The right half is made, from its hem up to
/// the waist; the left one is its mirror image.
/// </summary>
/// <param name="hips">What they cover above the legs.</param>
/// <param name="legs">Heights and radii in metres, from the hem up.</param>
public sealed class Trousers(Skeleton bones, Trunk hips, float waist, params (float Y, float Radius)[] legs)
{
    private const int Inside = 2;

    /// <summary>Metres either side of the knee over which the cloth passes from one bone to the next.</summary>
    private const float KneeBlend = 0.1f;

    /// <summary>Metres from one fold to the next.</summary>
    private const float FoldLength = 0.038f;

    /// <summary>Metres from the middle of a leg, or of the body, beyond which there is no cloth.</summary>
    private const float Reach = 0.5f;

    private readonly Curve _radius = Curve.Smooth(legs);

    /// <summary>Metres over which the legs run into the hips.</summary>
    public float Blend { get; init; } = 0.08f;

    /// <summary>Columns round the outside of a leg.</summary>
    public int Outside { get; init; } = 12;

    /// <summary>Metres by which stout cloth lies in folds, behind the knees and over the hems.</summary>
    public float Folds { get; init; }

    /// <summary>Whether boots hide the hems, which then need no folds.</summary>
    public bool IsInBoots { get; init; }

    private Vector3 Hip => bones[RightUpperLeg];

    private Vector3 Knee => bones[RightLowerLeg];

    private float Hem => legs[0].Y;

    /// <summary>Heights at which the cloth has a row of points.</summary>
    private float[] Rings =>
        [
            .. Folds > 0 && !IsInBoots
                ? Enumerable.Range(0, 12).Select(step => Hem + step * FoldLength / 4)
                : [Hem, float.Lerp(Hem, Knee.Y, 0.5f)],
            .. Folds > 0 && !IsInBoots ? Enumerable.Range(-8, 17).Select(step => Knee.Y + step * KneeBlend / 8)
            : Folds > 0 ? Enumerable.Range(-5, 11).Select(step => Knee.Y + step * KneeBlend / 5)
            : Enumerable.Range(-3, 7).Select(step => Knee.Y + step * KneeBlend / 3),
            float.Lerp(Knee.Y + KneeBlend, hips.Bottom - 0.03f, 0.5f),
            .. new[] { -0.03f, 0, 0.025f, 0.055f }.Select(above => hips.Bottom + above),
            .. new[] { 0.33f, 0.67f, 1 }.Select(share => float.Lerp(hips.Bottom + 0.055f, waist, share)),
        ];

    public Shape RightHalf()
    {
        var rings = Rings;
        var seams = Array.ConvertAll(rings, y => (Front: SeamAt(y, 1), Back: SeamAt(y, -1)));
        var builder = new ShapeBuilder();
        return builder.Grid(Outside + Inside, rings.Length - 1, Point).ToShape();

        // Round the half from the seam behind, past the side, to the seam in front, and back between the legs.
        int Point(int column, int ring)
        {
            var (y, (front, back)) = (rings[ring], seams[ring]);
            var degrees =
                column <= Outside
                    ? float.Lerp(360 - back, -front, (float)column / Outside)
                    : float.Lerp(-front, -back, (float)(column - Outside) / Inside);
            var place = At(degrees, y);
            return builder.Add(
                place,
                Outwards(place),
                new((float)column / (Outside + Inside), Scalar.InverseLerp(Hem, waist, y))
            );
        }
    }

    /// <summary>On the right leg.</summary>
    /// <param name="degrees">From the front round to the right, as seen from the middle of the leg.</param>
    /// <param name="lift">Metres off the cloth.</param>
    public Vector3 At(float degrees, float y, float lift = 0)
    {
        var (sin, cos) = float.SinCos(degrees * Scalar.DegToRad);
        var (middle, way) = (MiddleAt(y), new Vector3(sin, 0, cos));
        var toSeam = way.X < 0 ? MathF.Min(middle.X / -way.X, Reach) : Reach;
        return middle + way * (DistanceAlong(middle, way, toSeam) + lift);
    }

    /// <summary>
    /// A piece of cloth on the right half, so many degrees to either side at its bottom and at its top.
    /// </summary>
    public Shape Panel(
        float degrees,
        (float Y, float Spread) bottom,
        (float Y, float Spread) top,
        float lift = 0.004f
    ) =>
        Sheet(
            4,
            5,
            (u, v) =>
                At(
                    degrees + float.Lerp(bottom.Spread, top.Spread, v) * (1 - 2 * u),
                    float.Lerp(bottom.Y, top.Y, v),
                    lift
                )
        );

    /// <summary>Two pieces of cloth lapped over each other down the right leg, and sewn twice.</summary>
    /// <param name="width">Metres.</param>
    public Shape Seam(float degrees, float top, float width = 0.013f)
    {
        float[] rings = [.. Rings.Where(y => y < top), top];
        var builder = new ShapeBuilder();
        return builder.Grid(2, rings.Length - 1, Point).ToShape();

        int Point(int column, int ring)
        {
            var y = rings[ring];
            var across = (1 - column) * width / 2 / _radius.Evaluate(y) / Scalar.DegToRad;
            var place = At(degrees + across, y, column == 1 ? 0.0022f : 0.0006f);
            return builder.Add(place, Outwards(place), new((y - Hem) / (waist - Hem), column == 1 ? 0.5f : 0));
        }
    }

    /// <summary>The end of the right leg, turned up.</summary>
    /// <param name="height">Metres.</param>
    public Shape TurnUp(float height, float thickness = 0.011f)
    {
        (float Y, float Lift)[] profile =
        [
            (0.004f, -0.006f),
            (0, 0),
            (0.002f, thickness * 0.8f),
            (0.008f, thickness),
            (height - 0.005f, thickness * 1.15f),
            (height, thickness * 0.8f),
            (height - 0.001f, -0.002f),
        ];
        return Sheet(
                Outside + 6,
                profile.Length - 1,
                (u, v) =>
                {
                    var (y, lift) = Along(v);
                    return At(180 - 360 * u, Hem - height / 3 + y, lift);
                }
            )
            .Mapped(uv => new(uv.X, Along(uv.Y).Y / height));

        (float Y, float Lift) Along(float v)
        {
            var at = v * (profile.Length - 1);
            var row = Math.Min((int)at, profile.Length - 2);
            var (from, to) = (profile[row], profile[row + 1]);
            return (float.Lerp(from.Y, to.Y, at - row), float.Lerp(from.Lift, to.Lift, at - row));
        }
    }

    /// <summary>Paler where knees have worn it, and darker in its folds.</summary>
    public Func<Vector3, Colour> Worn(Colour cloth) =>
        point =>
        {
            var knee = Vector3.Distance(point, At(0, Knee.Y)) / 0.13f;
            return Colour.Lerp(
                Colour.Lerp(cloth, cloth.Darker(0.32f), Scalar.Clamp01(-FoldAt(point) / Folds)),
                cloth.Lighter(0.22f),
                Scalar.SmoothStep(1, 0, knee)
            );
        };

    /// <summary>A square patch with round corners at the height of the knee.</summary>
    public Shape KneePatch(float size) =>
        // In as many rings as the cloth below, which would show through it on a bent knee.
        Lathe(
                [
                    (size, -0.0012f),
                    (size * 0.94f, 0.002f),
                    .. Enumerable.Range(1, 5).Select(ring => (size * (0.94f - 0.188f * ring), 0.0032f)),
                ],
                sides: 24
            )
            .Warped(point =>
            {
                var way = point.XZ.Normalized;
                var corner = MathF.Pow(MathF.Pow(way.X, 4) + MathF.Pow(way.Y, 4) + 1e-6f, -0.25f);
                var degrees = point.X * corner / _radius.Evaluate(Knee.Y) / Scalar.DegToRad;
                return At(degrees, Knee.Y - point.Z * corner, point.Y);
            });

    /// <summary>Thighs rise before the hips, and the seat stays behind.</summary>
    public Skinning Skinning(Skinning trunk) =>
        point =>
        {
            const float Slant = 0.45f;
            var (hip, crotch) = (Hip.Y + Slant * point.Z, hips.Bottom);
            var leg =
                Scalar.SmoothStep(0, 1, Scalar.InverseLerp(hip + 0.04f, hip - 0.1f, point.Y))
                * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(waist, waist - 0.12f, point.Y));
            var own = Scalar.SmoothStep(
                0,
                1,
                MathF.Max(0.5f + point.X / (0.6f * Hip.X), Scalar.InverseLerp(crotch + 0.01f, crotch - 0.02f, point.Y))
            );
            var shin = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(Knee.Y + KneeBlend, Knee.Y - KneeBlend, point.Y));
            if (shin > 0)
                return BoneWeight.Between(bones.IndexOf(RightUpperLeg), bones.IndexOf(RightLowerLeg), shin);

            var body = trunk(point);
            return new BoneWeight(
                new Vector4(body.Weights.X * (1 - leg), body.Weights.Y * (1 - leg), leg * own, leg * (1 - own)),
                body.Bone0,
                body.Bone1,
                bones.IndexOf(RightUpperLeg),
                bones.IndexOf(LeftUpperLeg)
            );
        };

    /// <summary>
    /// Degrees to the left at which the middle of the front, or of the back, is seen from the middle of the leg.
    /// </summary>
    private float SeamAt(float y, int side)
    {
        const float Least = 0.045f;
        var depth = DistanceAlong(new(0, y, 0), Vector3.Forward * side, Reach);
        var middle = MiddleAt(y);
        return MathF.Atan2(middle.X, side * MathF.Max(depth, Least) - middle.Z) / Scalar.DegToRad;
    }

    /// <summary>Metres from a point inside to the cloth, up to a limit.</summary>
    private float DistanceAlong(Vector3 from, Vector3 way, float limit)
    {
        const int Rounds = 13;
        if (DistanceTo(from + way * limit) <= 0)
            return limit;

        var (near, far) = (0f, limit);
        for (var round = 0; round < Rounds; round++)
        {
            var half = (near + far) / 2;
            (near, far) = DistanceTo(from + way * half) > 0 ? (near, half) : (half, far);
        }
        return near;
    }

    private Vector3 MiddleAt(float y)
    {
        var foot = bones[RightFoot];
        var middle =
            y < Knee.Y
                ? Vector3.Lerp(foot, Knee, Scalar.InverseLerp(foot.Y, Knee.Y, y))
                : Vector3.Lerp(Knee, Hip, Scalar.InverseLerp(Knee.Y, Hip.Y, y));
        return middle.WithY(y);
    }

    private Vector3 Outwards(Vector3 at)
    {
        const float Step = 0.004f;
        return new Vector3(Slope(Vector3.UnitX), Slope(Vector3.UnitY), Slope(Vector3.UnitZ)).Normalized;

        float Slope(Vector3 way) => DistanceTo(at + way * Step) - DistanceTo(at - way * Step);
    }

    /// <summary>From the cloth, negative inside it.</summary>
    private float DistanceTo(Vector3 at)
    {
        var right = FromLeg(at);
        return Melt(Melt(right, FromLeg(at.WithX(-at.X)), 0.02f), FromHips(at), Blend);
    }

    private float FromLeg(Vector3 at)
    {
        var middle = MiddleAt(MathF.Min(at.Y, Hip.Y));
        return Vector3.Distance(at, at.Y > Hip.Y ? middle : middle.WithY(at.Y))
            - _radius.Evaluate(MathF.Min(at.Y, Hip.Y))
            - (Folds > 0 ? FoldAt(at) : 0);
    }

    /// <summary>How far the cloth stands out there, or falls in.</summary>
    private float FoldAt(Vector3 at)
    {
        var way = (at - MiddleAt(MathF.Min(at.Y, Hip.Y))).XZ.Normalized;
        var slant = 0.3f * way.X + 0.22f * way.X * way.Y;
        var overHem = IsInBoots
            ? 0
            : Scalar.SmoothStep(0, 1, Scalar.InverseLerp(Hem + 0.12f, Hem + 0.04f, at.Y))
                * float.CosPi(2 * ((at.Y - Hem) / FoldLength + slant));
        var behindKnee =
            Scalar.SmoothStep(0, 1, 1 - MathF.Abs(at.Y - Knee.Y) / 0.085f)
            * Scalar.Clamp01(0.25f - way.Y)
            * float.CosPi(2 * ((at.Y - Knee.Y) / (FoldLength * 1.2f) + slant * 0.6f));
        return Folds * (overHem + behindKnee);
    }

    private float FromHips(Vector3 at)
    {
        var across = at.XZ.Length();
        if (at.Y < hips.Bottom)
            return new Vector2(across, hips.Bottom - at.Y).Length();
        var degrees = MathF.Atan2(at.X, at.Z / hips.Depth) / Scalar.DegToRad;
        return across - hips.At(degrees, at.Y).XZ.Length();
    }
}
