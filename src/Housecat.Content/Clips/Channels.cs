using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;

namespace Housecat.Content.Clips;

/// <summary>What is on television.</summary>
public static class Channels
{
    public static Clip Aquarium => new(nameof(Aquarium), Seconds: 6, DrawAquarium);

    private static void DrawAquarium(Sketch page, float moment)
    {
        page.Fill(Colour.Hex(0x6FD0E8), Colour.Hex(0x1F6FA8));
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
        page.Path("M0 68 Q25 62 50 68 T100 66 V75 H0 Z", Colour.Hex(0xF0D9A0));
        for (var bubble = 0; bubble < 6; bubble++)
        {
            var rise = (moment * 2 + bubble / 6f) % 1;
            page.Circle(
                82 + 3 * float.SinPi(rise * 6),
                66 - rise * 70,
                0.8f + rise * 1.6f,
                Colour.White,
                outline: 0.5f
            );
        }

        Swim(page, moment, depth: 22, size: 0.7f, Colour.Hex(0xFFD84A));
        Swim(page, (moment + 0.4f) % 1, depth: 38, size: 1.2f, Colour.Hex(0xFF8A3C));
        Swim(page, (moment + 0.7f) % 1, depth: 54, size: 0.8f, Colour.Hex(0xF46A8C));
    }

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
