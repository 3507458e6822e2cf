/*
 * Draws the task icons for household things, vehicles and the yard as static sprites that do not
 * depend on one another. Upright things are placed straight on a page about 100 units square.
 * Tilted ones are drawn upright round an origin of their own, which At puts on the page and turns
 * as a whole, while Around repeats one shape about a centre. Shapes are painted in call order, so
 * many joins are hidden by whatever comes next.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.UI;
using static Housecat.Content.Hud.Icons.Icon;
using static Housecat.Content.Kit.Palette;

namespace Housecat.Content.Hud.Icons;

// Things about the house, the garage and the yard.
public static partial class TaskIcons
{
    public static readonly Sprite Vase = Sticker(page =>
        page.Path("M34 10 H66 L60 28 C90 44 80 76 64 90 H36 C20 76 10 44 40 28 Z", Cobalt)
            .Flower(50, 58, 17, China, Mustard)
    );
    /// <summary>
    /// The stem runs down to y 60 and the rim, painted last, starts at 58, so the rim hides both
    /// the stem's end and the top edge of the pot.
    /// </summary>
    public static readonly Sprite Plant = Sticker(page =>
        page.Line(50, 60, 50, 30, Leaf, 5)
            .Path("M50 54 Q24 56 20 36 Q44 34 50 54 Q76 56 80 36 Q56 34 50 54", Leaf)
            .Flower(50, 24, 16, Pink, Lemon)
            .Path("M31 64 H69 L64 92 H36 Z", Terracotta)
            .Box(26, 58, 48, 11, Terracotta.Lighter(0.2f), 4)
    );
    /// <summary>
    /// Each cover is 22 high with a page block 10 high set 6 below its top. The pages reach the
    /// cover's edge on one side and stop 8 short on the other, which leaves a spine: left, right,
    /// left from the bottom book up.
    /// </summary>
    public static readonly Sprite Books = Sticker(page =>
        page.Box(12, 64, 76, 22, Cobalt, 5)
            .Box(20, 70, 68, 10, Cream)
            .Box(18, 41, 66, 22, Tomato, 5)
            .Box(18, 47, 58, 10, Cream)
            .Box(14, 18, 62, 22, Leaf, 5)
            .Box(22, 24, 54, 10, Cream)
    );
    /// <summary>
    /// The frame is centred on the local origin, so it tilts about its own middle. The view is
    /// inset by 8 on each side, and the hills end exactly on its lower edge at y 22; moving one
    /// means moving the other.
    /// </summary>
    public static readonly Sprite Picture = Sticker(page =>
        page.At(
            50,
            52,
            frame =>
                frame
                    .Box(-37, -30, 74, 60, Brass, 4)
                    .Box(-29, -22, 58, 44, SkyBlue)
                    .Path("M-29 22 L-10 -6 L4 12 L14 2 L29 22 Z", Leaf)
                    .Circle(16, -11, 6, Lemon),
            turn: -8
        )
    );
    public static readonly Sprite Pillow = Sticker(page =>
        page.Path("M10 20 Q50 30 90 20 Q80 50 90 80 Q50 70 10 80 Q20 50 10 20 Z", Lavender)
            .Path("M38 40 L62 60 M62 40 L38 60", Plum, 3)
            .Circle(50, 50, 6, Plum)
    );
    public static readonly Sprite Television = Sticker(page =>
        page.Path("M34 11 L50 28 L68 9", Steel, 4)
            .Box(9, 28, 82, 60, Oak, 10)
            .Box(17, 36, 52, 44, Mint, 9)
            .Fish(43, 58, 17, Orange)
            .Circle(80, 47, 5, Cream)
            .Circle(80, 65, 5, Cream)
    );
    public static readonly Sprite Computer = Sticker(page =>
        page.Box(43, 66, 14, 16, Steel)
            .Box(28, 79, 44, 9, Steel, 4)
            .Box(10, 14, 80, 56, Silver, 8)
            .Box(17, 21, 66, 41, Navy, 4)
            .Path("M28 32 L39 41 L28 50 M47 51 H62", Mint, 5)
    );
    /// <summary>
    /// The stems are 8 wide round x 38 and 80, so their right edges, 42 and 84, meet the right
    /// edges of the note heads. The beam runs from 34 to 84 to cover both stems from outside to
    /// outside.
    /// </summary>
    public static readonly Sprite Music = Sticker(page =>
        page.Path("M38 74 V26 M80 66 V16", Plum, 8)
            .Path("M34 22 L84 10 V28 L34 40 Z", Plum)
            .Oval(27, 76, 15, 12, Plum)
            .Oval(69, 68, 15, 12, Plum)
    );
    /// <summary>
    /// The black keys are thick strokes along the same x as the thin gaps between the white ones.
    /// The red strip comes last because it hides the upper ends of both.
    /// </summary>
    public static readonly Sprite Piano = Sticker(page =>
        page.Box(9, 22, 82, 58, China, 6)
            .Path("M30 30 V79 M50 30 V79 M70 30 V79", Ink, 2.5f)
            .Path("M30 32 V55 M50 32 V55 M70 32 V55", Ink, 10)
            .Box(9, 20, 82, 13, Tomato, 5)
    );
    /// <summary>
    /// All seams end on the rim of radius 39: the straight ones at 11 and 89, and the curved ones
    /// at points such as 23, 22, which lies about 38.9 from the centre. Resizing the ball means
    /// moving these ends too.
    /// </summary>
    public static readonly Sprite Ball = Sticker(page =>
        page.Circle(50, 50, 39, Orange).Path("M11 50 H89 M50 11 V89 M23 22 Q46 50 23 78 M77 22 Q54 50 77 78", Ink, 3)
    );
    public static readonly Sprite Balloon = Sticker(page =>
        page.Path("M50 72 Q40 82 54 91", China, 3)
            .Path("M50 64 L43 75 H57 Z", Tomato)
            .Oval(50, 38, 27, 30, Tomato)
            .Path("M34 34 Q35 22 45 19", China, 5)
    );
    public static readonly Sprite Piggy = Sticker(page =>
        page.Circle(54, 19, 10, Brass)
            .Path("M36 74 V84 M68 74 V84", Pink, 12)
            .Oval(53, 55, 36, 27, Pink)
            .Path("M26 40 L27 23 L43 31 Z", Pink)
            .Box(8, 48, 16, 18, Coral, 6)
            .Circle(33, 49, 3.5f, Ink)
            .Line(46, 36, 64, 36, Ink, 4)
    );
    /// <summary>
    /// The last argument makes the circle a ring instead of a disc. The shaft starts at 46, 46,
    /// about 18 from the ring's centre, so it begins on the metal and leaves the hole open.
    /// </summary>
    public static readonly Sprite Key = Sticker(page =>
        page.Circle(33, 33, 17, Brass, 13).Path("M46 46 L83 83 M78 78 L68 88 M65 65 L56 74", Brass, 11)
    );
    public static readonly Sprite Door = Sticker(page =>
        page.Path("M22 91 V36 A28 28 0 0 1 78 36 V91 Z", Teal)
            .Circle(50, 35, 12, Frost)
            .Circle(68, 58, 4, Brass)
            .Box(37, 68, 26, 23, Navy, 6)
    );
    /// <summary>
    /// Each line passes through the hub and sticks out on both sides, so three copies make six
    /// spokes. An even count would lay copies over each other: four would show only four spokes.
    /// The brass hub then covers the crossing.
    /// </summary>
    public static readonly Sprite Safe = Sticker(page =>
        page.Path("M26 80 V87 M74 80 V87", Charcoal, 10)
            .Box(12, 12, 76, 70, Slate, 9)
            .Box(20, 20, 60, 54, Steel, 5)
            .Around(50, 47, 3, spoke => spoke.Line(0, -18, 0, 18, Slate, 4))
            .Circle(50, 47, 10, Brass)
    );
    public static readonly Sprite Bulb = Sticker(page =>
        page.Box(38, 66, 24, 25, Steel, 7)
            .Circle(50, 38, 29, Lemon)
            .Box(36, 54, 28, 18, Lemon, 5)
            .Path("M45 68 L40 42 L50 48 L60 42 L55 68", Orange, 3.5f)
    );
    public static readonly Sprite Camera = Sticker(page =>
        page.Box(22, 18, 24, 14, Charcoal, 4)
            .Box(9, 27, 82, 56, Cream, 10)
            .Box(9, 48, 82, 16, Coral)
            .Circle(50, 56, 20, Charcoal)
            .Circle(50, 56, 12, SkyBlue)
            .Circle(78, 38, 5, Mustard)
    );
    /// <summary>
    /// The parts overlap along the handle: the steel band from y -6 to 8 hides the handle's end at
    /// 0, and the berry tip starts at 23, inside the bristles, and is one unit wider on each side.
    /// </summary>
    public static readonly Sprite Brush = Sticker(page =>
        page.At(
            50,
            50,
            brush =>
                brush
                    .Box(-6, -48, 12, 48, Oak, 6)
                    .Box(-17, -6, 34, 14, Steel, 3)
                    .Box(-17, 8, 34, 30, Pine, 3)
                    .Box(-18, 23, 36, 18, Berry, 5),
            turn: 40
        )
    );
    /// <summary>
    /// Each knob is centred on its side of the square, at 14 + 28 = 42 and 32 + 28 = 60, and sinks
    /// 3 units into it, so that no gap shows between shapes of the same colour.
    /// </summary>
    public static readonly Sprite Puzzle = Sticker(page =>
        page.Box(14, 32, 56, 56, Leaf, 6)
            .Circle(42, 23, 12, Leaf)
            .Circle(79, 60, 12, Leaf)
            .Path("M24 54 V42 H34", SpringGreen, 5)
    );
    public static readonly Sprite Trash = Sticker(page =>
        page.Box(40, 10, 20, 12, Slate, 4)
            .Path("M23 30 H77 L71 90 H29 Z", Steel)
            .Box(16, 19, 68, 13, Slate, 5)
            .Path("M38 44 L40 78 M50 44 V78 M62 44 L60 78", Slate, 4)
    );
    public static readonly Sprite Car = Sticker(page =>
        page.Path("M22 48 L32 22 H66 L80 48 Z", Tomato)
            .Box(7, 44, 86, 26, Tomato, 10)
            .Path("M31 45 L37 29 H47 V45 Z M53 45 V29 H62 L70 45 Z", Frost)
            .Circle(28, 71, 12, Charcoal)
            .Circle(72, 71, 12, Charcoal)
            .Circle(28, 71, 5, Steel)
            .Circle(72, 71, 5, Steel)
    );
    /// <summary>
    /// The nuts sit 13 from the centre and have radius 3.5, so they reach 16.5 and stay well inside
    /// the steel disc of 23.
    /// </summary>
    public static readonly Sprite Wheel = Sticker(page =>
        page.Circle(50, 50, 40, Charcoal)
            .Circle(50, 50, 23, Steel)
            .Around(50, 50, 5, nut => nut.Circle(0, -13, 3.5f, Slate))
    );
    /// <summary>
    /// The jaw is the part of the outline that drops from y -46 to -28 between x -8 and 8. The
    /// yellow grip is 18 wide so that it covers the 16 wide shaft completely.
    /// </summary>
    public static readonly Sprite Spanner = Sticker(page =>
        page.At(
            50,
            50,
            tool =>
                tool.Box(-8, -14, 16, 62, Steel, 8)
                    .Path("M-8 -46 V-28 H8 V-46 C32 -34 22 -8 0 -8 C-22 -8 -32 -34 -8 -46 Z", Steel)
                    .Box(-9, 10, 18, 38, SafetyYellow, 8),
            turn: 45
        )
    );
    public static readonly Sprite Hammer = Sticker(page =>
        page.At(
            50,
            52,
            tool => tool.Box(-7, -22, 14, 68, Honey, 6).Box(-27, -38, 54, 25, Slate, 6).Box(-27, -38, 12, 25, Steel, 5),
            turn: 35
        )
    );
    /// <summary>
    /// The handle is painted after the blade and overlaps it by 4 units, from x -18 to -14, to hide
    /// the blade's blunt end. Its opening is a cream box on top, not a real hole.
    /// </summary>
    public static readonly Sprite Saw = Sticker(page =>
        page.At(
            50,
            50,
            saw =>
                saw.Path("M-18 -16 L44 -6 V8 L36 16 L30 9 L22 17 L16 10 L8 18 L2 11 L-6 19 L-12 12 L-18 18 Z", Silver)
                    .Box(-44, -18, 30, 36, Tomato, 9)
                    .Box(-35, -9, 11, 18, Cream, 4),
            turn: -25
        )
    );
    /// <summary>
    /// Legs and beak come first so that the body and the head cover their inner ends: the beak
    /// reaches x 22, while the head already starts at 33 - 15 = 18.
    /// </summary>
    public static readonly Sprite Pigeon = Sticker(page =>
        page.Path("M44 74 V90 M56 74 V90", Coral, 4)
            .Path("M8 30 L22 25 V35 Z", Mustard)
            .Path("M20 40 Q50 34 92 66 Q60 84 36 76 Q18 66 20 40", Steel)
            .Circle(33, 29, 15, Slate)
            .Circle(29, 26, 3.5f, Lemon)
            .Path("M42 52 Q54 70 74 64", Slate, 5)
    );
    public static readonly Sprite Grass = Sticker(page =>
        page.Path("M18 86 Q20 56 9 36 Q30 46 36 68 Q36 34 50 11 Q62 38 62 66 Q70 42 91 32 Q80 58 82 86 Z", SpringGreen)
            .Path("M49 82 V52", Leaf, 4)
    );
    public static readonly Sprite Bang = Sticker(page =>
        page.Path(
                "M50 8 L60 30 L84 18 L73 42 L92 54 L70 62 L76 86 L54 74 L37 92 L34 68 L9 68 L26 49 L13 26 L39 31 Z",
                Orange
            )
            .Circle(51, 51, 14, Lemon)
    );
}
