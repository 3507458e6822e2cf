/*
 * Draws short looping lessons as functions of time. Each clip pairs a name and a length with a
 * method that paints a whole frame from moment, the share of the clip that has passed, from 0 to
 * 1. Nothing is kept between frames, so any frame can be drawn alone. The methods cut moment into
 * phases with During, turn those into positions, and leave the painting to Backdrop, Kitten,
 * KeyCap and Mouse. Later shapes cover earlier ones, so the order of calls matters.
 */
using Housecat.Content.Clips;
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Locations.Tutorial;

/// <summary>What the tutorial's screens show: a kitten making the move, over the keys that make it.</summary>
public static class LessonClips
{
    /// <summary>
    /// The page is 100 units wide and 75 high, and y grows downwards: a thing 10 above the ground
    /// is at 40. The dark strip from 54 down holds the keys and captions.
    /// </summary>
    private const float Ground = 50;

    public static ScreenClip WalkLesson => new(nameof(WalkLesson), Seconds: 4, Walk);

    public static ScreenClip ClimbLesson => new(nameof(ClimbLesson), Seconds: 4, Climb);

    public static ScreenClip JumpLesson => new(nameof(JumpLesson), Seconds: 4, Jump);

    public static ScreenClip SwipeLesson => new(nameof(SwipeLesson), Seconds: 3, Swipe);

    public static ScreenClip FishLesson => new(nameof(FishLesson), Seconds: 6, Fish);

    public static ScreenClip GetawayLesson => new(nameof(GetawayLesson), Seconds: 6, GetAway);

    /// <summary>Sleeping needs no film.</summary>
    public static ImageTexture SleepPoster => Sketch.Paint(nameof(SleepPoster), 640, 480, Sleep);

    /// <summary>
    /// The kitten goes from 15 to 85 in eight full strides, while the mouse sways twice, by 3 units
    /// to each side.
    /// </summary>
    private static void Walk(Sketch page, float moment)
    {
        Backdrop(page);
        Kitten(page, 15 + 70 * moment, Ground, stride: moment * 8);
        foreach (var (index, key) in "WASD".Index())
            KeyCap(page, 11 + index * 13, $"{key}", isDown: index == 0, width: 11);
        Mouse(page, 65 + 3 * float.SinPi(moment * 4), isDown: false);
        page.Text("look", 86, 64, 9.5f, Palette.China);
    }

    private static void Climb(Sketch page, float moment)
    {
        Backdrop(page).Box(56, 22, 34, Ground - 22, Palette.Teal, round: 2);
        for (var y = 26; y < Ground; y += 4)
            page.Line(58, y, 88, y + 1, Palette.Teal.Lighter(), 0.8f);

        // The phases meet end to end: the kitten walks to the block's side at 56, climbs it, then
        // steps on to 73.
        var (approach, ascent, over) = (
            During(moment, 0, 0.3f),
            During(moment, 0.3f, 0.65f),
            During(moment, 0.65f, 0.85f)
        );
        // One ramp minus a later one gives a value that rises to 1, holds and falls back to 0.
        // Both turns overlap the neighbouring phases, so the kitten tips over smoothly.
        var upright = During(moment, 0.22f, 0.33f) - During(moment, 0.62f, 0.75f);
        // The kitten turns about its feet, which would push its hindquarters into the ground, so
        // it is lifted by up to 7. That lift fades as the climb goes on, so that it ends exactly
        // on the top at 22. At moment 0.475, ascent is 0.5 and upright 1, so y is 50 - 3.5 - 14 =
        // 32.5.
        Kitten(
            page,
            14 + 42 * approach + 17 * over,
            Ground - 7 * upright * (1 - ascent) - 28 * ascent,
            stride: MathF.Min(moment, 0.85f) * 9,
            turn: -90 * upright
        );
        page.Text("hold", 34, 64, 11, Palette.China);
        KeyCap(page, 58, "W", isDown: moment < 0.85f);
    }

