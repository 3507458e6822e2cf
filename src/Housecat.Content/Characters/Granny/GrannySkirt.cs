using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Granny;

/// <summary>
/// A spotted skirt over long bloomers, lined and closed about the legs, since cats look at it from below.
/// </summary>
internal static class GrannySkirt
{
    private const int Pleats = 10;
    private const int Gathers = 22;
    private const int Frills = 26;
    private const float SpotRows = 5.5f;

    /// <summary>Metres above the hem.</summary>
    private const float VaultHeight = 0.2f;

    private static readonly Trunk Cloth = new(0.85f, (0.27f, 0.275f), (0.45f, 0.262f), (0.6f, 0.245f), (0.72f, 0.2f));

    public static readonly ClothNet Net = new(Cloth, spread: 180, columns: 14, rows: 8)
    {
        Legs = (0.095f, 0.085f, 0.06f),
        Belly = (new(0, 0.69f, 0), new(0.18f, 0.15f, 0.15f)),
        Lap = OverKnees(),
    };

    private static Skeleton Bones => GrannyFigure.Skeleton;

    private static Colour Plum => Colour.Lerp(Palette.Plum, Palette.Navy, 0.35f);

    /// <summary>The room it takes up when she stands.</summary>
    public static Mesh Bell() => new Model().Add(Cloth.Whole(columns: 8, rows: 1), Colour.White).ToMesh();

    /// <summary>Add it before anything else.</summary>
    public static SkinnedModel AddSkirt(this SkinnedModel model)
    {
        var skinning = model.Tied(Net);
        model
            .Add(
                // The lace would cut through a row of spots at the hem.
                Cloth.Whole(columns: 4 * Pleats, rows: 10, Fold).Mapped(uv => uv + Vector2.UnitY * (0.2f / SpotRows)),
                Plum,
                skinning,
                Fabric.Spotted(2 * Pleats, SpotRows)
            )
            .Add(Lining(), Shade, Stretched)
            // All of it goes where the hem goes, or it would be torn off wherever that turns a corner.
            .Add(
                Frill().TwoSided(),
                Palette.Cream,
                point => skinning(point.WithY(Cloth.Bottom)),
                Fabric.Eyelets(Frills, 1)
            );
        AddBloomers(model);
        return model;

        // From the hem to midway between front and back.
        BoneWeight Stretched(Vector3 point)
        {
            var (front, back) = (
                new Vector3(0, Cloth.Bottom + VaultHeight / 2, 1),
                new Vector3(0, Cloth.Bottom + VaultHeight / 2, -1)
            );
            // Just above the hem, the lower two of the four knots carry it all.
            var hem = skinning(point.WithY(Cloth.Bottom + 0.0001f));
            var rim = new Vector2(point.X, point.Z / Cloth.Depth).Length() / Cloth.At(90, Cloth.Bottom).X;
            var (share, rest) = (MathF.Min(rim, 1), (1 - MathF.Min(rim, 1)) / 2);
            return new BoneWeight(
                new Vector4(hem.Weights.Z * share, hem.Weights.W * share, rest, rest),
                hem.Bone2,
                hem.Bone3,
                skinning(front).Dominant.Bone,
                skinning(back).Dominant.Bone
            );
        }
    }

    /// <summary>
    /// For what is worn over the skirt's top: it lies on the skirt however she bends, and moves with the trunk above
    /// that.
    /// </summary>
    public static Skinning OverSkirt(this SkinnedModel model)
    {
        const float Above = 0.04f;

        // It follows what it lies on further down, or the hem would sink into the crease of a lap.
        const float Reach = 1.5f;
        var (trunk, skirt) = (model.TrunkSkinning, model.Tied(Net));
        return point =>
        {
            if (point.Y <= Cloth.Top)
                return skirt(point.WithY(float.Lerp(Cloth.Top, point.Y, Reach)));

            var (body, cloth) = (trunk(point), skirt(point.WithY(Cloth.Top)));
            var share = Scalar.InverseLerp(Cloth.Top + Above, Cloth.Top, point.Y);
            return new BoneWeight(
                new Vector4(
                    body.Weights.X * (1 - share),
                    body.Weights.Y * (1 - share),
                    cloth.Weights.X * share,
                    cloth.Weights.Y * share
                ),
                body.Bone0,
                body.Bone1,
                cloth.Bone0,
                cloth.Bone1
            );
        };
    }

    /// <summary>However she falls, there is nothing but cloth above her shins.</summary>
    private static void AddBloomers(SkinnedModel model)
    {
        var (hip, knee, ankle) = (Bones[RightUpperLeg], Bones[RightLowerLeg], Bones[RightFoot]);
        var end = Vector3.Lerp(knee, ankle, 0.2f);
        var cloth = Plum.Darker(0.25f);
        model
            .Add(Blob(0.35f, 0.27f, 0.29f, sides: 12).At(y: 0.69f), cloth, Hips)
            .AddBoth(
                Tube(
                    [hip, knee, end],
                    Curve.Smooth((0, 0.09f), (0.7f, 0.084f), (0.88f, 0.084f), (1, 0.068f)).Evaluate,
                    steps: 4,
                    sides: 12
                ),
                cloth,
                model.LegSkinning
            )
            .AddBoth(
                Lathe([(0.064f, -0.019f), (0.083f, 0), (0.064f, 0.019f)], sides: 14).At(end),
                Plum,
                RightLowerLeg,
                Fabric.Ribbed(30)
            );
    }

