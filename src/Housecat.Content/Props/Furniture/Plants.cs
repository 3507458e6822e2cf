/*
 * Builds potted house plants from a lathed pot, leaves, stems and flowers. Geranium, Cactus and
 * Fern end in Potted, which makes them breakable props with one solid block for the pot and one
 * for the growth. RubberPlant is fixed instead, and the only one with painted textures: Thrown for
 * its pot and Veins for its leaves. Curved leaves and petals are sheets computed from u across and
 * v along.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>House plants in their pots.</summary>
public static class Plants
{
    public static Prop Geranium(Colour? petals = null)
    {
        // What grows starts just under the soil, which lies at 1.51 times the pot's radius: 0.113
        // here, against 0.11. A pot of another size needs another height, or the stems float.
        var model = Pot(0.075f, Palette.Terracotta)
            .Add(Rosette(7, 0.15f, 0.08f, lean: 25, curl: 70), new Vector3(0, 0.11f, 0));
        // Three stems, 0.15, 0.185 and 0.22 tall, turned to -100, 15 and 130 degrees so that they
        // don't hide each other.
        for (var i = 0; i < 3; i++)
            model.Add(
                Flower(0.15f + i * 0.035f, petals ?? Palette.Tomato),
                new Vector3(0, 0.11f, 0),
                turn: i * 115 - 100
            );
        // The second block stands on the first, so the two end at 0.13 + 0.2 = 0.33, level with
        // the tallest flower at 0.11 + 0.22.
        return Potted("Geranium", model, new(0.13f, 0.13f, 0.13f), new(0.18f, 0.2f, 0.18f));
    }

    /// <summary>
    /// The arms spread along x alone, so the block for the growth is 0.12 wide but 0.06 deep. The
    /// spines are one cone copied seven times round and then in three rows, at 0.145, 0.18 and
    /// 0.215.
    /// </summary>
    public static Prop Cactus() =>
        Potted(
            "Cactus",
            Pot(0.06f, Palette.Mustard)
                .Add(Rod(new(0, 0.09f, 0), new(0, 0.22f, 0), 0.028f, 0.034f), Palette.Leaf)
                .Add(Tube([(0, 0.14f, 0), (0.052f, 0.15f, 0), (0.062f, 0.2f, 0)], 0.017f, steps: 2), Palette.Leaf)
                .Add(Tube([(0, 0.17f, 0), (-0.05f, 0.18f, 0), (-0.058f, 0.22f, 0)], 0.015f, steps: 2), Palette.Leaf)
                .Add(
                    Cone(0.002f, 0.014f, sides: 3).Facing().At(0, 0.18f, -0.029f).Around(7).Row(3, y: 0.035f),
                    Palette.Cream
                )
                .Add(Leaf(0.035f, 0.022f, curl: 50).Turned(x: -40).At(y: 0.25f).Around(5), Palette.Pink),
            new(0.1f, 0.1f, 0.1f),
            new(0.12f, 0.15f, 0.06f)
        );

    /// <summary>
    /// Nine drooping fronds outside and six steeper ones within, turned by 25 degrees so that the
    /// two rings don't line up.
    /// </summary>
    public static Prop Fern() =>
        Potted(
            "Fern",
            Pot(0.09f, Palette.Cobalt)
                .Add(Rosette(9, 0.3f, 0.055f, lean: 15, curl: 115), new Vector3(0, 0.13f, 0))
                .Add(Rosette(6, 0.28f, 0.05f, lean: 2, curl: 60), new Vector3(0, 0.13f, 0), turn: 25),
            new(0.15f, 0.15f, 0.15f),
            new(0.26f, 0.16f, 0.26f)
        );

    /// <summary>Shoulder high, and too heavy to move.</summary>
    public static Prop RubberPlant()
    {
        const int Leaves = 13;
        var model = Pot(0.19f, Thrown)
            .Solid(Block(0.3f, 0.32f, 0.3f))
            .Add(Rod(new(0, 0.25f, 0), new(0, 1.15f, 0), 0.016f, 0.008f), Palette.Walnut);
        for (var i = 0; i < Leaves; i++)
        {
            // Higher leaves are smaller and steeper: the tilt goes from -55 degrees at the bottom
            // to -13 at the top. The tilt has to come before the turn about the stem, or all
            // leaves would lean the same way. The golden angle keeps successive leaves from
            // covering each other.
            var leaf = BroadLeaf(0.4f - i * 0.008f, 0.2f - i * 0.004f)
                .Turned(x: i * 3.5f - 55)
                .Turned(y: i * Scalar.GoldenAngle);
            var green = Colour.Lerp(Palette.Forest, Palette.SpringGreen, i * 0.06f);
            model.Add(leaf.At(y: 0.45f + i * 0.057f), new Finish(Materials.GlossyTextured(Veins), green));
        }
        return Prop.Named("Rubber plant").Looks(model).Fixed(SurfaceMaterial.Stone, InteractionObject.Plant);
    }

    /// <summary>
    /// Clay as it came off the wheel, with a band of slip round its belly. The picture goes once round a pot.
    /// </summary>
    private static ImageTexture Thrown =>
        Sketch.Paint(
            nameof(Thrown),
            1024,
            512,
            page =>
            {
                // A whole number of waves, so that the band closes where the picture meets itself.
                // On a page 100 wide each gets 5, the width of its path, and the half step puts
                // the first at 0 to 5.
                const int Waves = 20;
                var clay = Palette.Terracotta;
                page.Fill(clay);
                for (var y = 0.4f; y < page.Height; y += 0.8f)
                    page.Line(0, y, Sketch.Width, y, clay.Darker(page.Random.Range(0.1f, 0.5f)).WithAlpha(0.22f), 0.22f)
                        .Line(0, y + 0.3f, Sketch.Width, y + 0.3f, clay.Lighter(0.4f).WithAlpha(0.25f), 0.16f);
                page.Scatter(50, 9, bloom => bloom.Oval(0, 0, 8, 2.6f, Palette.Cream.WithAlpha(0.05f)), maxTurn: 15)
                    .Scatter(500, 1, pit => pit.Oval(0, 0, 0.16f, 0.1f, clay.Darker(0.6f).WithAlpha(0.5f)))
                    .Box(0, 26, Sketch.Width, 0.5f, Palette.Cream)
                    .Box(0, 34, Sketch.Width, 0.5f, Palette.Cream);
                for (var i = 0; i < Waves; i++)
                    page.At(
                        (i + 0.5f) * Sketch.Width / Waves,
                        30.2f,
                        wave =>
                            wave.Path("M-2.5 2 Q0 -6 2.5 2", Palette.Cream, 0.7f).Circle(0, 1.3f, 0.7f, Palette.Cream)
                    );
            },
            TextureWrap.Repeat
        );

    /// <summary>A broad leaf's midrib and the veins that leave it, in greys to be dyed.</summary>
    private static ImageTexture Veins =>
        Sketch.Paint(
            nameof(Veins),
            512,
            1024,
            page =>
            {
                var (leaf, pale) = (Colour.White.Darker(0.12f), Colour.White);
                page.Fill(leaf).Scatter(40, 14, patch => patch.Oval(0, 0, 12, 7, Palette.Ink.WithAlpha(0.04f)));
                // Runs 40 past the page because each vein rises by 26 towards the edge. Stopping
                // at the page's end would leave its last corners bare.
                for (var y = 8f; y < page.Height + 40; y += 12)
                    foreach (var edge in (ReadOnlySpan<float>)[0, 100])
                    {
                        // Invariant, because a path needs a dot as its decimal mark whatever the
                        // culture. For y 8 and edge 0 it reads M50 8 Q25 1 0 -18.
                        var vein = FormattableString.Invariant($"M50 {y} Q{(50 + edge) / 2} {y - 7} {edge} {y - 26}");
                        page.Path(vein, Palette.Ink.WithAlpha(0.09f), 3.4f).Path(vein, pale, 0.9f);
                    }
                // Painted last, to cover the joint where the veins meet at 50.
                page.Box(46.4f, 0, 7.2f, page.Height, Palette.Ink.WithAlpha(0.16f))
                    .Box(48, 0, 4, page.Height, Palette.Butter.Lighter(0.3f));
            },
            TextureWrap.Repeat
        );

    /// <summary>Leathery, folded along its middle, with a tip. It grows up, and curls over towards -Z.</summary>
    private static Shape BroadLeaf(float length, float width)
    {
        const float Bend = 55 * Scalar.DegToRad;
        return Sheet(
                4,
                9,
                (u, v) =>
                {
                    var (side, (sin, cos)) = (2 * u - 1, MathF.SinCos(Bend * v));
                    // Half the leaf's width: nothing at both ends and widest at v 0.42, where v to
                    // the power 0.8 is a half. Max guards the outer Pow, which gives NaN for a
                    // base even slightly below zero.
                    var half = width / 2 * MathF.Pow(MathF.Max(0, float.SinPi(MathF.Pow(v, 0.8f))), 0.7f);
                    // An arc of radius length / Bend, swept through Bend, is exactly length long.
                    // The second term lifts the edges by a quarter of half, which makes the fold.
                    var radius = length / Bend + half * (0.45f * MathF.Abs(side) - 0.2f * side * side);
                    // Taking the radius off again puts the leaf's foot at the origin, where it can
                    // be turned and placed.
                    return new Vector3(side * half, sin * radius, cos * radius - length / Bend);
                }
            )
            .TwoSided();
    }

    /// <summary>Filled with soil, and 1.7 times as tall as its radius.</summary>
    public static Model Pot(float radius, Finish clay) =>
        new Model()
            .Add(
                Lathe(
                        [
                            (0, 0),
                            (0.68f, 0),
                            (0.9f, 1.3f),
                            (1, 1.32f),
                            (1.03f, 1.7f),
                            (0.88f, 1.7f),
                            (0.86f, 1.5f),
                            (0, 1.5f),
                        ],
                        radius > 0.1f ? 24 : 16
                    )
                    .Scaled(radius),
                clay,
                // Damp at its foot, and in the shade under its rim.
                at =>
                    at.Y < radius * 0.1f ? Colour.White.Darker(0.3f)
                    : at.Y < radius * 1.31f ? Colour.White.Darker(0.2f)
                    : Colour.White
            )
            .Add(Cone(radius * 0.86f, radius * 0.12f, sides: 16).At(y: radius * 1.51f), Palette.Soil);

    /// <summary>A daisy on a stem that leans towards the viewer.</summary>
    public static Model Flower(float height, Colour petals)
    {
        const int Petals = 6;
        var head = Matrix4x4.TRS(new(0, height, -height * 0.28f), Quaternion.Euler(-55, 0, 0), Vector3.One);
        return new Model()
            .Add(
                Tube(
                    [(0, 0, 0), (0, height * 0.6f, -height * 0.08f), (0, height, -height * 0.28f)],
                    0.003f,
                    steps: 1,
                    sides: 4
                ),
                Palette.Leaf
            )
            .Add(Petal().Around(Petals).Transformed(head), Blush)
            .Add(Dome(0.0105f, sides: 10).Scaled(1, 0.62f, 1).At(y: 0.003f).Transformed(head), Palette.Mustard);

        // Darker at the heart, and where one petal lies over the next.
        Colour Blush(Vector3 at)
        {
            // Undoes the head's tilt and place, so that the colour can be worked out on a flat
            // flower.
            var flat = head.Inverted.MultiplyPoint(at).XZ;
            // Counts in petals: a petal points along +Z, so each one's middle falls on a whole
            // number.
            var turn = MathF.Atan2(flat.X, flat.Y) / MathF.Tau * Petals;
            // 0 along the middle of a petal and 1 half way to the next.
            var rim = 2 * MathF.Abs(turn - MathF.Round(turn));
            // The heart's share fades out at 0.03 and is negative beyond, but rim is at least 0,
            // so Max keeps the shade between 0 and 0.17.
            return petals.Lighter(0.14f).Darker(0.17f * MathF.Max(rim, 1 - flat.Length() / 0.03f));
        }
    }

    /// <summary>Lies flat and points to the back, with a groove along its middle and its tip turned up.</summary>
    private static Shape Petal() =>
        Sheet(
                2,
                5,
                (u, v) =>
                {
                    var side = 2 * u - 1;
                    var half = 0.0148f * MathF.Pow(MathF.Max(0, float.SinPi(MathF.Pow(v, 1.35f))), 0.6f);
                    return new Vector3(side * half, 0.0035f * MathF.Abs(side) + 0.009f * v * v, 0.006f + 0.034f * v);
                }
            )
            .TwoSided();

    /// <summary>
    /// Coloured before it is placed, so the distance is measured from the root of the leaves:
    /// forest green there, paler towards the tips.
    /// </summary>
    private static Model Rosette(int leaves, float length, float width, float lean, float curl) =>
        new Model().Add(
            Leaf(length, width, curl).Turned(x: -lean).Around(leaves),
            at => Colour.Lerp(Palette.Forest, Palette.SpringGreen, at.Length() / length * 0.85f)
        );

    /// <summary>What grows in it is solid too, or it would stick in a wall.</summary>
    private static Prop Potted(string name, Model model, Vector3 pot, Vector3 growth) =>
        Prop.Named(name)
            .Looks(model.Solid(Block(pot.X, pot.Y, pot.Z)).Solid(Block(growth.X, growth.Y, growth.Z).At(y: pot.Y)))
            .Body(mass: 1.2f, InteractionObject.Plant, SurfaceMaterial.Stone)
            .Grabbable()
            .Breaks(into: 5, inside: Palette.Soil);
}
