using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A tree house, and what a cat gets about on up there.</summary>
public static partial class TreeHouses
{
    /// <summary>Metres from the middle of the deck to its edges.</summary>
    public const float Half = 1.3f;
    private const float RailHeight = 0.42f;

    /// <summary>Metres from the middle of the deck to that of the tree, which carries its edge.</summary>
    private static readonly Vector3 Trunk = new(0.25f, 0, Half + Girth);

    /// <summary>Half the width of the fork, in which a cat sits.</summary>
    private const float Girth = 0.26f;

    private static Finish Boarding => Patterns.Planks(Palette.Pine);

    private static Finish Timber(Colour wood) => Patterns.Wood(wood);

    /// <summary>
    /// A deck beside a tree, with a hut on its left half. The rail is open on the right, for a ladder, and in front and
    /// behind. A cat that climbs the tree comes to its fork, which is level with the deck. Its ledge is the deck.
    /// </summary>
    public static Prop TreeHouse(float height = 2.7f)
    {
        var look = new Model()
            .Solid(Block(Half * 2, 0.08f, Half * 2).At(y: height - 0.08f), Boarding)
            .Add(Block(0.1f, 0.14f, Half * 2 - 0.02f).Row(3, x: 1.15f).At(y: height - 0.22f), Timber(Palette.Oak))
            .Solid(Block(0.12f, height - 0.1f, 0.12f).AtCorners(1.15f, 1.15f), Timber(Palette.Oak))
            // A cat that climbed on this side would end below the boards.
            .Solid(Block(Girth * 2, height - 0.1f, 0.12f).At(Trunk.X, 0, Half - 0.06f))
            // The stem that goes on from the fork, on the deck's side, where no cat comes up.
            .Solid(Block(0.16f, 1.4f, 0.16f).At(Trunk + new Vector3(0.08f - Girth, height, 0.08f - Girth)))
            .Add(Hut(), at: new(-0.6f, height, 0))
            .Add(Rail(0.8f), at: new(Half - 0.03f, height, 0.87f), turn: 90)
            .Add(Rail(0.8f), at: new(Half - 0.03f, height, -0.87f), turn: 90);
        var house = Prop.Named("Tree house").Looks(look).Fixed().WithLedge(height);
        OldTree(height).Under(house, Trunk);
        return house;
    }

    /// <summary>Stands flush against the edge that it leads to, which is behind it.</summary>
    public static Prop WoodenLadder(float height = 2.7f) =>
        Prop.Named("Wooden ladder")
            .Looks(
                new Model()
                    .Add(Block(0.06f, height + 0.2f, 0.06f).At(x: 0.36f).Paired(), Timber(Palette.Honey))
                    .Add(
                        Block(0.72f, 0.04f, 0.04f).Row((int)(height / 0.2f), y: 0.2f).At(y: height / 2),
                        Timber(Palette.Pine)
                    )
                    .Solid(Block(0.78f, height, 0.06f))
            )
            .Fixed()
            .Climbable();

    /// <summary>Runs along Z by its middle, with its top level with its origin.</summary>
    public static Prop RopeBridge(float length = 2.1f)
    {
        const float Width = 0.8f;
        var look = new Model()
            .Add(Block(Width, 0.03f, 0.15f).Row((int)(length / 0.17f), z: 0.175f).At(y: -0.03f), Timber(Palette.Honey))
            .Add(Block(0.04f, 0.04f, length).At(0.3f, -0.07f).Paired(), Timber(Palette.Walnut))
            .Add(
                Block(0.06f, RailHeight + 0.1f, 0.06f).AtCorners(Width / 2, length / 2).At(y: -0.05f),
                Timber(Palette.Oak)
            )
            .Add(
                Tube(
                        [(0, RailHeight, -length / 2), (0, RailHeight - 0.14f, 0), (0, RailHeight, length / 2)],
                        0.013f,
                        sides: 4
                    )
                    .At(x: Width / 2)
                    .Paired(),
                Palette.Linen
            )
            .Solid(Block(Width, 0.06f, length).At(y: -0.06f))
            .Solid(Block(0.04f, RailHeight - 0.1f, length).At(x: Width / 2).Paired());
        return Prop.Named("Rope bridge").Looks(look.Floating()).Fixed();
    }

