using Housecat.Content.Characters.Cat.Paws;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

// The coat. Its colours are what Pelt.glsl reads: white, stripes, patches and light.
internal static partial class CatFigure
{
    /// <summary>Metres from where a marking's edge begins to where it is whole.</summary>
    private const float EdgeWidth = 0.05f;

    /// <summary>The size of a whole cat's paw to that of the player's own, which is near the eye.</summary>
    private const float PawSize = 0.82f;

    private static SkinnedModel BuildCoat(CatLook look, float mouth)
    {
        var cat = new SkinnedModel(Bones);
        AddTrunk(cat, look);
        AddLeg(cat, look, RightUpperArm, RightLowerArm, RightHand);
        AddLeg(cat, look, RightUpperLeg, RightLowerLeg, RightFoot);
        AddTail(cat, look);
        AddHead(cat, look, mouth);
        AddEars(cat, look);
        AddLids(cat, look);
        return cat;
    }

    /// <summary>
    /// A part on the right and its mirror image, each coloured by where it is: a calico's sides are not alike.
    /// </summary>
    /// <param name="skinning">Given what turns the name of a bone on the right into that side's.</param>
    private static void AddSides(
        SkinnedModel cat,
        Shape shape,
        Func<Vector3, Colour> colourAt,
        Func<Func<string, string>, Skinning> skinning
    ) => cat.Add(shape, colourAt, skinning(bone => bone)).Add(shape.Scaled(-1, 1, 1), colourAt, skinning(Opposite));

    private static void AddSides(SkinnedModel cat, Shape shape, Func<Vector3, Colour> colourAt, string bone) =>
        AddSides(cat, shape, colourAt, side => cat.Rigid(side(bone)));

    /// <param name="white">Metres that the point is inside the white.</param>
    /// <param name="stripes">0 to 1, round the part; below 0 along its hair.</param>
    /// <param name="patch">1 to the right, -1 to the left.</param>
    private static Colour Grown(float white, float stripes = 0, float patch = 0, float light = 1) =>
        new(Scalar.Clamp01(0.5f + white / EdgeWidth), 0.5f + stripes / 2, Scalar.Clamp01(0.5f + patch / 2), light);

    /// <summary>Metres that a point is inside an egg.</summary>
    private static float Inside(Vector3 point, Vector3 centre, Vector3 radii) =>
        (1 - ((point - centre) / radii).Length()) * radii.MinComponent;

    private static Func<float, float> Profile(params float[] radii) =>
        share =>
        {
            var at = Scalar.Clamp01(share) * (radii.Length - 1);
            var span = Math.Min((int)at, radii.Length - 2);
            return Scalar.Lerp(radii[span], radii[span + 1], Scalar.SmoothStep(0, 1, at - span));
        };

