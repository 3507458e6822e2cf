/*
 * Builds two props for a butcher's shop, a chopping block and a wall chart of a cow, and paints
 * their surfaces in code. ChoppingBlock assembles its model in metres, with Staves for its sides
 * and Worktop for its top. CowChart hands DrawCow to Sketch.Paint and frames the picture that
 * comes back. The painters work in page units, not metres, and later strokes cover earlier ones,
 * so the order of their calls matters.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What the butcher works at, and what he studies.</summary>
public static class ButchersFittings
{
    /// <summary>
    /// The body spans x 22 to 82 and y 22 to 52, and the legs reach y 62. DrawCow places its cut
    /// lines and labels by these numbers, so change them together.
    /// </summary>
    private const string Cow = "M22 22 H72 Q82 22 82 32 V44 Q82 50 77 51 V62 H71 V52 H36 V62 H30 V50 Q22 46 22 36 Z";

    /// <summary>
    /// The body starts at 0.55 and is 0.3 high, so its top is the ledge at 0.85. Worktop lies 0.001
    /// above that, so that the two faces don't share a plane. The hoops are 0.008 wider than the
    /// body and stand 0.004 proud on each side. The rivets repeat the hoops' row and shift: 0.616
    /// is the middle of a 0.032 hoop at 0.6, and -0.304 is half its depth.
    /// </summary>
    public static Prop ChoppingBlock() =>
        Prop.Named("Chopping block")
            .Looks(
                new Model()
                    // Staves on end, held together by two hoops.
                    .Solid(Box(0.7f, 0.3f, 0.6f, round: 0.014f).At(y: 0.55f), Staves)
                    .Add(
                        Box(0.708f, 0.032f, 0.608f, round: 0.016f).At(y: 0.6f).Row(2, y: 0.13f).At(y: 0.065f),
                        Palette.Steel.Glossy()
                    )
                    .Add(
                        Dome(0.008f, sides: 8)
                            .Facing()
                            .At(0, 0.616f, -0.304f)
                            .Row(4, x: 0.19f)
                            .Row(2, y: 0.13f)
                            .At(y: 0.065f),
                        Palette.Silver.Glossy()
                    )
                    .Add(Patch(0.66f, 0.56f).At(y: 0.851f), Worktop)
                    .Solid(Box(0.1f, 0.56f, 0.1f).AtCorners(0.27f, 0.22f), Patterns.Wood(Palette.Oak).Lengthwise())
                    .Add(Box(0.2f, 0.12f, 0.008f, round: 0.003f).Turned(z: 14).At(0.15f, 0.83f, 0.15f), Palette.Silver)
                    .Add(Rod(new(0.22f, 0.95f, 0.15f), new(0.36f, 0.985f, 0.15f), 0.016f), Palette.Walnut)
            )
            .Fixed()
            .WithLedge(0.85f);

    private static Finish Staves =>
        Patterns.Repeating(
            nameof(Staves),
            metres: 0.35f,
            page =>
            {
                const int Count = 6;
                const float Width = Sketch.Width / Count;
                for (var i = 0; i < Count; i++)
                {
                    var wood = Palette.Honey.Darker(page.Random.Range(0, 0.16f));
                    // Walnut fills the full width, then wood goes on, inset by 0.5 on the left and
                    // 0.4 on the right. That leaves a dark joint 0.9 wide between neighbours, also
                    // where one tile meets the next.
                    page.Box(i * Width, 0, Width, 100, Palette.Walnut)
                        .Box(i * Width + 0.5f, 0, Width - 0.9f, 100, wood)
                        .Box(i * Width + 0.5f, 0, 1.2f, 100, wood.Lighter(0.25f));
                    for (var line = 0; line < 7; line++)
                    {
                        var x = i * Width + page.Random.Range(2.5f, Width - 2);
                        page.Line(x, 0, x, 100, Palette.Walnut.WithAlpha(0.16f), page.Random.Range(0.2f, 0.6f));
                    }
                }
            },
            pixels: 512
        );

    /// <summary>End grain, on which there has been much chopping.</summary>
    private static ImageTexture Worktop =>
        Sketch.Paint(
            nameof(Worktop),
            896,
            760,
            page =>
            {
                const float Cell = 9.1f;
                page.Fill(Palette.Walnut);
                for (var y = 0f; y < page.Height; y += Cell)
                for (var x = 0f; x < Sketch.Width; x += Cell)
                {
                    var wood = Palette.Honey.Lighter(0.12f).Darker(page.Random.Range(0, 0.18f));
                    // The heart lies 2 above or below the cell, so no cell shows a whole ring. The
                    // smallest radius, 3, only just reaches in: from -2 it gets to y 1, past the
                    // margin of 0.5.
                    var (heartX, heartY) = (page.Random.Range(-2, Cell + 2), page.Random.Value > 0.5f ? -2 : Cell + 2);
                    page.Box(x + 0.15f, y + 0.15f, Cell - 0.3f, Cell - 0.3f, wood, round: 0.3f);
                    // Rings about a heart that lies outside: each as an arc within its own stave.
                    for (var ring = 3f; ring < 12; ring += 1.15f)
                        page.Path(Arc(x, y, heartX, heartY, ring), Palette.Oak.WithAlpha(0.4f), 0.28f);
                }
                // Stains and cuts come after the cells, so that they run on across the joints.
                page.Soft(3, stain => stain.Oval(44, 40, 26, 17, Palette.OxBlood.WithAlpha(0.16f)))
                    .Soft(2, stain => stain.Oval(66, 55, 12, 8, Palette.OxBlood.WithAlpha(0.14f)))
                    .Scatter(90, 9, cut => cut.Line(-6, 0, 6, 0.3f, Palette.Walnut.WithAlpha(0.55f), 0.3f), maxTurn: 35)
                    .Scatter(
                        60,
                        9,
                        cut => cut.Line(-5, 0.3f, 6, 0.5f, Palette.China.WithAlpha(0.4f), 0.25f),
                        maxTurn: 35
                    );

                static string Arc(float left, float top, float heartX, float heartY, float radius)
                {
                    // The opening move keeps the path from being empty when a ring misses the cell
                    // altogether.
                    var (path, isDrawing) = ("M0 0 ", false);
                    for (var step = 0; step <= 24; step++)
                    {
                        // Steps of 15 degrees; step 24 comes back to step 0 and closes the circle.
                        var (sin, cos) = float.SinCosPi(step / 12f);
                        var (x, y) = (heartX + cos * radius, heartY + sin * radius);
                        var isInside = x > 0.5f && x < Cell - 0.5f && y > 0.5f && y < Cell - 0.5f;
                        // A point that follows one outside starts a new stroke, so no line is
                        // drawn across the gap. The invariant format keeps a decimal comma out of
                        // the path.
                        if (isInside)
                            path += FormattableString.Invariant($"{(isDrawing ? 'L' : 'M')}{left + x} {top + y} ");
                        isDrawing = isInside;
                    }
                    return path;
                }
            }
        );

    /// <summary>The cuts of beef. Its origin is its middle.</summary>
    public static Prop CowChart() =>
        WallArt
            .Painting(Sketch.Paint(nameof(CowChart), 512, 384, DrawCow), width: 1.05f, Palette.Oak)
            .Renamed("Cow chart");

    private static void DrawCow(Sketch page)
    {
        // Tail, udder and horns are painted before the body or head that hides their roots.
        page.Fill(Palette.Cream)
            .Text("Know your cow", 50, 9, 9, Palette.OxBlood)
            .Path("M81 27 Q91 28 89 46", Palette.OxBlood, outline: 1.5f)
            .Oval(89, 48, 2, 3.5f, Palette.OxBlood)
            .Oval(64, 52, 5, 4, Palette.Pink)
            .Path(Cow, Palette.Tomato)
            .Path("M38 22 V51 M53 22 V52 M67 22 V52 M38 38 H67", Palette.Cream, outline: 1)
            .Path("M11 20 L8 13 L15 18 M23 20 L26 13 L19 18", Palette.Mustard)
            .Oval(17, 26, 8, 9, Palette.OxBlood)
            .Oval(16, 34, 8, 5, Palette.Pink);
        foreach (var x in new[] { 13.5f, 20 })
            page.Circle(x, 25, 2.2f, Palette.China)
                .Circle(x, 25.5f, 1, Palette.Ink)
                .Circle(x - 0.7f, 34, 1, Palette.OxBlood);

        (string Cut, float X, float Y)[] cuts =
        [
            ("stew", 31, 39),
            ("rib", 45.5f, 30),
            ("loin", 60, 30),
            ("pie", 45.5f, 45),
            ("pie", 60, 45),
            ("rump", 74.5f, 36),
        ];
        // Labels sit midway between the cut lines: "rib" at 45.5 is between 38 and 53, "rump" at
        // 74.5 between 67 and the body's edge at 82.
        foreach (var (cut, x, y) in cuts)
            page.Text(cut, x, y, 4.6f, Palette.China);
        page.Text("This end moos", 22, 69, 4.6f, Palette.Walnut);
    }
}