    private static void Jump(Sketch page, float moment)
    {
        Backdrop(page)
            .Box(35, 39, 19, 11, Palette.Berry, round: 4)
            .Box(62, 27, 32, 3.5f, Palette.Oak, round: 1)
            .Box(65, 29, 3, 21, Palette.Oak)
            .Box(88, 29, 3, 21, Palette.Oak);
        var (first, second) = (During(moment, 0.12f, 0.36f), During(moment, 0.52f, 0.76f));
        // The straight parts add up to the landing heights, 11 for the pouffe and 11 + 12 = 23 for
        // the table. The sines add the arcs and are zero at both ends: halfway through the first
        // leap the height is 5.5 + 11 = 16.5.
        var height = 11 * first + 12 * second + 11 * (float.SinPi(first) + float.SinPi(second));
        Kitten(
            page,
            15 + 29 * first + 33 * second,
            Ground - height,
            stride: 0,
            turn: -20 * (float.SinPi(2 * first) + float.SinPi(2 * second))
        );
        // A finished phase stays at 1 and a coming one at 0, so the strict bounds press the keys
        // only in mid-leap. Space is let go earlier, at 0.6 of it.
        KeyCap(page, 22, "W", isDown: first is > 0 and < 1 || second is > 0 and < 1);
        page.Text("+", 36, 64, 9, Palette.China);
        KeyCap(page, 63, "Space", isDown: first is > 0 and < 0.6f || second is > 0 and < 0.6f, width: 40);
    }

    private static void Swipe(Sketch page, float moment)
    {
        Backdrop(page)
            .Box(12, 33, 54, 3.5f, Palette.Oak, round: 1)
            .Box(15, 35, 3, 15, Palette.Oak)
            .Box(60, 35, 3, 15, Palette.Oak);
        // The vase falls from (57, 33) to (83, 47), with a small hop first. The end of this phase,
        // 0.62, is also the moment from which the pieces fly apart, so change both together.
        var fall = During(moment, 0.33f, 0.62f);
        if (fall < 1)
            page.At(
                57 + 26 * fall,
                33 + 14 * fall * fall - 5 * float.SinPi(fall),
                vase => vase.Oval(0, -4, 4, 4, Palette.Cobalt).Box(-1.7f, -12, 3.4f, 6, Palette.Cobalt),
                turn: 130 * fall
            );
        else
            page.At(
                83,
                Ground - 2,
                pieces =>
                    pieces.Around(
                        0,
                        0,
                        6,
                        piece => piece.Path($"M0 {-2 - 14 * (moment - 0.62f)} l2 -4 l-4 1 Z", Palette.Cobalt)
                    )
            );
        // The paw is furthest out at moment 0.335, just as the vase starts to move at 0.33.
        Kitten(page, 38, 33, stride: 0, reach: float.SinPi(During(moment, 0.22f, 0.45f)));
        Mouse(page, 30, isDown: moment is > 0.2f and < 0.45f);
        page.Text("click", 58, 64, 12, Palette.China);
    }

    private static void Fish(Sketch page, float moment)
    {
        var (lift, flight, approach) = (
            During(moment, 0.1f, 0.2f),
            During(moment, 0.36f, 0.55f),
            During(moment, 0.62f, 0.78f)
        );
        Backdrop(page).Box(50, 42, 24, 8, Palette.Berry, round: 3);
        // The fish is painted before the lid, which hides it until it is lifted. It gives way to
        // the heart at 0.8, just after the kitten has arrived at 0.78.
        if (moment < 0.8f)
            page.Oval(61, 39.5f, 6, 2.5f, Palette.SkyBlue)
                .Path("M66 39.5 l5 -3 v6 Z", Palette.SkyBlue)
                .Circle(57.5f, 39, 0.7f, Palette.Ink);
        else
            page.At(
                58,
                26 - 30 * (moment - 0.8f),
                heart => heart.Path("M0 4 C-9 -2 -3 -7 0 -2.5 C3 -7 9 -2 0 4 Z", Palette.Tomato)
            );
        // The lid moves from 62 to 45 when taken, then to 120, beyond the page's right edge. Only
        // 0.8 of a half-wave is used, so it is still in the air when it leaves.
        page.At(
            62 - 17 * lift + 75 * flight,
            42 - 7 * lift - 24 * float.SinPi(flight * 0.8f),
            lid => lid.Path("M-11 0 A11 11 0 0 1 11 0 Z", Palette.Steel).Circle(0, -12, 1.8f, Palette.Brass),
            turn: 400 * flight
        );
        // The difference keeps the paw out while the lid is held and lowers it during the throw.
        Kitten(page, 26 + 16 * approach, Ground, stride: approach * 2, reach: lift - flight);

        KeyCap(page, 10, "E", isDown: moment is > 0.06f and < 0.22f);
        KeyCap(page, 52, "F", isDown: moment is > 0.33f and < 0.5f);
        page.Text("take", 29, 64, 10, Palette.China).Text("throw", 75, 64, 10, Palette.China);
    }

