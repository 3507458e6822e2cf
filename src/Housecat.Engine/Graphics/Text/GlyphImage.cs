using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>A glyph as a small distance field, bottom row first: 128 on the edge and more inside.</summary>
/// <param name="Origin">The bottom-left corner from the pen, in ems.</param>
internal sealed record GlyphImage(byte[] Texels, int Width, int Height, Vector2 Origin)
{
    public const int TexelsPerEm = Font.RasterSize / Oversampling;

    /// <summary>How far from the edge distances are kept, in ems; the widest outline is a little less.</summary>
    public const float Range = (float)Margin / TexelsPerEm;

    private const int Oversampling = 3;
    private const int Margin = 8;

    /// <summary>Null for a glyph that has no ink.</summary>
    public static GlyphImage? Draw(Glyph glyph)
    {
        using var path = glyph.Face.GetGlyphPath(glyph.Index);
        if (path is null || path.IsEmpty)
            return null;

        var ink = path.Bounds;
        var left = (int)MathF.Floor(ink.Left / Oversampling) - Margin;
        var bottom = (int)MathF.Floor(-ink.Bottom / Oversampling) - Margin;
        var width = (int)MathF.Ceiling(ink.Right / Oversampling) + Margin - left;
        var height = (int)MathF.Ceiling(-ink.Top / Oversampling) + Margin - bottom;

        using var mask = new SKBitmap(
            width * Oversampling,
            height * Oversampling,
            SKColorType.Alpha8,
            SKAlphaType.Premul
        );
        using var canvas = new SKCanvas(mask);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        canvas.Translate(-left * Oversampling, -bottom * Oversampling);
        canvas.Scale(1, -1);
        canvas.DrawPath(path, paint);

        var distances = DistanceField.Measure(mask.GetPixelSpan(), mask.Width, mask.Height);
        return new GlyphImage(Shrink(distances, width, height), width, height, new Vector2(left, bottom) / TexelsPerEm);
    }

    private static byte[] Shrink(float[] distances, int width, int height)
    {
        var texels = new byte[width * height];
        for (var y = 0; y < height; y++)
        {
            var row = (y * Oversampling + Oversampling / 2) * width * Oversampling;
            for (var x = 0; x < width; x++)
            {
                var share = distances[row + x * Oversampling + Oversampling / 2] / (Margin * Oversampling);
                texels[y * width + x] = (byte)Math.Clamp(MathF.Round(127.5f + 127.5f * share), 0, 255);
            }
        }

        return texels;
    }
}
