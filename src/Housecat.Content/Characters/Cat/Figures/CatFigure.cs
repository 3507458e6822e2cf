using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Props;

/// <summary>The player's cat as others see it: a big-headed ginger tabby with a white bib and socks. It faces +Z.</summary>
internal static class CatFigure
{
    public const int TailBones = 4;

    private static readonly Colour Stripe = Colour.Hex(0xD2762F);
    private static readonly Colour Bib = Colour.Hex(0xFFF1DC);

    public static Skeleton Bones { get; } =
        new AnimalProportions
        {
            LegHeight = 0.17f,
            BodyLength = 0.24f,
            Width = 0.09f,
            NeckLength = 0.1f,
            HeadSize = 0.18f,
            TailLength = 0.3f,
            TailBones = TailBones,
        }.ToSkeleton();

    /// <summary>The middle of the head, from its bone.</summary>
    public static Vector3 Face => new(0, 0.035f, 0.005f);

    /// <summary>From the middle of the head.</summary>
    private static Vector3 Eye => new(0.039f, 0.014f, 0.066f);

    /// <summary>The first blend shape opens the mouth, and the second shuts the eyes.</summary>
    public static Mesh ToMesh() =>
        Build(mouth: 0, lids: 0).ToMesh("Cat", ("Mouth", Build(mouth: 1, lids: 0)), ("Eyes", Build(mouth: 0, lids: 1)));

    /// <summary>Both pupils, about the middle of the head.</summary>
    public static Model Pupils() =>
        new Model()
            .Add(Blob(0.022f, 0.038f, 0.014f).At(-0.001f, 0, 0.01f).Turned(y: 20).At(Eye).Paired(), Palette.Ink)
            .Add(Sphere(0.0045f).At(Eye + new Vector3(0.006f, 0.009f, 0.016f)).Paired(), Colour.White)
            .Floating();

    private static SkinnedModel Build(float mouth, float lids)
    {
        var cat = new SkinnedModel(Bones);
        AddTrunk(cat);
        AddLeg(cat, RightUpperArm, RightLowerArm, RightHand, thigh: 0.031f);
        AddLeg(cat, RightUpperLeg, RightLowerLeg, RightFoot, thigh: 0.045f);
        AddTail(cat);
        AddHead(cat);
        AddExpression(cat, mouth, lids);
        return cat;
    }

    private static Colour Tabby(float along) =>
        Colour.Lerp(Palette.Ginger, Stripe, Scalar.InverseLerp(0.1f, 0.6f, MathF.Sin(along * 125)));

    private static void AddTrunk(SkinnedModel cat)
    {
        const int Rings = 30;
        const float HalfLength = 0.18f;

        var spine = Bones[Spine].Y - 0.012f;
        var profile = Enumerable
            .Range(0, Rings + 1)
            .Select(ring => ring * 2f / Rings - 1)
            .Select(t => (0.074f * MathF.Pow(1 - MathF.Pow(t * t, 2), 0.5f), t * HalfLength));
        cat.Add(Lathe([.. profile], sides: 14).Turned(x: 90).At(y: spine), Coat, cat.Lengthwise(Hips, Spine, Chest))
            .Add(Rod(Bones[Neck] - new Vector3(0, 0.01f, 0.02f), Bones[Head], 0.056f, 0.05f), Palette.Ginger, Neck)
            .Add(Blob(0.095f, 0.13f, 0.08f).At(Bones[Neck] + new Vector3(0, -0.005f, 0.028f)), Bib, Neck);

        Colour Coat(Vector3 point) =>
            Colour.Lerp(Tabby(point.Z), Bib, Scalar.InverseLerp(spine - 0.025f, spine - 0.06f, point.Y));
    }