    /// <summary>A bough that the cat can walk up, along +Z, to a nest. Its ledge is in the nest.</summary>
    public static Prop NestOnABough(float length = 2, float rise = 0.6f)
    {
        const float Girth = 0.17f;
        var (nest, slope) = (new Vector3(0, rise, length + 0.3f), new Vector3(0, rise, length));
        var look = new Model()
            // Its back is as straight as the way up, and the rest of it grows as it likes.
            .Add(
                Bough(
                        [
                            new(0, -Girth - 0.02f, 0.02f),
                            new(0, rise / 2 - Girth, length / 2),
                            new(0, rise - Girth, length),
                            new(0, rise - 0.12f, length + 0.6f),
                        ],
                        Girth + 0.02f,
                        Girth - 0.05f,
                        around: 2,
                        sides: 18
                    )
                    .Warped(at =>
                    {
                        var back = MathF.Min(rise * at.Z / length, rise);
                        var below = Scalar.InverseLerp(0.05f, 0.22f, back - at.Y);
                        var knot = MathF.Exp(-MathF.Pow((at.Z - 0.78f) / 0.13f, 2)) * 0.3f;
                        var wide = 1 + 0.16f * MathF.Sin(at.Z * 5.3f) + 0.09f * MathF.Sin(at.Z * 13 + at.X * 9) + knot;
                        return new(at.X * wide, at.Y - below * 0.05f * MathF.Sin(at.Z * 6.1f + 1), at.Z);
                    }),
                Rind
            )
            // Where a twig has broken off, and one that hasn't.
            .Add(Bough([new(0.13f, 0.09f, 0.74f), new(0.25f, 0.16f, 0.8f)], 0.055f, 0.042f, sides: 9), Rind)
            .Add(Disc(0.04f, sides: 9).Turned(z: -60, y: -26).At(0.268f, 0.171f, 0.809f), Palette.Honey)
            .Add(
                Bough(
                    [new(-0.12f, 0.28f, 1.42f), new(-0.32f, 0.4f, 1.56f), new(-0.46f, 0.62f, 1.62f)],
                    0.04f,
                    0.014f,
                    sides: 7
                ),
                Rind
            )
            .Add(
                Sprays.Canopy(new(0.17f, 0.14f, 0.17f), 7, 0.3f, from: -0.7f, seed: 2).At(-0.47f, 0.68f, 1.63f),
                Sprays.InTheWind(Palette.SpringGreen)
            )
            // It leaves the trunk at its corner, clear of whoever climbs there.
            .Add(
                Bough(
                    [new(-0.62f, -1.5f, 0.38f), new(-0.34f, -0.7f, 0.66f), new(0, 0.1f, 1.1f)],
                    0.13f,
                    0.11f,
                    sides: 12
                ),
                Rind
            )
            .Solid(
                Block(0.4f, 0.1f, slope.Length())
                    .At(0, -0.1f, slope.Length() / 2)
                    .Turned(Quaternion.LookRotation(slope))
            )
            .Solid(Block(0.7f, 0.1f, 0.6f).At(nest).At(y: -0.1f))
            .Add(Lathe([(0.1f, -0.12f), (0.3f, -0.05f), (0.3f, 0.002f), (0, 0.002f)], sides: 9).At(nest), Palette.Honey)
            .Add(Torus(0.29f, 0.05f, sides: 24).Lumpy(0.1f).At(nest).At(y: 0.02f), Palette.Mustard.Darker(0.15f))
            .Add(Twigs(0.33f, 18, 0.05f, 13).At(nest), Palette.Oak)
            .Add(Twigs(0.29f, -14, 0.078f, 12).At(nest), Palette.Honey)
            .Add(Twigs(0.235f, 10, 0.05f, 11).At(nest), Palette.Mustard)
            .Add(
                Blob(0.86f, 0.6f, 0.7f, sides: 8).At(nest).At(0, 0.05f, 0.8f),
                Greenery.Foliage(Palette.SpringGreen.Darker(0.1f))
            )
            .Add(
                Sprays.Canopy(new(0.48f, 0.36f, 0.41f), 16, 0.6f, from: -0.7f).At(nest).At(0, 0.05f, 0.8f),
                Sprays.InTheWind(Palette.SpringGreen)
            );
        return Prop.Named("Bird's nest").Looks(look.Floating()).Fixed().WithLedge(rise, z: nest.Z);
    }

