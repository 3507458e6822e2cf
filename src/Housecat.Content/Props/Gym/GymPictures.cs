/*
 * Paints the ring's canvas and two posters with Sketch, each under its own name. Coordinates run
 * to 100 across whatever the pixel size, and later strokes cover earlier ones.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Content.Props;

/// <summary>The boxing club's printed matter.</summary>
public static class GymPictures
{
    /// <summary>
    /// Square, like the ring floor it is laid on.
    /// </summary>
    public static ImageTexture Canvas =>
        Sketch.Paint(
            nameof(Canvas),
            1024,
            1024,
            page =>
            {
                // The two quarter discs fill opposite corners, as the red and blue pads of the
                // ring do, so a change of corner colours concerns both.
                page.Fill(Palette.PowderBlue)
                    .Path("M100 100 H66 A34 34 0 0 1 100 66 Z", Palette.Tomato)
                    .Path("M0 0 H34 A34 34 0 0 1 0 34 Z", Palette.Cobalt)
                    .Border(2, 0.8f, Palette.China)
                    .Circle(50, 50, 24, Palette.China)
                    .Circle(50, 50, 21, Palette.Navy, outline: 1.2f)
                    .Paw(50, 51, 15, Palette.Ginger);
                // Thin lines every 0.5, both ways, make the weave. They come last and nearly
                // clear, so they also show over the paint.
                for (var thread = 0f; thread < Sketch.Width; thread += 0.5f)
                    page.Box(0, thread, Sketch.Width, 0.16f, Palette.Ink.WithAlpha(0.06f))
                        .Box(thread, 0, 0.16f, page.Height, Palette.Ink.WithAlpha(0.05f));
            }
        );

    /// <summary>
    /// At 256 by 352 the page is 137.5 deep, which is why text at 117 still fits.
    /// </summary>
    public static ImageTexture FightNight =>
        Sketch.Paint(
            nameof(FightNight),
            256,
            352,
            page =>
                page.Fill(Palette.Lemon, Palette.Orange)
                    .Border(3, 1.5f, Palette.OxBlood)
                    .Text("FIGHT NIGHT", 50, 18, 15, Palette.OxBlood)
                    .CatFace(50, 60, 24, Palette.Slate)
                    .Circle(24, 86, 13, Palette.Tomato)
                    .Circle(76, 82, 13, Palette.Tomato)
                    .Text("YOU vs THE DOG", 50, 117, 12, Palette.Ink)
        );

    /// <summary>
    /// The bar is drawn first, so the fish covers its middle and the plates its ends. All are
    /// centred on 66.
    /// </summary>
    public static ImageTexture NoPain =>
        Sketch.Paint(
            nameof(NoPain),
            256,
            352,
            page =>
                page.Fill(Palette.Teal, Palette.Navy)
                    .Text("NO PAIN", 50, 22, 19, Palette.China)
                    .Line(12, 66, 88, 66, Palette.Silver, 4)
                    .Fish(50, 66, 22, Palette.Orange)
                    .Box(10, 48, 10, 36, Palette.Lemon, round: 3)
                    .Box(80, 48, 10, 36, Palette.Lemon, round: 3)
                    .Text("NO FISH", 50, 112, 19, Palette.China)
        );
}