    private static void AddLeg(SkinnedModel cat, string upper, string lower, string foot, float thigh)
    {
        var (knee, ankle) = (Bones[lower], Bones[foot]);
        var skinning = cat.ByHeight((foot, ankle.Y), (lower, knee.Y - 0.03f), (upper, knee.Y + 0.03f));
        var paw = ankle with { Y = 0.019f, Z = ankle.Z + 0.01f };
        cat.AddBoth(
                Tube(
                    [Bones[upper], knee, ankle],
                    share => float.Lerp(thigh, 0.02f, MathF.Sqrt(share)),
                    steps: 4,
                    sides: 10
                ),
                Palette.Ginger,
                skinning
            )
            .AddBoth(Blob(0.052f, 0.042f, 0.062f).At(paw), Bib, foot)
            .AddBoth(
                Blob(0.018f, 0.026f, 0.026f, sides: 8).Row(3, x: 0.015f).At(paw + new Vector3(0, -0.005f, 0.024f)),
                Bib,
                foot
            );
    }

    private static void AddTail(SkinnedModel cat)
    {
        string[] bones = [.. Enumerable.Range(1, TailBones).Reverse().Select(AnimalProportions.Tail)];
        var root = Bones[bones[^1]];
        var tip = root.Z - 0.28f;
        cat.Add(
            Tube([root, root with { Z = tip }], _ => 0.019f, steps: 24, sides: 8),
            point => point.Z < tip + 0.035f ? Bib : Tabby(point.Z),
            cat.Lengthwise(bones)
        );
    }

    private static void AddHead(SkinnedModel cat)
    {
        var middle = Bones[Head] + Face;
        cat.Add(Blob(0.19f, 0.17f, 0.16f, squareness: 0.12f, sides: 20).At(middle), Palette.Ginger, Head)
            .Add(
                Blob(0.011f, 0.05f, 0.012f)
                    .Row(3, x: 0.021f)
                    .Turned(x: -42)
                    .At(middle + new Vector3(0, 0.063f, 0.056f)),
                Stripe,
                Head
            )
            .Add(
                Blob(0.022f, 0.015f, 0.016f).At(middle + new Vector3(0, -0.014f, 0.091f)),
                Palette.Pink.Darker(0.1f),
                Head
            );

        Pair(Ear(0.042f, 0.082f), Palette.Ginger);
        Pair(Ear(0.027f, 0.062f).At(0, 0.003f, 0.012f), Palette.Pink);
        Pair(Cone(0.026f, 0.04f).Scaled(1, 1, 0.6f).Turned(z: -105).At(0.075f, -0.025f, 0.01f), Palette.Ginger);
        Pair(Blob(0.046f, 0.036f, 0.04f).At(0.018f, -0.031f, 0.072f), Bib);
        Pair(Blob(0.044f, 0.052f, 0.028f).Turned(y: 20).At(Eye), Palette.SpringGreen.Lighter(0.35f));
        foreach (var droop in new[] { -0.014f, 0.002f, 0.018f })
            Pair(
                Rod(new(0.03f, -0.03f, 0.085f), new(0.125f, -0.028f + droop, 0.075f), 0.0014f, sides: 4),
                Palette.China
            );

        void Pair(Shape shape, Colour colour) => cat.AddBoth(shape.At(middle), colour, Head);

        static Shape Ear(float radius, float height) =>
            Cone(radius, height, 0.004f).Scaled(1, 1, 0.5f).Turned(z: -20).At(0.054f, 0.052f, 0.004f);
    }

    /// <summary>At rest the mouth and the lids lie folded inside the head.</summary>
    private static void AddExpression(SkinnedModel cat, float mouth, float lids)
    {
        var middle = Bones[Head] + Face;
        var lid = Blob(0.052f, 0.06f, 0.052f)
            .Scaled(float.Lerp(0.3f, 1, lids))
            .At(0, 0.018f * (1 - lids), -0.016f * (1 - lids));
        cat.Add(
                Blob(0.036f, 0.008f + 0.046f * mouth, 0.034f)
                    .At(middle + new Vector3(0, -0.044f - 0.014f * mouth, 0.068f)),
                Palette.OxBlood,
                Head
            )
            .Add(Blob(0.042f, 0.026f, 0.04f).At(middle + new Vector3(0, -0.055f - 0.034f * mouth, 0.063f)), Bib, Head)
            .AddBoth(lid.Turned(y: 20).At(middle + Eye), Palette.Ginger, Head);
    }
}
