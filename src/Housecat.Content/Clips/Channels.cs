/*
 * Draws four looping television clips on a page 100 wide and 75 high, with y running down. Each
 * ScreenClip pairs a length in seconds with a method that paints one frame from moment, the share
 * of the clip gone by. Nothing is kept between frames, so any moment can be drawn by itself. Later
 * shapes cover earlier ones, and most motion repeats a whole number of times per clip, to hide the
 * join.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;

namespace Housecat.Content.Clips;

/// <summary>What is on television.</summary>
public static class Channels
{
    public static ScreenClip Aquarium => new(nameof(Aquarium), Seconds: 6, DrawAquarium);

    public static ScreenClip Birds => new(nameof(Birds), Seconds: 6, DrawBirds);

    public static ScreenClip Cookery => new(nameof(Cookery), Seconds: 4, DrawCookery);

    /// <summary>An advertisement for the wardrobe.</summary>
    public static ScreenClip Hats => new(nameof(Hats), Seconds: 5, DrawHats);

    /// <summary>One hat after another drops onto the cat, which looks up at each.</summary>
    private static void DrawHats(Sketch page, float moment)
    {
        // Each hat is drawn around the middle of its brim, so one call can drop and tip any of
        // them.
        Action<Sketch>[] hats =
        [
            hat =>
                hat.Path("M-15 0 Q-12 -22 4 -26 Q2 -14 15 0 Z", Palette.Lemon).Line(4, -26, 7, -29, Palette.Walnut, 2),
            hat =>
                hat.Path("M-20 -2 Q0 -26 20 -2 Q0 -9 -20 -2 Z", Palette.Charcoal)
                    .Circle(0, -11, 3, Palette.China)
                    .Line(-5, -6, 5, -6, Palette.China, 1.4f),
            hat =>
                hat.Path("M-13 -2 Q-4 -28 18 -18 L13 -2 Z", Palette.Tomato)
                    .Circle(18, -17, 3.6f, Palette.China)
                    .Box(-15, -5, 30, 6, Palette.China, round: 3),
            hat => hat.Box(-18, -3, 36, 4, Palette.Plum, round: 2).Box(-11, -24, 22, 22, Palette.Plum, round: 2),
        ];
        // Each hat gets an equal part of the clip. At moment 0.3, turn is 1.2, so the second hat
        // is a fifth of the way through its part. The remainder keeps the index in range when
        // moment is exactly 1.
        var turn = moment * hats.Length;
        var (which, share) = ((int)turn % hats.Length, turn % 1);
        // The fall takes the first quarter of the part. At a share of 0.2 it is 0.8, and the hat
        // hangs 45 × (1 - 0.64), about 16, above the head.
        var fall = MathF.Min(share * 4, 1);
        // On landing, head and hat dip by up to 2 and are back up at 0.4.
        var squash = share is > 0.25f and < 0.4f ? float.SinPi((share - 0.25f) / 0.15f) * 2 : 0;
        page.Fill(Palette.Lavender, Palette.Plum.Lighter(0.35f));
        // Nine rays 40 degrees apart fill the circle. In one clip they turn by just one gap, so
        // the last frame matches the first.
        for (var ray = 0; ray < 9; ray++)
            page.At(
                50,
                36,
                beam => beam.Path("M0 0 L-7 -90 H7 Z", Palette.China.WithAlpha(0.16f)),
                turn: ray * 40 + moment * 40
            );
        // In the last 15 percent of its part the hat tips over, by up to 30 degrees, before the
        // next one falls.
        page.Oval(50, 68, 19, 16, Palette.Ginger)
            .CatFace(50, 40 + squash, 16, Palette.Ginger)
            .At(50, 30 + squash - 45 * (1 - fall * fall), hats[which], turn: share > 0.85f ? (share - 0.85f) * 200 : -4)
            .Box(0, 60, 100, 15, Palette.Berry)
            .Text("Hats! Hats! Hats!", 50, 65, 7, Palette.China)
            .Text("At the wardrobe. For looking at!", 50, 71, 4.2f, Palette.Butter);
    }

    private static void DrawBirds(Sketch page, float moment)
    {
        page.Fill(Palette.SkyBlue, Palette.Frost).Circle(84, 13, 8, Palette.Lemon);
        // Clouds travel from -20 to 120, so they come and go beyond the edges. The second is half
        // a clip ahead and wraps round.
        page.Cloud(moment * 140 - 20, 14, 10).Cloud((moment + 0.5f) % 1 * 140 - 20, 28, 7);
        page.Path("M0 62 Q30 50 60 62 T100 58 V75 H0 Z", Palette.SpringGreen).Tree(84, 50, 9, Palette.Leaf);
        page.Path("M-2 54 Q30 48 68 50", Palette.Walnut, outline: 3).Leaf(66, 50, 10, Palette.Leaf, turn: 70);
        Colour[] feathers = [Palette.Tomato, Palette.Mustard, Palette.Cobalt];
        for (var i = 0; i < feathers.Length; i++)
        {
            // Four hops per clip. The negative half of the wave is cut to 0, so the bird sits on
            // the branch between hops, and the shift by i keeps the three out of step.
            var hop = MathF.Max(0, float.SinPi(moment * 8 + i * 0.66f));
            Bird(page, 14 + i * 20, 42 - i - hop * 6, feathers[i], flap: hop * 50, scale: 1);
        }
        // Crosses from -15 to 115 with 12 wingbeats. At this scale it reaches about 8 either way,
        // so it is out of sight at both ends.
        Bird(
            page,
            moment * 130 - 15,
            18 + 5 * float.SinPi(moment * 4),
            Palette.Berry,
            50 * float.SinPi(moment * 24),
            0.6f
        );
    }

    /// <summary>
    /// Drawn facing right around the middle of its body, which is also the point the wing turns
    /// about.
    /// </summary>
    private static void Bird(Sketch page, float x, float y, Colour colour, float flap, float scale) =>
        page.At(
            x,
            y,
            bird =>
                bird.Path("M-5 0 L-13 -4 L-11 3 Z", colour.Darker())
                    .Path("M7 -6 L12 -4 L7 -2 Z", Palette.Orange)
                    .Oval(0, 1, 7, 6, colour)
                    .Circle(4, -4, 4.2f, colour)
                    .Oval(2, 3, 4, 3.4f, Palette.Cream)
                    .At(0, 0, wing => wing.Oval(-4, 0, 5, 2.6f, colour.Darker()), turn: flap)
                    .Circle(5, -5, 0.9f, Palette.Ink),
            scale: scale
        );

    private static void DrawCookery(Sketch page, float moment)
    {
        page.Fill(Palette.Butter, Palette.Coral);
        // Two tosses per clip, each running from 0 to 1. Its sine lifts the fish by 32 and brings
        // it back down, while it turns over once.
        var toss = moment * 2 % 1;
        // Head and both parts of the cook's hat take the same nod, so the hat stays on.
        var nod = float.SinPi(moment * 4);
        page.Oval(26, 58, 15, 16, Palette.China)
            .CatFace(26, 34 + nod, 13, Palette.Ginger)
            .Box(19, 14 + nod, 14, 10, Palette.China, round: 1)
            .Oval(26, 12 + nod, 11, 6, Palette.China)
            .Box(0, 62, 100, 13, Palette.Oak)
            .Box(52, 59, 34, 4, Palette.Charcoal, round: 1);
        for (var flame = 0; flame < 5; flame++)
            page.Oval(59 + flame * 5, 57, 1.8f, 2.5f + float.SinPi(moment * 16 + flame * 0.7f), Palette.Cobalt);
        // The pan flicks only in the first quarter of a toss, then lies level until the fish is
        // back.
        page.At(68, 46 - 32 * float.SinPi(toss), fish => fish.Fish(0, 0, 10, Palette.Teal), turn: toss * 360)
            .At(
                38,
                51,
                pan =>
                    pan.Line(0, 0, 16, -1, Palette.Walnut, 3)
                        .Path("M14 -3 H46 Q45 4 40 4 H20 Q15 4 14 -3 Z", Palette.Charcoal)
                        .Circle(0, 0, 3.5f, Palette.Ginger),
                turn: -14 * float.SinPi(MathF.Min(toss * 4, 1))
            )
            .Text("Fish of the day", 50, 69, 7, Palette.Cream);
    }

    private static void DrawAquarium(Sketch page, float moment)
    {
        page.Fill(Colour.Hex(0x6FD0E8), Colour.Hex(0x1F6FA8));
        // The remainder scatters the heights between 22 and 39 without chance, so every frame gets
        // the same weeds. The foot stays put and the tip sways by up to 4. The halves are whole
        // numbers: a weed of 29 gets two strokes of 14.
        for (var weed = 0; weed < 7; weed++)
        {
            var (x, tall) = (6 + weed * 15, 22 + weed * 7 % 18);
            var sway = 4 * float.SinPi(moment * 4 + weed * 0.6f);
            page.Path(
                $"M{x} 72 q{sway} {-tall / 4} 0 {-tall / 2} t{sway} {-tall / 2}",
                Colour.Hex(0x4DB56A),
                outline: 3
            );
        }
        // Painted after the weeds, so the sand hides their feet at 72.
        page.Path("M0 68 Q25 62 50 68 T100 66 V75 H0 Z", Colour.Hex(0xF0D9A0));
        for (var bubble = 0; bubble < 6; bubble++)
        {
            // Six bubbles are spaced evenly along the way up, and each makes the trip twice per
            // clip. It ends at -4, above the page, so its jump back to the bottom is not seen.
            var rise = (moment * 2 + bubble / 6f) % 1;
            page.Circle(
                82 + 3 * float.SinPi(rise * 6),
                66 - rise * 70,
                0.8f + rise * 1.6f,
                Colour.White,
                outline: 0.5f
            );
        }

        // The offsets spread the fish out, and the remainder brings each back to the left edge.
        Swim(page, moment, depth: 22, size: 0.7f, Colour.Hex(0xFFD84A));
        Swim(page, (moment + 0.4f) % 1, depth: 38, size: 1.2f, Colour.Hex(0xFF8A3C));
        Swim(page, (moment + 0.7f) % 1, depth: 54, size: 0.8f, Colour.Hex(0xF46A8C));
    }

    /// <summary>
    /// Goes from -20 to 120, far enough for even the largest fish, whose tail reaches 18 behind it,
    /// to leave the page before it wraps. The tail hinges at -7, where it meets the body, and beats
    /// ten times per crossing.
    /// </summary>
    private static void Swim(Sketch page, float way, float depth, float size, Colour colour) =>
        page.At(
            way * 140 - 20,
            depth + 3 * float.SinPi(way * 6),
            fish =>
                fish.At(-7, 0, tail => tail.Path("M0 0 L-8 -6 Q-6 0 -8 6 Z", colour), turn: 16 * float.SinPi(way * 20))
                    .Path("M-4 -5 Q0 -11 4 -5 Z", colour)
                    .Oval(0, 0, 9, 6, colour)
                    .Circle(4.5f, -1.5f, 1.9f, Colour.White)
                    .Circle(5, -1.5f, 1, Colour.Black),
            scale: size
        );
}
