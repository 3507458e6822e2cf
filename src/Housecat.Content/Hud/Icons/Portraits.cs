/*
 * Draws the interface's cats from shared parts: a head, ears, eyes and a muzzle. A sender of
 * transmissions is a figure, outlined as one shape, and features painted over it without that
 * outline; Drawn joins the two into one action. The action is kept because it serves twice, for a
 * small sprite and for a painting. The player's own cat reuses the same parts, but only as
 * sprites. The helpers paint on the page they get and hand it back, so the order of the calls
 * decides what covers what.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using static Housecat.Content.Kit.Palette;

namespace Housecat.Content.Hud.Icons;

/// <summary>The four cats who send transmissions.</summary>
public static class Portraits
{
    private const float Size = 170;
    /// <summary>
    /// Spans 16 to 84 across and 26 to 84 down, even about x 50. Eyes, Muzzle and Ears have fixed
    /// coordinates that fit it, so a change here means a change there.
    /// </summary>
    private const string Head = "M50 26 C72 26 84 40 84 57 C84 76 68 84 50 84 C32 84 16 76 16 57 C16 40 28 26 50 26 Z";

    /// <summary>A cloud of white fur, always half asleep.</summary>
    private static readonly Action<Sketch> Tamsel = Drawn(
        page =>
            Ears(page, China, 14)
                .Around(50, 57, 14, tuft => tuft.Circle(0, -26, 9.5f, China))
                .Path(Head, China)
                .Oval(17, 63, 9, 8, China)
                .Oval(83, 63, 9, 8, China),
        page =>
        {
            // The lids are boxes of fur colour over finished eyes. An eye reaches from about y 45
            // to 61 and a box ends at 52, so nearly the upper half is hidden, and a line marks the
            // lid's edge.
            Eyes(page, SkyBlue)
                .Path("M27 44 H45 V52 H27 Z M55 44 H73 V52 H55 Z", China)
                .Path("M28 52 H44 M56 52 H72", Ink, 2);
            Muzzle(page, Cream).Path("M43 33 Q46 38 45 42 M50 31 V40 M57 33 Q54 38 55 42", Linen, 2);
            // Two triangles meet in one point at the neck, and the knot goes on last to hide it.
            page.Path("M50 89 L36 82 V96 Z M50 89 L64 82 V96 Z", Cobalt).Circle(50, 89, 3.6f, Navy);
        }
    );

    /// <summary>A ginger alley cat with a patch and a plaster.</summary>
    private static readonly Action<Sketch> Brenvia = Drawn(
        page =>
            Ears(page, Ginger, 9)
                .Path(Head, Ginger)
                .Path("M19 50 L8 59 L16 62 L10 70 L26 75 Z M81 50 L92 59 L84 62 L90 70 L74 75 Z", Ginger)
                .Path("M28 78 H72 L50 95 Z", Tomato)
                .Path(Head, Ginger),
        page =>
        {
            page.Path("M42 29 L44 38 M50 28 V39 M58 29 L56 38", Terracotta, 3.2f);
            // Eyes runs first, being the argument, and the muzzle follows. There is one brow only,
            // on the left, because the patch takes the other eye.
            Muzzle(Eyes(page, SpringGreen), Cream).Path("M28 43 L44 48", Ink, 2.4f);
            // Both eyes have been drawn by now. The patch, 10 by 9.5 in radius, hides the right
            // one completely, as that has a radius of 7.6. The small triangle is a tooth that
            // shows below the mouth.
            page.Line(40, 28, 83, 60, Ink, 2.2f).Oval(64, 53, 10, 9.5f, Ink).Path("M54 72.5 L56 78 L58.5 72 Z", China);
            // The plaster is drawn level about its own middle, then turned and moved to the brow
            // as a whole.
            page.At(25, 30, plaster => plaster.Box(-8, -3, 16, 6, Skin, 2).Box(-2.5f, -3, 5, 6, Cream), turn: -35);
        }
    );

    /// <summary>All ears and spectacles.</summary>
    private static readonly Action<Sketch> Harbeck = Drawn(
        page =>
            page.Path("M28 50 Q8 34 10 7 Q36 12 46 32 Z M72 50 Q92 34 90 7 Q64 12 54 32 Z", Slate.Lighter())
                .Path("M28 42 Q16 31 16 15 Q31 19 38 32 Z M72 42 Q84 31 84 15 Q69 19 62 32 Z", Pink)
                .Box(34, 80, 32, 14, Mustard, 6)
                .Path(
                    "M50 26 C70 26 79 40 77 56 C74 72 60 85 50 85 C40 85 26 72 23 56 C21 40 30 26 50 26 Z",
                    Slate.Lighter()
                ),
        page =>
        {
            Muzzle(Eyes(page, Lemon), Silver).Path("M42 33 Q50 30 58 33 M44 38 Q50 36 56 38", Slate, 1.6f);
            // The lenses share the eyes' centres, and their radius of 11 leaves some fur visible
            // round each eye. They reach x 47 and 53, which is just where the bridge begins and
            // ends.
            page.Circle(36, 53, 11, Ink, 2).Circle(64, 53, 11, Ink, 2).Path("M47 52 Q50 49 53 52", Ink, 2);
        }
    );

    /// <summary>A calico with a bow, delighted by everything.</summary>
    private static readonly Action<Sketch> Ormily = Drawn(
        page =>
            Ears(page, Oak, 12)
                .Box(32, 78, 36, 10, Berry, 5)
                .Circle(50, 90, 5, Brass)
                .Path(Head, Cream)
                .Path("M47 26 C28 27 17 39 16 55 Q36 52 47 26 Z", Ginger)
                .Path("M60 27 C74 30 82 40 84 52 Q66 46 60 27 Z", Oak),
        page =>
        {
            // The blush goes under the muzzle's whiskers, which cross it.
            Muzzle(page.Oval(27, 64, 6.5f, 4.5f, Pink).Oval(73, 64, 6.5f, 4.5f, Pink), China);
            // This cat skips Eyes: two arcs that bulge upwards are eyes closed in a smile, with a
            // lash at each outer corner.
            page.Path("M29 56 Q36 46 43 56 M57 56 Q64 46 71 56 M29 56 L26 53 M71 56 L74 53", Ink, 2.6f);
            page.Path("M46 73 Q50 70 54 73 Q53 80 50 80 Q47 80 46 73", Berry);
            // Both loops start and end at the bow's own origin, where the knot covers them. The
            // turn tilts the whole bow beside the ear.
            page.At(
                68,
                27,
                bow =>
                    bow.Path("M0 0 Q-17 -15 -15 0 Q-17 15 0 0 Q17 -15 15 0 Q17 15 0 0", Berry).Circle(0, 0, 3.6f, Pink),
                turn: 22
            );
        }
    );

    /// <summary>
    /// These sprites have to stay below the four actions. Static fields are filled from top to
    /// bottom, so further up they would hand null to Icon.Plain.
    /// </summary>
    public static readonly Sprite FluffyTamsel = Icon.Plain(Tamsel, Size);
    public static readonly Sprite ScratchyBrenvia = Icon.Plain(Brenvia, Size);
    public static readonly Sprite SkinnyHarbeck = Icon.Plain(Harbeck, Size);
    public static readonly Sprite SweetyOrmily = Icon.Plain(Ormily, Size);

    /// <summary>The four in oils, for a wall.</summary>
    public static ImageTexture[] Paintings() =>
        [Painting(Tamsel, Berry), Painting(Brenvia, Teal), Painting(Harbeck, Terracotta), Painting(Ormily, Cobalt)];

    /// <summary>The player's own cat, curled up with its chin on its tail.</summary>
    public static readonly Sprite Sleeper = Icon.Plain(
        page =>
            page.Outlined(
                    Walnut,
                    1.8f,
                    body =>
                        body.Path(
                            "M30 92 C14 92 9 82 11 70 C14 46 32 28 57 28 C83 28 97 50 95 70 C94 86 80 92 58 92 Z",
                            Ginger
                        )
                )
                .Path("M64 31 Q71 40 68 49 M77 36 Q84 44 82 53", Terracotta, 4)
                .Path("M63 84 C56 68 66 57 79 58 Q88 59 92 67", Walnut, 1.8f)
                .Outlined(
                    Walnut,
                    1.8f,
                    tail => tail.Path("M90 76 Q86 89 62 88 L34 88", Ginger, 12).Path("M34 88 H24", China, 12)
                )
                .Path("M76 81 L79 91 M62 82.5 V93.5 M48 82.5 V93.5", Terracotta, 3)
                .At(
                    3,
                    30,
                    cat =>
                        Muzzle(cat.Outlined(Walnut, 3, head => Ears(head, Ginger, 12).Path(Head, Ginger)), China)
                            .Path("M42 29 L44 38 M50 28 V39 M58 29 L56 38", Terracotta, 3.6f)
                            .Path("M27 53 Q35 61 43 53 M57 53 Q65 61 73 53", Ink, 3.6f),
                    turn: -8,
                    scale: 0.62f
                ),
        Size
    );

    /// <summary>The player's own cat, after a blow.</summary>
    public static readonly Sprite Dazed = Portrait(
        page => Ears(page, Ginger, 12).Path(Head, Ginger),
        page =>
            Muzzle(page, China)
                .Path("M42 29 L44 38 M50 28 V39 M58 29 L56 38", Terracotta, 3.2f)
                .Path($"{Swirl(36)} {Swirl(64)}", Ink, 2f)
                .Path("M46 74 Q50 71 54 74 Q55 83 50 83 Q45 83 46 74", Coral)
    );

    /// <summary>
    /// Three half circles, each starting where the last one ended, with radii of 2.5, 5.5 and 8.5.
    /// They run from y 52 to 57, back up to 46 and down to 63, so the line winds outwards as a
    /// spiral.
    /// </summary>
    private static string Swirl(float x) =>
        $"M{x} 52 A2.5 2.5 0 0 1 {x} 57 A5.5 5.5 0 0 1 {x} 46 A8.5 8.5 0 0 1 {x} 63";

    /// <summary>
    /// The picture's key holds the wall's colour but not the cat, so Paintings gives each cat a
    /// different colour; keep them distinct. At 384 by 480 the page is 125 units high, and the cat,
    /// drawn for 100, moves down by 14 to sit near the middle.
    /// </summary>
    private static ImageTexture Painting(Action<Sketch> cat, Colour wall) =>
        Sketch.Paint(
            (nameof(Painting), wall),
            384,
            480,
            page =>
                page.InOils(motif =>
                    motif
                        .Fill(wall.Darker(0.4f), wall.Darker(0.2f))
                        .Oval(50, 66, 44, 54, wall.Lighter(0.15f))
                        .At(0, 14, cat)
                )
        );

    /// <summary>
    /// For a cat that needs a sprite only, so its drawing isn't kept.
    /// </summary>
    private static Sprite Portrait(Action<Sketch> figure, Action<Sketch> features) =>
        Icon.Plain(Drawn(figure, features), Size);

    /// <summary>
    /// Paints nothing yet, but returns the action that will. Only the figure is passed to Outlined:
    /// its parts merge into one silhouette, while eyes and whiskers stay free of the thick edge.
    /// </summary>
    private static Action<Sketch> Drawn(Action<Sketch> figure, Action<Sketch> features) =>
        page => features(page.Outlined(Ink, 1.8f, figure));

    /// <summary>
    /// The height of the tips is a y, so a smaller number makes taller ears: 9 reaches higher than
    /// 14. Draw the head afterwards, since it hides the ears' open lower ends. The number is
    /// written into the path in the current culture's format, which is why callers keep to whole
    /// ones.
    /// </summary>
    private static Sketch Ears(Sketch page, Colour fur, float tips) =>
        page.Path($"M18 50 Q13 24 19 {tips} Q36 {tips + 2} 46 30 Z M82 50 Q87 24 81 {tips} Q64 {tips + 2} 54 30 Z", fur)
            .Path(
                $"M22 40 Q20 26 23 {tips + 6} Q32 {tips + 9} 37 30 Z M78 40 Q80 26 77 {tips + 6} Q68 {tips + 9} 63 30 Z",
                Pink
            );

    private static Sketch Eyes(Sketch page, Colour iris)
    {
        // Each layer is smaller than the one below: the dark disc of 7.6 leaves a rim of 1.3 round
        // the iris. The glint moves to the right in both eyes, not mirrored, as if from one light.
        foreach (var x in new float[] { 36, 64 })
            page.Circle(x, 53, 7.6f, Ink)
                .Circle(x, 53, 6.3f, iris)
                .Oval(x, 53, 3.4f, 5.4f, Ink)
                .Circle(x + 2.2f, 50.5f, 1.9f, China);
        return page;
    }

    /// <summary>
    /// Call it after the eyes and the head, since the whiskers run across the cheeks and past the
    /// head's edge, to x 12 and 88. They are partly transparent, so the fur tints them.
    /// </summary>
    private static Sketch Muzzle(Sketch page, Colour colour) =>
        page.Oval(50, 70, 14, 10, colour)
            .Path("M45 62 Q50 60 55 62 Q53 67 50 67.5 Q47 67 45 62", Coral)
            .Path("M50 67 V69 Q45 75 41 70 M50 69 Q55 75 59 70", Ink, 1.6f)
            .Path("M32 67 L12 65 M32 71 L14 75 M68 67 L88 65 M68 71 L86 75", Ink.WithAlpha(0.55f), 1);
}
