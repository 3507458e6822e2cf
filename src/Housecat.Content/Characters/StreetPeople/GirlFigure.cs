/*
 * Models the girl as one skinned mesh, built in code from a table of body measures. The measures
 * give the skeleton and the face, and Body starts a model on that skeleton, then passes it to
 * AddClothes and AddHair, which add their pieces to it. Clothes are measured in the figure's
 * space, while hair is laid out in the head's own measure and brought over by Face.Place.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>All pigtails and trainers, in baggy jeans, with a cat's face on her jumper.</summary>
internal static class GirlFigure
{
    public static readonly HumanProportions Proportions = new()
    {
        HipHeight = 0.68f,
        HipWidth = 0.16f,
        ShoulderHeight = 1.06f,
        ShoulderWidth = 0.32f,
        ArmLength = 0.44f,
        ArmSpread = 0.13f,
        PalmLength = 0.075f,
        NeckLength = 0.04f,
        HeadSize = 0.36f,
    };

    /// <summary>
    /// Static fields are set in the order they are written, so Proportions has to stay above this
    /// and Face. Skin and Hair are worked out on demand and may stand anywhere.
    /// </summary>
    public static readonly Skeleton Skeleton = Proportions.ToSkeleton();

    public static readonly HumanFace Face = new(Proportions)
    {
        Skin = Skin,
        Brows = Hair,
        Eyes = Palette.Walnut,
        Lips = Colour.Lerp(Skin, Palette.Coral, 0.5f),
        LipSize = 0.022f,
        NoseSize = 0.1f,
        NeckSize = 0.115f,
        Lashes = 0.04f,
        IsFreckled = true,
    };

    private static Colour Skin => Colour.Lerp(Palette.Skin, Palette.Oak, 0.55f);
    private static Colour Hair => Colour.Lerp(Palette.Plum, Palette.Ink, 0.55f);

    public static Mesh Body()
    {
        // The sock's pair (0.13, 0.062) is also the hem of the jeans in AddClothes, and the shoe's
        // 0.14 by 0.27 comes back in the toecap there. Change them together, or the pieces no
        // longer meet.
        var model = new SkinnedModel(Skeleton)
            .AddHands(Skin, sides: 7)
            .AddSleeves(
                Palette.Pink,
                Palette.China,
                shoulder: 0.052f,
                wrist: 0.048f,
                weave: Fabric.Knit,
                cuffs: Fabric.Ribbed(26)
            )
            .AddShoes(Palette.Lemon, Palette.China, width: 0.14f, length: 0.27f)
            .AddSocks(Palette.Berry, (0.13f, 0.062f), Palette.Teal.Darker(0.4f));
        AddClothes(model);
        AddHair(model);
        return model.ToMesh("Girl");
    }

    private static void AddClothes(SkinnedModel model)
    {
        var jumper = new Trunk(0.78f, (0.75f, 0.13f), (0.82f, 0.145f), (0.98f, 0.145f), (1.05f, 0.13f), (1.1f, 0.04f));
        // The jeans reach up to 0.79, past the jumper's hem at 0.75, and are narrower there than
        // the jumper, so their open top is hidden inside it.
        var hips = new Trunk(0.8f, (0.6f, 0), (0.63f, 0.08f), (0.7f, 0.138f), (0.79f, 0.125f));
        var jeans = new Trousers(Skeleton, hips, hips.Top, (0.13f, 0.062f), (0.38f, 0.07f), (0.68f, 0.087f));
        // The jeans need a skinning of their own, derived from the trunk's. Knee patches and
        // pockets use it too, so that they move with the cloth they lie on.
        var (skinning, sitting) = (model.TrunkSkinning, jeans.Skinning(model.TrunkSkinning));
        // Angles go round the trunk from 0 in front, and AddBoth also adds the mirror image of a
        // right-hand piece. The cat's face is a dome squashed to 0.065 * 0.2 = 0.013 deep; its
        // eyes and nose are set 0.013 and 0.014 out, so that they stand on it and do not sink in.
        model
            .AddBoth(jeans.RightHalf(), Palette.Teal, sitting, Fabric.Serge(52, 78))
            .Add(jumper.Whole(20, 9), Palette.Pink, skinning, Fabric.Knit(70, 30))
            .Add(jumper.Band(0.765f, 0.014f, 0.024f), Palette.China, skinning, Fabric.Ribbed(70))
            .Add(jumper.Stick(Dome(0.065f, sides: 16).Scaled(1.15f, 0.2f, 1), 0, 0.91f), Palette.Ginger, skinning)
            .AddBoth(
                Cone(0.026f, 0.05f, sides: 6).Scaled(1, 1, 0.4f).Turned(z: -20).At(jumper.At(17, 0.95f)),
                Palette.Ginger,
                skinning
            )
            .AddBoth(jumper.Stick(Dome(0.01f, sides: 6), 11, 0.92f, 0.013f), Palette.Ink, skinning)
            .Add(jumper.Stick(Dome(0.009f, sides: 6), 0, 0.895f, 0.014f), Palette.Berry, skinning)
            .Add(Torus(0.055f, 0.018f, sides: 12).At(y: 1.095f), Palette.China, Chest, Fabric.Ribbed(36))
            .AddBoth(
                Torus(0.06f, 0.022f, sides: 14).At(Skeleton[RightFoot].X, 0.14f),
                Palette.Mint,
                RightLowerLeg,
                Fabric.Serge(40, 12)
            )
            .AddBoth(model.Toecap(0.14f, 0.27f, from: 0.5f), Palette.China, RightFoot)
            .AddBoth(
                Rod(new(-0.024f, 0, 0), new(0.024f, 0, 0), 0.005f, sides: 5)
                    .Row(3, y: 0.009f, z: -0.017f)
                    .At(Skeleton[RightFoot].X, 0.092f, 0.082f),
                Palette.China,
                RightFoot
            )
            .AddBoth(jeans.KneePatch(0.042f), Palette.Berry, sitting, Fabric.Sewn(14))
            .AddBoth(
                jeans.Panel(155, (0.66f, 25), (0.73f, 30)).Mapped(Fabric.SewnAtTop),
                Palette.Teal.Darker(0.12f),
                sitting,
                Fabric.Sewn(16)
            );
    }

    private static void AddHair(SkinnedModel model)
    {
        // Thickness along the pigtail, from 0 at the root to 1 at the tip: thin near the yellow
        // tie and fullest at 0.4.
        var bushy = Curve.Smooth((0, 0.07f), (0.4f, 0.2f), (0.75f, 0.14f), (1, 0.02f));
        Vector3[] pigtail =
        [
            new(0.4f, 0.84f, -0.08f),
            new(0.72f, 1.02f, -0.1f),
            new(1.02f, 0.8f, -0.1f),
            new(1.04f, 0.36f, -0.08f),
            new(1.18f, 0.16f, -0.06f),
        ];
        model
            .Add(
                Face.Hair(Curve.Smooth((0, 0.8f), (50, 0.72f), (85, 0.45f), (120, 0.2f), (180, 0.14f))),
                Hair,
                Head,
                Fabric.Fur(110, 6)
            )
            .AddBoth(Face.Place(Tube(pigtail, bushy.Evaluate, steps: 2, sides: 9)), Hair, Head, Fabric.Fur(24, 6))
            .AddBoth(
                Face.Place(Torus(0.11f, 0.05f, sides: 10).Turned(z: -58).At(0.49f, 0.9f, -0.085f)),
                Palette.Lemon,
                Head
            );

        var tapering = Curve.Smooth((0, 0.03f), (0.55f, 0.08f), (1, 0.014f));
        foreach (
            var (x, y) in new[]
            {
                (0.35f, 0.7f),
                (0.23f, 0.75f),
                (0.09f, 0.77f),
                (-0.06f, 0.765f),
                (-0.21f, 0.75f),
                (-0.34f, 0.7f),
            }
        )
        {
            // Each root is drawn in to 0.04 + 0.6 * x, so a tip at 0.35 grows from 0.25 and one at
            // -0.34 from -0.164: the strands fan out from a narrower line, set a little to the
            // right. The tips, at 0.7 to 0.77, hang below the front hairline of 0.8 and cover it.
            Vector3[] fringe =
            [
                new(0.04f + 0.6f * x, 0.96f, 0.08f),
                HumanFace.OnFace(0.03f + 0.85f * x, 0.87f, 0.045f),
                HumanFace.OnFace(x, y, 0.035f),
            ];
            model.Add(Face.Place(Tube(fringe, tapering.Evaluate, steps: 2, sides: 7)), Hair, Head, Fabric.Fur(7, 3));
        }
    }
}
