/*
 * Draws the task icons for food, drink and kitchen things, with fire and snow among them.
 * Containers and layered food are built from back to front, so a handle, filling or label shows
 * only where nothing later covers it. Curved outlines are written as path strings, whose control
 * points may lie well outside the visible shape.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.UI;
using static Housecat.Content.Hud.Icons.Icon;
using static Housecat.Content.Kit.Palette;

namespace Housecat.Content.Hud.Icons;

// Food, and what it is cooked with.
public static partial class TaskIcons
{
    public static readonly Sprite Fish = Sticker(page => page.Fish(50, 50, 42, SkyBlue));
    public static readonly Sprite Plate = Sticker(page =>
        page.Circle(50, 50, 40, China)
            .Circle(50, 50, 33, Cobalt, 4)
            .Circle(50, 50, 21, Frost)
            .Path("M58 11 L46 36 L58 48 L44 64 L48 89", Ink, 3.5f)
    );
    /// <summary>
    /// The handle is a full ring round x 72. The body, painted over it as far as x 70, hides the
    /// left part and leaves the loop outside.
    /// </summary>
    public static readonly Sprite Mug = Sticker(page =>
        page.Circle(72, 60, 14, Teal, 8)
            .Box(16, 36, 54, 52, Teal, 11)
            .Heart(43, 62, 12, China)
            .Path("M33 26 Q27 19 34 11 M52 26 Q46 19 53 11", China, 5)
    );
    public static readonly Sprite Bottle = Sticker(page =>
        page.Box(43, 8, 14, 10, Oak, 3)
            .Path("M42 16 H58 V32 Q70 40 70 52 V85 Q70 92 63 92 H37 Q30 92 30 85 V52 Q30 40 42 32 Z", Leaf)
            .Box(30, 56, 40, 22, Cream)
            .Circle(50, 67, 6, Tomato)
    );
    public static readonly Sprite Vegetable = Sticker(page =>
        page.Oval(50, 57, 38, 32, Tomato)
            .Path("M50 28 L30 24 L41 34 L32 44 L50 38 L68 44 L59 34 L70 24 Z", Leaf)
            .Line(50, 30, 54, 14, Leaf, 6)
            .Path("M24 54 Q23 64 30 72", Coral, 5)
    );
    public static readonly Sprite Catnip = Sticker(page =>
        page.Oval(50, 58, 27, 35, Lavender)
            .Path("M50 30 L26 30 L39 40 L34 52 L50 40 L66 52 L61 40 L74 30 Z", Leaf)
            .Line(50, 32, 56, 12, Leaf, 6)
            .Path("M34 62 Q35 74 42 82", China, 5)
    );
    public static readonly Sprite Drumstick = Sticker(page =>
        page.Line(48, 54, 24, 77, China, 11)
            .Circle(17, 74, 8, China)
            .Circle(27, 84, 8, China)
            .Path("M34 56 C32 14 72 2 86 20 C100 42 74 70 46 68 Z", Copper)
            .Path("M54 28 Q62 20 72 23", Pine, 5)
    );
    public static readonly Sprite Sausage = Sticker(page =>
        page.Path("M20 24 L10 14 L24 9 Z M78 78 L92 76 L87 90 Z", Brick)
            .Path("M27 30 Q28 72 72 72", Brick, 30)
            .Path("M26 44 L36 41 M35 60 L43 53 M53 71 L56 62", Coral, 4)
    );
    /// <summary>
    /// The cheese comes after the salad and the patty so that its corner hangs down over the patty.
    /// The bun's control points lie at y 6, but the curve itself only rises to (46 + 6 * 6 + 46) /
    /// 8 = 16.
    /// </summary>
    public static readonly Sprite Burger = Sticker(page =>
        page.Box(14, 68, 72, 18, Honey, 8)
            .Box(10, 56, 80, 14, Walnut, 7)
            .Box(10, 46, 80, 9, SpringGreen, 4)
            .Path("M24 55 H76 L56 68 Z", Lemon)
            .Path("M13 46 C13 6 87 6 87 46 Z", Honey)
            .Path("M34 32 L38 30 M50 25 H54 M64 33 L68 35", Cream, 3.5f)
    );
    /// <summary>
    /// Crust and crumb are each a narrow box plus a wider top. The crumb is inset by 7 all round,
    /// and its two boxes overlap between y 34 and 42 so that no crust shows between them.
    /// </summary>
    public static readonly Sprite Toast = Sticker(page =>
        page.Box(20, 34, 60, 54, Oak, 8)
            .Box(11, 14, 78, 34, Oak, 17)
            .Box(27, 34, 46, 47, Butter, 4)
            .Box(18, 21, 64, 21, Butter, 11)
            .Box(40, 42, 20, 17, Lemon.Darker(0.1f), 3)
    );
    public static readonly Sprite Pan = Sticker(page =>
        page.Line(62, 62, 86, 86, Oak, 12)
            .Circle(42, 42, 33, Slate)
            .Circle(42, 42, 27, Charcoal)
            .Oval(42, 42, 20, 17, China)
            .Circle(44, 41, 8, Mustard)
    );
    public static readonly Sprite Fridge = Sticker(page =>
        page.Box(24, 8, 52, 84, Mint, 9)
            .Line(25, 38, 75, 38, Ink, 3)
            .Path("M34 19 V29 M34 48 V64", China, 5)
            .Circle(61, 54, 5, Tomato)
    );
    /// <summary>
    /// The pink starts at y 38 with x 30 and 68, close to where the slanting sides of the glass are
    /// at that height, and shares the lower corners of the jar. Changing the jar's slope means
    /// changing these too.
    /// </summary>
    public static readonly Sprite Blender = Sticker(page =>
        page.Path("M68 26 H82 L78 48 H64", Frost, 6)
            .Path("M26 18 H72 L64 64 H34 Z", Frost)
            .Path("M30 38 H68 L64 64 H34 Z", Pink)
            .Box(23, 9, 52, 10, Teal, 4)
            .Box(27, 64, 44, 27, Teal, 7)
            .Circle(49, 78, 6, China)
    );
    /// <summary>
    /// The two curves come down to x 80 and 20 at y 62. The arc of radius 30 spans exactly those 60
    /// units, closing the drop with a half circle that reaches y 92.
    /// </summary>
    public static readonly Sprite Water = Sticker(page =>
        page.Path("M50 8 C62 30 80 44 80 62 A30 30 0 0 1 20 62 C20 44 38 30 50 8 Z", SkyBlue)
            .Path("M33 62 Q33 76 46 79", China, 5)
    );
    public static readonly Sprite Fire = Sticker(page =>
        page.Path("M48 8 C54 28 82 38 82 62 C82 100 18 100 18 62 Q18 46 30 34 L36 44 Q46 30 48 8 Z", Tomato)
            .Path("M52 46 C56 58 66 62 66 72 C66 92 34 92 34 72 Q36 60 52 46 Z", Lemon)
    );
    public static readonly Sprite Snowball = Sticker(page =>
        page.Circle(31, 66, 21, Frost)
            .Circle(69, 66, 21, Frost)
            .Circle(50, 35, 23, Frost)
            .Path("M37 30 Q41 19 53 18 M18 61 Q21 52 29 50 M57 60 Q60 52 67 50", China, 5)
    );
    /// <summary>
    /// One arm is drawn from the origin outwards and repeated six times about the centre. Unlike a
    /// line through the centre, it covers one side only, so six copies give six arms.
    /// </summary>
    public static readonly Sprite Snow = Sticker(page =>
        page.Around(50, 50, 6, arm => arm.Path("M0 0 V-38 M-10 -33 L0 -23 L10 -33", SkyBlue, 7))
    );
}
