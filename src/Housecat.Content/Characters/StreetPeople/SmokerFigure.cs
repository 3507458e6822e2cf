/*
 * Models the smoker as one skinned mesh, together with the cloth net that moves his coat below the
 * belt. Body starts the model with hands, sleeves, shoes and socks, then passes it to AddCoat and
 * AddHead. The Skirts trunk is shared: Tails is laid out over it, and AddCoat cuts the visible
 * skirts from it and ties them to that net. SmokerActor hands the mesh, the face and the net to
 * the design.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>A beanpole in a trench coat and a trailing scarf, with a long nose under a wide hat.</summary>
internal static class SmokerFigure
{
    private const float Belt = 1.05f;

    public static readonly HumanProportions Proportions = new()
    {
        HipHeight = 0.94f,
        HipWidth = 0.17f,
        ShoulderHeight = 1.48f,
        ShoulderWidth = 0.38f,
        ArmLength = 0.6f,
        ArmSpread = 0.09f,
        NeckLength = 0.09f,
        HeadSize = 0.32f,
    };

    public static readonly Skeleton Skeleton = Proportions.ToSkeleton();

    /// <summary>
    /// Has to stay above Tails, which reads it while the static fields are set in the order they
    /// are written. Belt is a constant, so its place does not matter.
    /// </summary>
    private static readonly Trunk Skirts = new(0.8f, (0.48f, 0.25f), (0.8f, 0.2f), (0.95f, 0.175f), (Belt, 0.135f));

    public static readonly HumanFace Face = new(Proportions)
    {
        Skin = Skin,
        Brows = Palette.Ink,
        Eyes = Palette.Slate,
        Lips = Skin.Darker(0.25f),
        LipSize = 0.022f,
        NeckSize = 0.14f,
    };

    /// <summary>Of the coat, below its belt.</summary>
    public static readonly ClothNet Tails = new(Skirts, spread: 180, columns: 14, rows: 8)
    {
        Legs = (0.09f, 0.09f, 0.06f),
        Belly = (new(0, 0.97f, 0), new(0.15f, 0.16f, 0.12f)),
    };

    private static Colour Skin => Colour.Lerp(Palette.Skin, Palette.Linen, 0.3f);
    private static Colour Coat => Colour.Lerp(Palette.Mustard, Palette.Cardboard, 0.55f);

    public static Mesh Body()
    {
        var model = new SkinnedModel(Skeleton)
            .AddHands(Skin, sides: 7)
            .AddSleeves(Coat, Coat.Darker(0.2f), shoulder: 0.06f, wrist: 0.048f, weave: Fabric.Serge)
            .AddShoes(Palette.OxBlood, Palette.Ink, width: 0.11f, length: 0.37f)
            .AddSocks(Palette.Mustard, (0.11f, 0.041f), Palette.Charcoal.Darker(0.4f));
        model
            .AddBoth(
                Torus(0.042f, 0.011f, sides: 14).At(Skeleton[RightFoot] + Vector3.Up * 0.035f),
                Palette.Charcoal,
                RightLowerLeg
            )
            .AddBoth(model.Toecap(0.11f, 0.37f, from: 0.45f), Palette.OxBlood.Darker(0.3f), RightFoot);
        AddCoat(model);
        AddHead(model);
        return model.ToMesh("Smoker");
    }

    private static void AddCoat(SkinnedModel model)
    {
        // Whatever is cut from Skirts is tied to the net, pockets and trimmings included; with the
        // trunk's skinning they would stay behind when the tails swing. Belt, buckle and lapels
        // belong to the upper coat and follow the trunk.
        var (skinning, hanging) = (model.TrunkSkinning, model.Tied(Tails));
        // Starts at Belt with the same 0.135 that Skirts ends on, so the two halves of the coat
        // meet there, and the belt's band covers the joint. Change both widths together.
        var top = new Trunk(0.75f, (Belt, 0.135f), (1.2f, 0.155f), (1.38f, 0.18f), (1.47f, 0.165f), (1.52f, 0.05f));
        var hips = new Trunk(0.8f, (0.84f, 0), (0.88f, 0.09f), (0.94f, 0.13f), (1, 0.115f));
        var trousers = new Trousers(Skeleton, hips, hips.Top, (0.11f, 0.04f), (0.4f, 0.051f), (0.94f, 0.075f));
        var collar = new Trunk(0.9f, (1.48f, 0.1f), (1.56f, 0.13f), (1.66f, 0.2f));
        // The skirts widen to 0.25 at the hem and are open below, so they are drawn from both
        // sides. The dark wedge at 180, the back, narrows from 9 at the hem to 0.5 higher up and
        // passes for a slit; its lift of 0.004 keeps it clear of the cloth beneath.
        model
            .Add(top.Whole(18, 8), Coat, skinning, Fabric.Serge(90, 44))
            .Add(Skirts.Whole(18, 8).TwoSided(), Coat, hanging, Fabric.Serge(110, 55))
            .Add(Skirts.Panel(0, (0.48f, 1.5f), (Belt, 1.5f)), Coat.Darker(0.3f), hanging)
            .Add(Skirts.Panel(180, (0.484f, 9), (0.84f, 0.5f), lift: 0.004f), Coat.Darker(0.22f), hanging)
            .Add(Pocket(50), Coat.Darker(0.2f), hanging)
            .Add(Pocket(-50), Coat.Darker(0.2f), hanging)
            .Add(top.Band(Belt, 0.024f), Palette.Walnut, skinning)
            .Add(top.Stick(Box(0.06f, 0.012f, 0.06f), 0, Belt + 0.005f, 0.02f), Palette.Brass, skinning)
            .AddBoth(top.Panel(24, (1.26f, 2), (1.47f, 22), lift: 0.01f), Coat.Darker(0.15f), skinning)
            .Add(collar.Panel(180, (1.48f, 110), (1.66f, 100)).TwoSided(), Coat.Darker(0.15f), Chest)
            .Add(Torus(0.065f, 0.035f, sides: 12).At(y: 1.54f), Palette.Tomato, Chest)
            .AddBoth(trousers.RightHalf(), Palette.Charcoal, trousers.Skinning(skinning), Fabric.Ribbed(22));

        static Shape Pocket(float degrees) => Skirts.Panel(degrees, (0.86f, 16), (0.91f, 16), lift: 0.008f);

        // Two heights, each mirrored by AddBoth, give four buttons in two columns, 32 degrees to
        // either side of the front.
        foreach (var y in new[] { 1.13f, 1.22f })
            model.AddBoth(top.Stick(Dome(0.015f, sides: 6), 32, y), Palette.Walnut, skinning);

        // The end of the scarf, ribbed, with a tassel to each rib.
        for (var rib = 0; rib < 4; rib++)
        {
            // The four ribs lie 7 degrees apart, at -25, -18, -11 and -4, all to the left of the
            // front, in two shades by turns. They follow the trunk and not the cloth net.
            var (degrees, cloth) = (-25 + 7 * rib, rib % 2 == 0 ? Palette.Tomato : Palette.Tomato.Darker(0.12f));
            var end = top.At(degrees, 1.14f, 0.022f);
            model
                .Add(
                    Tube(
                        [top.At(degrees, 1.5f, 0.02f), top.At(degrees, 1.34f, 0.022f), end],
                        0.015f,
                        steps: 2,
                        sides: 6
                    ),
                    cloth,
                    skinning
                )
                .Add(Rod(end, end + new Vector3(0, -0.045f, 0.006f), 0.005f, 0.011f, sides: 5), cloth, skinning);
        }
    }

    private static void AddHead(SkinnedModel model)
    {
        // One half, from beside the middle outward and down from 0.315 to 0.27; AddBoth supplies
        // the other.
        Vector3[] moustache =
        [
            HumanFace.OnFace(0.015f, 0.315f, 0.012f),
            HumanFace.OnFace(0.1f, 0.31f, 0.016f),
            HumanFace.OnFace(0.19f, 0.27f, 0.022f),
        ];
        // The long nose is a rod that starts on the face and ends 0.27 out from it, thinning from
        // 0.07 to 0.04. The hairline in front, at 0.86, lies above the hat's seat at 0.78, so the
        // hair shows mainly at the sides and back.
        model
            .Add(
                Face.Place(Rod(HumanFace.OnFace(0, 0.42f), HumanFace.OnFace(0, 0.37f, 0.27f), 0.07f, 0.04f, sides: 8)),
                Skin.Darker(0.05f),
                Head
            )
            .AddBoth(Face.Place(Tube(moustache, 0.026f, 0.008f, steps: 2, sides: 6)), Palette.Ink, Head)
            .Add(
                Face.Hair(Curve.Smooth((0, 0.86f), (60, 0.78f), (90, 0.46f), (130, 0.2f), (180, 0.14f)), 0.05f),
                Palette.Ink,
                Head
            );
        AddHat(Cylinder(0.78f, 0.035f, round: 0.015f, sides: 20), Palette.Slate);
        // The profile climbs to 0.45 and drops back to 0.36 in the middle, which dents the crown.
        AddHat(Lathe([(0.44f, 0), (0.38f, 0.4f), (0.28f, 0.45f), (0, 0.36f)], sides: 16), Palette.Slate);
        // The band starts at 0.45, just wider than the crown's 0.44, so that it shows outside it.
        AddHat(Cone(0.45f, 0.12f, 0.43f, sides: 16).At(y: 0.03f), Palette.Ink);

        // Gives brim, crown and band the same tilt and seat, so each is modelled upright round the
        // hat's own centre. The turn comes before the move; the other way round, the hat would
        // swing away from its seat.
        void AddHat(Shape shape, Colour colour) =>
            model.Add(Face.Place(shape.Turned(-8, 0, -8).At(0, 0.78f, -0.03f)), colour, Head);
    }
}
