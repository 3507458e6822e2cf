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

    public static readonly Skeleton Skeleton = Proportions.ToSkeleton();

    public static readonly HumanFace Face = new(Proportions)
    {
        Brows = Palette.China,
        Eyes = Palette.Teal,
        LipSize = 0.024f,
        NoseSize = 0.22f,
        BrowSize = 0.038f,
    };

    private static Colour Suit => Colour.Lerp(Palette.Cobalt, Palette.Navy, 0.5f);

    public static Mesh Body()
    {
        var model = new SkinnedModel(Skeleton)
            .AddHands(Palette.Skin, sides: 7)
            .AddSleeves(Suit, Palette.China, shoulder: 0.066f, wrist: 0.048f, weave: Fabric.Twill)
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

    public static Mesh Hair() =>
        new SkinnedModel(Skeleton)
            .Add(
                Face.Hair(
                    Curve.Smooth((0, 0.7f), (65, 0.66f), (95, 0.42f), (130, 0.22f), (180, 0.16f)),
                    thickness: 0.09f,
                    top: Curve.Smooth((0, 0.7f), (65, 0.7f), (95, 0.82f), (180, 0.84f))
                ),
                Colour.White,
                Head
            )
            .ToMesh("Hair");

    private static void AddTrunk(SkinnedModel model)
    {
        const float JacketHem = 0.645f;
        var skinning = model.TrunkSkinning;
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
        Vector3[] chain = [trunk.At(2, 0.8f, 0.018f), trunk.At(16, 0.74f, 0.018f), trunk.At(32, 0.8f, 0.018f)];
        model
            .AddBoth(trousers.RightHalf(), Palette.Slate, trousers.Skinning(skinning), Fabric.Twill(90, 60))
            .Add(trunk.Whole(20, 10, from: JacketHem), Suit, skinning, Fabric.Twill(120, 50))
            .Add(trunk.Band(JacketHem, 0.024f), Suit.Darker(0.12f), skinning)
            .AddBoth(
                trunk.Panel(20, (0.66f, 20), (1.1f, 20), lift: 0.01f),
                Palette.Plum,
                skinning,
                Fabric.Twill(36, 44)
            )
            .Add(Tube(chain, 0.006f, sides: 5), Palette.Brass, skinning);
        foreach (var y in new[] { 0.7f, 0.77f, 0.84f })
            model.Add(trunk.Stick(Dome(0.014f, sides: 12), 0, y, 0.01f), Palette.Brass, skinning);
    }

    private static void AddHead(SkinnedModel model)
    {
        var flowing = Curve.Smooth((0, 0.16f), (0.3f, 0.2f), (1, 0.015f));
        var strand = Curve.Smooth((0, 0.1f), (0.35f, 0.13f), (1, 0.012f));
        Vector3[] beard = [new(0, 0.04f, 0.2f), new(0, -0.18f, 0.46f), new(0, -0.5f, 0.67f), new(0.03f, -0.74f, 0.74f)];
        Vector3[] beside =
        [
            new(0.15f, 0.09f, 0.24f),
            new(0.19f, -0.14f, 0.42f),
            new(0.13f, -0.38f, 0.56f),
            new(0.17f, -0.55f, 0.64f),
        ];
        model
            .Add(
                Face.Place(Tube(beard, flowing.Evaluate, steps: 3, sides: 10)),
                Palette.China,
                Hanging,
                Fabric.Fur(22, 6)
            )
            .AddBoth(
                Face.Place(Tube(beside, strand.Evaluate, steps: 2, sides: 8)),
                Palette.China,
                Hanging,
                Fabric.Fur(16, 5)
            )
            .AddBoth(
                Face.Place(Blob(0.22f, 0.5f, 0.3f, sides: 10).Turned(z: -30).At(0.37f, 0.22f, 0.1f)),
                Palette.China,
                Head,
                Fabric.Fur(18, 4)
            )
            .AddBoth(
                Face.Place(
                    Blob(0.28f, 0.1f, 0.1f, sides: 8).Turned(0, 20, -18).At(HumanFace.OnFace(0.14f, 0.29f, 0.04f))
                ),
                Palette.China,
                Head,
                Fabric.Fur(18, 4)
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
        AddHat(Cylinder(0.56f, 0.04f, round: 0.015f, sides: 20), Palette.Charcoal);
        AddHat(Cone(0.35f, 0.85f, 0.42f, sides: 16), Palette.Charcoal);
        AddHat(Cone(0.365f, 0.16f, 0.378f, sides: 16).At(y: 0.04f), Palette.Plum);

        // Its end stays out of his waistcoat when he opens his mouth.
        static BoneWeight Hanging(Vector3 point)
        {
            var chin = Skeleton[Head].Y;
            return BoneWeight.Between(
                Skeleton.IndexOf(Jaw),
                Skeleton.IndexOf(Head),
                float.Lerp(0.6f, 1, Scalar.InverseLerp(chin, chin - 0.1f, point.Y))
            );
        }

        void AddHat(Shape shape, Colour colour) =>
            model.Add(Face.Place(shape.Turned(x: -10).At(0, 0.82f, -0.05f)), colour, Head);
    }
}