    private static void GetAway(Sketch page, float moment)
    {
        const float Shelf = 24;
        Backdrop(page).Box(68, Shelf, 28, Ground - Shelf, Palette.Oak, round: 1);
        for (var board = 0; board < 2; board++)
            page.Box(70.5f, Shelf + 2.5f + board * 11.5f, 23, 9.5f, Palette.Walnut, round: 1);

        var (flight, ascent, over) = (
            During(moment, 0.05f, 0.3f),
            During(moment, 0.3f, 0.5f),
            During(moment, 0.5f, 0.6f)
        );
        // The fist starts shaking at 0.5, when Granny stops running, and the swing grows to its
        // full size by 0.62.
        var fury = During(moment, 0.5f, 0.62f);
        Granny(page, 6 + 38 * During(moment, 0.08f, 0.5f), shake: fury * float.SinPi(moment * 24));
        var upright = During(moment, 0.27f, 0.33f) - During(moment, 0.48f, 0.56f);
        // The same climb as in Climb, but up a cupboard whose side is at 68 and whose top is
        // Shelf.
        Kitten(
            page,
            32 + 36 * flight + 13 * over,
            Ground - 7 * upright * (1 - ascent) - (Ground - Shelf) * ascent,
            stride: MathF.Min(moment, 0.6f) * 16,
            turn: -90 * upright
        );
        page.Text("tables:\nouch!", 26, 64, 8.5f, Palette.Pink).Text("up here:\nsafe!", 76, 64, 8.5f, Palette.Mint);
    }

    private static void Sleep(Sketch page)
    {
        Backdrop(page).Oval(58, Ground - 3, 21, 6, Palette.Berry);
        Kitten(page, 56, Ground + 1, stride: 0, isAsleep: true);
        // The front of the cushion is painted after the kitten and spans 45 to 51, just where its
        // legs are, so it seems to lie inside.
        page.Box(37, Ground - 5, 42, 6, Palette.Berry, round: 3);
        for (var snore = 0; snore < 3; snore++)
            page.Text("z", 73 + snore * 6, 25 - snore * 6, 7 + snore * 2, Palette.Navy);
        page.Text("hold", 20, 64, 10, Palette.China);
        KeyCap(page, 41, "E", isDown: false);
        page.Text("to sleep", 71, 64, 10, Palette.China);
    }

    /// <summary>
    /// The callers count on a result of 0 before from and 1 after to; the sums of phases would
    /// drift on without that.
    /// </summary>
    private static float During(float moment, float from, float to) => Scalar.InverseLerp(from, to, moment);

    private static Sketch Backdrop(Sketch page) =>
        page.Fill(Palette.Cream).Box(0, Ground, 100, 4, Palette.Honey).Box(0, Ground + 4, 100, 21, Palette.Ink);

    /// <summary>
    /// x is the middle of the key. A raised cap leaves 2 units of its base showing; a pressed one
    /// sinks by 1.5, and the label with it.
    /// </summary>
    private static void KeyCap(Sketch page, float x, string name, bool isDown, float width = 13) =>
        page.Box(x - width / 2, 59, width, 12.5f, Theme.FaintInk, round: 2.5f)
            .Box(x - width / 2, isDown ? 59 : 57.5f, width, 12, isDown ? Theme.Accent : Palette.China, round: 2.5f)
            .Text(name, x, isDown ? 65 : 63.5f, 8.5f, Palette.Ink);

    /// <summary>
    /// x is the middle here too, and only the left button lights up.
    /// </summary>
    private static void Mouse(Sketch page, float x, bool isDown) =>
        page.Box(x - 5.5f, 56.5f, 11, 16, Palette.China, round: 5.5f)
            .Path($"M{x} 56.5 v7.5 h-5.5 v-2 a5.5 5.5 0 0 1 5.5 -5.5 Z", isDown ? Theme.Accent : Palette.China)
            .Path($"M{x} 56.5 v7.5 M{x - 5.5f} 64 h11", Palette.Ink, outline: 0.7f);

