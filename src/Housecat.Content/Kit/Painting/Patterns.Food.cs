/*
 * Paints one repeating page that carries three food textures at once, each drawn by its own method
 * into one colour channel of the same sketch. Each painter starts from a grey fill and lays
 * translucent black and white over it, so that grey stays the neutral level from which a grain
 * darkens or lightens.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

public static partial class Patterns
{
    /// <summary>
    /// A page with each <see cref="FoodGrain"/> in a channel of its own: darker than grey is shade, lighter is fat.
    /// </summary>
    internal static ImageTexture FoodGrains() =>
        Sketch.Paint(
            nameof(FoodGrains),
            Coarse,
            Coarse,
            page => page.Into(Colour.Red, Blotches).Into(Colour.Green, Scales).Into(Colour.Blue, Marbling),
            TextureWrap.Repeat
        );

    private static void Blotches(Sketch page) =>
        page.Fill(Colour.Grey)
            .Scatter(45, 14, patch => patch.Oval(0, 0, 12, 8, Colour.Black.WithAlpha(0.045f)))
            .Scatter(30, 14, patch => patch.Oval(0, 0, 10, 7, Colour.White.WithAlpha(0.05f)))
            .Scatter(70, 2, pore => pore.Circle(0, 0, 0.9f, Colour.Black.WithAlpha(0.12f)));

    private static void Scales(Sketch page)
    {
        const int Rows = 16;
        const float Size = Sketch.Width / Rows;
        page.Fill(Colour.Grey);
        // Rows are painted from the last up to the first, so each overlaps the one after it.
        // Running from -1 to 16 fills the edges of the repeat. Row -1 is shifted like row 15,
        // since -1 & 1 is 1; that match needs an even number of rows.
        for (var row = Rows; row >= -1; row--)
        for (var column = -1; column <= Rows; column++)
        {
            var (x, y) = ((column + (row & 1) * 0.5f) * Size, row * Size);
            page.Circle(x + Size / 2, y + Size / 2, Size * 0.62f, Colour.Black.WithAlpha(0.3f))
                .Circle(x + Size / 2, y + Size * 0.42f, Size * 0.58f, Colour.Grey)
                .Circle(x + Size / 2, y + Size * 0.3f, Size * 0.3f, Colour.White.WithAlpha(0.14f));
        }
    }

    private static void Marbling(Sketch page) =>
        page.Fill(Colour.Grey)
            .Scatter(40, 14, patch => patch.Oval(0, 0, 12, 6, Colour.Black.WithAlpha(0.06f)))
            .Scatter(
                26,
                20,
                vein => vein.Path("M-17 0 Q-9 -5 -2 0 T9 1 T17 -3 M-2 0 Q2 6 7 8", Colour.White.WithAlpha(0.28f), 0.9f),
                maxTurn: 35
            )
            .Scatter(45, 3, fleck => fleck.Oval(0, 0, 1.6f, 0.9f, Colour.White.WithAlpha(0.3f)));
}
