/*
 * Models the tea man as two meshes bound to one skeleton: Body, which gathers limbs, trunk, head,
 * beard and hat, and Hair, which is handed over separately. Proportions gives the skeleton and the
 * face, and the skeleton also serves the clips. Clothes are laid on a trunk profile and head parts
 * are placed through Face, so a change to either carries what lies on it along.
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

/// <summary>
/// A pear of an old gentleman in a plum waistcoat, with a tall hat, a monocle and a long white beard.
/// </summary>
internal static class TeamanFigure
{
    /// <summary>
    /// Must stay above Skeleton and Face, which are built from it as the class initialises.
    /// </summary>
    public static readonly HumanProportions Proportions = new()
    {
        HipHeight = 0.62f,
        HipWidth = 0.22f,
        ShoulderHeight = 1.1f,
        ShoulderWidth = 0.42f,
        ArmLength = 0.48f,
        ArmSpread = 0.17f,
        NeckLength = 0.02f,
        HeadSize = 0.36f,
    };

    /// <summary>
    /// TeamanClips poses these same bones, so a new proportion here also calls for a look at the
    /// reaches in his clips.
    /// </summary>
    public static readonly Skeleton Skeleton = Proportions.ToSkeleton();

    public static readonly HumanFace Face = new(Proportions)
    {
        Brows = Palette.China,
        Eyes = Palette.Teal,
        LipSize = 0.024f,
        NoseSize = 0.22f,
        BrowSize = 0.038f,
    };

    /// <summary>
    /// Sleeves and jacket both use it, so they match though they are built in different places.
    /// </summary>
    private static Colour Suit => Colour.Lerp(Palette.Cobalt, Palette.Navy, 0.5f);

    public static Mesh Body()
    {
        // The mustard cones are his socks. Each starts at 0.055 and is 0.1 tall, so it ends at
        // 0.155, inside the trouser leg that begins at 0.13, and no gap shows at the ankle.
        var model = new SkinnedModel(Skeleton)
            .AddHands(Palette.Skin, sides: 7)
            .AddSleeves(Suit, Palette.China, shoulder: 0.066f, wrist: 0.048f, weave: Fabric.Serge)
            .AddShoes(Palette.Walnut, Palette.Ink, width: 0.12f, length: 0.28f)
            .AddBoth(
                Cone(0.06f, 0.1f, 0.062f, sides: 16).At(Skeleton[RightFoot].X, 0.055f),
                Palette.Mustard,
                RightFoot
            );
        AddTrunk(model);
        AddHead(model);
        return model.ToMesh("Tea man");
    }

    /// <summary>
    /// Kept apart from Body because Spawn gives it to the body together with a colour. The two
    /// curves are the lower and upper edge by angle: at 0 both are 0.7, so there is no hair, while
    /// at 180 it reaches from 0.16 to 0.75.
    /// </summary>
    public static Mesh Hair() =>
        new SkinnedModel(Skeleton)
            .Add(
                Face.Hair(
                    Curve.Smooth((0, 0.7f), (65, 0.66f), (95, 0.42f), (130, 0.22f), (180, 0.16f)),
                    thickness: 0.08f,
                    top: Curve.Smooth((0, 0.7f), (65, 0.7f), (95, 0.76f), (180, 0.75f))
                ),
                Colour.White,
                Head
            )
            .ToMesh("Hair");

    private static void AddTrunk(SkinnedModel model)
    {
        // Jacket, trousers and hem band all take this height. The trousers' profile ends at 0.62,
        // just below it, so the two must be moved together.
        const float JacketHem = 0.645f;
        // One weighting serves all that lies on the trunk, so buttons, chain and panels bend with
        // the cloth under them.
        var skinning = model.TrunkSkinning;
        // The pairs are height and radius. The widest, 0.26 at a height of 0.7, lies low and makes
        // the pear.
        var trunk = new Trunk(
            0.9f,
            (0.54f, 0),
            (0.58f, 0.19f),
            (0.7f, 0.26f),
            (0.85f, 0.245f),
            (1f, 0.195f),
            (1.1f, 0.165f),
            (1.15f, 0.05f)
        );
        var trousers = new Trousers(
            Skeleton,
            trunk,
            JacketHem,
            (0.13f, 0.07f),
            (0.28f, 0.074f),
            (0.36f, 0.076f),
            (0.62f, 0.108f)
        );
        // The belt height falls within the strap at the back, which runs from 0.835 to 0.872.
        var creases = new Creases(trunk, belt: 0.85f, yoke: 1.04f, depth: 0.005f, covered: 50);
        // Held 0.018 off the trunk. With the chain's own radius of 0.006 that leaves 0.012, just
        // clear of the waistcoat at 0.01.
        Vector3[] chain = [trunk.At(2, 0.8f, 0.018f), trunk.At(16, 0.74f, 0.018f), trunk.At(32, 0.8f, 0.018f)];
        // Lifts keep the layers from sinking into each other, and buttons share the lift of what
        // they sit on. The strap reaches 27 degrees either side of 180, so its buttons at 157,
        // which is 23 away, lie on it. Each waistcoat half spans 20 degrees either side of 20,
        // from 0 to 40, and meets its mirror image at 0.
        model
            .AddBoth(trousers.RightHalf(), Palette.Slate, trousers.Skinning(skinning), Fabric.Serge(47, 50))
            .Add(
                trunk.Whole(20, 9, creases.LiftAt, JacketHem, backwards: 1.3f),
                creases.Shaded(Suit, Suit.Darker(0.35f)),
                skinning,
                Fabric.Serge(140, 50)
            )
            .Add(
                trunk.Panel(180, (0.835f, 27), (0.872f, 27), lift: 0.011f, columns: 8, rows: 1),
                Suit.Darker(0.16f),
                skinning
            )
            .AddBoth(trunk.Stick(Dome(0.013f, sides: 8), 157, 0.853f, 0.011f), Palette.Brass, skinning)
            .Add(trunk.Panel(180, (0.66f, 1.1f), (0.83f, 0.5f), lift: 0.006f, columns: 1), Suit.Darker(0.4f), skinning)
            .Add(trunk.Band(JacketHem, 0.024f), Suit.Darker(0.12f), skinning)
            .AddBoth(
                trunk.Panel(20, (0.66f, 20), (1.1f, 20), lift: 0.01f),
                Palette.Plum,
                skinning,
                Fabric.Serge(17, 44)
            )
            .Add(Tube(chain, 0.006f, sides: 5), Palette.Brass, skinning);
        // Angle 0 is the seam where the waistcoat halves meet, and 0.01 is their lift.
        foreach (var y in new[] { 0.7f, 0.77f, 0.84f })
            model.Add(trunk.Stick(Dome(0.014f, sides: 8), 0, y, 0.01f), Palette.Brass, skinning);
    }

    private static void AddHead(SkinnedModel model)
    {
        AddBeard(model);
        // Thickness along the whisker, from its upper end at 0 to its tip at 1. It is fullest at
        // about three quarters.
        var bushy = Curve.Smooth((0, 0.012f), (0.35f, 0.072f), (0.75f, 0.08f), (1, 0.03f));
        Vector3[] sideWhisker =
        [
            new(0.465f, 0.58f, 0.09f),
            new(0.49f, 0.4f, 0.1f),
            new(0.46f, 0.2f, 0.16f),
            new(0.37f, 0.03f, 0.3f),
            new(0.28f, -0.12f, 0.42f),
        ];
        // AddBoth mirrors the whisker to the other cheek. The monocle goes in with Add, and so
        // sits before one eye only.
        model
            .AddBoth(
                Face.Place(Tube(sideWhisker, bushy.Evaluate, steps: 2, sides: 7)),
                Palette.China.Darker(0.03f),
                Head,
                Fabric.Fur(40, 7)
            )
            .Add(
                Face.Place(
                    Torus(0.135f, 0.018f, sides: 14)
                        .Facing()
                        .Turned(y: 18)
                        .At(HumanFace.OnFace(HumanFace.EyeX, HumanFace.EyeY, 0.06f))
                ),
                Palette.Brass,
                Head
            );
        // Brim, crown and ribbon share an axis. At the ribbon's upper edge, 0.185, the crown is
        // about 0.391 wide and the ribbon 0.404, so it stands out from the felt.
        AddHat(Cylinder(0.56f, 0.04f, round: 0.015f, sides: 20), Palette.Charcoal);
        AddHat(Cone(0.38f, 0.85f, 0.43f, sides: 20), Palette.Charcoal);
        AddHat(Cone(0.395f, 0.15f, 0.404f, sides: 20).At(y: 0.035f), Palette.Plum);

        // The tilt comes after any shift along the hat's axis, so the ribbon slides up the crown
        // and all the parts lean as one.
        void AddHat(Shape shape, Colour colour) =>
            model.Add(Face.Place(shape.Turned(x: -10).At(0, 0.82f, -0.05f)), colour, Head);
    }

    /// <summary>Locks that spring from the jaw, lie over a full core, and end in points of their own.</summary>
    private static void AddBeard(SkinnedModel model)
    {
        // These three curves give thickness from root to tip. The core tapers to 0.015 and stays
        // fuller than the locks, so that no gaps show between them.
        var core = Curve.Smooth((0, 0.14f), (0.3f, 0.18f), (1, 0.015f));
        var lockSize = Curve.Smooth((0, 0.03f), (0.3f, 0.072f), (0.65f, 0.055f), (1, 0.004f));
        var whisker = Curve.Smooth((0, 0.03f), (0.35f, 0.062f), (0.75f, 0.04f), (1, 0.005f));
        Vector3[] middle = [new(0, 0.04f, 0.2f), new(0, -0.18f, 0.44f), new(0, -0.48f, 0.62f), new(0, -0.7f, 0.7f)];
        AddHair(Tube(middle, core.Evaluate, steps: 3, sides: 8), Palette.China.Darker(0.06f), strands: 90);

        // How far to the side a lock springs and ends, how low that is, and how far its tip curls outwards.
        (float From, float To, float End, float Curl)[] locks =
        [
            (0.05f, 0.05f, -0.8f, 0.05f),
            (0.14f, 0.13f, -0.66f, 0.06f),
            (0.23f, 0.2f, -0.5f, 0.08f),
            (0.3f, 0.25f, -0.3f, 0.1f),
        ];
        // Four rows on two sides make eight locks. Row 0 ends at -0.8, which becomes -0.74 on side
        // -1 and -0.86 on side 1. The next row swaps the signs, so the longer lock changes sides
        // from row to row.
        foreach (var (index, (from, to, end, curl)) in locks.Index())
        foreach (var side in new[] { -1, 1 })
        {
            // The two sides differ, as hair does.
            var low = end + 0.06f * (side * (index % 2 * 2 - 1));
            // The inner points lie 40 and 75 percent of the way down from 0.06. With low at -0.86
            // they are at about -0.31 and -0.63. Subtracting a share of From keeps the outer locks
            // further back, round the curve of the jaw.
            Vector3[] path =
            [
                HumanFace.OnFace(side * from, 0.09f + from * 0.25f, -0.02f),
                new(side * (to + 0.03f), float.Lerp(0.06f, low, 0.4f), 0.62f - from * 0.5f),
                new(side * to, float.Lerp(0.06f, low, 0.75f), 0.78f - from * 0.6f),
                new(side * (to + curl), low, 0.82f - from * 0.6f),
            ];
            // Odd rows are a little darker, which sets neighbouring locks apart.
            AddHair(Tube(path, lockSize.Evaluate, steps: 3, sides: 6), Palette.China.Darker(index % 2 * 0.03f), 34);
        }

        // Only one half, starting just beside the middle; AddBoth supplies the other. It is bound
        // to Head alone, so it keeps still while the jaw and the beard move.
        Vector3[] moustache =
        [
            HumanFace.OnFace(0.015f, 0.3f, 0.035f),
            HumanFace.OnFace(0.1f, 0.305f, 0.05f),
            HumanFace.OnFace(0.2f, 0.26f, 0.05f),
            HumanFace.OnFace(0.29f, 0.27f, 0.07f),
        ];
        model.AddBoth(
            Face.Place(Tube(moustache, whisker.Evaluate, steps: 2, sides: 7)),
            Palette.China,
            Head,
            Fabric.Fur(30, 6)
        );

        void AddHair(Shape shape, Colour colour, float strands) =>
            model.Add(Face.Place(shape), colour, Hanging, Fabric.Fur(strands, 8));

        // Its end stays out of his waistcoat when he opens his mouth.
        static BoneWeight Hanging(Vector3 point)
        {
            // The share of Head grows downwards: 0.6 at the height of the head bone, 0.8 at 0.05
            // below it and 1 at 0.1 below. So the roots partly follow the jaw while the tip
            // follows the head.
            var chin = Skeleton[Head].Y;
            return BoneWeight.Between(
                Skeleton.IndexOf(Jaw),
                Skeleton.IndexOf(Head),
                float.Lerp(0.6f, 1, Scalar.InverseLerp(chin, chin - 0.1f, point.Y))
            );
        }
    }
}
