/*
 * Makes finishes of cloth, yarn, card and paper from pictures that repeat over a surface. Those
 * made by Repeating have their colours painted into the picture, and most end with a pass of Linen
 * over the print. Those made by Tinted are painted in shades of Plain, and their colour is handed
 * over beside the drawing. Wrapping builds its own material, with a shader. Opposite edges of a
 * page meet when it repeats, so a motif either keeps clear of the edges or is drawn again beyond
 * them, and counts of threads and rows must come out whole.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

public static partial class Patterns
{
    /// <summary>Upright stripes, for wallpaper, awnings and ticking.</summary>
    public static Finish Stripes(Colour ground, Colour stripe, float spacing = 0.22f) =>
        Repeating(
            (nameof(Stripes), ground, stripe),
            spacing,
            page =>
                Linen(
                    page.Fill(ground).Box(32, 0, 36, 100, stripe).Box(22, 0, 3, 100, stripe).Box(75, 0, 3, 100, stripe),
                    spacing,
                    ground
                ),
            Fine
        );

    /// <summary>Sprigs of flowers, for wallpaper and chintz.</summary>
    public static Finish Floral(Colour ground, Colour petals, float spacing = 0.42f) =>
        Repeating(
            (nameof(Floral), ground, petals),
            spacing,
            page =>
            {
                // Not quite halfway from the ground to Forest, so the stems keep something of the
                // paper's colour. Sprig captures this, so it must be assigned before Sprig is
                // handed to At.
                var green = Colour.Lerp(ground, Palette.Forest, 0.45f);
                // Sprigs take two opposite quarters of the page and single flowers the other two,
                // so that sprig and flower alternate in both directions across the repeat. A sprig
                // reaches less than 18 from its point, so it stays in its quarter of 50 however it
                // is turned.
                page.Fill(ground).At(25, 25, Sprig, turn: -20).At(75, 75, Sprig, turn: 25);
                // The colours change places here: the petals are a light tint of the ground, and
                // the sprigs' petal colour becomes the heart.
                page.Flower(75, 25, 3.5f, ground.Lighter(0.55f), petals)
                    .Flower(25, 75, 3.5f, ground.Lighter(0.55f), petals);
                Linen(page, spacing, ground);

                // The stem runs down from the point, with a leaf to either side. The flower comes
                // last and hides the stem's upper end.
                void Sprig(Sketch sprig) =>
                    sprig
                        .Line(0, 0, 0, 17, green, 1.2f)
                        .Leaf(0, 14, 11, green, 55)
                        .Leaf(0, 12, 10, green, -55)
                        .Flower(0, -3, 8.5f, petals, Palette.Butter);
            },
            pixels: 2 * Fine
        );

    /// <summary>
    /// The second dot is half a page across and down from the first, so rows are staggered. At 0.12
    /// metres the dots are 2.4 cm wide, 12 cm apart in a row, with the next row 6 cm below.
    /// </summary>
    public static Finish Dots(Colour ground, Colour dot, float spacing = 0.12f) =>
        Repeating(
            (nameof(Dots), ground, dot),
            spacing,
            page => Linen(page.Fill(ground).Circle(25, 25, 10, dot).Circle(75, 75, 10, dot), spacing, ground),
            Fine
        );

    /// <summary>
    /// A page holds one coloured and one white check each way, hence size * 2. The bands run from
    /// 25 to 75, and the white halves at the edges join up in the repeat. Where two bands cross,
    /// the colour covers 1 - 0.45 × 0.45, about 80%, against 55% elsewhere, which gives the third
    /// shade.
    /// </summary>
    public static Finish Gingham(Colour check, float size = 0.05f) =>
        Repeating(
            (nameof(Gingham), check),
            size * 2,
            page =>
                Linen(
                    page.Fill(Palette.China)
                        .Box(0, 25, 100, 50, check.WithAlpha(0.55f))
                        .Box(25, 0, 50, 100, check.WithAlpha(0.55f)),
                    size * 2,
                    Palette.China
                ),
            Fine
        );

    /// <summary>Upholstery, carpet and baskets.</summary>
    public static Finish Weave(Colour yarn, float size = 0.1f) =>
        Tinted(nameof(Weave), yarn, size, page => Woven(page, threads: 14), Fine);

    /// <summary>Short, thick pile, into which claws go.</summary>
    public static Finish Carpet(Colour wool) =>
        Tinted(
            nameof(Carpet),
            wool,
            metres: 0.22f,
            page => page.Tufted(pile => pile.Fill(Plain.Darker(0.04f))),
            pixels: Sketch.PileSize
        );

    /// <summary>Upholstery, padded and drawn in by buttons, for the sides and backs of seats.</summary>
    public static Finish Buttoned(Colour yarn) =>
        Tinted(
            nameof(Buttoned),
            yarn,
            metres: 0.17f,
            page =>
            {
                // This fills the whole page, so it has to come before the padding. With 24 threads
                // in 0.17 metres, a thread is about 7 mm wide, as it is in Weave with 14 in 0.1.
                Woven(page, threads: 24);
                // Each pad is lit from above, and sinks softly into the seams round it.
                foreach (var (x, y) in ((float, float)[])[(50, 0), (50, 100), (0, 50), (100, 50)])
                    for (var size = 40f; size > 8; size -= 4)
                        page.At(x, y - 9, pad => pad.Circle(0, 0, size * 0.62f, Plain.WithAlpha(0.035f)), turn: 45);
                // Ten strokes, from 24 wide down to about 1.2, lie on top of each other. At 5%
                // each they add up to about 40% along the middle of a seam and fade towards its
                // sides. The shifts of 100 either way draw the neighbouring pages' seams, which
                // touch this page only at its corners; without them the corners would not match.
                for (var thickness = 24f; thickness > 1; thickness *= 0.72f)
                for (var shift = -100; shift <= 100; shift += 100)
                    page.Line(shift - 50, -50, shift + 150, 150, Palette.Ink.WithAlpha(0.05f), thickness)
                        .Line(shift + 150, -50, shift - 50, 150, Palette.Ink.WithAlpha(0.05f), thickness);
                // One button sits in the middle, where the seams cross, and a quarter of another
                // in each corner, which the repeat makes whole. Each goes from a shadow set low to
                // a highlight set high and to the left, so the order of the circles matters.
                foreach (var (x, y) in ((float, float)[])[(50, 50), (0, 0), (100, 0), (0, 100), (100, 100)])
                    page.Circle(x, y + 1.5f, 9, Palette.Ink.WithAlpha(0.16f))
                        .Circle(x, y + 0.8f, 7.4f, Palette.Ink.WithAlpha(0.3f))
                        .Circle(x, y, 6.4f, Plain.Darker(0.16f))
                        .Circle(x - 0.5f, y - 0.9f, 5, Plain.Darker(0.04f))
                        .Circle(x - 1.2f, y - 2, 2.2f, Plain);
            },
            Finest
        );

    /// <summary>
    /// Fills the page with a plain weave of threads by threads cells. The number must be even: the
    /// cells alternate, and with an odd one two alike would meet where the page repeats.
    /// </summary>
    private static void Woven(Sketch page, int threads)
    {
        // Threads that go over and under each other; laid in rows, they would look like bricks. No two are quite of
        // one shade, and each is twisted of fibres, without which they would look like cobbles from near.
        var cell = Sketch.Width / threads;
        page.Fill(Plain.Darker(0.28f));
        for (var i = 0; i < threads * threads; i++)
        {
            // With 14 threads, cell 30 is row 2, column 2; the sum is even, so the thread that
            // runs across lies on top there.
            var (row, column) = Math.DivRem(i, threads);
            var isAcross = (row + column) % 2 == 0;
            // The shade goes by the thread and not by the cell, so a thread keeps it all along its
            // length. Adding threads to the column gives upright threads numbers of their own,
            // apart from the rows. The result is from 0.02 to just under 0.12 darker than Plain.
            var thread = Plain.Darker(0.02f + 0.1f * ShadeOf(isAcross ? row : column + threads));
            page.At(
                (column + 0.5f) * cell,
                (row + 0.5f) * cell,
                bow =>
                {
                    // A dark rim, the thread itself and a streak of light, from the bottom up. The
                    // rim is 1.24 cells long, so it runs 0.12 into the cells at either end, as if
                    // dipping under the next thread.
                    bow.Box(-cell * 0.62f, -cell * 0.43f, cell * 1.24f, cell * 0.86f, thread.Darker(0.09f), cell * 0.4f)
                        .Box(-cell * 0.5f, -cell * 0.36f, cell, cell * 0.6f, thread, cell * 0.28f)
                        .Box(-cell * 0.34f, -cell * 0.27f, cell * 0.68f, cell * 0.24f, Plain, cell * 0.12f);
                    // Four slanting strokes, at -1.5, -0.5, 0.5 and 1.5. Each starts at the x
                    // where the one before it ended, which reads as a continuous twist.
                    for (var fibre = -1.5f; fibre < 2; fibre++)
                        bow.Line(
                            (fibre - 0.5f) * cell * 0.3f,
                            cell * 0.36f,
                            (fibre + 0.5f) * cell * 0.3f,
                            -cell * 0.34f,
                            thread.Darker(0.13f),
                            cell * 0.07f
                        );
                },
                turn: isAcross ? 0 : 90
            );
        }

        // Takes the fraction of a multiple of 0.618, which sets neighbours well apart without
        // chance: threads 0 to 4 give 0, 0.618, 0.236, 0.854 and 0.472.
        static float ShadeOf(int thread) => thread * 0.618f % 1;
    }

    /// <summary>Withies woven in and out of upright ones. A shape lays them along its own u.</summary>
    public static Finish Wicker(Colour withy) =>
        Tinted(
            nameof(Wicker),
            withy,
            metres: 0,
            page =>
            {
                // Both numbers must stay even, or the over and under would not alternate across
                // the edges of the page.
                const int Rows = 8,
                    Uprights = 4;
                // Gap is 25, and the path in Bow is written to reach just that far to either side,
                // so another number of uprights needs another Bow.
                const float Row = Sketch.Width / Rows,
                    Gap = Sketch.Width / Uprights;
                page.Fill(Plain.Darker(0.6f));
                // Bows are drawn in the first pass and crossings in the second, so that an upright
                // covers the place where two bows of a row meet. The uprights run from -1 to 4,
                // one beyond each edge, because a bow is two gaps long: the one centred at -12.5
                // still shows as far as 12.5.
                for (var layer = 0; layer < 2; layer++)
                for (var row = 0; row < Rows; row++)
                for (var upright = -1; upright <= Uprights; upright++)
                {
                    // Each withy bows over one upright, and ends behind the next on either side.
                    var isHidden = (row + upright) % 2 == 0;
                    // A remainder can be -1 here, for row 0 and upright -1, but the comparison
                    // with zero still sorts it rightly among the odd ones.
                    if (isHidden == (layer == 0))
                        page.At((upright + 0.5f) * Gap, (row + 0.5f) * Row, isHidden ? Bow : Crossing);
                }
            },
            Fine
        );

    /// <summary>
    /// The withy swells from 7.2 thick at its ends to 12 over the upright, since a curve passes
    /// halfway to its control point: (3.6 + 8.4) / 2 = 6 to each side.
    /// </summary>
    private static void Bow(Sketch withy) =>
        withy
            .Path("M-25 -3.6 Q0 -8.4 25 -3.6 V3.6 Q0 8.4 -25 3.6 Z", Plain.Darker(0.34f))
            .Path("M-22 -2.6 Q0 -7.4 22 -2.6 V1.2 Q0 5.6 -22 1.2 Z", Plain.Darker(0.12f))
            .Path("M-14 -2.6 Q0 -5.6 14 -2.6 Q0 -2.6 -14 -2.6 Z", Plain);

    /// <summary>
    /// At 12.8 tall it slightly overfills one of eight rows on a page of 100, which leaves no gap
    /// between it and the withies above and below.
    /// </summary>
    private static void Crossing(Sketch upright) =>
        upright
            .Box(-3.2f, -6.4f, 6.4f, 12.8f, Plain.Darker(0.5f), 2)
            .Box(-2.4f, -6, 4.4f, 12, Plain.Darker(0.2f), 2)
            .Box(-1.5f, -4, 1.6f, 8, Plain.Darker(0.04f), 0.8f);

    /// <summary>
    /// Four threads side by side, each twisted out of thinner ones. A shape lays them along its own u.
    /// </summary>
    public static Finish Yarn(Colour wool) =>
        Tinted(
            nameof(Yarn),
            wool,
            metres: 0,
            page =>
            {
                const float Thread = Sketch.Width / 4;
                const int Twists = 6;
                const float Twist = Sketch.Width / Twists;
                page.Fill(Plain.Darker(0.3f));
                // Each ply is 27 wide but the next follows after about 16.7, so they overlap like
                // the strands of a rope, each over the one to its left. One more at either end
                // fills the edges: the ply at 100 repeats the one at 0, and the part of it that
                // lies on the page is what the latter lacks.
                for (var top = 0f; top < Sketch.Width; top += Thread)
                for (var twist = -1; twist <= Twists; twist++)
                {
                    var (x, y) = (twist * Twist, top + Thread / 2);
                    page.At(
                        x,
                        y,
                        ply =>
                            ply.Path(
                                    "M-7 11.6 C2 10 5 -9 10 -11.6 Q17 -12 20 -10 C15 -5 12 9 4 11.6 Z",
                                    Plain.Darker(0.12f)
                                )
                                .Path("M-1 9.6 C5 7 8 -8 13 -9.8 L17 -9 C13 -5 9 7 4 9.6 Z", Plain)
                    );
                }
                // The loose fibres go on last, half clear, over the plies and the dark gaps alike,
                // and soften both.
                page.Scatter(
                    90,
                    6,
                    fluff => fluff.Path("M-4 0 Q0 -1.6 4 0", Plain.WithAlpha(0.5f), 0.35f),
                    maxTurn: 50
                );
            }
        );

    /// <summary>Corrugated cardboard: its flutes show faintly through the paper.</summary>
    public static Finish Corrugated(Colour paper) =>
        Tinted(
            nameof(Corrugated),
            paper,
            metres: 0.3f,
            page =>
            {
                // A whole number, so that the flutes join at the edges. Over 0.3 metres each is
                // about 6.8 mm wide, close to the 7 mm of CutCard.
                const int Flutes = 44;
                const float Flute = Sketch.Width / Flutes;
                page.Fill(Plain.Darker(0.02f));
                // A flute is a slightly darker half, then a narrow band of Plain, with the ground
                // between them. The shades differ by less than 0.06, which keeps the ridges faint.
                for (var x = 0f; x < Sketch.Width; x += Flute)
                    page.Box(x, 0, Flute * 0.5f, page.Height, Plain.Darker(0.055f))
                        .Box(x + Flute * 0.62f, 0, Flute * 0.26f, page.Height, Plain);
                // Pulp has specks, not grain.
                page.Scatter(20, 16, stain => stain.Oval(0, 0, 15, 12, Palette.Walnut.WithAlpha(0.018f)))
                    .Scatter(700, 1, fleck => fleck.Oval(0, 0, 0.3f, 0.18f, Palette.Walnut.WithAlpha(0.22f)))
                    .Scatter(300, 1, fleck => fleck.Oval(0, 0, 0.34f, 0.2f, Palette.China.WithAlpha(0.4f)));
            },
            Fine
        );

    /// <summary>A cut edge of the same: the flutes between its two sheets of paper, seen from the end.</summary>
    public static Finish CutCard(Colour paper) =>
        Tinted(
            nameof(CutCard),
            paper,
            metres: 0.028f,
            page =>
            {
                page.Fill(Plain);
                // Four openings in 0.028 metres. The narrower box lies inside the wider one, and
                // the two together cover 1 - 0.5 × 0.55, about 72%, so each opening is darkest in
                // its middle.
                for (var x = 0f; x < Sketch.Width; x += 25)
                    page.Box(x, 0, 13, page.Height, Palette.Walnut.WithAlpha(0.5f), 4)
                        .Box(x + 3, 0, 7, page.Height, Palette.Walnut.WithAlpha(0.45f), 3);
            },
            pixels: 64
        );

    /// <summary>Wrapping paper on card, which shows where it is <see cref="TornCard"/>.</summary>
    public static Finish Wrapping(Colour paper)
    {
        // The drawing does not use the paper's colour, so one picture under one name will do for
        // all papers. No dot touches an edge, so the repeat has no seams.
        var dots = Sketch.Paint(
            nameof(Wrapping),
            Fine,
            Fine,
            page =>
                page.Fill(Plain.Darker(0.18f))
                    .Circle(25, 25, 10, Plain)
                    .Circle(75, 75, 10, Plain)
                    .Circle(75, 25, 3, Plain.Darker(0.06f))
                    .Circle(25, 75, 3, Plain.Darker(0.06f)),
            TextureWrap.Repeat
        );
        // The material, asked for by name, holds only the shader and the dots. The colour has to
        // go on the finish, or papers would have to differ in their material.
        return new(
            Materials.Get(
                nameof(Wrapping),
                () => new Material(Shader.Load(typeof(Patterns), "Wrapping.glsl")) { Texture = dots }
            ),
            paper.Lighter(0.2f),
            Repeat: 0.09f
        );
    }

    /// <summary>The inside of what is wrapped: the shader tells it by an opacity that nobody sees.</summary>
    public static Colour TornCard => Palette.Cardboard.WithAlpha(0.98f);

    /// <summary>The short pile of a soft toy, brushed all ways.</summary>
    public static Finish Plush(Colour fur) =>
        Tinted(
            nameof(Plush),
            fur,
            metres: 0.11f,
            page =>
                page.Fill(Plain.Darker(0.13f))
                    .Scatter(60, 12, tuft => tuft.Oval(0, 0, 11, 6, Plain.Darker(0.3f).WithAlpha(0.12f)))
                    .Scatter(
                        420,
                        9,
                        gap => gap.Path("M0 -7 Q2 -2 0.6 7", Plain.Darker(0.38f).WithAlpha(0.5f), 0.9f),
                        40
                    )
                    .Scatter(900, 9, strand => strand.Path("M0 -7 Q2.4 -2 0.6 7", Plain.WithAlpha(0.4f), 1.1f), 40)
                    .Scatter(500, 7, hair => hair.Path("M0 -6 Q-2 0 1 6", Plain.WithAlpha(0.75f), 0.45f), 55),
            Fine
        );

    /// <summary>
    /// Sixteen patches, four by four, in 0.8 metres, so each is 20 cm wide.
    /// </summary>
    public static Finish Patchwork(Colour first, Colour second, Colour third) =>
        Repeating(
            (nameof(Patchwork), first, second, third),
            metres: 0.8f,
            page =>
            {
                Colour[] cloths = [first, Palette.Cream, second, third, Palette.Cream];
                for (var i = 0; i < 16; i++)
                {
                    // The cloth moves on by one for each column and by two for each row, which
                    // keeps the rows from lining up. Patch 6 is column 2, row 1: it lies at (50,
                    // 25) and takes cloth (2 + 2) % 5 = 4, a Cream one.
                    var (x, y, cloth) = (i % 4 * 25f, i / 4 * 25f, cloths[(i % 4 + i / 4 * 2) % cloths.Length]);
                    // The inner square is 0.7 short of each side, so two patches show a darker
                    // seam 1.4 wide between them.
                    page.Box(x, y, 25, 25, cloth.Darker(0.12f)).Box(x + 0.7f, y + 0.7f, 23.6f, 23.6f, cloth, round: 3);
                    // This goes by the colour and not by the place in the list, so a caller's
                    // colour equal to Cream gets hearts as well.
                    if (cloth == Palette.Cream)
                        page.Heart(x + 12.5f, y + 12.5f, 6, first);
                    else
                        page.Flower(x + 12.5f, y + 12.5f, 5, cloth.Lighter(0.45f), cloth);
                    // Fourteen stitches to a side, from 2.5 to 22, each 0.7 long with 0.8 between.
                    // They run 1.8 in from the patch's edges, and 23.2 is 25 - 1.8.
                    for (var stitch = 2.5f; stitch < 23; stitch += 1.5f)
                        page.Line(x + stitch, y + 1.8f, x + stitch + 0.7f, y + 1.8f, cloth.Darker(0.25f), 0.25f)
                            .Line(x + stitch, y + 23.2f, x + stitch + 0.7f, y + 23.2f, cloth.Darker(0.25f), 0.25f)
                            .Line(x + 1.8f, y + stitch, x + 1.8f, y + stitch + 0.7f, cloth.Darker(0.25f), 0.25f)
                            .Line(x + 23.2f, y + stitch, x + 23.2f, y + stitch + 0.7f, cloth.Darker(0.25f), 0.25f);
                }
            },
            pixels: 2 * Fine
        );
}
