/*
 * Paints the wooden finishes: floor planks, furniture, upright boards and bark. Each finish hands
 * Tinted a name, a tint, the metres that one page covers and a callback that draws in near-white
 * greys. The tint is laid over the finished page, so a callback must not draw with the colour its
 * method was given. Callbacks work from back to front: an opaque ground first, then scattered
 * marks. Planks and furniture share Grain, whose strokes run along the page's x axis. Furniture
 * and bark then end in Lengthwise, while the upright boards draw their grain along y and do
 * without it.
 */
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

// What is made of wood, and wood that still grows.
public static partial class Patterns
{
    /// <summary>
    /// Planks are 16 cm wide, as 10 rows share the 1.6 m of a square page. The name alone is the
    /// key, so floors of different colours use one page and differ only in tint.
    /// </summary>
    public static Finish Planks(Colour wood) =>
        Tinted(
            nameof(Planks),
            wood,
            metres: 1.6f,
            page =>
            {
                // With one column a plank is as long as the page, and each row starts 0.4 of a
                // plank further on: at 0, 40, 80, 20, 60 and then 0 again. The shift comes round
                // after five rows, so a count of rows that is a multiple of five lets the last row
                // meet the first where the page repeats.
                Courses(
                    page,
                    rows: 10,
                    columns: 1,
                    gap: 0.45f,
                    Plain.Darker(0.42f),
                    variety: 0.15f,
                    stagger: 0.4f,
                    Plain
                );
                // Has to follow Courses, whose fill would cover it. The strength of 0.09 becomes
                // an alpha of 0.144 in Grain.
                Grain(page, count: 120, strength: 0.09f)
                    .Scatter(
                        1400,
                        8,
                        fibre => fibre.Path("M-7 0 Q-3 -0.2 0 0 T7 0", Palette.Walnut.WithAlpha(0.13f), 0.07f),
                        maxTurn: 0.5f
                    )
                    .Scatter(1800, 1, pore => pore.Line(-0.7f, 0, 0.7f, 0, Palette.Walnut.WithAlpha(0.22f), 0.06f), 1)
                    .Scatter(700, 4, sheen => sheen.Line(-3.5f, 0, 3.5f, 0, Plain.WithAlpha(0.3f), 0.07f), maxTurn: 1);
            },
            Finest
        );

    /// <summary>A faint grain for furniture, that runs along each of its parts.</summary>
    public static Finish Wood(Colour wood) =>
        Tinted(
                nameof(Wood),
                wood,
                metres: 0.7f,
                page =>
                    Grain(page.Fill(Plain), count: 70, strength: 0.1f)
                        .Scatter(
                            420,
                            12,
                            fibre => fibre.Path("M-10 0 Q-5 -0.4 0 0 T10 0", Palette.Walnut.WithAlpha(0.13f), 0.12f),
                            maxTurn: 1
                        )
                        .Scatter(500, 2, pore => pore.Line(-1.4f, 0, 1.4f, 0, Palette.Walnut.WithAlpha(0.2f), 0.1f), 1),
                pixels: 768
            )
            .Lengthwise();