    /// <summary>Running to the right with a raised fist. Her feet are on the ground.</summary>
    private static void Granny(Sketch page, float x, float shake) =>
        page.At(
            x,
            Ground,
            granny =>
                granny
                    .Box(-5, -3, 4, 3, Palette.Berry, round: 1.5f)
                    .Box(2, -3, 4, 3, Palette.Berry, round: 1.5f)
                    .Path("M-5 -24 H5 L9 -2 H-9 Z", Palette.Plum)
                    .Line(3, -21, 11 + 2 * shake, -29 - shake, Palette.Plum.Lighter(), 3.2f)
                    .Circle(12 + 2.5f * shake, -30.5f - shake, 2.4f, Palette.Skin)
                    .Circle(-1, -39, 3, Palette.Silver)
                    .Circle(0, -30.5f, 7, Palette.Silver)
                    .Oval(1.5f, -29.5f, 5.6f, 5.8f, Palette.Skin)
                    .Circle(0, -30, 1.9f, Palette.Ink, 0.7f)
                    .Circle(5, -30, 1.9f, Palette.Ink, 0.7f)
                    .Oval(2.6f, -26, 1.6f, 1.1f, Palette.Ink),
            scale: 0.85f
        );

    /// <summary>From the side, facing right, with its feet at the point.</summary>
    private static void Kitten(
        Sketch page,
        float x,
        float y,
        float stride,
        float turn = 0,
        float reach = 0,
        bool isAsleep = false
    ) =>
        page.At(
            x,
            y,
            cat =>
            {
                // A whole stride is one full swing of the legs, and a stride of 0 leaves them
                // straight.
                var (fur, stripe, swing) = (
                    Palette.Orange,
                    Palette.Orange.Darker(0.28f),
                    2.5f * float.SinPi(stride * 2)
                );
                cat.Path("M-7 -9 Q-14 -10 -12 -18", fur, outline: 2.6f)
                    .Line(-12, -17, -12, -18.4f, Palette.China, 2.6f);
                // The far legs come first and darker, so that the near ones and the body cover
                // them. Diagonal legs share a sign and swing together, as in a trot.
                Leg(-4, -swing, 0, fur.Darker());
                Leg(3, swing, 0, fur.Darker());
                Leg(-6, swing, 0, fur);
                // Only the near foreleg reaches: at 1 its foot is 10 further ahead and 5 higher.
                Leg(5, 10 * reach - swing, 5 * reach, fur);
                cat.Oval(0, -8, 8.5f, 4.4f, fur)
                    .Path("M-5 -11.3 l0.8 3.6 M-2 -12 l0.6 4 M1 -12 l0.4 3.6", stripe, outline: 1)
                    .Path("M4.2 -14.5 L4.6 -21.5 L9 -17.6 M9.6 -17.6 L13.6 -21.5 L14.2 -14 Z", fur)
                    .Path("M5.6 -17 L5.7 -19.6 L7.6 -17.8 Z M11.2 -17.8 L12.9 -19.6 L13 -17 Z", Palette.Pink)
                    .Oval(9.2f, -13.2f, 6.2f, 5.2f, fur)
                    .Path("M9.3 -18.2 v2 M7.7 -18 l0.3 1.5 M10.9 -18 l-0.3 1.5", stripe, outline: 0.7f)
                    .Oval(10, -10.4f, 3.2f, 2, Palette.China);
                foreach (var eye in (ReadOnlySpan<float>)[7, 12.4f])
                {
                    if (isAsleep)
                        cat.Path($"M{eye - 1.5f} -13.6 q1.5 1.7 3 0", Palette.Ink, outline: 0.7f);
                    else
                        cat.Oval(eye, -13.8f, 1.45f, 1.9f, Palette.Ink)
                            .Circle(eye + 0.45f, -14.6f, 0.6f, Palette.China);
                }
                cat.Path("M9.1 -11.9 h1.8 l-0.9 1.1 Z", Palette.Coral)
                    .Path("M8.6 -10 q0.7 0.7 1.4 0 q0.7 0.7 1.4 0", Palette.Ink, outline: 0.4f);

                // The hip stays at -6, under the body that is painted later, and only the foot
                // moves.
                void Leg(float hip, float ahead, float raised, Colour colour) =>
                    cat.Line(hip, -6, hip + ahead, -1.3f - raised, colour, 2.6f)
                        .Circle(hip + ahead + 0.3f, -1.2f - raised, 1.4f, Palette.China);
            },
            turn
        );
}
