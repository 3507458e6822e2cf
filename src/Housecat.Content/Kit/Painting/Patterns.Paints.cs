using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

// What paint and paper look like from near. From across the room they are plain.
public static partial class Patterns
{
    /// <summary>Metres that the pages of <see cref="Brushwork"/> and <see cref="Scuffs"/> cover.</summary>
    public const float WearSize = 0.4f;

    /// <summary>The marks of the brush on whatever is painted in one colour.</summary>
    public static ImageTexture Brushwork =>
        Sketch.Paint(
            nameof(Brushwork),
            Fine,
            Fine,
            page =>
                page.Fill(Plain.Darker(0.02f))
                    .Scatter(
                        46,
                        24,
                        stroke => stroke.Path("M-18 0 Q-6 -1.6 3 0.4 T18 0", Palette.Walnut.WithAlpha(0.012f), 6),
                        maxTurn: 5
                    )
                    .Scatter(
                        40,
                        24,
                        stroke => stroke.Path("M-18 0 Q-5 1.5 18 0", Plain.WithAlpha(0.14f), 5),
                        maxTurn: 5
                    )
                    .Scatter(
                        520,
                        16,
                        bristle => bristle.Path("M-13 0 Q-4 -0.5 13 0", Palette.Ink.WithAlpha(0.026f), 0.26f),
                        maxTurn: 3
                    )
                    .Scatter(420, 16, ridge => ridge.Line(-12, 0, 12, 0, Plain.WithAlpha(0.34f), 0.25f), maxTurn: 3)
                    .Scatter(90, 1, speck => speck.Oval(0, 0, 0.4f, 0.3f, Palette.Ink.WithAlpha(0.05f))),
            TextureWrap.Repeat
        );

    /// <summary>What years of wiping and knocking leave on whatever shines.</summary>
    public static ImageTexture Scuffs =>
        Sketch.Paint(
            nameof(Scuffs),
            Fine,
            Fine,
            page =>
                page.Fill(Plain.Darker(0.015f))
                    .Scatter(34, 22, wipe => wipe.Path("M-17 4 Q0 -8 17 4", Palette.Ink.WithAlpha(0.012f), 5))
                    .Scatter(30, 22, wipe => wipe.Path("M-17 4 Q0 -7 17 4", Plain.WithAlpha(0.25f), 3))
                    .Scatter(60, 12, scratch => scratch.Path("M-9 0 Q0 -1.6 9 0.4", Palette.Ink.WithAlpha(0.07f), 0.2f))
                    .Scatter(60, 8, scratch => scratch.Line(-6, 0, 6, 0.5f, Plain.WithAlpha(0.6f), 0.2f))
                    .Scatter(26, 1, chip => chip.Oval(0, 0, 0.45f, 0.3f, Palette.Ink.WithAlpha(0.1f))),
            TextureWrap.Repeat
        );

    /// <summary>Wall paint on plaster, put on crosswise with a broad brush.</summary>
    public static Finish Limewash(Colour paint) =>
        Tinted(
            nameof(Limewash),
            paint,
            metres: 0.9f,
            page =>
                page.Fill(Plain.Darker(0.03f))
                    .Scatter(110, 15, stroke => stroke.Path("M-9 0 Q0 -2 9 0", Palette.Walnut.WithAlpha(0.022f), 4.5f))
                    .Scatter(110, 15, stroke => stroke.Path("M-9 0 Q0 2 9 0", Plain.WithAlpha(0.22f), 4))
                    .Scatter(900, 7, bristle => bristle.Path("M-6 0 Q0 -1 6 0", Palette.Ink.WithAlpha(0.04f), 0.14f))
                    .Scatter(900, 7, ridge => ridge.Path("M-6 0 Q0 -1 6 0", Plain.WithAlpha(0.4f), 0.14f))
                    .Scatter(500, 1, pit => pit.Oval(0, 0, 0.16f, 0.11f, Palette.Ink.WithAlpha(0.12f))),
            pixels: 768
        );

    /// <summary>Presses the weave of linen into printed paper or cloth.</summary>
    /// <param name="metres">That the page covers.</param>
    private static Sketch Linen(Sketch page, float metres, Colour ground)
    {
        const float Length = 0.011f;
        var unit = Sketch.Width / metres;
        var (half, thick) = (Length / 2 * unit, 0.0005f * unit);
        var count = (int)(metres * metres * 24_000);

        // On a dark ground pale threads would be scratches.
        var paleness = (ground.R + ground.G + ground.B) / 3;
        var (shade, light) = (Palette.Walnut.WithAlpha(0.12f), Palette.China.WithAlpha(0.3f * paleness * paleness));
        return page.Scatter(
                count,
                half,
                weft => weft.Line(-half, 0, half, 0, shade, thick).Line(-half, -thick, half, -thick, light, thick),
                maxTurn: 1.5f
            )
            .Scatter(
                count,
                half,
                warp => warp.Line(0, -half, 0, half, shade, thick).Line(-thick, -half, -thick, half, light, thick),
                maxTurn: 1.5f
            );
    }
}
