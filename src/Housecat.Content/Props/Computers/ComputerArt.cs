/*
 * Draws the pictures for the computer's screen as vector sketches and turns them into sprites.
 * Fixed pictures are static fields, made once and shared; Photos and Arrow are methods because
 * their result depends on an argument, and they draw anew on each call. Icon and Photo fix the
 * page size, and DrawFolder paints what both folder icons have in common. Sketch units run from 0
 * to 100 across a page whatever its pixel width, and down at the same scale, so a 240 by 180 photo
 * is 75 units high.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;

namespace Housecat.Content.Props;

/// <summary>The pictures on the computer.</summary>
internal static class ComputerArt
{
    /// <summary>
    /// The back of a folder with its raised tab. It ends at y 60, behind the front that DrawFolder
    /// paints from y 35 down, so its lower edge stays hidden.
    /// </summary>
    private const string FolderTab = "M6 22 Q6 14 14 14 H38 L46 24 H86 Q94 24 94 32 V60 H6 Z";

    public static readonly Sprite Wallpaper = Sketch.ToSprite(
        240,
        135,
        page =>
            page.Fill(Palette.SkyBlue, Palette.Frost)
                .Cloud(78, 8, 7)
                .Path("M0 42 Q25 30 55 42 T100 38 V57 H0 Z", Palette.SpringGreen)
                .Flower(14, 48, 3, Palette.Pink)
                .Flower(52, 50, 3, Palette.China)
                .Flower(85, 49, 3, Palette.Coral)
    );

    /// <summary>
    /// The tip is at (8, 8), near the top left corner on which ComputerScreen pivots the cursor.
    /// Moved elsewhere, it would no longer mark the cursor's position.
    /// </summary>
    public static readonly Sprite Cursor = Icon(page =>
        page.Outlined(
            Palette.Ink,
            6,
            arrow => arrow.Path("M8 8 L8 82 L28 65 L42 93 L56 86 L43 59 L68 58 Z", Palette.China)
        )
    );

    public static readonly Sprite Logo = Icon(page =>
        page.Circle(50, 50, 48, Palette.Cream).Paw(50, 50, 28, Palette.Coral)
    );

    public static readonly Sprite Folder = Icon(page => DrawFolder(page, Palette.Orange));

    public static readonly Sprite ZippedFolder = Icon(page =>
    {
        DrawFolder(page, Palette.Plum).Box(6, 52, 88, 14, Palette.Ink);
        // Teeth step 8 units across and alternate between two heights: tooth 0 is at (8, 53),
        // tooth 1 at (16, 57) and tooth 10 at (88, 53). The last ends at x 93, just inside the
        // band's end at 94.
        for (var tooth = 0; tooth < 11; tooth++)
            page.Box(8 + tooth * 8, 53 + tooth % 2 * 4, 5, 8, Palette.Silver);
    });

    public static readonly Sprite Cross = Icon(page =>
        page.Circle(50, 50, 44, Palette.Tomato).Path("M34 34 L66 66 M66 34 L34 66", Palette.China, outline: 10)
    );

    public static readonly Sprite Dino = Icon(page =>
        page.Path(
                "M2 50 Q14 66 30 54 L48 40 V18 Q48 6 62 6 H84 Q96 6 96 20 Q96 34 82 34 H70 V62 Q70 76 62 80 V90 H70 V99 H52 V84 H40 V90 H47 V99 H30 V80 Q6 74 2 50 Z",
                Palette.Teal
            )
            .Path("M26 56 L28 42 L37 48 L38 34 L48 39 Z", Palette.Orange)
            .Line(70, 50, 80, 56, Palette.Teal, 6)
            .Circle(66, 17, 6, Palette.China)
            .Circle(68, 17, 3, Palette.Ink)
    );

    /// <summary>
    /// The page is 0.7 as wide as it is high, the ratio that the runner gives its obstacles, so
    /// change both together. It is about 143 units high, and a trunk that starts at 150 is
    /// therefore cut flat at the ground.
    /// </summary>
    public static readonly Sprite Cactus = Sketch.ToSprite(
        42,
        60,
        page =>
            page.Path("M50 150 V20", Palette.Forest, outline: 32)
                .Path("M14 50 V72 Q14 92 50 92 M86 34 V56 Q86 76 50 76", Palette.Forest, outline: 20)
    );

    /// <summary>
    /// The ridge starts and ends at y 24, so that two copies side by side join without a step.
    /// </summary>
    public static readonly Sprite Hills = Sketch.ToSprite(
        400,
        120,
        page =>
            page.Path("M0 24 Q12 12 25 22 Q40 30 55 20 Q68 10 82 22 Q92 30 100 24 V31 H0 Z", Palette.Sage)
                .Cloud(18, 7, 4)
                .Cloud(52, 5, 3)
                .Cloud(80, 9, 4)
    );

    public static readonly Sprite Sand = Sketch.ToSprite(
        420,
        36,
        page =>
            page.Fill(Palette.Butter)
                .Box(0, 0, 100, 0.8f, Palette.Oak)
                .Scatter(26, 1, stone => stone.Oval(0, 0, 0.6f, 0.3f, Palette.Honey))
    );

    public static readonly Sprite[] Holiday = [Sprite.From(Pictures.Sailboat), Sprite.From(Pictures.Cottage)];

    public static readonly Sprite[] Secret =
    [
        Photo(
            "Where the treats are",
            Palette.Lavender,
            page =>
                page.Box(34, 14, 32, 40, Palette.Frost, 6)
                    .Box(37, 8, 26, 8, Palette.Tomato, 2)
                    .Fish(50, 35, 11, Palette.Orange)
        ),
        Photo(
            "I love him really",
            Palette.Pink,
            page => page.Heart(50, 32, 27, Palette.Berry).CatFace(50, 30, 12, Palette.Ginger)
        ),
    ];

    public static readonly Sprite[] Private =
    [
        Photo(
            "Miss Mackerel",
            Palette.Berry,
            page => page.Fish(50, 32, 28, Palette.PowderBlue).Heart(84, 14, 6, Palette.Pink)
        ),
        Photo(
            "Sardines, uncanned",
            Palette.Plum,
            page => page.Fish(32, 22, 16, Palette.Silver).Fish(66, 40, 16, Palette.Mint)
        ),
        Photo(
            "My big watch is a door",
            Palette.PowderBlue,
            page =>
                page.Oval(50, 34, 22, 22, Palette.Cream, outline: 3)
                    .Line(50, 34, 50, 20, Palette.Ink, 2)
                    .Line(50, 34, 60, 38, Palette.Ink, 2)
        ),
    ];

    /// <summary>
    /// Drawn per call because the last photo shows the zip password. Pass the same string that the
    /// zipped folder gets, or the clue will not open it.
    /// </summary>
    public static Sprite[] Photos(string zipPassword) =>
        [
            Photo(
                "My little angel",
                Palette.Teal,
                page => page.CatFace(50, 36, 20, Palette.Ginger).Oval(50, 8, 12, 3, Palette.Lemon, outline: 2)
            ),
            Photo(
                "Prize roses",
                Palette.Leaf,
                page =>
                    page.Flower(26, 34, 14, Palette.Pink)
                        .Flower(52, 26, 16, Palette.Tomato)
                        .Flower(77, 38, 13, Palette.Lemon)
            ),
            Photo(
                "Do not forget!",
                Palette.Cobalt,
                page =>
                    page.Box(18, 10, 64, 44, Palette.Lemon, 2)
                        .Text("Secret folder:", 50, 20, 8, Palette.Ink)
                        .Text(zipPassword, 50, 39, 20, Palette.Berry, 56)
            ),
        ];

    /// <summary>It points right unless turned.</summary>
    public static Sprite Arrow(float turn) =>
        Icon(page =>
            page.Circle(50, 50, 46, Palette.China)
                .At(50, 50, arrow => arrow.Path("M-14 -24 L24 0 L-14 24 Z", Palette.Navy), turn)
        );

    private static Sprite Icon(Action<Sketch> draw) => Sketch.ToSprite(72, 72, draw);

    /// <summary>
    /// The caption is centred at y 66 of 75, so a picture should keep its subject above about 60.
    /// </summary>
    private static Sprite Photo(string caption, Colour backdrop, Action<Sketch> draw) =>
        Sketch.ToSprite(
            240,
            180,
            page =>
            {
                // The backdrop is filled before the picture and the caption is written after it,
                // so neither can cover what should be seen.
                draw(page.Fill(backdrop.Lighter(), backdrop));
                page.Text(caption, 50, 66, 8, Palette.China);
            }
        );

    /// <summary>
    /// Painted from back to front: darker back, white paper, coloured front. It returns the page so
    /// that ZippedFolder can go on to draw the zip over the front.
    /// </summary>
    private static Sketch DrawFolder(Sketch page, Colour colour) =>
        page.Path(FolderTab, colour.Darker()).Box(14, 28, 72, 20, Palette.China, 2).Box(6, 35, 88, 53, colour, 8);
}
