/*
 * Draws the logo out of plain shapes: a cat's head behind a name plate, its paws and a cup. The
 * same Head drawing serves the whole picture and the enlarged icon. Head, Paw and Cup each draw
 * round their own zero point, and the caller's At moves, turns or scales them into place, so a
 * part can be changed without touching the layout.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;

namespace Housecat.Content.Locations.Splash;

/// <summary>A ginger cat, peering over the game's name and about to push a cup off it.</summary>
public static class Logo
{
    private static readonly Colour Fur = Palette.Orange;
    private static readonly Colour Stripe = Palette.Orange.Darker();
    private static readonly Colour Pink = Colour.Hex(0xF7A8B0);

    /// <summary>
    /// Static initialisers run in textual order, so the colours stay above this one: drawing them
    /// during it would otherwise find them unset.
    /// </summary>
    public static Sprite Picture { get; } = Sketch.ToSprite(640, 420, Draw);

    /// <summary>Just the cat, for the window and the program's file.</summary>
    public static ImageTexture PaintIcon(int size = 128) =>
        Sketch.PaintAnew(
            size,
            size,
            page => page.At(50, 58, head => head.Outlined(Palette.Ink, 0.9f, Head), scale: 2.3f)
        );

    /// <summary>
    /// Later shapes cover earlier ones. The head reaches down to 27 + 16.5 = 43.5 and the plate
    /// starts at 40, so the plate hides the chin; the paws come last, to lie over its edge.
    /// </summary>
    private static void Draw(Sketch page) =>
        page.At(44, 27, head => head.Outlined(Palette.Ink, 0.9f, Head))
            .At(80, 36.2f, cup => cup.Outlined(Palette.Ink, 0.9f, Cup), turn: 20)
            .Box(7, 40, 76, 21, Palette.Ink, round: 5)
            .Text("Housecat", 45, 50.5f, 14.5f, Palette.China, maxWidth: 68)
            .At(29, 40, paw => paw.Outlined(Palette.Ink, 0.9f, Paw))
            .At(69.5f, 36.5f, paw => paw.Outlined(Palette.Ink, 0.9f, Paw), turn: -70);

    private static void Head(Sketch page)
    {
        foreach (var side in new[] { -1, 1 })
            page.Path($"M{side * 17} -3 Q{side * 19} -16 {side * 16} -23 Q{side * 8} -20 {side * 4} -13 Z", Fur)
                .Path($"M{side * 15} -10 L{side * 14.5f} -19 L{side * 8} -13.5 Z", Pink);

        page.Oval(0, 1, 19.5f, 15.5f, Fur).Oval(0, 8.5f, 8, 5.5f, Palette.China);
        foreach (var x in new[] { -4f, 0f, 4f })
            page.Line(x * 1.15f, -13, x, x == 0 ? -7 : -8.5f, Stripe, 1.6f);

        // The pupils' offset of 1.4 isn't multiplied by side, so both eyes look right, towards the
        // cup.
        foreach (var side in new[] { -1, 1 })
            page.Oval(side * 8, -0.5f, 3.9f, 4.3f, Palette.China)
                .Oval(side * 8 + 1.4f, -0.2f, 2.2f, 3.2f, Palette.Ink)
                .Circle(side * 8 + 2, -1.6f, 0.8f, Colour.White)
                .Line(side * 11, 6, side * 17, 4.5f, Palette.Ink, 0.5f)
                .Line(side * 11, 8, side * 16, 8.5f, Palette.Ink, 0.5f);

        page.Path("M-2 4.5 L2 4.5 L0 7 Z", Pink).Path("M-4 8.6 Q-2 11 0 7.4 Q2 11 4 8.6", Palette.Ink, 0.7f);
    }

    private static void Paw(Sketch page) =>
        page.Oval(0, 0, 5.2f, 4, Palette.China)
            .Line(-1.7f, 1.2f, -1.7f, 3.4f, Palette.Ink, 0.5f)
            .Line(1.7f, 1.2f, 1.7f, 3.4f, Palette.Ink, 0.5f);

    private static void Cup(Sketch page) =>
        page.Circle(5.5f, -2, 2.4f, Palette.SkyBlue, outline: 1.3f)
            .Path("M-4.5 -6.5 L4.5 -6.5 Q5 3 2.5 3.5 L-2.5 3.5 Q-5 3 -4.5 -6.5 Z", Palette.SkyBlue)
            .Circle(0, -1.5f, 1.6f, Palette.China);
}
