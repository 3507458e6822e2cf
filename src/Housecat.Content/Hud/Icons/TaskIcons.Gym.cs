/*
 * Draws the task icons for tools and sports gear, each a short chain of flat shapes on a page
 * about 100 units square, where a later shape covers an earlier one, so the order of the calls
 * matters.
 */
using Housecat.Engine.UI;
using static Housecat.Content.Hud.Icons.Icon;
using static Housecat.Content.Kit.Palette;

namespace Housecat.Content.Hud.Icons;

// The workshop and the gym.
public static partial class TaskIcons
{
    public static readonly Sprite Bolt = Sticker(page =>
        page.Path("M60 8 L22 56 H46 L38 92 L80 40 H54 Z", SafetyYellow)
    );

    /// <summary>
    /// The outer arc of radius 34 spans x 16 to 84 and the inner one of radius 12 spans 38 to 62,
    /// so both are half circles round x 50. The steel tips are 22 wide like the legs and start at y
    /// 66, where the red ends.
    /// </summary>
    public static readonly Sprite Magnet = Sticker(page =>
        page.Path("M16 66 V46 A34 34 0 0 1 84 46 V66 H62 V46 A12 12 0 0 0 38 46 V66 Z", Tomato)
            .Box(16, 66, 22, 20, Steel)
            .Box(62, 66, 22, 20, Steel)
    );

    public static readonly Sprite Target = Sticker(page =>
        page.Circle(50, 50, 40, Tomato)
            .Circle(50, 50, 28, Cream)
            .Circle(50, 50, 16, Tomato)
            .Line(50, 50, 82, 18, Charcoal, 6)
    );

    public static readonly Sprite Stopwatch = Sticker(page =>
        page.Box(40, 8, 20, 16, Tomato, 4)
            .Circle(50, 56, 35, Cobalt)
            .Circle(50, 56, 26, China)
            .Line(50, 56, 63, 40, Ink, 6)
    );

    public static readonly Sprite Dumbbell = Sticker(page =>
        page.Box(8, 44, 84, 12, Steel, 5).Box(15, 26, 21, 48, Berry, 7).Box(64, 26, 21, 48, Berry, 7)
    );

    public static readonly Sprite Glove = Sticker(page =>
        page.Box(32, 10, 50, 60, Tomato, 23)
            .Oval(30, 50, 13, 17, Tomato)
            .Box(36, 66, 40, 23, China, 5)
            .Line(46, 77, 66, 77, Tomato, 4)
    );
}