    /// <summary>Upright boards, for wainscots, sheds and fences.</summary>
    public static Finish Boards(Colour paint) =>
        Tinted(
            nameof(Boards),
            paint,
            metres: 0.48f,
            page =>
            {
                // A quarter of the page, which is 12 cm of the 0.48 m it covers.
                const float Width = Sketch.Width / 4;
                // Puts the joints at 12, 37, 62 and 87. Each joint is painted from 0.7 before its
                // x to 2.7 after it, so none is cut by the page's edge.
                const float First = 12;
                // The strip left of the first joint gets no box of its own and keeps this shade,
                // the lightest that a board can have.
                page.Fill(Plain.Darker(0.03f));
                // Each board takes one value from the page's random sequence and is darkened by
                // 0.03 to 0.09. Another draw in between would change the shades of the boards
                // after it.
                for (var x = First; x < Sketch.Width; x += Width)
                    page.Box(x, 0, Width, page.Height, Plain.Darker(0.03f + page.Random.Value * 0.06f));
                // Grain that shows through the paint, and the marks of the brush on it.
                page.Scatter(
                        90,
                        34,
                        grain => grain.Path("M0 -30 Q1.2 -14 0 0 T0 30", Palette.Walnut.WithAlpha(0.15f), 0.22f),
                        maxTurn: 1
                    )
                    .Scatter(
                        12,
                        16,
                        knot =>
                            knot.Path(
                                    "M-1.6 -14 Q-1.2 -4 -0.2 -3.4 Q1.2 -4 1.5 -14",
                                    Palette.Walnut.WithAlpha(0.13f),
                                    0.2f
                                )
                                .Path("M-1.7 14 Q-1.3 4 -0.1 3.5 Q1.3 4 1.5 14", Palette.Walnut.WithAlpha(0.13f), 0.2f)
                                .Oval(0, 0, 0.7f, 1.5f, Palette.Walnut.WithAlpha(0.13f))
                                .Oval(0, 0, 1.1f, 2.4f, Palette.Walnut.WithAlpha(0.12f), 0.2f),
                        maxTurn: 2
                    )
                    .Scatter(
                        1300,
                        9,
                        bristle => bristle.Path("M0 -8 Q0.2 -3 0 0 T0 8", Palette.Walnut.WithAlpha(0.13f), 0.11f),
                        maxTurn: 1
                    )
                    .Scatter(1000, 9, ridge => ridge.Line(0, -7, 0, 7, Plain.WithAlpha(0.5f), 0.11f), maxTurn: 1)
                    .Scatter(260, 1, pore => pore.Line(0, -0.7f, 0, 0.7f, Palette.Walnut.WithAlpha(0.22f), 0.14f), 2);
                // Tongue and groove: a dark joint, and beside it the rounded edge of the next board, which catches light.
                for (var x = First; x < Sketch.Width; x += Width)
                    page.Box(x - 0.7f, 0, 3.4f, page.Height, Plain.Darker(0.09f))
                        .Box(x, 0, 1.3f, page.Height, Plain.Darker(0.26f))
                        .Box(x + 0.25f, 0, 0.6f, page.Height, Plain.Darker(0.46f))
                        .Box(x + 1.9f, 0, 0.5f, page.Height, Plain);
            },
            Finest
        );

    /// <summary>Deeply furrowed, along the trunk.</summary>
    public static Finish Bark(Colour wood) =>
        Tinted(
                nameof(Bark),
                wood,
                metres: 0.3f,
                page =>
                    page.Fill(Plain.Darker(0.2f))
                        .Scatter(
                            120,
                            16,
                            furrow => furrow.Path("M-14 0 Q-8 2 -3 0 T6 1 T14 0", Palette.Ink.WithAlpha(0.22f), 1.7f),
                            maxTurn: 5
                        )
                        .Scatter(
                            330,
                            14,
                            ridge =>
                                ridge
                                    .Path("M-12 0.5 Q-5 -2.2 1 -0.6 T12 0.5 Q4 2 -2 1.4 T-12 0.5", Plain.Darker(0.36f))
                                    .Path("M-11 0 Q-5 -2.2 1 -0.9 T11 0 Q4 1 -2 0.5 T-11 0", Plain.Darker(0.05f)),
                            maxTurn: 5
                        )
                        .Scatter(
                            60,
                            5,
                            crack => crack.Path("M0 -2 Q0.6 0 0 2", Palette.Ink.WithAlpha(0.35f), 0.5f),
                            20
                        ),
                Fine
            )
            .Lengthwise();

    /// <summary>
    /// Long, shallow waves: T mirrors the first control point, so a stroke bows up by a little and
    /// then down by as much. Strength is scaled by 1.6 to give the alpha. The page is neither
    /// filled nor cleared, so the caller must have laid its ground before.
    /// </summary>
    private static Sketch Grain(Sketch page, int count, float strength) =>
        page.Scatter(
            count,
            20,
            line => line.Path("M-18 0 Q-8 -0.9 0 0 T18 0", Palette.Walnut.WithAlpha(strength * 1.6f), 0.5f),
            maxTurn: 1
        );
}
