/*
 * Paints the interface's small pictures once, as static sprites, from path strings on a page of
 * 100 by 100 units where y grows downwards. Most are plain white shapes made through Icon.Plain,
 * often by way of Stroke or Speaker; those with colours or an outline of their own go through
 * Icon.Sticker or Mouse. The bell is the exception, a strip of frames in one sprite.
 */
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using static Housecat.Content.Kit.Palette;

namespace Housecat.Content.Hud.Icons;

/// <summary>The interface's own small pictures. The white ones are tinted where they are used.</summary>
public static class Glyphs
{
    /// <summary>The frames, side by side, of <see cref="RingingBell"/>.</summary>
    public const int BellFrames = 4;

    /// <summary>
    /// Ten corners, outer and inner by turns, from the top clockwise.
    /// </summary>
    internal const string StarPath = "M50 12 L61 37 L88 40 L68 58 L74 85 L50 71 L26 85 L32 58 L12 40 L39 37 Z";

    /// <summary>
    /// Static fields get their values from top to bottom, so this one stays above the sprites: any
    /// that is painted during that time would otherwise find it unset.
    /// </summary>
    private static readonly Colour White = Colour.White;

    public static readonly Sprite Paw = Icon.Plain(page => page.Paw(50, 52, 40, White));
    /// <summary>
    /// Filled, then stroked along the same path. Half of the stroke's 12 units falls outside, so
    /// the star grows 6 units fatter all round.
    /// </summary>
    public static readonly Sprite Star = Icon.Plain(page => page.Path(StarPath, White).Path(StarPath, White, 12));
    /// <summary>
    /// Points down: its middle corner is at y 62, its ends at 38.
    /// </summary>
    public static readonly Sprite Chevron = Stroke("M26 38 L50 62 L74 38", 13);
    public static readonly Sprite Tick = Stroke("M22 53 L42 72 L79 30", 15);
    public static readonly Sprite Pause = Stroke("M37 28 V72 M63 28 V72", 16);
    /// <summary>
    /// Two chevrons that point up, the second 28 units below the first.
    /// </summary>
    public static readonly Sprite Jump = Stroke("M28 46 L50 24 L72 46 M28 74 L50 52 L72 74", 12);
    /// <summary>
    /// An arrow down to a floor: its tip ends at y 62, short of the line at 82.
    /// </summary>
    public static readonly Sprite Drop = Stroke("M50 18 V60 M32 44 L50 62 L68 44 M26 82 H74", 11);
    /// <summary>
    /// The shaft leaves the arrowhead at y 40 and turns back at y 78. The arc's radius of 19 is
    /// half of that drop, which makes it an exact half circle.
    /// </summary>
    public static readonly Sprite Back = Stroke("M40 22 L22 40 L40 58 M24 40 H58 A19 19 0 0 1 58 78 H42", 11);
    /// <summary>
    /// Two curved trails end short of the ball, so that it seems to fly up and to the right.
    /// </summary>
    public static readonly Sprite Throw = Icon.Plain(page =>
        page.Path("M16 82 Q20 46 48 34 M38 84 Q42 62 58 54", White, 9).Circle(72, 30, 15, White)
    );
    public static readonly Sprite Swipe = Icon.Plain(page =>
        page.Path(
            "M50 8 L59 33 L84 20 L71 44 L94 55 L68 62 L75 88 L53 73 L36 93 L34 67 L8 66 L28 49 L14 26 L40 32 Z",
            White
        )
    );
    /// <summary>
    /// Each scratch runs from one point to another and back along a different curve, so it is wide
    /// in the middle and sharp at both ends.
    /// </summary>
    public static readonly Sprite Claws = Icon.Plain(page =>
        page.Path(
            "M40 14 Q36 50 12 76 Q18 40 40 14 M68 12 Q62 58 32 90 Q40 46 68 12 M90 26 Q84 62 60 88 Q66 52 90 26",
            White
        )
    );
    /// <summary>
    /// The ring's stroke covers radii from 17.5 to 28.5. The handle starts about 27 from its
    /// centre, inside the stroke, so no gap shows between them.
    /// </summary>
    public static readonly Sprite Lens = Icon.Plain(page =>
        page.Circle(44, 44, 23, White, 11).Line(63, 63, 82, 82, White, 14)
    );
    public static readonly Sprite Cursor = Icon.Plain(page =>
        page.Path("M30 14 V76 L45 63 L55 86 L67 81 L57 58 L77 57 Z", White)
    );
    /// <summary>
    /// The ribbon is what is left out: 8 units between the left and right blocks, and 5 between lid
    /// and box.
    /// </summary>
    public static readonly Sprite Gift = Icon.Plain(page =>
        page.Path("M16 36 H46 V52 H16 Z M54 36 H84 V52 H54 Z M21 57 H46 V86 H21 Z M54 57 H79 V86 H54 Z", White)
            .Path("M50 32 C20 32 32 2 50 32 C68 2 80 32 50 32", White, 7)
    );
    public static readonly Sprite Bulb = Icon.Plain(page =>
        page.Circle(50, 38, 26, White).Box(37, 52, 26, 20, White, 4).Box(39, 77, 22, 11, White, 5)
    );
    public static readonly Sprite SoundOn = Speaker("M64 38 Q73 50 64 62 M75 26 Q93 50 75 74");
    public static readonly Sprite SoundOff = Speaker("M66 39 L88 61 M88 39 L66 61");
    public static readonly Sprite Sleep = Stroke("M24 48 H50 L24 76 H50 M60 24 H78 L60 44 H78", 8);
    public static readonly Sprite Bin = Stroke(
        "M26 34 H74 M41 33 V24 H59 V33 M33 36 L37 78 H63 L67 36 M45 48 V65 M55 48 V65",
        7
    );

