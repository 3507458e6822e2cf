/*
 * Draws the cat's own task icons, from whole motifs such as the paw and the face to scenes put
 * together from plain shapes. Colours come in through a static import, and a member of this class
 * wins over an imported name, so an icon named like a palette colour would hide that colour
 * throughout the partial class. Initialisers in different parts of a partial class have no defined
 * order, so an icon should not be built from another one.
 */
using Housecat.Content.Kit.Painting;
using Housecat.Engine.UI;
using static Housecat.Content.Hud.Icons.Icon;
using static Housecat.Content.Kit.Palette;

namespace Housecat.Content.Hud.Icons;

/// <summary>
/// Pictures for tasks. A new one is a <see cref="Icon.Sticker"/> of a few flat shapes; these are the cat's own.
/// </summary>
public static partial class TaskIcons
{
    public static readonly Sprite Paw = Sticker(page => page.Paw(50, 52, 40, Ginger));
    public static readonly Sprite Cat = Sticker(page => page.CatFace(50, 54, 34, Ginger));
    public static readonly Sprite Heart = Sticker(page => page.Heart(50, 50, 38, Berry));
    /// <summary>
    /// The same outline is painted twice, filled and then as a stroke 8 wide in the same colour,
    /// which makes the star fuller than its path.
    /// </summary>
    public static readonly Sprite Star = Sticker(page =>
        page.Path(Glyphs.StarPath, Mustard).Path(Glyphs.StarPath, Mustard, 8)
    );
    public static readonly Sprite Scratch = Sticker(page =>
        page.Box(14, 14, 72, 72, Honey, 10)
            .Path("M42 24 Q38 50 24 68 M60 24 Q55 54 38 77 M76 32 Q72 56 57 76", Walnut, 6)
    );
    public static readonly Sprite Climb = Sticker(page =>
        page.Path("M10 88 V68 H36 V48 H62 V28 H90 V88 Z", Honey).Path("M16 44 L40 16 M24 14 H42 V32", Tomato, 8)
    );
    public static readonly Sprite Bed = Sticker(page =>
        page.Box(14, 66, 72, 10, Honey)
            .Oval(30, 52, 13, 8, China)
            .Box(14, 54, 72, 14, Berry, 5)
            .Box(8, 34, 11, 54, Honey, 5)
            .Box(81, 46, 11, 42, Honey, 5)
            .Path("M52 14 H70 L52 32 H70", SkyBlue, 6)
    );
    /// <summary>
    /// The food comes before the dish, whose rim at y 48 cuts the oval off, so only the heap above
    /// it shows.
    /// </summary>
    public static readonly Sprite Bowl = Sticker(page =>
        page.Oval(50, 46, 27, 18, Oak)
            .Circle(42, 38, 4, Walnut)
            .Circle(58, 40, 4, Walnut)
            .Path("M20 48 H80 L91 80 H9 Z", Tomato)
            .Paw(50, 64, 11, China)
    );
    public static readonly Sprite Mouse = Sticker(page =>
        page.Path("M76 68 Q96 56 82 40 Q74 30 86 22", Pink, 5)
            .Path("M10 72 Q30 34 58 40 Q82 46 80 76 H14 Z", Steel)
            .Circle(38, 42, 14, Steel)
            .Circle(38, 42, 8, Pink)
            .Circle(27, 63, 3, Ink)
            .Circle(11, 73, 4, Pink)
    );
    /// <summary>
    /// The tongue starts at y 73 but the muzzle covers it down to 80, so it seems to hang out from
    /// below. The nose must follow the muzzle.
    /// </summary>
    public static readonly Sprite Dog = Sticker(page =>
        page.Oval(50, 50, 29, 33, Honey)
            .Oval(20, 46, 11, 24, Walnut)
            .Oval(80, 46, 11, 24, Walnut)
            .Oval(50, 82, 7, 9, Coral)
            .Oval(50, 66, 18, 14, Cream)
            .Oval(50, 60, 8, 6, Ink)
            .Circle(39, 44, 4, Ink)
            .Circle(61, 44, 4, Ink)
    );
    public static readonly Sprite Bee = Sticker(page =>
        page.Oval(44, 28, 11, 17, Frost)
            .Oval(62, 30, 10, 15, Frost)
            .Path("M80 54 L93 62 L80 68 Z", Ink)
            .Oval(48, 61, 36, 24, SafetyYellow)
            .Path("M46 40 V82 M64 43 V79", Ink, 8)
            .Circle(27, 57, 4, Ink)
    );
}
