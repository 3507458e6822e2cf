/*
 * Builds the core of the rubbish heap as geometry and paints the one picture that covers it. Slope
 * is the outline that holds it together: Mound spins it into the hill, and On reads it again to
 * find where a newspaper, tin or ball of paper has to lie. Draw strews litter over the page and
 * then calls DrawPrints for the strip along its top; Printed turns a shape's own coordinates into
 * a place in that strip. Junk gives the plain-coloured tins and boxes, at the places where Mound
 * puts their labels and print, so the two have to change together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// What lies under the planks of the rubbish heap: leaves, peelings and old post. All of it is cut out of one picture,
/// whose upper quarter has what is printed on boxes, tins and newspapers.
/// </summary>
internal static class Compost
{
    /// <summary>How much of the picture is peelings. They run round the heap twice.</summary>
    private const float Peelings = 0.72f;

    /// <summary>
    /// Height of the printed strip on a page 100 wide and 50 high: 13 / 50 is 26 % of the picture.
    /// With the 72 % for peelings that leaves 2 %, one page unit, between them. Together they must
    /// stay under the whole, or print would show on the mound.
    /// </summary>
    private const float Prints = 13;

    // Left edges and widths of what is printed, in hundredths of the picture.
    private static readonly (float Left, float Width) News = (0, 20);
    private static readonly (float Left, float Width) Carton = (20, 20);
    /// <summary>
    /// The labels follow one another from here: number 2 starts at 40 + 2 * 20 = 80 and ends at
    /// 100, the page's right edge, so there is no room for a fourth.
    /// </summary>
    private static readonly (float Left, float Width) FirstLabel = (40, 20);

    /// <summary>Radii and heights, just under the planks.</summary>
    private static readonly (float Radius, float Y)[] Slope =
    [
        (0.64f, 0),
        (0.57f, 0.035f),
        (0.49f, 0.11f),
        (0.42f, 0.2f),
        (0.34f, 0.3f),
        (0.25f, 0.395f),
        (0.14f, 0.47f),
        (0, 0.5f),
    ];

    /// <summary>
    /// The mound's u runs from 0 to 2, so the picture has to repeat. Being twice as wide as high,
    /// it gives a page of 100 by 50 units, which is why Printed divides by 100 across and by 50
    /// down.
    /// </summary>
    public static ImageTexture Picture => Sketch.Paint(nameof(Compost), 2048, 1024, Draw, TextureWrap.Repeat);

    /// <summary>
    /// Takes its colours from Picture alone, because the burning copy of the mound gets a charring
    /// material made with this same picture. What needs a colour of its own belongs in Junk. The
    /// second newspaper swaps u and v in its mapping, so that its print lies a quarter turn round.
    /// </summary>
    public static Model Mound() =>
        new Model()
            .Add(Lathe(Slope, sides: 26).Warped(Tipped).Mapped(uv => new(uv.X * 2, uv.Y * Peelings)), Picture)
            .Add(
                Sheet(5, 4, (u, v) => On(Scalar.Lerp(-28, 20, u), Scalar.Lerp(0.13f, 0.37f, v), Crease(u, v)))
                    .Mapped(uv => Printed(News, uv)),
                Picture
            )
            .Add(
                Sheet(4, 3, (u, v) => On(Scalar.Lerp(150, 186, u), Scalar.Lerp(0.2f, 0.4f, v), Crease(v, u)))
                    .Mapped(uv => Printed(News, new(1 - uv.Y, uv.X))),
                Picture
            )
            .Add(Set(Paper(0), 92, 0.24f), Picture)
            .Add(Set(Paper(1), 236, 0.3f), Picture)
            .Add(Set(Label(0), 52, 0.27f), Picture)
            .Add(Set(Label(1), 128, 0.17f), Picture)
            .Add(Set(Label(2), 268, 0.2f), Picture)
            .Add(Boxes(Card(0.2f, 0.12f).Mapped(uv => Printed(Carton, uv)).At(0, 0.08f, -0.1015f)), Picture);

    /// <summary>What is of one colour, to lie where <see cref="Mound"/> has the prints for it.</summary>
    public static Model Junk()
    {
        // The outline goes up the outer wall, over a rim 3 mm wide and down inside to a floor at
        // 0.07, so one lathe gives an open tin with something left in it.
        var tin = Lathe(
            [(0, 0.004f), (0.036f, 0), (0.036f, 0.12f), (0.033f, 0.12f), (0.031f, 0.07f), (0, 0.07f)],
            sides: 12
        );
        // Moved by its own radius first, so that its edge lies on the origin and the turn works
        // like a hinge. Only then does it go up to the rim at 0.12.
        var lid = Disc(0.034f, sides: 10).TwoSided().At(z: 0.034f).Turned(x: -68).At(0, 0.12f, -0.034f);
        var look = new Model();
        // Turns and heights are those of the three labels in Mound. If one is changed here alone,
        // a label floats without its tin.
        foreach (var (turn, height) in new[] { (52, 0.27f), (128, 0.17f), (268, 0.2f) })
            look.Add(Set(tin, turn, height), Inside).Add(Set(lid, turn, height), Palette.Silver);
        // A dark panel that rises 2 mm out of the top at 0.17 passes for the open inside. The two
        // flaps are hinged like the lids: shifted by half their width, turned, then set on the
        // box's upper edge.
        return look.Add(Boxes(Box(0.24f, 0.17f, 0.2f, 0.005f)), Palette.Cardboard)
            .Add(Boxes(Block(0.22f, 0.004f, 0.18f).At(y: 0.168f)), Palette.Cardboard.Darker(0.6f))
            .Add(
                Boxes(Block(0.235f, 0.003f, 0.09f).At(z: -0.045f).Turned(x: 34).At(0, 0.17f, -0.1f)),
                Palette.Cardboard.Lighter(0.15f)
            )
            .Add(
                Boxes(Block(0.09f, 0.003f, 0.19f).At(0.045f).Turned(z: -24).At(0.118f, 0.17f)),
                Palette.Cardboard.Darker(0.12f)
            );

        // The rust is where the rain stands.
        Colour Inside(Vector3 at) =>
            Colour.Lerp(Palette.Silver, Palette.Terracotta, 0.5f * Noise.Perlin(at.X * 60, at.Z * 60));
    }

    /// <summary>
    /// Shared by the boxes in Junk and the print in Mound, which keeps the print on the cardboard.
    /// The print stands at z -0.1015, 1.5 mm before the box's face at -0.1, so that the two
    /// surfaces don't flicker through each other.
    /// </summary>
    private static Shape Boxes(Shape part) => part.Turned(y: 20, z: 12).At(-0.32f, 0, -0.44f).Around(2);

    private static Shape Paper(int seed) =>
        Blob(0.13f, 0.11f, 0.13f, sides: 10).Lumpy(0.3f, seed + 2).Mapped(uv => Printed(News, uv));

    /// <summary>
    /// A sleeve of radius 0.0368 round a tin of 0.036: the 0.8 mm keeps it clear of the metal. It
    /// stops short of both rims.
    /// </summary>
    private static Shape Label(int number) =>
        Lathe([(0.0368f, 0.012f), (0.0368f, 0.106f)], sides: 12)
            .Mapped(uv => Printed((FirstLabel.Left + number * FirstLabel.Width, FirstLabel.Width), uv));

    /// <summary>A thing that stands on the origin, half sunk into the slope.</summary>
    private static Shape Set(Shape thing, float turn, float height) =>
        thing.Turned(x: -52, z: 12).At(On(0, height, -0.03f)).Turned(y: turn);

    /// <summary>
    /// Finds the point at this height on the untipped slope, then goes off it by a distance. Height
    /// 0.27 lies between the rings at 0.2 and 0.3, at 0.7 of the way, so the radius is 0.42 - 0.7 *
    /// 0.08 = 0.364. Heights have to stay within 0 and 0.5, where Slope has rings.
    /// </summary>
    private static Vector3 On(float turn, float height, float above)
    {
        // The first ring that is high enough is the upper one. At height 0 that would be ring 0,
        // with none below it, hence the lower limit of 1. The search needs Slope to be sorted by
        // rising height.
        var upper = Math.Clamp(Array.FindIndex(Slope, ring => ring.Y >= height), 1, Slope.Length - 1);
        var (low, high) = (Slope[upper - 1], Slope[upper]);
        var radius = Scalar.Lerp(low.Radius, high.Radius, Scalar.InverseLerp(low.Y, high.Y, height));
        // 0.6 up and 0.8 outwards make a direction of length 1, so the distance counts in metres:
        // 0.018 lifts by 0.0108 and pushes out by 0.0144. A negative one, as in Set, sinks the
        // thing into the slope.
        return Quaternion.Euler(0, turn, 0) * new Vector3(0, height + above * 0.6f, -radius - above * 0.8f);
    }

    /// <summary>
    /// At least the constant part keeps paper off the mound. The last term curls the corners at u =
    /// 1, by up to 0.02 * 0.5 = 0.01, and does nothing at u = 0.
    /// </summary>
    private static float Crease(float u, float v) =>
        0.018f + 0.02f * Noise.Perlin(u * 4 + 1, v * 4) + 0.02f * MathF.Abs(v - 0.5f) * u;

    /// <summary>Nobody piles rubbish up evenly. It may only sink: the planks lie on it.</summary>
    private static Vector3 Tipped(Vector3 at)
    {
        // The last factor is 0 at the ground, so the foot keeps its full radius of 0.64, and 0.44
        // at the second ring. The noise depends on the position alone, so points that share a
        // place, as at the lathe's seam, move together and no crack opens.
        var sunk = 0.09f * Noise.Perlin(at.X * 6 + 5, at.Z * 6 + at.Y * 5 + 3) * Scalar.InverseLerp(0, 0.08f, at.Y);
        return at * new Vector3(1 - sunk, 1 - sunk, 1 - sunk);
    }

    /// <summary>
    /// Leaves out 0.4 units along each edge, about 8 pixels, so that smoothing doesn't pull in the
    /// neighbouring print. For Carton, u runs from 0.204 to 0.396. Pages count downwards and v
    /// upwards, hence the two subtractions from 1: v runs from 0.748 to 0.992.
    /// </summary>
    private static Vector2 Printed((float Left, float Width) print, Vector2 uv) =>
        new((print.Left + 0.4f + uv.X * (print.Width - 0.8f)) / 100, 1 - (0.4f + (1 - uv.Y) * (Prints - 0.8f)) / 50);

    /// <summary>
    /// Paints from the bottom up, since later strokes cover earlier ones. Shadowed calls its
    /// drawing twice, first with a shadow tint and then with null, which stands for the thing's own
    /// colour. Such a drawing must not use random numbers, or the shadow would have another shape
    /// than the thing.
    /// </summary>
    private static void Draw(Sketch page)
    {
        var soil = Palette.Soil;
        page.Fill(soil.Darker(0.25f))
            .Scatter(90, 9, patch => patch.Oval(0, 0, 8, 5, soil.Darker(0.5f).WithAlpha(0.25f)))
            .Scatter(
                700,
                1,
                crumb =>
                    crumb.Oval(0.1f, 0.16f, 0.6f, 0.4f, soil.Darker(0.6f)).Oval(0, 0, 0.55f, 0.34f, soil.Lighter(0.08f))
            )
            .Scatter(
                260,
                4,
                straw =>
                    Shadowed(
                        straw,
                        0.16f,
                        (it, tint) => it.Path("M-2.6 0 Q0 0.9 2.4 -0.5", tint ?? Palette.Mustard.Darker(0.25f), 0.24f)
                    )
            );

        // The newest lies on top.
        Colour[] leaves =
        [
            Palette.Walnut,
            Palette.Terracotta.Darker(0.3f),
            Palette.Mustard.Darker(0.35f),
            Palette.Leaf.Darker(0.35f),
            Palette.Oak.Darker(0.2f),
            Palette.Leaf.Darker(0.15f),
        ];
        foreach (var leaf in leaves)
            page.Scatter(
                44,
                5,
                it =>
                    Shadowed(it, 0.3f, (place, tint) => place.Leaf(0, 0, 3.6f, tint ?? leaf))
                        .Line(0, 0, 0, -2.9f, leaf.Darker(0.3f), 0.14f)
            );
        page.Scatter(
                26,
                5,
                peel =>
                    Shadowed(
                            peel,
                            0.35f,
                            (it, tint) =>
                                it.Path("M-2.6 0.6 Q-1 -2 0.8 -0.3 Q1.6 1.2 2.8 -0.8", tint ?? Palette.Oak, 0.95f)
                        )
                        .Path("M-2.5 0.8 Q-1 -1.6 0.8 0.1 Q1.6 1.5 2.7 -0.5", Palette.Linen, 0.4f)
            )
            .Scatter(
                12,
                4,
                peel =>
                    Shadowed(
                            peel,
                            0.4f,
                            (it, tint) => it.Path("M-2.4 0.9 Q0 -3 2.4 0.9 Q0 -0.2 -2.4 0.9 Z", tint ?? Palette.Orange)
                        )
                        .Path("M-2 0.6 Q0 -1.6 2 0.6 Q0 -0.2 -2 0.6 Z", Palette.Cream)
            )
            .Scatter(
                16,
                3,
                egg =>
                    Shadowed(
                            egg,
                            0.4f,
                            (it, tint) =>
                                it.Path(
                                    "M-1.5 -0.2 L-0.9 -0.7 L-0.4 -0.2 L0.2 -0.8 L0.8 -0.2 L1.5 -0.5 Q1.5 1.6 0 1.6 Q-1.5 1.6 -1.5 -0.2 Z",
                                    tint ?? Palette.Cream
                                )
                        )
                        .Path(
                            "M-1.3 0 L-0.9 -0.4 L-0.4 0 L0.2 -0.5 L0.8 0 L1.2 -0.2 Q0.8 0.5 0 0.5 Q-0.9 0.5 -1.3 0 Z",
                            Palette.Linen.Darker(0.3f)
                        )
            )
            .Scatter(
                7,
                5,
                bone =>
                    Shadowed(
                            bone,
                            0.3f,
                            (it, tint) =>
                                it.Path(
                                        "M-3 0 L3.2 0 M-1.6 -1.1 L-1.2 0 L-1.6 1.1 M-0.5 -1.3 L0 0 L-0.5 1.3 M0.7 -1 L1.1 0 L0.7 1 M-4 -0.9 L-3 0 L-4 0.9",
                                        tint ?? Palette.Cream,
                                        0.34f
                                    )
                                    .Oval(3.5f, 0, 1, 0.85f, tint ?? Palette.Cream)
                        )
                        .Circle(3.7f, -0.15f, 0.2f, Palette.Ink)
            )
            .Scatter(
                9,
                4,
                bag =>
                    Shadowed(bag, 0.4f, (it, tint) => it.Box(-1.5f, -1.7f, 3, 3.4f, tint ?? Palette.Linen, 0.3f))
                        .Box(-1.1f, -1, 2.2f, 2.4f, Palette.Walnut.Lighter(0.1f), 0.3f)
            );
        // Has to come last: its five fields fill the strip from edge to edge and cover the litter
        // that was strewn there.
        DrawPrints(page);
    }

    private static void DrawPrints(Sketch page)
    {
        var ink = Palette.Ink.Lighter(0.2f);
        // The masthead, picture and columns are placed by fixed page coordinates, as are the words
        // and arrows on the carton. Moving News or Carton means moving those too; the labels go by
        // their own left edge.
        page.Box(News.Left, 0, News.Width, Prints, Palette.Linen)
            .Text("DAILY TAIL", 10, 1.5f, 2.3f, ink, 17)
            .Box(1, 3, 18, 0.2f, ink)
            .Box(1.2f, 3.8f, 8, 5, Palette.Concrete)
            .CatFace(5.2f, 6.5f, 1.9f, Palette.Ginger.Darker(0.1f));
        // Bars stand for lines of text. The first 8 go beside the picture, from y 4 to 8.34; the
        // other 6 go under it, from 5.6 + 8 * 0.5 = 9.6 to 12.1, level with those of the next
        // loop.
        for (var line = 0; line < 14; line++)
            page.Box(
                line < 8 ? 10.2f : 1.2f,
                line < 8 ? 4 + line * 0.62f : 5.6f + line * 0.5f,
                8.4f,
                0.22f,
                ink.Lighter(0.3f)
            );
        for (var line = 0; line < 6; line++)
            page.Box(10.2f, 9.6f + line * 0.5f, 8.4f, 0.22f, ink.Lighter(0.3f));

        var (board, print) = (Palette.Cardboard, Palette.Walnut.Darker(0.1f));
        page.Box(Carton.Left, 0, Carton.Width, Prints, board)
            .Text("THIS WAY UP", 30, 10.6f, 2.2f, print, 16)
            .Path("M24 8.4 V4.8 H22.6 L25 2 L27.4 4.8 H26 V8.4 Z M34 8.4 V4.8 H32.6 L35 2 L37.4 4.8 H36 V8.4 Z", print);

        Colour[] paints = [Palette.Tomato, Palette.Teal, Palette.Mustard];
        string[] names = ["TOMATOES", "SARDINES", "PEACHES"];
        for (var i = 0; i < paints.Length; i++)
        {
            var left = FirstLabel.Left + i * FirstLabel.Width;
            page.Box(left, 0, FirstLabel.Width, Prints, paints[i])
                .Box(left, 1.2f, FirstLabel.Width, 0.6f, Palette.Cream)
                .Box(left, 11.2f, FirstLabel.Width, 0.6f, Palette.Cream)
                .Oval(left + 10, 6.5f, 6, 3.8f, Palette.Cream)
                .Text(names[i], left + 10, 6.5f, 2.2f, paints[i].Darker(0.3f), 10);
        }
    }

    /// <summary>Draws a thing's shadow first, in a colour that it is given.</summary>
    private static Sketch Shadowed(Sketch page, float depth, Action<Sketch, Colour?> draw) =>
        page.At(depth * 0.6f, depth, shade => draw(shade, Palette.Soil.Darker(0.7f).WithAlpha(0.55f)))
            .At(0, 0, thing => draw(thing, null));
}