    /// <summary>Laid round a rim, and sticking out of it.</summary>
    private static Shape Twigs(float reach, float tilt, float height, int count) =>
        Block(0.26f, 0.012f, 0.012f).Turned(y: tilt, z: tilt * 0.7f).At(0, height, reach).Around(count);

    /// <summary>A fish for a cockerel.</summary>
    public static Prop WeatherVane() =>
        Prop.Named("Weather vane")
            .Looks(
                new Model()
                    .Add(Cylinder(0.012f, 0.8f, sides: 4), Palette.Charcoal)
                    .Add(Block(0.4f, 0.012f, 0.012f).At(y: 0.5f).Turned(y: 45).Paired(), Palette.Charcoal)
                    .Add(
                        Extrusion(
                                Contours.Smooth(
                                    [
                                        (-0.27f, 0.005f),
                                        (-0.12f, -0.085f),
                                        (0.12f, -0.03f),
                                        (0.17f, -0.015f),
                                        (0.29f, -0.11f),
                                        (0.24f, 0),
                                        (0.29f, 0.11f),
                                        (0.17f, 0.015f),
                                        (0.12f, 0.03f),
                                        (-0.12f, 0.085f),
                                    ],
                                    isClosed: true
                                ),
                                0.022f,
                                bevel: 0.005f
                            )
                            .At(y: 0.82f),
                        Palette.Brass
                    )
                    .Add(Sphere(0.014f, sides: 8).Scaled(1, 1, 1.1f).At(-0.17f, 0.835f), Palette.Charcoal)
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>Open towards +X.</summary>
    private static Model Hut()
    {
        const float Width = 1.4f,
            Wall = 0.95f,
            Rise = 0.5f,
            Depth = Half * 2;
        var boards = Patterns.Boards(Palette.Teal.Lighter(0.15f));
        var pitch = MathF.Atan2(Rise, Half) * Scalar.RadToDeg;
        return new Model()
            .Solid(Block(0.05f, Wall, Depth).At(x: 0.025f - Width / 2), boards)
            .Solid(Block(Width - 0.05f, 0.4f, 0.05f).Row(2, z: Depth - 0.05f).At(x: 0.025f), boards)
            .Solid(Block(0.35f, Wall - 0.4f, 0.05f).AtCorners(0.5f, Half - 0.025f).At(0.025f, 0.4f), boards)
            .Add(Block(0.8f, 0.04f, 0.1f).Row(2, z: Depth - 0.05f).At(0.025f, 0.39f), Palette.China)
            .Add(
                Extrusion([(-Half, 0), (Half, 0), (0, Rise)], 0.05f).Turned(y: 90).Row(2, x: Width - 0.05f).At(y: Wall),
                boards
            )
            .Solid(
                Block(Width + 0.3f, 0.05f, 1.6f).At(z: 0.8f).Turned(x: pitch).Around(2).At(y: Wall + Rise),
                Patterns.Shingles(Palette.Tomato)
            )
            // Boards under the tiles.
            .Add(
                Block(Width + 0.26f, 0.012f, 1.56f).At(0, -0.014f, 0.78f).Turned(x: pitch).Around(2).At(y: Wall + Rise),
                Boarding
            )
            .Add(
                Card(0.9f, 0.24f).Turned(y: -90).At(Width / 2 + 0.004f, Wall + 0.15f),
                Pictures.Sign("NO DOGS", Palette.Tomato, Palette.Cream, aspect: 3.75f)
            );
    }

    private static Model Rail(float length) =>
        new Model()
            .Add(Block(length, 0.04f, 0.06f).At(y: RailHeight), Palette.China)
            .Add(Block(0.05f, RailHeight, 0.03f).Row(5, x: (length - 0.05f) / 4), Palette.China)
            .Solid(Block(length, RailHeight, 0.05f));
}