    private static void AddTrunk(SkinnedModel cat, CatLook look)
    {
        const float RumpStart = 0.8f;
        var profile = Profile(0.034f, 0.058f, 0.066f, 0.068f, 0.066f, 0.07f);
        var pelt = Pelt.Along(
            [
                new(0, 0.29f, 0.2f),
                new(0, 0.24f, 0.168f),
                new(0, 0.192f, 0.11f),
                new(0, 0.178f, 0.03f),
                new(0, 0.178f, -0.07f),
                new(0, 0.168f, -0.165f),
            ],
            share => profile(share) * Girth(share) * Rounded(Scalar.InverseLerp(RumpStart, 1, share)),
            _ => 0.95f
        );
        var skinning = cat.Lengthwise(Hips, Spine, Chest, Neck, Head);
        cat.Add(pelt.Skin(24, 20), Coat, skinning)
            .Add(
                pelt.Locks(
                    Pelt.Strewn(46, (-0.17f, 0.17f), (0.1f, 0.42f)),
                    0.032f * look.Fluff,
                    0.017f,
                    rise: 35,
                    curl: 30
                ),
                Coat,
                skinning
            )
            .Add(
                pelt.Locks(
                    Pelt.Strewn((int)(44 * look.Fluff), (0.2f, 0.8f), (0.1f, 0.9f)),
                    0.022f * look.Fluff,
                    0.012f,
                    rise: 22,
                    curl: 12
                ),
                Coat,
                skinning
            )
            .Add(
                pelt.Locks(
                    Pelt.Strewn((int)(40 * look.Fluff), (-0.2f, 0.2f), (0.42f, 0.9f)),
                    0.02f * look.Fluff,
                    0.012f,
                    rise: 28,
                    curl: 16
                ),
                Coat,
                skinning
            );

        if (look.HasRuff)
            cat.Add(
                pelt.Locks(Pelt.Strewn(38, (0, 1), (0.15f, 0.215f)), 0.024f * look.Fluff, 0.013f, rise: 32, curl: 42),
                Coat,
                skinning
            );

        // A stout cat sits on a rump no lower than the others'.
        float Girth(float share) => Scalar.Lerp(look.Girth, MathF.Min(look.Girth, 1.1f), (share - 0.5f) / 0.3f);

        Colour Coat(Vector3 point)
        {
            // The bib narrows from the throat to between the forelegs, and lies in the head's shadow.
            var line = 0.135f + 1.2f * MathF.Max(point.Z - 0.1f, 0);
            var bib = Scalar.Lerp(0.022f, 0.055f, Scalar.InverseLerp(0.1f, 0.19f, point.Z));
            var underHead = Scalar.InverseLerp(0.11f, 0.07f, Vector3.Distance(point, Middle));
            return Grown(
                look.HasSocks ? MathF.Min(line - point.Y, bib - MathF.Abs(point.X)) : -1,
                look.BodyStripes,
                PatchAt(look, point),
                light: 1 - 0.2f * underHead
            );
        }
    }

    private static float Rounded(float share) => MathF.Sqrt(MathF.Max(1 - share * share, 0));

    /// <summary>A calico's patches on the body: the right one over the shoulder, the left one on the hip.</summary>
    private static float PatchAt(CatLook look, Vector3 point) =>
        look.Patches is null
            ? 0
            : Scalar.Clamp(0.5f + Inside(point, new(0.07f, 0.2f, -0.1f), new(0.07f, 0.08f, 0.09f)) / EdgeWidth, 0, 1)
                - Scalar.Clamp(0.5f + Inside(point, new(-0.06f, 0.2f, 0), new(0.06f, 0.07f, 0.08f)) / EdgeWidth, 0, 1);

    private static void AddLeg(SkinnedModel cat, CatLook look, string upper, string lower, string foot)
    {
        var (hip, knee, ankle) = (Bones[upper], Bones[lower], Bones[foot]);
        var isHind = upper == RightUpperLeg;
        var width = (isHind ? 0.066f : 0.03f) * (0.6f + 0.4f * look.Girth);
        // A thigh is flat, but so broad from the side that it hides the folded shin of a cat that sits.
        var radius = isHind
            ? Profile(width, width, width * 0.95f, width * 0.68f, 0.0235f, 0.0225f)
            : Profile(width * 0.7f, width, 0.028f, 0.0235f, 0.0225f);

        // It comes out of the trunk with no joint to be seen, and ends as a ball in the paw.
        var (rise, ahead, cap) = isHind ? (0.025f, 0.01f, 0.3f) : (0.015f, 0, 0.15f);
        var root = new Vector3(hip.X * 0.55f * look.Girth, hip.Y + rise, hip.Z + ahead);
        var pelt = Pelt.Along(
            [root, Vector3.Lerp(hip, knee, 0.45f), knee, ankle + Vector3.Down * 0.012f],
            share =>
                radius(share)
                * Rounded(Scalar.InverseLerp(cap, 0, share))
                * Rounded(Scalar.InverseLerp(0.88f, 1, share)),
            share => isHind ? Scalar.Lerp(0.62f, 1, Scalar.InverseLerp(0.5f, 0.8f, share)) : 1
        );
        AddSides(cat, pelt.Skin(14, 12).Shaded(AsTrunk), Coat, AlongLeg);
        AddSides(cat, pelt.Locks(Pelt.Strewn(15, (0, 1), (0.2f, 0.9f)), 0.017f * look.Fluff, 0.01f), Coat, AlongLeg);
        AddSides(cat, OnFoot(PawShapes.Hand(12), ankle), Paw, foot);
        for (var i = 0; i < Foreleg.ToeCount; i++)
            AddSides(cat, OnFoot(PawShapes.Toe(i, 8), ankle), Paw, foot);

        Skinning AlongLeg(Func<string, string> side)
        {
            var (below, above) = isHind ? (0.032f, 0.004f) : (0.025f, 0.025f);
            (string, float)[] leg = [(side(lower), knee.Y - below), (side(upper), knee.Y + above)];

            // A foreleg's top stays with the chest, so that no shoulder stands out when the paw is raised.
            return upper == RightUpperArm
                ? cat.ByHeight([.. leg, (side(upper), hip.Y - 0.03f), (Chest, hip.Y + 0.015f)])
                : cat.ByHeight(leg);
        }

        // The thigh is shaded as the flank that it grows out of.
        Vector3 AsTrunk(Vector3 point, Vector3 normal)
        {
            var flank = new Vector3(point.X, (point.Y - Bones[Spine].Y + 0.02f) * 0.6f, 0);
            var share = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(knee.Y + 0.005f, hip.Y - 0.01f, point.Y));
            return Vector3.Lerp(normal, Vector3.Normalize(flank), share * (isHind ? 0.2f : 0.75f)).Normalized;
        }