    private static float Fold(float degrees, float y) =>
        0.011f * MathF.Cos(degrees * Pleats * Scalar.DegToRad) * Scalar.InverseLerp(Cloth.Top, Cloth.Bottom, y);

    /// <summary>Lace in waves along the hem, with a scalloped edge.</summary>
    private static Shape Frill()
    {
        const float Height = 0.038f;
        return Sheet(
            5 * Frills,
            1,
            (u, v) =>
            {
                var (degrees, along) = (180 - 360 * u, u * Frills % 1);
                var scallop = MathF.Sqrt(MathF.Max(4 * along * (1 - along), 0));
                var y = Cloth.Bottom + 0.01f - Height * (1 - v) * (0.72f + 0.28f * scallop);

                // The further it stood off, the more it would be torn from the hem on a lap.
                var lift = Fold(degrees, Cloth.Bottom) + 0.005f + 0.0025f * (1 - v) * (2 * scallop - 1);
                return Cloth.At(degrees, Cloth.Bottom, lift).WithY(y);
            }
        );
    }

    /// <summary>
    /// A vault from the hem up, higher than the eyes of a cat that bolts between her feet. It is gathered at the hem,
    /// and smooth where the legs come through.
    /// </summary>
    private static Shape Lining() =>
        Sheet(
            2 * Gathers,
            6,
            (u, v) =>
            {
                var (sin, cos) = float.SinCos(v * MathF.PI / 2);
                var gather = 0.014f * v * v * v * MathF.Min(4 * (1 - v), 1) * MathF.Cos(u * Gathers * MathF.Tau);
                var rim = Cloth.At(-360 * u, Cloth.Bottom, -0.006f);
                return (rim * MathF.Sqrt(sin)).WithY(
                    Cloth.Bottom + 0.01f + VaultHeight * MathF.Sqrt(MathF.Max(cos, 0)) + gather
                );
            }
        );

    private static Colour Shade(Vector3 point) =>
        Plum.Darker(0.22f + 0.1f * MathF.Cos(MathF.Atan2(point.X, -point.Z) * Gathers));

    /// <summary>A sleeve for both legs: from the waist along the thighs, then down the shins.</summary>
    private static Func<Vector3, Vector3> OverKnees()
    {
        var motions = Bones.Bones.Select(bone => GrannyClips.OnSeat.MotionOf(bone.Name, Bones)).ToArray();
        var bending = new SkinnedModel(Bones).SkirtSkinning;
        var (waist, hip) = (Posed(Hips, new(0, Cloth.Top, 0)), Posed(RightUpperLeg, Bones[RightUpperLeg]));
        var (knee, ankle) = (Posed(RightLowerLeg, Bones[RightLowerLeg]), Posed(RightFoot, Bones[RightFoot]));
        (float Along, Vector3 Middle, float Width, float Depth)[] sections =
        [
            (0, waist, 0.2f, 0.15f),
            (0.16f, Vector3.Lerp(waist, hip, 0.6f), 0.235f, 0.155f),
            (0.26f, hip + new Vector3(0, 0.01f, 0.05f), 0.235f, 0.115f),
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
            var weight = bending(point);
            var motion = Enumerable
                .Range(0, 4)
                .Aggregate(new Matrix4x4(), (sum, slot) => sum + motions[weight.BoneAt(slot)] * weight.Weights[slot]);
            Matrix4x4.Invert(motion, out var back);
            return back.MultiplyPoint(Worn(point));
        };

        Vector3 Worn(Vector3 point)
        {
            const float Step = 0.02f;
            const float Tucked = 0.43f;
            var along = (Cloth.Top - point.Y) / (Cloth.Top - Cloth.Bottom);
            var (side, front) = (Cloth.At(90, point.Y).X, Cloth.At(0, point.Y).Z);
            var (across, forward) = (point.X / side, point.Z / front);
            var (from, to) = (along - Step, along + Step);
            var course = new Vector2(
                height.Evaluate(to) - height.Evaluate(from),
                ahead.Evaluate(to) - ahead.Evaluate(from)
            ).Normalized;
            // Behind the shins there is hardly room before the seat.
            var room =
                forward < 0
                    ? float.Lerp(1, Tucked, Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.65f, 0.88f, along)))
                    : 1;
            var lift = Squared(forward, across) * depth.Evaluate(along) * room;
            return new Vector3(
                Squared(across, forward) * width.Evaluate(along),
                height.Evaluate(along) + course.Y * lift,
                ahead.Evaluate(along) - course.X * lift
            );
        }

        Vector3 Posed(string bone, Vector3 point) => motions[Bones.IndexOf(bone)].MultiplyPoint(point).WithX(0);

        Curve Along(Func<(float Along, Vector3 Middle, float Width, float Depth), float> value) =>
            Curve.Smooth([.. sections.Select(section => (section.Along, value(section)))]);
    }

    /// <summary>
    /// One side of a point on a disc, pushed out towards the square round it: two legs are no cylinder.
    /// </summary>
    private static float Squared(float value, float other)
    {
        var radius = MathF.Sqrt(value * value + other * other);
        return radius < 1e-4f ? 0 : MathF.CopySign(MathF.Pow(MathF.Abs(value) / radius, 0.75f) * radius, value);
    }
}
