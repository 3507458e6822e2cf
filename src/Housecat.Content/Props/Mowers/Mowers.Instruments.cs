/*
 * Paints the dashboard's picture in three strips, from the top down: the face, the brow's vinyl
 * and the rubber mat. Instruments runs DrawFascia, DrawPad and DrawMat on one page and makes a
 * glossy finish of it, and OnPage turns a shape's texture coordinates into a place within a strip.
 * Positions are in page units, 100 across, with y running down. Dials and keyhole are derived from
 * the model's metres, so that they sit under the modelled parts. Later strokes cover earlier ones,
 * so the order of the calls matters.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;

namespace Housecat.Content.Props;

// The one picture that is on the dashboard's face, its brow and the mat.
public static partial class Mowers
{
    /// <summary>
    /// The face is as wide as the page, so a metre is 100 / 0.49, or about 204 units. FasciaEnd
    /// uses the same scale, about 33.7, which keeps painted circles round.
    /// </summary>
    private const float UnitsInMetre = Sketch.Width / FasciaWidth;

    // On the picture, from its top.
    private const float FasciaEnd = FasciaHeight / FasciaWidth * Sketch.Width;
    private const float PadEnd = FasciaEnd + 12;
    /// <summary>
    /// The mat's strip is about 49 units for 0.22 m, against 100 for 0.48 m across. The two scales
    /// are close, so the paw prints are hardly stretched.
    /// </summary>
    private const float MatEnd = 95;
    private const float FasciaMiddle = FasciaEnd / 2;
    /// <summary>
    /// Heights in the model go up and the page goes down, hence the minus: 16.8 - 3.7 gives about
    /// 13.2.
    /// </summary>
    private const float DialRow = FasciaMiddle - DialHeight * UnitsInMetre;

    private static Finish Instruments =>
        Materials.GlossyTextured(
            Sketch.Paint(
                nameof(Instruments),
                1024,
                1024,
                page =>
                {
                    DrawFascia(page);
                    DrawPad(page);
                    DrawMat(page);
                }
            )
        );

    private static Colour DialColour => Palette.Ink.Darker(0.25f);

    /// <summary>
    /// A texture's v counts from the bottom, and the page from its top. So uv.Y = 1 lands on the
    /// strip's top and 0 on its bottom: for the face, v runs from 1 down to about 0.66.
    /// </summary>
    private static Vector2 OnPage(Vector2 uv, float top, float bottom) =>
        new(uv.X, 1 - Scalar.Lerp(bottom, top, uv.Y) / Sketch.Width);

    /// <summary>
    /// The plate fills the whole strip and so has to come first. Wear comes last, to lie over the
    /// stickers and dials too.
    /// </summary>
    private static void DrawFascia(Sketch page)
    {
        DrawPlate(page);
        DrawDial(page, 50 - DialAt * UnitsInMetre, isFuel: false);
        DrawDial(page, 50 + DialAt * UnitsInMetre, isFuel: true);
        DrawKeyhole(page);
        DrawLamps(page);
        DrawBadge(page);
        DrawBladeHeight(page);
        DrawStickers(page);
        DrawWear(page);
    }

    /// <summary>Screwed on, brushed, and rubbed where paws go.</summary>
    private static void DrawPlate(Sketch page)
    {
        var (iron, plate, ink) = (Palette.Charcoal, Palette.Cream.Darker(0.06f), Palette.Ink);
        // Each box lies inside the one before and leaves a rim of it showing: iron, an ink line,
        // then a thin bright edge round the plate.
        page.Box(0, 0, 100, FasciaEnd, iron)
            .Box(1.2f, 1.2f, 97.6f, FasciaEnd - 2.4f, ink, round: 5)
            .Box(1.7f, 1.9f, 96.6f, FasciaEnd - 3.6f, plate.Lighter(0.5f), round: 4.6f)
            .Box(1.9f, 2.2f, 96.2f, FasciaEnd - 4.1f, plate, round: 4.4f);
        // Strokes start at 4 to 60 and are 8 to 36 long, so they end by 96, short of the plate's
        // edge at 98.1.
        for (var y = 3f; y < FasciaEnd - 2.5f; y += 0.45f)
        {
            var from = page.Random.Range(4f, 60f);
            page.Line(from, y, from + page.Random.Range(8f, 36f), y, Palette.Oak.WithAlpha(0.1f), 0.16f);
        }
        // The turn depends on the screw's place, so that no two slots line up: 106.8 at the top
        // left, 376.8 at the top right.
        foreach (var x in (float[])[5, 95])
        foreach (var y in (float[])[5.4f, FasciaEnd - 5.4f])
            page.Circle(x + 0.12f, y + 0.22f, 1.35f, ink.WithAlpha(0.4f))
                .Circle(x, y, 1.25f, Palette.Steel)
                .Circle(x - 0.2f, y - 0.25f, 0.8f, Palette.Silver)
                .At(x, y, slot => slot.Box(-0.95f, -0.2f, 1.9f, 0.4f, ink, round: 0.1f), turn: x * 3 + y * 17);
    }

    private static void DrawDial(Sketch page, float x, bool isFuel)
    {
        // The same radius as the chrome ring, about 9.2 units, so the ring hides the disc's edge.
        // The shadow is 1.2 wider, enough to show beyond it.
        const float Radius = DialRadius * UnitsInMetre;
        const int Marks = 25;
        page.Circle(x, DialRow + 0.5f, Radius + 1.2f, Palette.Ink.WithAlpha(0.3f))
            .Circle(x, DialRow, Radius, DialColour);
        page.Circle(x, DialRow, Radius * 0.62f, Palette.Ink.Lighter(0.04f));
        for (var mark = 0; mark < Marks; mark++)
        {
            // From 0 at the first mark to 1 at the last. Red goes before the other colours: the
            // fuel dial has it on marks 0 to 4 (4 / 24 = 0.17), the speed dial on 19 to 24 (19 /
            // 24 = 0.79).
            var share = mark / (Marks - 1f);
            var isLong = mark % 4 == 0;
            var colour =
                isFuel && share < 0.2f || !isFuel && share > 0.78f ? Palette.Coral
                : isLong ? Palette.Cream
                : Palette.Cream.Darker(0.25f);
            // Each mark is drawn at the top of the dial and turned about its middle. Mark 12 has a
            // share of 0.5 and stays upright, with half the sweep on either side.
            page.At(
                x,
                DialRow,
                dial =>
                    dial.Box(
                        isLong ? -0.28f : -0.14f,
                        -Radius * 0.93f,
                        isLong ? 0.56f : 0.28f,
                        Radius * (isLong ? 0.2f : 0.12f),
                        colour,
                        round: 0.1f
                    ),
                Gauges.Sweep * (share - 0.5f)
            );
        }
        if (isFuel)
            DrawFuelScale(page, x);
        else
            DrawSpeedScale(page, x);

        // Under glass.
        page.Path(
            FormattableString.Invariant(
                $"M{x - 7} {DialRow - 3.4f} A8 8 0 0 1 {x + 3.4f} {DialRow - 7.2f} Q{x - 2} {DialRow - 5.4f} {x - 7} {DialRow - 3.4f} Z"
            ),
            Colour.White.WithAlpha(0.16f)
        );
    }

    /// <summary>
    /// The letters stand at the ends of the scale, E in the red of the low marks. The pump's window
    /// has the dial's own colour, so it looks cut out.
    /// </summary>
    private static void DrawFuelScale(Sketch page, float x) =>
        page.Text("E", x - 4.1f, DialRow + 5.3f, 2.7f, Palette.Coral)
            .Text("F", x + 4.1f, DialRow + 5.3f, 2.7f, Palette.Cream)
            .At(
                x,
                DialRow + 4.6f,
                pump =>
                    pump.Box(-1, -1.3f, 1.6f, 2.6f, Palette.Cream, round: 0.3f)
                        .Box(-0.7f, -1, 1, 0.8f, DialColour)
                        .Path("M0.7 -0.9 L1.3 -0.3 V0.8 Q1.1 1.2 0.8 0.8 V0.2", Palette.Cream, 0.25f)
            );

    /// <summary>From a tortoise to a hare.</summary>
    private static void DrawSpeedScale(Sketch page, float x)
    {
        // The tortoise is on the left, where the marks begin, and the hare on the right, in the
        // red of the fastest marks.
        page.At(
            x - 4.3f,
            DialRow + 5.1f,
            tortoise =>
                tortoise
                    .Path("M-1.5 0.7 Q-1.3 -1.3 0.1 -1.3 Q1.4 -1.3 1.5 0.7 Z", Palette.SpringGreen)
                    .Circle(2, 0, 0.6f, Palette.SpringGreen)
                    .Box(-1.2f, 0.6f, 0.7f, 0.7f, Palette.SpringGreen)
                    .Box(0.6f, 0.6f, 0.7f, 0.7f, Palette.SpringGreen)
        );
        page.At(
            x + 4.2f,
            DialRow + 5.1f,
            hare =>
                hare.Oval(0, 0.3f, 1.5f, 0.85f, Palette.Coral)
                    .Circle(1.5f, -0.5f, 0.65f, Palette.Coral)
                    .Path(
                        "M1.4 -0.8 L0.2 -2.1 M1.7 -0.9 L1 -2.4 M-1 0.8 L-1.9 1.4 M0.9 0.9 L1.7 1.4",
                        Palette.Coral,
                        0.45f
                    )
        );
    }

    private static void DrawKeyhole(Sketch page)
    {
        // Taken from KeyHeight, as the modelled key is, so that the lock stays behind it.
        var key = FasciaMiddle - KeyHeight * UnitsInMetre;
        page.Circle(50, key, 3.7f, Palette.Ink.WithAlpha(0.22f)).Circle(50, key, 3.5f, Palette.Steel.Darker(0.1f));
        page.Text("NAP", 45.2f, key - 4.1f, 1.5f, Palette.Ink).Text("PURR", 54.8f, key - 4.1f, 1.5f, Palette.Ink);
    }

    /// <summary>Oil, battery, ducks.</summary>
    private static void DrawLamps(Sketch page)
    {
        // Centred on the face at 45.4, 50 and 54.6, between the badge and the blade scale. Only
        // the third is painted as if lit.
        foreach (var (i, lamp) in ((Colour[])[Palette.Tomato, Palette.Mustard, Palette.Leaf]).Index())
        {
            var (x, y) = (45.4f + i * 4.6f, FasciaEnd - 5.2f);
            page.Circle(x, y + 0.15f, 1.6f, Palette.Ink)
                .Circle(x, y, 1.35f, i == 2 ? lamp.Lighter(0.3f) : lamp.Darker(0.45f))
                .Oval(x - 0.35f, y - 0.45f, 0.5f, 0.3f, Colour.White.WithAlpha(0.6f));
        }
    }

    /// <summary>The makers', under one dial.</summary>
    private static void DrawBadge(Sketch page) =>
        page.Box(21.6f, FasciaEnd - 7.2f, 19.6f, 4, Palette.Tomato.Darker(0.2f), round: 1.2f)
            .Box(21.9f, FasciaEnd - 6.9f, 19, 3.3f, Palette.Tomato, round: 1)
            .Text("GRASSHOPPER", 31.4f, FasciaEnd - 5.25f, 2.5f, Palette.Cream, maxWidth: 17);

    /// <summary>How high the blades are set, under the other dial.</summary>
    private static void DrawBladeHeight(Sketch page)
    {
        page.Box(59.4f, FasciaEnd - 5.6f, 18.6f, 1.1f, Palette.Ink, round: 0.5f);
        // Five tufts, each taller than the last: the left blade rises 0.9 units in the first and
        // 2.58 in the fifth. Invariant formatting keeps decimal commas out of the path, whatever
        // the user's culture.
        for (var i = 0; i < 5; i++)
            page.Path(
                FormattableString.Invariant(
                    $"M{61 + i * 3.8f} {FasciaEnd - 6.1f} q-0.2 {-0.5f - i * 0.32f} -0.8 {-0.9f - i * 0.42f} M{61.2f + i * 3.8f} {FasciaEnd - 6.1f} q0.1 {-0.6f - i * 0.3f} 0.7 {-0.8f - i * 0.4f}"
                ),
                Palette.Leaf,
                0.42f
            );
        // The slider comes after track and tufts, as it covers the foot of the second tuft.
        page.Box(63.4f, FasciaEnd - 6.6f, 2, 3, Palette.Tomato, round: 0.6f)
            .Box(63.8f, FasciaEnd - 6.4f, 0.5f, 2.5f, Palette.Coral, round: 0.2f);
    }

    /// <summary>
    /// At the outer ends, which paws hide half the time: how it is driven, and what is done to ducks.
    /// </summary>
    private static void DrawStickers(Sketch page)
    {
        page.Box(6.5f, 9.5f, 14, 14.5f, Palette.Mustard, round: 1.4f)
            .Box(7.1f, 10.1f, 12.8f, 13.3f, Palette.Lemon, round: 1)
            .Text("MIND\nTHE\nDUCKS", 13.5f, 16.8f, 3.4f, Palette.Ink, maxWidth: 10.5f);
        page.At(
            87,
            16.8f,
            arrows =>
                arrows
                    .Circle(0, 0, 6.6f, Palette.Ink.WithAlpha(0.14f))
                    .Around(0, 0, 4, arrow => arrow.Path("M0 -6 L1.7 -3.4 H-1.7 Z", Palette.Ink))
                    .Circle(0, 0, 1.7f, Palette.Cobalt)
        );
    }

    /// <summary>Scratches, and what the blades throw up.</summary>
    private static void DrawWear(Sketch page)
    {
        page.Path("M70 3.4 l5 3.2 M72 3 l5.4 3.6 M74.4 3 l5 3.4", Palette.Ink.WithAlpha(0.28f), 0.26f);
        for (var i = 0; i < 34; i++)
        {
            var x = page.Random.Range(3f, 97f);
            // Multiplying two random numbers crowds the clippings towards the lower edge: 0.5 and
            // 0.5 lift one by 2 units, not 4. None is higher than 10.2 units above the strip's
            // end.
            var y = FasciaEnd - 2.2f - page.Random.Value * page.Random.Value * 8;
            page.At(
                x,
                y,
                blade => blade.Path("M-0.9 0 Q0 -0.5 0.9 0.1", Palette.Leaf.Lighter(0.2f).WithAlpha(0.85f), 0.26f),
                page.Random.Range(0f, 180f)
            );
        }
    }

    /// <summary>Its seam runs along the middle, where the driver sees it.</summary>
    private static void DrawPad(Sketch page)
    {
        var vinyl = Palette.Charcoal.Lighter(0.06f);
        page.Box(0, FasciaEnd, 100, PadEnd - FasciaEnd, vinyl);
        for (var i = 0; i < 420; i++)
            page.Oval(
                page.Random.Value * 100,
                page.Random.Range(FasciaEnd, PadEnd),
                0.5f,
                0.16f,
                Palette.Ink.WithAlpha(0.18f)
            );
        // Two seams on either side of the strip's middle, as shares of its height. Each is a dark
        // groove with stitches just below, 1.05 long and 0.65 apart.
        foreach (var y in (float[])[0.14f, 0.36f, 0.64f, 0.86f])
        {
            var seam = Scalar.Lerp(FasciaEnd, PadEnd, y);
            page.Box(0, seam - 0.15f, 100, 0.3f, Palette.Ink);
            for (var x = 0.4f; x < 100; x += 1.7f)
                page.Box(x, seam + 0.35f, 1.05f, 0.24f, Palette.Mustard, round: 0.12f);
        }
    }

    private static void DrawMat(Sketch page)
    {
        var rubber = Palette.Ink.Lighter(0.1f);
        // Goes on to the foot of the page, past MatEnd, so that the mat's lower edge never blends
        // with bare page.
        page.Box(0, PadEnd, 100, 100 - PadEnd, rubber.Darker(0.2f));
        // Ribs 2 units high with a gap of 1. Each is a dark underside, the rubber over it, and a
        // light line near its top.
        for (var y = PadEnd + 2.5f; y < MatEnd - 2; y += 3)
            page.Box(2.5f, y, 95, 2, rubber.Darker(0.4f), round: 0.9f)
                .Box(2.5f, y, 95, 1.5f, rubber, round: 0.7f)
                .Box(3, y + 0.2f, 94, 0.4f, rubber.Lighter(0.16f), round: 0.2f);
        // Painted over the ribs, so that the paw has a smooth panel to lie on.
        page.Box(31, PadEnd + 12, 38, 14, rubber.Darker(0.4f), round: 3)
            .Box(31.5f, PadEnd + 12.2f, 37, 13, rubber, round: 2.6f)
            .Paw(50, PadEnd + 18.9f, 9.5f, rubber.Lighter(0.2f));

        // Dried mud, and grass that has come up with the paws.
        foreach (var (x, y, turn) in ((float, float, float)[])[(22, 12, 12), (30, 30, -8), (72, 29, 6), (80, 10, -14)])
            page.At(x, PadEnd + y, print => print.Paw(0, 0, 8, Palette.Cardboard.Darker(0.3f).WithAlpha(0.55f)), turn);
        // Scattered after the muddy prints, so the blades lie on top of them.
        for (var i = 0; i < 90; i++)
            page.At(
                page.Random.Value * 100,
                page.Random.Range(PadEnd, MatEnd),
                blade => blade.Path("M-1.2 0 Q0 -0.7 1.2 0.1", Palette.Leaf.Lighter(0.25f), 0.3f),
                page.Random.Range(0f, 180f)
            );
    }
}
