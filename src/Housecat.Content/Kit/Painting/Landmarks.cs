/*
 * Draws a town's places out of plain shapes on a page of 100 by 100, and can turn one into a
 * framed oil painting. Each drawing takes a Sketch and returns nothing, so it fits the draw
 * parameter of Painting. Painting lays sky, hills and a shadow first, then the drawing, moved by
 * (16, 4) and scaled to 0.72, and adds the borders after the oils. Later shapes cover earlier
 * ones, so the order of a chain is part of the picture. Many places stand on y = 86, which
 * Painting brings to 4 + 86 × 0.72 = 65.9, within the shadow's 64 to 72.
 */
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Content.Kit.Painting;

/// <summary>Little pictures of the town's places, for the map and the menu. Each fills a page of 100 by 100.</summary>
public static class Landmarks
{
    /// <summary>One of them in oils, in a landscape and a frame.</summary>
    public static ImageTexture Painting(string name, Action<Sketch> draw) =>
        Sketch.Paint(
            (nameof(Landmarks), name),
            640,
            512,
            page =>
                page.InOils(
                        motif =>
                            motif
                                .Fill(Palette.SkyBlue, Palette.Cream)
                                .Cloud(18, 17, 9)
                                .Cloud(85, 26, 7)
                                .Path("M0 50 Q20 36 44 48 T100 42 V80 H0 Z", Palette.Sage)
                                .Path("M0 60 Q40 50 100 58 V80 H0 Z", Palette.SpringGreen)
                                .Path("M0 72 Q40 64 100 72 V80 H0 Z", Palette.SpringGreen.Darker(0.15f))
                                .Oval(53, 68, 33, 4, Palette.Forest)
                                .At(16, 4, draw, scale: 0.72f),
                        brush: 3
                    )
                    .Border(1.5f, 3, Palette.Brass.Darker(0.15f))
                    .Border(0.6f, 1.2f, Palette.Brass.Lighter(0.2f))
                    .Border(3.2f, 0.5f, Palette.Walnut)
        );

    /// <summary>
    /// Three blocks of 28: two on the ground, 6 apart, and one over the gap between them. Each
    /// letter is put at the middle of its block, as C at 35 + 14 = 49, so a block and its letter
    /// have to move together.
    /// </summary>
    public static void School(Sketch page) =>
        page.Box(18, 58, 28, 28, Palette.Tomato, 4)
            .Box(52, 58, 28, 28, Palette.Cobalt, 4)
            .Box(35, 28, 28, 28, Palette.Mustard, 4)
            .Text("C", 49, 42, 22, Palette.China)
            .Text("A", 32, 72, 22, Palette.China)
            .Text("T", 66, 72, 22, Palette.China);

    /// <summary>
    /// The chimney comes first, so that the roof hides its foot: it ends at y = 40, and the slope
    /// passes its right side at about 37.
    /// </summary>
    public static void House(Sketch page) =>
        page.Box(64, 20, 9, 20, Palette.Brick)
            .Box(22, 46, 56, 40, Palette.Butter)
            .Path("M12 50 L50 16 L88 50 Z", Palette.Tomato)
            .Box(29, 60, 16, 26, Palette.Teal, 3)
            .Box(54, 58, 16, 15, Palette.SkyBlue, 2)
            .Circle(50, 37, 5, Palette.China);

    /// <summary>
    /// Two arches, one inside the other, leave a wall 9 thick at the sides and 10 at the top. The
    /// narrow dark ovals over the yellow ones make slit pupils.
    /// </summary>
    public static void Den(Sketch page) =>
        page.Path("M20 86 V46 A30 30 0 0 1 80 46 V86 Z", Palette.Plum)
            .Path("M29 86 V47 A21 21 0 0 1 71 47 V86 Z", Palette.Ink)
            .Oval(41, 56, 5, 6, Palette.Lemon)
            .Oval(59, 56, 5, 6, Palette.Lemon)
            .Oval(41, 56, 1.6f, 5, Palette.Ink)
            .Oval(59, 56, 1.6f, 5, Palette.Ink);

    public static void Garage(Sketch page) =>
        page.Path("M14 86 V40 L50 22 L86 40 V86 Z", Palette.Slate)
            .Box(23, 46, 54, 40, Palette.Ink, 2)
            .Box(36, 55, 28, 16, Palette.Frost, 6)
            .Box(30, 66, 40, 14, Palette.SafetyYellow, 5)
            .Circle(38, 72, 3.5f, Palette.China)
            .Circle(62, 72, 3.5f, Palette.China);

