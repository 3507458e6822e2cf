using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>Textures that are shown once, whole: paintings, signs, dials.</summary>
public static class Pictures
{
    public static ImageTexture Cottage =>
        Sketch.Paint(
            nameof(Cottage),
            512,
            384,
            page =>
                page.Fill(Palette.SkyBlue, Palette.Cream)
                    .Circle(82, 15, 7, Palette.Lemon)
                    .Cloud(24, 15, 12)
                    .Path("M0 46 Q25 28 55 46 T100 40 V75 H0 Z", Palette.Sage)
                    .Path("M0 60 Q45 44 100 58 V75 H0 Z", Palette.SpringGreen)
                    .Box(50, 40, 26, 18, Palette.China)
                    .Path("M46 41 L54 28 H72 L80 41 Z", Palette.Tomato)
                    .Box(55, 46, 6, 12, Palette.Teal, round: 1)
                    .Box(66, 45, 6, 6, Palette.Mustard)
                    .Path("M55 58 Q50 68 36 75 H54 Q60 66 61 58 Z", Palette.Linen)
                    .Tree(22, 41, 11, Palette.Leaf)
        );

    public static ImageTexture Sailboat =>
        Sketch.Paint(
            nameof(Sailboat),
            512,
            384,
            page =>
                page.Fill(Palette.Coral, Palette.Lemon)
                    .Circle(24, 46, 13, Palette.Cream)
                    .Box(0, 50, 100, 25, Palette.Teal)
                    .Path("M62 12 V50 H84 Z M59 20 V50 H44 Z", Palette.China)
                    .Path("M42 53 H86 L78 62 H50 Z", Palette.Navy)
                    .Path("M8 60 q4 -3 8 0 t8 0 M26 68 q4 -3 8 0 t8 0 M70 69 q4 -3 8 0 t8 0", Palette.Mint, 1.2f)
        );

    public static ImageTexture Bouquet =>
        Sketch.Paint(
            nameof(Bouquet),
            384,
            512,
            page =>
                page.Fill(Palette.Navy.Lighter(0.15f))
                    .Box(0, 108, 100, 26, Palette.Oak)
                    .Path("M50 85 L28 48 M50 85 V30 M50 85 L73 50", Palette.Leaf, 2.5f)
                    .Leaf(46, 80, 28, Palette.Leaf, -65)
                    .Leaf(54, 80, 28, Palette.Leaf, 65)
                    .Path("M40 78 H60 Q74 104 60 118 H40 Q26 104 40 78", Palette.China)
                    .Flower(27, 48, 15, Palette.Coral)
                    .Flower(73, 50, 14, Palette.Pink)
                    .Flower(51, 29, 17, Palette.Lemon, Palette.Oak)
        );

    public static ImageTexture ClockFace =>
        Sketch.Paint(
            nameof(ClockFace),
            512,
            512,
            page =>
                page.Fill(Palette.China)
                    .Around(50, 50, 12, mark => mark.Line(0, -37, 0, -42, Palette.Walnut, 3.5f))
                    .Path("M32 38 L50 50 L76 30", Palette.Ink, 5)
                    .Circle(50, 50, 5, Palette.Tomato)
        );

    public static ImageTexture CatPortrait(Colour fur) =>
        Sketch.Paint(
            (nameof(CatPortrait), fur),
            384,
            512,
            page =>
                page.Fill(Palette.Teal.Darker())
                    .Oval(50, 66, 43, 58, Palette.Teal.Lighter(0.25f))
                    .Oval(50, 122, 30, 46, fur)
                    .Oval(50, 118, 14, 30, Palette.China)
                    .CatFace(50, 58, 31, fur)
                    .Path("M50 88 L35 80 V96 L65 80 V96 Z", Palette.Tomato)
        );

    /// <summary>Lettering on a bordered board, <paramref name="aspect"/> times as wide as it is high.</summary>
    public static ImageTexture Sign(string text, Colour ink, Colour board, float aspect = 2, int pixels = 512) =>
        Sketch.Paint(
            (nameof(Sign), text, ink, board),
            pixels,
            (int)(pixels / aspect),
            page =>
            {
                var margin = MathF.Min(page.Height, Sketch.Width) * 0.07f;
                var size = page.Height * 0.6f / (text.Count('\n') + 1);
                page.Fill(board)
                    .Border(margin, margin / 3, ink, round: margin)
                    .Text(text, 50, page.Height / 2, size, ink, 100 - margin * 5);
            }
        );

    /// <summary>A board that points to the right.</summary>
    public static ImageTexture WaySign(string place) =>
        Sketch.Paint(
            (nameof(WaySign), place),
            512,
            160,
            page =>
                page.Fill(Palette.Cream)
                    .Border(2, 0.8f, Palette.Berry, round: 2)
                    .Text(place, 38, page.Height / 2, 15, Palette.Berry, 60)
                    .Path("M73 13 H82 V7 L94 15.6 L82 24 V18 H73 Z", Palette.Berry)
        );
}
