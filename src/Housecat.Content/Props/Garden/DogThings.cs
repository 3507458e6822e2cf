/*
 * Builds the props of a dog's corner: kennel, stake, bowl, bone, warning sign and a heap of
 * crates. Each method composes a model out of simple shapes, with a separate plain solid where the
 * visible shape would be too detailed or would close an opening, and then makes the prop fixed or
 * grabbable. CrateHeap alone is animated: it keeps its crates as separate named parts, records a
 * clip that moves them by those names, and returns with its animator switched off. Whoever enables
 * the animator sets off the fall.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What lies about a dog's corner of a yard.</summary>
public static class DogThings
{
    /// <summary>Roomy enough for the dog to walk in and turn round. Its roof is a perch.</summary>
    public static Prop Kennel()
    {
        const float Width = 1.2f;
        const float Depth = 1.4f;
        const float Eaves = 0.72f;
        const float Ridge = 1.12f;
        // Half the width of the doorway, and also the radius of its arch: the opening is 0.72 m
        // wide and 0.78 m high at the crown.
        const float Door = 0.36f;
        var (half, boards) = (Width / 2, Patterns.Wood(Palette.Tomato.Darker(0.12f)));
        // It runs from the left side (180 degrees) over the top to the right, so that it can
        // follow the gable's last corner at the bottom left and close the outline at the door's
        // right foot.
        var arch = Contours.Arc(Door, 180, 0, 10).Select(point => (point.Item1, point.Item2 + 0.42f)).ToArray();
        (float, float)[] gable = [(half, 0), (half, Eaves), (0, Ridge), (-half, Eaves), (-half, 0)];
        // The front is one outline that goes round the gable and then in round the doorway. Its
        // solids are just the two slabs beside the door, each 0.24 m wide and centred at 0.48, or
        // the dog could not get in. Rows are centred, so four boards of 0.18 m are lifted by 3/8
        // of the eaves, 0.27, to fill 0 to 0.72. The roof's 34 degrees follow from a rise of 0.4
        // over 0.6. Each roof board is tilted by 5 degrees before the row is laid out, so that
        // they overlap like shingles.
        var model = new Model()
            .Add(Extrusion([.. gable, (-Door, 0), .. arch, (Door, 0)], 0.05f).At(z: -Depth / 2), boards)
            .Solid(Block(half - Door, Eaves, 0.05f).At((half + Door) / 2, 0, -Depth / 2).Paired())
            .Add(Extrusion(gable, 0.05f).At(z: Depth / 2), boards.Darker(0.15f))
            .Solid(Block(Width, Eaves + 0.2f, 0.05f).At(z: Depth / 2))
            .Add(Box(Width, Eaves / 4, 0.05f).Row(4, y: Eaves / 4).At(y: Eaves * 3 / 8, z: Depth / 2 + 0.015f), boards)
            .Add(Box(0.05f, Eaves / 4, Depth).Row(4, y: Eaves / 4).At(half - 0.02f, Eaves * 3 / 8).Paired(), boards)
            .Solid(Block(0.05f, Eaves, Depth).At(x: half - 0.02f).Paired())
            .Add(Box(0.07f, Eaves, 0.07f).AtCorners(half, Depth / 2), Palette.Cream)
            .Add(
                Tube(
                        [(-Door, 0, 0), .. arch.Select(point => (point.Item1, point.Item2, 0f)), (Door, 0, 0)],
                        0.026f,
                        steps: 1,
                        sides: 6
                    )
                    .At(z: -Depth / 2 - 0.02f),
                Palette.Cream
            )
            .Add(
                Box(0.22f, 0.04f, Depth + 0.24f)
                    .Turned(z: 5)
                    .Row(4, x: 0.2f)
                    .Turned(z: -34)
                    .At(0.34f, Ridge - 0.225f)
                    .Paired(),
                Patterns.Wood(Palette.Teal)
            )
            .Solid(Block(0.82f, 0.04f, Depth + 0.24f).Turned(z: -34).At(0.34f, Ridge - 0.225f).Paired())
            .Add(
                Rod(new(0, Ridge + 0.02f, -Depth / 2 - 0.12f), new(0, Ridge + 0.02f, Depth / 2 + 0.12f), 0.04f),
                Palette.Cream
            )
            .Add(
                Card(0.36f, 0.12f).At(0, 0.875f, -Depth / 2 - 0.028f),
                Pictures.Sign("CUDDLES", Palette.Walnut, Palette.Cream, aspect: 3)
            )
            .Add(Patch(Width - 0.06f, Depth - 0.02f).At(y: 0.008f), Patterns.Wood(Palette.Oak))
            .Add(Pillow(0.95f, 0.09f, 1.1f, cells: 8).At(y: 0.03f), Patterns.Weave(Palette.Navy))
            .Add(Slab(Contours.Heart(0.42f, points: 36), 0.004f).At(0, 0.074f, 0.03f), Palette.Cream)
            // His trophy.
            .Add(Box(0.36f, 0.2f, 0.02f, 0.006f).At(0, 0.42f, Depth / 2 - 0.034f), Palette.Honey)
            .Add(
                Rod(new(-0.08f, 0, 0), new(0.08f, 0, 0), 0.018f, sides: 8).At(0, 0.52f, Depth / 2 - 0.05f),
                Palette.Cream
            )
            .Add(
                Sphere(0.027f, sides: 8).Row(2, x: 0.18f).Row(2, y: 0.04f).At(0, 0.52f, Depth / 2 - 0.05f),
                Palette.Cream
            );
        return Prop.Named("Kennel").Looks(model).Fixed();
    }

    /// <summary>The chain is fixed to the ring on top.</summary>
    public static Prop Stake() =>
        Prop.Named("Chain stake")
            .Looks(
                new Model()
                    .Add(Dome(0.13f, sides: 18).Lumpy(0.12f).Scaled(1, 0.3f, 1), Palette.Soil.Lighter(0.06f))
                    .Add(Cylinder(0.022f, 0.09f), Palette.Charcoal)
                    .Add(Torus(0.04f, 0.011f).Facing().At(y: 0.12f), Palette.Steel)
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>
    /// Only the rim profile is given and the wall is 0.016 m thick. The food is a flattened, lumpy
    /// dome, raised so that it sits within the bowl.
    /// </summary>
    public static Prop DogBowl() =>
        Prop.Named("Dog's bowl")
            .Looks(
                new Model()
                    .Add(Vessel([(0.15f, 0), (0.115f, 0.075f)], wall: 0.016f), Palette.Cobalt)
                    .Add(Dome(0.1f).Lumpy(0.2f).Scaled(1, 0.45f, 1).At(y: 0.04f), Palette.Walnut)
                    .Glossy()
            )
            .Body(1.2f, InteractionObject.Pot, SurfaceMaterial.Metal)
            .Grabbable();

    /// <summary>
    /// The four balls, two at either end of the shaft, make the knuckles.
    /// </summary>
    public static Prop ChewedBone() =>
        Prop.Named("Bone")
            .Looks(
                new Model()
                    .Add(Rod(new(-0.09f, 0.03f, 0), new(0.09f, 0.03f, 0), 0.02f), Palette.Cream)
                    .Add(Sphere(0.03f, sides: 8).At(y: 0.03f).AtCorners(0.1f, 0.02f), Palette.Cream)
            )
            .Body(0.6f, InteractionObject.Meat)
            .Grabbable()
            .Mouthful();

    /// <summary>
    /// The board and its lettering are both turned after they have been lifted, so they swing about
    /// the same point at the post's foot and stay together. The card lies 1.5 mm in front of the
    /// board, and its aspect of 3.1 is 0.62 over 0.2, which keeps the letters in proportion.
    /// </summary>
    public static Prop WarningSign() =>
        Prop.Named("Warning sign")
            .Looks(
                new Model()
                    .Solid(Box(0.05f, 0.6f, 0.04f).At(z: 0.03f), Patterns.Wood(Palette.Oak))
                    .Add(Box(0.66f, 0.24f, 0.025f).At(y: 0.38f).Turned(z: 4), Patterns.Wood(Palette.Walnut))
                    .Add(
                        Card(0.62f, 0.2f).At(0, 0.5f, -0.014f).Turned(z: 4),
                        Pictures.Sign("BEWARE OF DOG", Palette.OxBlood, Palette.Lemon, aspect: 3.1f)
                    )
            )
            .Fixed();

    /// <summary>
    /// Crates that cover 1.2 m each way. They are bowled over, towards +Z and the sides, once its animator is enabled.
    /// </summary>
    public static Prop CrateHeap()
    {
        // The From and To points are at the middle of a crate's underside. The first four stand
        // 0.302 m from the centre lines, which leaves 4 mm between neighbours, and the fifth rests
        // on top of them. Each spin includes a quarter or a half turn, so that a crate ends on one
        // of its faces. The fifth comes down at Side again, on top of the second and the fourth.
        const float Side = 0.6f;
        const float Flight = 0.75f;
        (Vector3 From, Vector3 To, Vector3 Spin)[] crates =
        [
            (new(-0.302f, 0, -0.302f), new(-1.2f, 0, -0.1f), new(0, -25, 90)),
            (new(0.302f, 0, -0.302f), new(1.25f, 0, 0), new(0, 35, -90)),
            (new(-0.302f, 0, 0.302f), new(-1.15f, 0, 0.75f), new(90, -15, 0)),
            (new(0.302f, 0, 0.302f), new(1.1f, 0, 0.85f), new(90, 20, 0)),
            (new(0.05f, Side, 0), new(1.17f, Side, 0.42f), new(0, 50, -180)),
        ];

        var heap = Prop.Named("Heap of crates");
        var tumble = new ClipBuilder("Tumble").Key(0, Pose.Rest);
        // The part and the clip share the name, which is how the pose finds its crate, so the two
        // have to agree.
        foreach (var (i, (from, to, spin)) in crates.Index())
        {
            var name = $"Crate {i + 1}";
            // A crate is modelled about its middle, hence the lift by half a side. It is left
            // unmerged, as parts that were joined into one mesh could not fly apart.
            heap.Part(name, Crate(Side, i % 2 == 0 ? Palette.Pine : Palette.Honey), from + Vector3.Up * Side / 2)
                .Fixed()
                .Unmerged();
            tumble.Add(phase =>
            {
                // The move is counted from where the crate rests. To the straight way it adds a
                // hop that is 0 at both ends and highest at half time: 2.4 * 0.5 * 0.5 = 0.6 m. At
                // the end the hop is gone and just To minus From is left.
                var move = (to - from) * phase + Vector3.Up * (2.4f * phase * (1 - phase));
                return Pose
                    .Rest.Move(name, move.X, move.Y, move.Z)
                    .Turn(name, spin.X * phase, spin.Y * phase, spin.Z * phase);
            });
        }

        // The clip plays once, in 0.75 seconds. With the animator disabled, the heap stands as it
        // was built.
        heap.Animated(layer => layer.State(tumble.Once(Flight))).Enabled = false;
        return heap;
    }

    /// <summary>About its middle.</summary>
    private static Model Crate(float side, Colour colour)
    {
        var (half, wood, batten) = (side / 2, Patterns.Wood(colour), Patterns.Wood(colour.Darker(0.2f)));
        // Four upright battens, which are used again for the other two directions, turned about X
        // and Z. Those copies are 1 and 2 per cent smaller, so that faces which meet at the
        // corners do not coincide and flicker.
        var edges = Block(0.07f, side, 0.07f).Centred().AtCorners(half - 0.034f, half - 0.034f);
        return new Model()
            .Solid(Block(side, side, side).Centred())
            .Add(Box(side - 0.04f, side / 4 - 0.01f, side - 0.04f).Centred().Row(4, y: side / 4 - 0.01f), wood)
            .Add(edges, batten)
            .Add(edges.Scaled(0.99f).Turned(x: 90), batten)
            .Add(edges.Scaled(0.98f).Turned(z: 90), batten)
            .Add(Block(0.06f, side * 1.2f, 0.02f).Centred().Turned(z: 45).At(z: half - 0.018f).Around(4), batten)
            .Floating();
    }
}