    /// <summary>
    /// The road narrows from 64 to 12 towards the horizon, and its far dash is 6 long where the
    /// near one is 12, which gives the depth.
    /// </summary>
    public static void Street(Sketch page) =>
        page.Path("M18 86 L44 48 H56 L82 86 Z", Palette.Slate)
            .Path("M50 54 V60 M50 68 V80", Palette.China, 3)
            .Tree(24, 42, 15, Palette.Leaf)
            .Line(76, 66, 76, 26, Palette.Charcoal, 3)
            .Circle(76, 24, 7, Palette.Lemon);

    public static void Butcher(Sketch page)
    {
        // The wall begins at y = 34, under the awning, which must therefore be drawn after it.
        page.Box(18, 34, 64, 52, Palette.WhiteTile)
            .Box(25, 54, 50, 26, Palette.Frost, 2)
            .Path("M34 63 Q50 78 66 63", Palette.OxBlood, 9);
        // Five stripes of 15 run from 12.5 to 87.5, centred on the page. An odd number leaves red
        // at both ends.
        for (var stripe = 0; stripe < 5; stripe++)
            page.Box(12.5f + stripe * 15, 24, 15, 24, stripe % 2 == 0 ? Palette.Tomato : Palette.China, 5);
    }

    public static void Beach(Sketch page) =>
        page.Oval(50, 78, 38, 10, Palette.Butter)
            .Line(56, 78, 47, 34, Palette.Walnut, 3)
            .Path("M16 50 Q38 6 80 36 Z", Palette.Coral)
            .Circle(30, 70, 8, Palette.Cobalt);

    /// <summary>
    /// The lower corners of the snow lie on the mountain's own slopes, so a change to the first
    /// peak has to be made in both paths.
    /// </summary>
    public static void Glacier(Sketch page) =>
        page.Path("M12 82 L38 22 L54 50 L66 36 L88 82 Z", Palette.SkyBlue)
            .Path("M27 47 L38 22 L52 47 L42 42 L36 51 Z", Palette.China);

    public static void Lighthouse(Sketch page) =>
        page.Path("M50 28 L12 16 V38 Z M50 28 L88 16 V38 Z", Palette.Lemon)
            .Path("M34 86 L41 34 H59 L66 86 Z", Palette.China)
            .Path("M39 48 H61 L63 60 H37 Z M35.5 74 H64.5 L66 86 H34 Z M38 24 L50 12 L62 24 Z", Palette.Tomato)
            .Box(42, 24, 16, 10, Palette.Mustard);

    /// <summary>
    /// The turn of 40 sets all four sails aslant at once. A sail's far corner is about 37.4 from
    /// the hub at y = 42, so it stays on the page however it is turned.
    /// </summary>
    public static void Mill(Sketch page) =>
        page.Path("M32 86 L40 36 H60 L68 86 Z", Palette.Oak)
            .At(50, 42, hub => hub.Around(0, 0, 4, sail => sail.Box(-2, -36, 12, 30, Palette.China, 2)), turn: 40)
            .Circle(50, 42, 5, Palette.Tomato);

    public static void Rocket(Sketch page) =>
        page.Path("M41 70 Q50 104 59 70 Z", Palette.Orange)
            .Path("M24 78 L38 50 H62 L76 78 Z", Palette.Tomato)
            .Path("M38 72 Q28 34 50 10 Q72 34 62 72 Z", Palette.China)
            .Circle(50, 40, 7, Palette.Cobalt);

    /// <summary>
    /// Periscope, tower and tail are drawn before the hull, which covers the tower's foot and the
    /// tip of the tail.
    /// </summary>
    public static void Submarine(Sketch page) =>
        page.Path("M50 40 V22 H60", Palette.Charcoal, 4)
            .Box(40, 34, 22, 16, Palette.Orange, 4)
            .Path("M10 46 L26 60 L10 74 Z", Palette.Orange)
            .Oval(52, 60, 35, 17, Palette.SafetyYellow)
            .Circle(42, 60, 5, Palette.Cobalt)
            .Circle(62, 60, 5, Palette.Cobalt);
}
