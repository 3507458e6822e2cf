using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Granny;

/// <summary>A spotted skirt, lined and closed about the legs, since cats look at it from below.</summary>
internal static class GrannySkirt
{
    /// <summary>The blend shape in which it falls over her knees to her shins.</summary>
    public const string Seated = nameof(Seated);

    private const int Pleats = 10;
    private const int Gathers = 30;

    private static readonly Trunk Cloth = new(0.85f, (0.27f, 0.275f), (0.45f, 0.262f), (0.6f, 0.245f), (0.72f, 0.2f));

    private static Colour Plum => Colour.Lerp(Palette.Plum, Palette.Navy, 0.35f);

    /// <summary>Add it before anything else.</summary>
    /// <param name="seat">How she sits.</param>
    public static SkinnedModel AddSkirt(this SkinnedModel model, Pose seat)
    {
        var skinning = model.SkirtSkinning;
        model.Add(Cloth.Whole(columns: 4 * Pleats, rows: 12, Fold), Plum, skinning).Add(Lining(), Shade, skinning);
        for (var frill = 0; frill < 3 * Pleats; frill++)
            model.Add(
                Blob(0.062f, 0.045f, 0.022f, sides: 6)
                    .Turned(y: frill * 12)
                    .At(Cloth.At(frill * 12, Cloth.Bottom, Fold(frill * 12, Cloth.Bottom) - 0.004f)),
                Palette.Cream,
                skinning
            );
        for (var row = 0; row < 4; row++)
        {
            for (var spot = 0; spot < Pleats; spot++)
            {
                var (degrees, y) = ((spot + row % 2 / 2f) * 360 / Pleats, 0.345f + row * 0.08f);
                model.Add(
                    Cloth.Stick(Dome(0.017f, sides: 8).Scaled(1, 0.4f, 1), degrees, y, Fold(degrees, y)),
                    Palette.Cream,
                    skinning
                );
            }
        }
        return model.Drape(Seated, seat, OverKnees(model, seat));
    }

    private static float Fold(float degrees, float y) =>
        0.011f * MathF.Cos(degrees * Pleats * Scalar.DegToRad) * Scalar.InverseLerp(Cloth.Top, Cloth.Bottom, y);

    /// <summary>
    /// A vault from the hem up, higher than the eyes of a cat that bolts between her feet. It is gathered at the hem, and
    /// smooth where the legs come through.
    /// </summary>
    private static Shape Lining() =>
        Sheet(
            2 * Gathers,
            6,
            (u, v) =>
            {
                const float Height = 0.2f;
                var (sin, cos) = float.SinCos(v * MathF.PI / 2);
                var gather = 0.014f * v * v * v * MathF.Cos(u * Gathers * MathF.Tau);
                var rim = Cloth.At(-360 * u, Cloth.Bottom, -0.006f);
                return (rim * MathF.Sqrt(sin)).WithY(
                    Cloth.Bottom + 0.01f + Height * MathF.Sqrt(MathF.Max(cos, 0)) + gather
                );
            }
        );

    private static Colour Shade(Vector3 point) =>
        Plum.Darker(0.22f + 0.1f * MathF.Cos(MathF.Atan2(point.X, -point.Z) * Gathers));

    /// <summary>A sleeve for both legs: from the waist along the thighs, then down the shins.</summary>
    private static Func<Vector3, Vector3> OverKnees(SkinnedModel model, Pose seat)
    {
        var (waist, hip) = (Posed(Hips, new(0, Cloth.Top, 0)), Posed(RightUpperLeg, model.Skeleton[RightUpperLeg]));
        var (knee, ankle) = (
            Posed(RightLowerLeg, model.Skeleton[RightLowerLeg]),
            Posed(RightFoot, model.Skeleton[RightFoot])
        );
        (float Along, Vector3 Middle, float Width, float Depth)[] sections =
        [
            (0, waist, 0.2f, 0.15f),
            (0.16f, Vector3.Lerp(waist, hip, 0.6f), 0.235f, 0.19f),
            (0.26f, hip + new Vector3(0, 0.01f, 0.05f), 0.235f, 0.15f),
            (0.42f, Vector3.Lerp(hip, knee, 0.6f), 0.225f, 0.105f),
            (0.62f, knee + new Vector3(0, 0, 0.015f), 0.22f, 0.1f),
            (1, Vector3.Lerp(knee, ankle, 0.6f), 0.2f, 0.095f),
            (1.1f, Vector3.Lerp(knee, ankle, 0.72f), 0.2f, 0.095f),
        ];
        var height = Along(section => section.Middle.Y);
        var ahead = Along(section => section.Middle.Z);
        var width = Along(section => section.Width);
        var depth = Along(section => section.Depth);

        return point =>
        {
            const float Step = 0.02f;
            var along = (Cloth.Top - point.Y) / (Cloth.Top - Cloth.Bottom);
            var (side, front) = (Cloth.At(90, point.Y).X, Cloth.At(0, point.Y).Z);
            var (across, forward) = (point.X / side, point.Z / front);
            var (from, to) = (along - Step, along + Step);
            var course = new Vector2(
                height.Evaluate(to) - height.Evaluate(from),
                ahead.Evaluate(to) - ahead.Evaluate(from)
            ).Normalized;
            var lift = Squared(forward, across) * depth.Evaluate(along);
            return new Vector3(
                Squared(across, forward) * width.Evaluate(along),
                height.Evaluate(along) + course.Y * lift,
                ahead.Evaluate(along) - course.X * lift
            );
        };

        Vector3 Posed(string bone, Vector3 point) => seat.MotionOf(bone, model.Skeleton).MultiplyPoint(point).WithX(0);

        Curve Along(Func<(float Along, Vector3 Middle, float Width, float Depth), float> value) =>
            Curve.Smooth([.. sections.Select(section => (section.Along, value(section)))]);
    }

    /// <summary>One side of a point on a disc, pushed out towards the square round it: two legs are no cylinder.</summary>
    private static float Squared(float value, float other)
    {
        var radius = MathF.Sqrt(value * value + other * other);
        return radius < 1e-4f ? 0 : MathF.CopySign(MathF.Pow(MathF.Abs(value) / radius, 0.75f) * radius, value);
    }
}