    /// <summary>
    /// Has its own colour and outline, so it is not one to tint.
    /// </summary>
    public static readonly Sprite Money = Icon.Sticker(page => page.Fish(50, 50, 42, SkyBlue), size: 44);
    /// <summary>
    /// The mirror image of the right button's path about x 50: 47 answers to 53, and 27 to 73.
    /// </summary>
    public static readonly Sprite LeftClick = Mouse("M47 16 Q27 18 27 46 H47 Z");
    public static readonly Sprite RightClick = Mouse("M53 16 Q73 18 73 46 H53 Z");

    /// <summary>Its tip is the middle of its bottom edge.</summary>
    public static readonly Sprite Pin = Icon.Sticker(page =>
        page.Path("M50 94 C40 78 18 64 18 40 A32 32 0 0 1 82 40 C82 64 60 78 50 94 Z", White)
    );

    /// <summary>An arrow that leads in through a doorway.</summary>
    public static readonly Sprite WayThrough = Icon.Sticker(page =>
        page.Path("M18 90 V12 H82 V90", White, 9).Path("M50 26 L71 54 H59 V88 H41 V54 H29 Z", White)
    );

    /// <summary>Points up.</summary>
    public static readonly Sprite Pointer = Icon.Sticker(page =>
        page.Path("M50 14 L78 48 H60 V84 H40 V48 H22 Z", White).Path("M50 14 L78 48 H60 V84 H40 V48 H22 Z", White, 8)
    );

    /// <summary>
    /// Four square cells of 60 make a strip of 240 by 60, which is 100 by 25 units on the page.
    /// </summary>
    public static readonly Sprite RingingBell = Sketch.ToSprite(
        60 * BellFrames,
        60,
        page =>
        {
            // A cell is 25 units wide, so the bells hang at x 12.5, 37.5, 62.5 and 87.5.
            const float Frame = Sketch.Width / BellFrames;
            // Rest comes between the two swings, so the frames can loop without a jump. The list
            // needs as many angles as there are BellFrames, or the cells no longer match.
            foreach (var (frame, swing) in new float[] { 0, 20, 0, -20 }.Index())
                page.At((frame + 0.5f) * Frame, Frame * 0.2f, Bell, swing, scale: 1f / BellFrames);
        }
    );

    /// <summary>
    /// Drawn about the point it hangs from, near the knob, so that turning the page swings the bell
    /// instead of spinning it about its middle.
    /// </summary>
    private static void Bell(Sketch page) =>
        page.Path("M-29 48 Q-20 40 -20 24 A20 20 0 0 1 20 24 Q20 40 29 48 Q29 53 24 53 H-24 Q-29 53 -29 48 Z", White)
            .Circle(0, 2, 6, White)
            .Path("M-9 57 A9 9 0 0 0 9 57 Z", White);

    private static Sprite Stroke(string path, float width) => Icon.Plain(page => page.Path(path, White, width));

    private static Sprite Speaker(string beside) =>
        Icon.Plain(page => page.Path("M10 37 H28 L52 16 V84 L28 63 H10 Z", White).Path(beside, White, 8));

    /// <summary>Its outline is wide, since it is small and often lies before a white wall.</summary>
    private static Sprite Mouse(string button) =>
        Icon.Plain(
            page =>
                page.Outlined(
                    Ink,
                    7,
                    mouse =>
                        mouse.Box(20, 9, 60, 82, China, 29).Path(button, Tomato).Path("M50 12 V49 M22 49 H78", Ink, 5)
                ),
            size: 28
        );
}
