/*
 * Paints square signs that differ only in their text and in a drawing of the missing part. Each
 * public method hands Sign a callback that draws around (0, 0), with Y running down; Sign moves it
 * to (50, 40), enlarges it, and adds the border, the text and the oak frame.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;

namespace Housecat.Content.Props;

/// <summary>Small signs that hang beside what doesn't work yet, each with a drawing of the part that it wants.</summary>
public static class PartSigns
{
    public static Prop Pass() =>
        Sign(
            "No pass, no gym",
            page =>
                page.Box(-15, -22, 30, 44, Palette.SafetyYellow, round: 3)
                    .Box(-15, -15, 30, 7, Palette.Ink)
                    .Box(-5, 5, 10, 10, Palette.Tomato)
        );

    /// <summary>
    /// The knob and the base are drawn after the rod, so that they cover its two ends.
    /// </summary>
    public static Prop Lever() =>
        Sign(
            "No lever, no lift",
            page =>
                page.Line(-2, 16, 9, -14, Palette.Silver, 4)
                    .Circle(10, -17, 7.5f, Palette.Tomato)
                    .Box(-24, 14, 48, 9, Palette.Slate, round: 3)
        );

    public static Prop Wires() =>
        Sign(
            "No wires, no power",
            page =>
            {
                // T mirrors the curve's control point, so each wire sags and then rises. The plugs
                // come last to hide its ends at -26 and 26.
                foreach (var (y, colour) in new[] { (-11f, Palette.Tomato), (13, Palette.Cobalt) })
                    page.At(
                        0,
                        y,
                        wire =>
                            wire.Path("M-26 -4 Q-14 16 0 2 T26 -4", colour, 3.5f)
                                .Box(-36, -8, 11, 9, Palette.Brass, round: 2)
                                .Box(25, -8, 11, 9, Palette.Brass, round: 2)
                    );
            }
        );

    /// <summary>
    /// The key holds the text but not the drawing, so signs with different drawings need different
    /// texts. At a scale of 1.15 a drawing 72 wide, such as the wires, spans about 8.6 to 91.4 on a
    /// page 100 wide.
    /// </summary>
    private static Prop Sign(string text, Action<Sketch> part) =>
        WallArt
            .Painting(
                Sketch.Paint(
                    (nameof(PartSigns), text),
                    384,
                    384,
                    page =>
                        page.Fill(Palette.Cream)
                            .Border(4, 1.5f, Palette.Ink, round: 4)
                            .Outlined(Palette.Ink, 1.6f, whole => whole.At(50, 40, part, scale: 1.15f))
                            .Text(text, 50, 81, 11, Palette.Ink, 82)
                ),
                width: 0.36f,
                Palette.Oak
            )
            .Renamed("Sign");
}