        // The white of the breast runs on to the inner side of a foreleg, which shows when the paw is raised.
        Colour Coat(Vector3 point)
        {
            var aside = MathF.Abs(point.X);
            var inner = isHind ? -1 : 0.014f + 0.12f * point.Y - aside;
            var sock = 0.052f + 0.45f * (ankle.Z - point.Z) + 0.25f * (ankle.X - aside);
            // A thigh's edge lies in the flank's shade.
            var edge = isHind ? Scalar.InverseLerp(0.07f, 0.045f, aside) * Scalar.InverseLerp(0.07f, 0.1f, point.Y) : 0;
            return Grown(
                look.HasSocks ? MathF.Max(sock - point.Y, inner) : -1,
                look.BodyStripes * 0.8f,
                PatchAt(look, point),
                light: 1 - 0.35f * edge
            );
        }

        Colour Paw(Vector3 point)
        {
            var at = (point - ankle.WithX(ankle.X * MathF.Sign(point.X))) / PawSize;
            return Grown(look.HasSocks ? 1 : -1, light: 1 - 0.45f * PawShapes.CreaseAt(at));
        }
    }

    /// <summary>Lays a part of a paw in metres, so that the hairs are as wide as elsewhere.</summary>
    private static Shape OnFoot(Shape part, Vector3 ankle) =>
        part.Mapped(uv => uv * new Vector2(0.1f, 0.05f)).Scaled(PawSize).At(ankle);

    private static void AddTail(SkinnedModel cat, CatLook look)
    {
        string[] bones = [.. Enumerable.Range(1, TailBones).Reverse().Select(AnimalProportions.Tail)];
        var root = Bones[bones[^1]];
        var tip = root.Z - 0.28f;
        var thickness = Profile(0.018f, 0.021f, 0.022f, 0.02f, 0.014f);
        var pelt = Pelt.Along(
            [root, root.WithZ(tip + 0.19f), root.WithZ(tip + 0.09f), root.WithZ(tip)],
            share => thickness(share) * (0.4f + 0.6f * look.Fluff) * Rounded(Scalar.InverseLerp(0.8f, 1, share))
        );
        var skinning = cat.Lengthwise(bones);
        cat.Add(pelt.Skin(12, 14), Coat, skinning)
            .Add(
                pelt.Locks(
                    Pelt.Strewn((int)(40 * MathF.Max(look.Fluff, 1)), (0, 1), (0.05f, 0.9f)),
                    0.026f * look.Fluff,
                    0.013f * MathF.Sqrt(look.Fluff),
                    rise: 12 * look.Fluff,
                    curl: 14
                ),
                Coat,
                skinning
            )
            .Add(
                pelt.Locks(
                    Pelt.Strewn(9, (0, 1), (0.88f, 0.9f)),
                    0.028f + 0.01f * look.Fluff,
                    0.02f,
                    rise: 8,
                    curl: 60
                ),
                Coat,
                skinning
            );

        Colour Coat(Vector3 point) => Grown(look.HasSocks ? tip + 0.05f - point.Z : -1, look.BodyStripes);
    }
}
