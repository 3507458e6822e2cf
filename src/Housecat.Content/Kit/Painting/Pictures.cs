/*
 * Paints pictures that are seen whole: three scenes, a clock face, a cat's portrait and two kinds
 * of sign. Each member hands Sketch.Paint a key, a size in pixels and a callback. Coordinates take
 * the page as 100 units wide, and its height follows from the proportions of the pixels, so 768 by
 * 576 gives 75. The scenes and the portrait draw their large shapes inside InOils and then add
 * thin lines and small dots on the page itself, in the same coordinates. Whatever is drawn later
 * covers what came before, so the order of calls runs from the background to the front.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>Textures that are shown once, whole: paintings, signs, dials.</summary>
public static class Pictures
{
    /// <summary>
    /// Light falls from the left, so the right end of wall and roof is painted again in a darker
    /// shade. Details outside InOils must move along with the shapes they sit on: the window spans
    /// 65 to 72 and 45 to 51, and its bars cross at its centre, 68.5 and 48. The door's knob and
    /// the path that starts at its foot, 55 to 61 at y 58, depend on the house in the same way.
    /// </summary>
    public static ImageTexture Cottage =>
        Sketch.Paint(
            nameof(Cottage),
            768,
            576,
            page =>
                page.InOils(motif =>
                        motif
                            .Fill(Palette.SkyBlue, Palette.Cream)
                            .Circle(82, 15, 11, Palette.Butter)
                            .Circle(82, 15, 7, Palette.Lemon)
                            .Cloud(24, 16, 12)
                            .Cloud(58, 9, 7)
                            .Path("M0 46 Q25 28 55 46 T100 40 V75 H0 Z", Palette.Sage)
                            .Path("M0 52 Q30 36 62 50 T100 47 V75 H0 Z", Palette.Sage.Darker(0.2f))
                            .Path("M0 60 Q45 44 100 58 V75 H0 Z", Palette.SpringGreen)
                            .Path("M0 69 Q50 58 100 68 V75 H0 Z", Palette.SpringGreen.Darker(0.16f))
                            .Box(70, 23, 5, 9, Palette.Brick)
                            .Box(50, 40, 26, 18, Palette.China)
                            .Box(69, 40, 7, 18, Palette.Linen.Darker(0.08f))
                            .Box(50, 40, 26, 2, Palette.Linen.Darker(0.2f))
                            .Path("M46 41 L54 28 H72 L80 41 Z", Palette.Tomato)
                            .Path("M66 28 H72 L80 41 H71 Z", Palette.Tomato.Darker(0.22f))
                            .Box(55, 46, 6, 12, Palette.Teal)
                            .Box(65, 45, 7, 6, Palette.Mustard)
                            .Path("M55 58 Q50 68 36 75 H54 Q60 66 61 58 Z", Palette.Linen)
                            .Oval(25, 62, 14, 2.4f, Palette.Forest)
                            .Tree(22, 41, 13, Palette.Leaf)
                    )
                    .Path("M68.5 45 V51 M65 48 H72", Palette.China, 0.6f)
                    .Circle(59.6f, 52.5f, 0.5f, Palette.Lemon)
                    .Path(
                        "M5 66 v0 M9 70 v0 M14 67 v0 M20 71 v0 M27 69 v0 M68 66 v0 M74 70 v0 M80 65 v0 M86 69 v0 M93 66 v0 M96 71 v0",
                        Palette.Tomato,
                        1.6f
                    )
        );

    /// <summary>
    /// The sun is a full circle about y 46 with a radius of 17, and the sea, painted after it from
    /// y 50 down, hides its lower part. The glitter on the water is centred on the same x of 24.
    /// The sails end at 59 and 62, and the mast is drawn later at 60.5, in the gap between them.
    /// The navy shape below the hull is its reflection, so it comes before the hull.
    /// </summary>
    public static ImageTexture Sailboat =>
        Sketch.Paint(
            nameof(Sailboat),
            768,
            576,
            page =>
                page.InOils(motif =>
                        motif
                            .Fill(Palette.Coral, Palette.Lemon)
                            .Oval(78, 12, 20, 2.6f, Palette.Pink)
                            .Oval(62, 18, 14, 2, Palette.Pink.Lighter(0.3f))
                            .Circle(24, 46, 17, Palette.Butter)
                            .Circle(24, 46, 12, Palette.Cream)
                            .Box(0, 50, 100, 25, Palette.Teal.Lighter(0.15f))
                            .Box(0, 56, 100, 20, Palette.Teal)
                            .Box(0, 66, 100, 10, Palette.Teal.Darker(0.25f))
                            .Path("M14 50 H34 L30 55 H36 L27 62 H32 L24 75 L20 62 H14 L19 55 H11 Z", Palette.Butter)
                            .Path("M48 63 H82 L76 69 H56 Z", Palette.Navy)
                            .Path("M62 12 V50 H84 Z M59 20 V50 H44 Z", Palette.China)
                            .Path(
                                "M62 12 V50 H70 Q72 34 62 12 M59 20 V50 H54 Q59 38 59 20",
                                Palette.Linen.Darker(0.06f)
                            )
                            .Path("M42 53 H86 L78 62 H50 Z", Palette.Tomato)
                            .Path("M46 58 H82 L78 62 H50 Z", Palette.Tomato.Darker(0.3f))
                    )
                    .Line(60.5f, 10, 60.5f, 53, Palette.Walnut, 1.1f)
                    .Path("M60.5 10 L68 12 L60.5 14 Z", Palette.Berry)
                    .Path("M40 64 q5 -3 10 0 t10 0 M66 70 q5 -3 10 0 t10 0 M4 71 q4 -3 8 0 t8 0", Palette.Mint, 1)
                    .Path("M34 20 q3 -3 5 0 q2 -3 5 0 M46 12 q2 -2 3.5 0 q1.5 -2 3.5 0", Palette.Navy, 0.7f)
        );

    /// <summary>
    /// An upright page, 133 units high. Stems meet at 50, 85, below the vase's rim at 78, so the
    /// vase has to be painted after them to hide where they join. Blooms come last, over leaves and
    /// rim. The large ones are two flowers on one centre, the smaller and darker on top, as with 16
    /// and 9 at 27, 48, so both calls must move together.
    /// </summary>
    public static ImageTexture Bouquet =>
        Sketch.Paint(
            nameof(Bouquet),
            576,
            768,
            page =>
                page.InOils(motif =>
                        motif
                            .Fill(Palette.Navy, Palette.Navy.Lighter(0.3f))
                            .Oval(44, 52, 42, 46, Palette.Navy.Lighter(0.22f))
                            .Box(0, 108, 100, 26, Palette.Oak)
                            .Box(0, 124, 100, 10, Palette.Oak.Darker(0.2f))
                            .Oval(62, 118, 26, 3.4f, Palette.Walnut)
                            .Path("M50 85 L28 48 M50 85 V30 M50 85 L73 50", Palette.Leaf, 2.5f)
                            .Leaf(46, 80, 28, Palette.Leaf, -65)
                            .Leaf(54, 80, 28, Palette.Leaf.Darker(), 65)
                            .Leaf(50, 66, 20, Palette.Leaf.Lighter(), -30)
                            .Path("M40 78 H60 Q74 104 60 118 H40 Q26 104 40 78", Palette.China)
                            .Path("M56 78 H60 Q74 104 60 118 H50 Q66 104 56 78", Palette.Frost.Darker(0.15f))
                            .Path("M33 94 H67 L68 100 H32 Z", Palette.Cobalt)
                            .Flower(27, 48, 16, Palette.Coral)
                            .Flower(27, 48, 9, Palette.Coral.Darker(0.22f))
                            .Flower(73, 50, 15, Palette.Pink)
                            .Flower(73, 50, 8, Palette.Berry)
                            .Flower(51, 29, 18, Palette.Lemon)
                            .Flower(51, 29, 10, Palette.Mustard, Palette.Walnut)
                            .Flower(42, 66, 8, Palette.China)
                            .Flower(61, 70, 7, Palette.Pink.Lighter(0.4f))
                    )
                    .Path("M41 84 Q37 94 40 106", Palette.China, 1.4f)
                    .Flower(24, 121, 3.4f, Palette.Coral)
        );

    /// <summary>
    /// The hands are part of the picture and do not move. They are one stroke, bent at the centre:
    /// the short arm points to about 304 degrees and the long one to about 52, which reads as some
    /// eight minutes past ten. The red circle covers the bend. Each mark is drawn above the centre,
    /// from 37 to 42 units out, and repeated twelve times around it.
    /// </summary>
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

    /// <summary>
    /// The fur is painted into the page and not tinted afterwards, so it has to be part of the key.
    /// CatFace and Features share the centre 50, 58, and the scale of 3.1 makes ten units of
    /// Features equal to the face's 31. If one is moved or resized, the other must follow, and so
    /// must the white muzzle at 69.8, on which the nose and mouth lie.
    /// </summary>
    public static ImageTexture CatPortrait(Colour fur) =>
        Sketch.Paint(
            (nameof(CatPortrait), fur),
            576,
            768,
            page =>
                page.InOils(motif =>
                        motif
                            .Fill(Palette.Teal.Darker(0.35f), Palette.Teal.Darker())
                            .Oval(50, 66, 43, 58, Palette.Teal.Lighter(0.12f))
                            .Oval(46, 56, 34, 44, Palette.Teal.Lighter(0.3f))
                            .Oval(50, 122, 30, 46, fur)
                            .Path("M68 88 Q84 110 79 134 H66 Q74 110 62 90 Z", fur.Darker(0.18f))
                            .Path(
                                "M22 112 L33 114 M21 121 L32 122 M79 112 L68 114 M80 121 L69 122",
                                fur.Darker(0.3f),
                                2.6f
                            )
                            .Oval(50, 118, 14, 30, Palette.China)
                            .CatFace(50, 58, 31, fur)
                            .Oval(50, 69.8f, 13.6f, 9.9f, Palette.China)
                            .Oval(50, 79, 15, 2.4f, Palette.Linen.Darker(0.1f))
                            .Path("M50 88 L35 80 V96 L65 80 V96 Z", Palette.Tomato)
                    )
                    .At(50, 58, Features, scale: 3.1f)
                    .Circle(50, 88, 3.6f, Palette.Tomato.Darker())
        );

    /// <summary>Lettering on a bordered board, <paramref name="aspect"/> times as wide as it is high.</summary>
    public static ImageTexture Sign(string text, Colour ink, Colour board, float aspect = 2, int pixels = 512) =>
        Sketch.Paint(
            (nameof(Sign), text, ink, board),
            pixels,
            (int)(pixels / aspect),
            page =>
            {
                // Taken from the shorter side, so that the border keeps its proportion on wide and
                // tall boards. At an aspect of 2 the page is 50 high, and the margin is 3.5.
                var margin = MathF.Min(page.Height, Sketch.Width) * 0.07f;
                // The lines share 60 percent of the height. On a page 50 high, one line gets a
                // size of 30, and a text with one line break gets 15. Adding 1 counts the last
                // line, which has no break after it, and keeps the divisor above zero for an empty
                // text.
                var size = page.Height * 0.6f / (text.Count('\n') + 1);
                // The lettering is given 82.5 of the 100 units when the margin is 3.5, which keeps
                // it clear of the border on both sides. The bristle marks are scattered later, so
                // they cross letters and border as well as the board.
                page.Fill(board)
                    .Border(margin, margin / 3, ink, round: margin)
                    .Text(text, 50, page.Height / 2, size, ink, 100 - margin * 5);

                // Painted by hand, and dusted ever since.
                foreach (var (shade, strength) in new[] { (board.Darker(0.5f), 0.09f), (board.Lighter(0.6f), 0.16f) })
                    page.Scatter(
                        150,
                        14,
                        bristle => bristle.Path("M-12 0 Q-4 -0.5 3 0 T12 0.2", shade.WithAlpha(strength), 0.3f),
                        maxTurn: 2
                    );
            }
        );

    /// <summary>A board that points to the left.</summary>
    public static ImageTexture WaySign(string place) =>
        Sketch.Paint(
            (nameof(WaySign), place),
            512,
            160,
            page =>
                page.Fill(Palette.Cream)
                    .Border(2, 0.8f, Palette.Berry, round: 2)
                    .Path("M27 13 H18 V7 L6 15.6 L18 24 V18 H27 Z", Palette.Berry)
                    .Text(place, 62, page.Height / 2, 15, Palette.Berry, 60)
        );

    /// <summary>What takes the finest brush: eyes that shine, a nose, a smile and whiskers.</summary>
    private static void Features(Sketch face)
    {
        // Both eyes are built in the same order: iris, pupil, then two highlights. The highlights
        // are offset the same way in each eye and not mirrored, so that the light seems to come
        // from one side. At the portrait's scale the eyes lie 13 units left and right of the
        // face's centre.
        foreach (var x in (ReadOnlySpan<float>)[-4.2f, 4.2f])
            face.Oval(x, -0.4f, 1.75f, 2, Palette.Butter)
                .Oval(x, -0.4f, 1.1f, 1.8f, Palette.Ink)
                .Circle(x - 0.4f, -1.1f, 0.45f, Palette.China)
                .Circle(x + 0.4f, 0.4f, 0.2f, Palette.China);
        // The nose's outline ends where it began, and its lowest point, 0 and 3.2, is also where
        // the two halves of the mouth meet. Whiskers are mirrored by changing the sign of x. They
        // reach 12.6 units, which at a scale of 3.1 is 39, so they end at 11 and 89 on the
        // portrait's page.
        face.Path("M-1.4 1.5 Q0 0.9 1.4 1.5 Q1 2.7 0 3.2 Q-1 2.7 -1.4 1.5", Palette.Berry)
            .Path("M-0.8 1.7 Q-0.2 1.4 0.3 1.6", Palette.Pink, 0.25f)
            .Path("M-2.4 4.2 Q-1 5.6 0 3.2 Q1 5.6 2.4 4.2", Palette.Ink, 0.35f)
            .Path(
                "M5 2.2 Q9 1 12.6 1 M5 3.4 Q9 3.6 12.6 4.9 M-5 2.2 Q-9 1 -12.6 1 M-5 3.4 Q-9 3.6 -12.6 4.9",
                Palette.Ink,
                0.3f
            );
    }
}
