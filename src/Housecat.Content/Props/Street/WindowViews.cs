/*
 * Paints six window views into one shared picture, two across and three down, and makes the window
 * cards that show them. Picture sets each view, drawn on a square of 100 by 100, into its cell at
 * half size, and Pane maps a card to the cell of the home it is given, so the order of the cells
 * in one must match the arithmetic in the other. A view paints from back to front: it fills its
 * square first, then adds furnishings and cloth, and lays the translucent reflections over them
 * last.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What is seen in the windows of a house that nobody enters. Six homes share a picture.</summary>
internal static class WindowViews
{
    private const int Homes = 6;

    /// <summary>Of a home's side: its neighbours would show at the edge of the smaller mip maps.</summary>
    private const float Inset = 0.02f;

    public static Texture Picture =>
        Sketch.Paint(
            nameof(WindowViews),
            512,
            256 * Homes / 2,
            page =>
                page.At(0, 0, home => TiedBack(home, Tulips), scale: 0.5f)
                    .At(50, 0, Blind, scale: 0.5f)
                    .At(0, 50, Drawn, scale: 0.5f)
                    .At(50, 50, HalfCurtain, scale: 0.5f)
                    .At(0, 100, home => TiedBack(home, Lamp), scale: 0.5f)
                    .At(50, 100, home => TiedBack(home, Cat), scale: 0.5f)
        );

    /// <param name="home">Any number. The same one always gives the same view.</param>
    public static Shape Pane(float width, float height, int home = 0)
    {
        // Columns count from the left but rows from the bottom, since v rises while the page's y
        // runs down. The division by 2 must stay a whole-number one. Home 3 gives column 1 and row
        // (5 - 3) / 2 = 1, the cell painted at (50, 50).
        var corner = new Vector2(home % Homes % 2, (Homes - 1 - home % Homes) / 2);
        // With the inset, home 3 spans u from 1.02 / 2 = 0.51 to 0.99. At 256 pixels to a home,
        // about 5 go unused at each side.
        return Card(width, height)
            .Mapped(uv => (corner + new Vector2(Inset) + uv * (1 - 2 * Inset)) / new Vector2(2, Homes / 2));
    }

    /// <param name="drawSill">What stands between the curtains. It is moved beside the window's bar.</param>
    private static void TiedBack(Sketch page, Action<Sketch> drawSill)
    {
        Room(page);
        page.At(-14, 0, drawSill);
        // The darker pair is 2 units wider at the top and 3 at the hem, so it shows as a shaded
        // edge beside the paler one. Both narrow to x = 16 at y = 58, where the ties end.
        page.Path(TiedCurtain(50, hem: 22), Palette.Cream.Darker(0.14f))
            .Path(TiedCurtain(48, hem: 19), Palette.Cream)
            .Path(Folds(0.25f) + Folds(0.5f) + Folds(0.75f), Palette.Cream.Darker(0.15f), 1.1f)
            .Path("M0 57 L16 59 M100 57 L84 59", Palette.DustyRose, 3.4f);
        Valance(page, Palette.Cream);
        Reflections(page);
    }

    private static void Tulips(Sketch page)
    {
        const string Flower = "M-5 -7 L-2 -4 L0 -9 L2 -4 L5 -7 Q6 5 0 5 Q-6 5 -5 -7 Z";
        // The stems share a foot at (50, 90), which the pot hides because it is painted after
        // them. A head is drawn about its own origin, then moved to the end of its stem.
        foreach (var (x, y) in ((float, float)[])[(40, 67), (50, 61), (60, 66)])
            page.Path(FormattableString.Invariant($"M50 90 Q50 78 {x} {y}"), Palette.Leaf, 2)
                .At(x, y, flower => flower.Path(Flower, x == 50 ? Palette.Coral : Palette.Lemon));
        page.Path("M43 80 H57 Q63 90 57 100 H43 Q37 90 43 80 Z", Palette.Teal);
    }

    private static void Lamp(Sketch page) =>
        page.Circle(50, 72, 26, Palette.Lemon.WithAlpha(0.14f))
            .Circle(50, 72, 18, Palette.Lemon.WithAlpha(0.2f))
            .Path("M47 78 H53 L54 84 Q62 91 57 100 H43 Q38 91 46 84 Z", Palette.Coral)
            .Path("M43 60 H57 L66 79 H34 Z", Palette.Butter)
            .Path("M34 79 H66 V82 H34 Z", Palette.Mustard);

    /// <summary>It is always there, and never blinks.</summary>
    private static void Cat(Sketch page)
    {
        var (coat, patch) = (Palette.China.Darker(0.04f), Palette.Slate.Lighter(0.1f));
        page.Path("M37 100 Q36 80 45 76 H55 Q64 80 63 100 Z", coat)
            .Path("M54 100 Q53 84 59 79 Q64 85 63 100 Z", patch)
            .Path("M39 57 L41 70 H59 L61 57 L54 62 H46 Z", coat)
            .Oval(50, 69, 11.5f, 9.5f, coat)
            .Path("M61 57 L54 62 Q52 69 61 71 Q63 66 61 57 Z", patch);
        foreach (var x in (float[])[45.5f, 54.5f])
            page.Oval(x, 68, 2.2f, 2.7f, Palette.Ink).Circle(x - 0.7f, 67, 0.8f, Palette.China);
        page.Path("M48.4 72 H51.6 L50 73.8 Z", Palette.Coral);
    }

    /// <summary>A striped blind, half down, over a geranium.</summary>
    private static void Blind(Sketch page)
    {
        Room(page);
        page.Box(0, 0, 100, 44, Palette.Cream);
        for (var x = 4; x < 100; x += 16)
            page.Box(x, 0, 8, 44, Palette.Mint);
        page.Box(0, 40, 100, 5, Palette.Cream.Darker(0.12f))
            .Line(50, 45, 50, 54, Palette.Cream, 1)
            .Circle(50, 55, 2, Palette.Cream);
        foreach (var (x, y) in ((float, float)[])[(62, 76), (70, 68), (79, 72), (85, 79), (73, 80)])
            page.Circle(x, y, 7, Palette.Forest.Lighter(0.06f));
        foreach (var (x, y) in ((float, float)[])[(64, 69), (73, 62), (82, 68)])
            page.Circle(x, y, 4.6f, Palette.Tomato).Circle(x - 1.2f, y - 1.4f, 1.8f, Palette.Coral);
        page.Path("M62 83 H86 L83 100 H65 Z", Palette.Terracotta)
            .Box(60.5f, 81, 27, 5, Palette.Terracotta.Lighter(0.12f));
        Reflections(page);
    }

    /// <summary>Drawn to, but for a gap with a lamp in it.</summary>
    private static void Drawn(Sketch page)
    {
        // Room is not used here: the butter square is the lit room, left bare only between the two
        // cloths, from about x = 47 to 60.
        page.Box(0, 0, 100, 100, Palette.Butter)
            .Path("M-2 0 H48 Q45 50 47 100 H-2 Z M102 0 H60 Q62 50 59 100 H102 Z", Palette.DustyRose.Lighter(0.08f));
        foreach (var x in (float[])[7, 16, 25, 34, 42, 68, 77, 86, 95])
            page.Path($"M{x} 4 Q{x + 2} 50 {x} 100", Palette.DustyRose.Darker(0.1f), 1.6f)
                .Path($"M{x + 3.2f} 4 Q{x + 5} 50 {x + 3.2f} 100", Palette.DustyRose.Lighter(0.2f), 1.1f);
        Valance(page, Palette.DustyRose);
        Reflections(page);
    }

    /// <summary>Lace on a rod, and above it a lamp and a picture on the far wall.</summary>
    private static void HalfCurtain(Sketch page)
    {
        Room(page);
        page.Box(14, 13, 21, 25, Palette.Oak.Darker(0.1f))
            .Box(17, 16, 15, 19, Palette.SkyBlue.Darker(0.2f))
            .Line(68, 0, 68, 14, Palette.Navy, 1.4f)
            .Path("M60 14 H76 L84 29 H52 Z", Palette.Butter)
            .Path("M52 29 H84 V31.5 H52 Z", Palette.Mustard)
            .Box(0, 52, 100, 48, Palette.China.Darker(0.03f));
        for (var x = 5; x < 100; x += 10)
            page.Path($"M{x} 54 Q{x + 1.5f} 75 {x} 100", Palette.Frost.Darker(0.12f), 1.2f)
                .Circle(x + 5, 93, 2.2f, Palette.PowderBlue.Darker(0.15f), 1)
                .Circle(x + 5, 86, 1, Palette.PowderBlue.Darker(0.15f));
        // Painted after the lace, to cover its top edge at y = 52: the rod runs from 49.5 to 52.5.
        page.Box(0, 49.5f, 100, 3, Palette.Brass);
        Reflections(page);
    }

    /// <summary>
    /// Fills the whole square, so it has to come before anything else in a view. The oval is
    /// centred below the square, at y = 104, and only its top, from y = 84, falls inside.
    /// </summary>
    private static void Room(Sketch page) =>
        page.Box(0, 0, 100, 100, Palette.Navy.Lighter(0.32f))
            .Box(0, 55, 100, 45, Palette.Cobalt.Lighter(0.3f))
            .Oval(50, 104, 44, 20, Palette.PowderBlue.WithAlpha(0.3f));

    /// <summary>
    /// The darker copy hangs 2 units lower and shows as a shadow along the hem. In the path, T
    /// mirrors the curve before it, so the one control point at (97, 17) sets off waves that swing
    /// down and up by turns, 14 units wide.
    /// </summary>
    private static void Valance(Sketch page, Colour cloth) =>
        page.Path("M0 0 H100 V9 Q97 17 90 9 T76 9 T62 9 T48 9 T34 9 T20 9 T6 9 L0 13 Z", cloth.Darker(0.12f))
            .Path("M0 0 H100 V7 Q97 15 90 7 T76 7 T62 7 T48 7 T34 7 T20 7 T6 7 L0 11 Z", cloth);

    /// <summary>The sky on the panes, and the frame's shadow.</summary>
    private static void Reflections(Sketch page) =>
        page.Path("M6 100 L66 0 H84 L24 100 Z M34 100 L94 0 H100 L40 100 Z", Palette.Frost.WithAlpha(0.2f))
            .Box(0, 0, 100, 3, Palette.Ink.WithAlpha(0.16f))
            .Box(0, 0, 2.5f, 100, Palette.Ink.WithAlpha(0.1f));

    /// <summary>
    /// Both halves, held back at the sides. They hang straight below that, or what is between them would be a star.
    /// </summary>
    private static string TiedCurtain(float wide, float hem)
    {
        return Half(x => x) + Half(x => 100 - x);

        // Invariant, because a culture with a decimal comma would spoil the path's numbers. The
        // space at the end keeps the two halves apart when they are joined. With wide = 48, the
        // left half runs from (48, 0) in to (16, 58), then down to (hem, 100).
        string Half(Func<float, float> at) =>
            FormattableString.Invariant(
                $"M{at(0)} 0 L{at(wide)} 0 C{at(wide - 3)} 26 {at(wide - 20)} 50 {at(16)} 58 C{at(hem)} 66 {at(hem)} 80 {at(hem)} 100 L{at(0)} 100 Z "
            );
    }

    /// <summary>
    /// The share is how far a crease lies towards the curtain's inner edge: at 0.5 it starts at x =
    /// 23 and narrows to 7.5 at the tie. It breaks off between y = 56 and 62 to leave room for the
    /// tie. A share of 1 would still stay on the paler cloth, at 46 against 48.
    /// </summary>
    private static string Folds(float share)
    {
        return Half(x => x) + Half(x => 100 - x);

        string Half(Func<float, float> at) =>
            FormattableString.Invariant(
                $"M{at(46 * share)} 6 C{at(43 * share)} 28 {at(28 * share)} 48 {at(15 * share)} 56 M{at(15 * share)} 62 Q{at(18 * share)} 76 {at(18 * share)} 100 "
            );
    }
}
