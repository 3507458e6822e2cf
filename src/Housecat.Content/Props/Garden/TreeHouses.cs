using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A tree house, and what a cat gets about on up there.</summary>
public static class TreeHouses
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
            // The stem that goes on from the fork. It stands out far enough for a cat below it to climb round.
            .Solid(Block(0.32f, 1.4f, 0.32f).At(Trunk + new Vector3(-Girth, height, Girth)))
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

    /// <summary>Its bark can be climbed up to the fork, at that height.</summary>
    private static Prop OldTree(float fork)
    {
        var crown = new Vector3(-0.25f, fork, -0.35f);
        var look = new Model()
            .Add(
                Lathe(
                        [
                            (0.5f, 0),
                            (0.39f, 0.14f),
                            (0.33f, 0.4f),
                            (0.28f, 1.1f),
                            (0.265f, fork - 0.5f),
                            (0.3f, fork - 0.1f),
                            (0.285f, fork - 0.02f),
                            (0.23f, fork),
                            (0, fork - 0.01f),
                        ],
                        sides: 30
                    )
                    .Warped(at => at * new Vector3(Bark(at), 1, Bark(at)) + Vector3.Up * Flow(at))
                    .Mapped(uv => uv * new Vector2(3, fork / BarkSize)),
                Rind,
                at => Colour.White.Darker(0.35f * Scalar.Clamp01(0.5f - (Bark(at) - 1) * 5))
            )
            .Solid(Block(Girth * 2, fork, Girth * 2))
            .Add(
                Bough(
                    [
                        new(-0.06f, fork - 0.7f, 0.06f),
                        new(-0.22f, fork, 0.22f),
                        new(-0.27f, fork + 0.9f, 0.28f),
                        new(-0.3f, fork + 1.8f, 0.1f),
                        new(crown.X, fork + 3, crown.Z),
                    ],
                    0.17f,
                    0.07f,
                    around: 2,
                    sides: 14
                ),
                Rind
            )
            .Add(
                Bough(
                    [
                        new(-0.23f, fork + 0.75f, 0.25f),
                        new(0.05f, fork + 1.15f, 0.32f),
                        new(0.5f, fork + 1.7f, 0.2f),
                        new(0.8f, fork + 2.5f, 0),
                    ],
                    0.075f,
                    0.04f,
                    sides: 10
                ),
                Rind
            )
            .Add(
                Blob(3.2f, 2.1f, 3.2f, sides: 10).At(crown).At(0.3f, 3.5f, -0.2f),
                Greenery.Foliage(Palette.SpringGreen.Darker(0.1f))
            )
            .Add(
                Sprays.Canopy(new(1.78f, 1.2f, 1.78f), 26, 1.9f).At(crown).At(0.3f, 3.5f, -0.2f),
                Sprays.InTheWind(Palette.SpringGreen)
            )
            .Add(Blob(1.9f, 1.3f, 1.9f, sides: 8).At(1.3f, 2.7f).Around(4).At(crown), Greenery.Foliage(Palette.Leaf))
            .Add(
                Sprays
                    .Canopy(new(1.08f, 0.76f, 1.08f), 14, 1.4f, from: -0.8f, seed: 1)
                    .At(1.3f, 2.7f)
                    .Around(4)
                    .At(crown),
                Sprays.InTheWind(Palette.Leaf.Lighter(0.1f))
            );
        return Prop.Named("Old tree").Looks(look).Fixed().Climbable();

        // The trunk runs on into its stem, which leaves it at a corner.
        float Flow(Vector3 at) =>
            0.5f
            * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(fork - 0.5f, fork, at.Y))
            * MathF.Pow(MathF.Max(0, (at.Z - at.X) / 0.42f), 2);
    }

    /// <summary>Metres of bark on a page.</summary>
    private const float BarkSize = 0.6f;

    /// <summary>The bark runs along it, so many pages side by side.</summary>
    private static Shape Bough(Vector3[] path, float radius, float endRadius, int around = 1, int? sides = null)
    {
        var length = path.Zip(path.Skip(1), Vector3.Distance).Sum();
        return Tube(path, radius, endRadius, sides: sides).Mapped(uv => uv * new Vector2(around, length / BarkSize));
    }

    /// <summary>Long plates that overlap like shingles, with deep cracks between them, moss and lichen.</summary>
    private static Finish Rind =>
        new(
            Materials.Textured(Sketch.Paint(nameof(Rind), 1024, 1024, DrawBark, TextureWrap.Repeat)),
            Palette.Walnut.Lighter(0.1f)
        );

    private static void DrawBark(Sketch page)
    {
        const int Columns = 12;
        page.Fill(Colour.White.Darker(0.6f));
        for (var column = 0; column < Columns; column++)
        {
            var top = page.Random.Value * 30;
            for (var y = top; y < top + 99; )
            {
                var height = page.Random.Range(16f, 44f);
                if (top + 100 - y - height < 12)
                    height = top + 100 - y;
                DrawPlate(page, at => Crack(column, at), at => Crack(column + 1, at), y, height);
                y += height;
            }
        }

        // They wander, and come back to where they were a page farther on.
        static float Crack(int number, float y)
        {
            var own = number % Columns * 1.9f;
            var wander = 1.9f * MathF.Sin(y * MathF.Tau / 50 + own) + MathF.Sin(y * MathF.Tau / 20 + own * 2.3f);
            return number * Sketch.Width / Columns + wander;
        }

        page.Scatter(
                900,
                8,
                fibre => fibre.Path("M0 -6 Q0.5 -2 0 0 T0.2 6", Colour.White.Darker(0.6f).WithAlpha(0.34f), 0.16f),
                maxTurn: 5
            )
            .Scatter(600, 6, fibre => fibre.Path("M0 -4 Q0.4 -1 0 4", Colour.White.WithAlpha(0.3f), 0.14f), maxTurn: 5)
            .Scatter(
                90,
                3,
                moss =>
                    moss.Oval(0, 0, 0.9f, 0.6f, Palette.SpringGreen.WithAlpha(0.3f))
                        .Circle(0.7f, 0.5f, 0.4f, Palette.SpringGreen.WithAlpha(0.3f))
            );
    }

    /// <summary>
    /// A jagged one, thicker at its left edge. What crosses the edge of the page comes in on the other side.
    /// </summary>
    private static void DrawPlate(
        Sketch page,
        Func<float, float> leftAt,
        Func<float, float> rightAt,
        float top,
        float height
    )
    {
        const int Notches = 12;
        var (shade, slant) = (Colour.White.Darker(0.08f + page.Random.Value * 0.16f), page.Random.Range(-4.5f, 4.5f));
        var rough = Enumerable.Range(0, Notches * 2).Select(_ => page.Random.Range(0.1f, 0.9f)).ToArray();
        var (whole, face, ridge) = (Outline(0, 0), Outline(0.4f, 0.45f), Outline(0.6f, 4.6f));
        foreach (var across in (ReadOnlySpan<float>)[-100, 0, 100])
        foreach (var down in (ReadOnlySpan<float>)[-100, 0])
            page.At(
                across,
                down,
                plate =>
                    plate.Path(whole, shade.Darker(0.34f)).Path(face, shade).Path(ridge, Colour.White.WithAlpha(0.26f))
            );

        string Outline(float inset, float cut)
        {
            var down = Enumerable.Range(0, Notches).Select(i => Point(leftAt, rough[i] + inset, i, 0));
            var up = Enumerable
                .Range(0, Notches)
                .Reverse()
                .Select(i => Point(rightAt, -rough[Notches + i] - cut, i, slant));
            return "M" + string.Join(" L", down.Concat(up)) + " Z";

            string Point(Func<float, float> edgeAt, float aside, int notch, float lower)
            {
                var y = top + 0.2f + inset * 0.4f + (height - 0.4f - inset * 0.8f) * notch / (Notches - 1);
                return FormattableString.Invariant($"{edgeAt(y) + aside:0.##} {y + lower:0.##}");
            }
        }
    }

    /// <summary>Ridges that twist up the trunk, and open into roots. Returns the share of its radius.</summary>
    private static float Bark(Vector3 at)
    {
        var (angle, root) = (MathF.Atan2(at.Z, at.X), MathF.Max(0, 1 - at.Y / 0.4f));
        return 1 + 0.05f * MathF.Cos(angle * 10 + at.Y * 0.7f) + 0.16f * root * MathF.Cos(angle * 5 + 0.6f);
    }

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
