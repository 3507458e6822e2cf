namespace Housecat.Engine.Graphics.Text;

/// <summary>
/// A glyph as distances from its edge, which stay sharp at any magnification: 128 on the edge and more inside, bottom
/// row first.
/// </summary>
/// <param name="Origin">The bottom-left corner from the pen, in ems.</param>
internal sealed record GlyphImage(byte[] Texels, int Width, int Height, Vector2 Origin)
{
    public const int TexelsPerEm = 64;

    /// <summary>How far from the edge distances are kept, in ems; the widest outline is a little less.</summary>
    public const float Range = (float)Margin / TexelsPerEm;

    private const int Margin = 10;
    private const float Scale = (float)TexelsPerEm / Font.FaceSize;

    /// <summary>Null for a glyph that has no ink.</summary>
    public static GlyphImage? Draw(Glyph glyph)
    {
        using var path = glyph.ToPath();
        if (path is null || path.IsEmpty)
            return null;

        var ink = path.Bounds;
        var corner = new Vector2(MathF.Floor(ink.Left * Scale), MathF.Floor(-ink.Bottom * Scale)) - new Vector2(Margin);
        var width = (int)MathF.Ceiling(ink.Right * Scale + Margin - corner.X);
        var height = (int)MathF.Ceiling(-ink.Top * Scale + Margin - corner.Y);

        var outline = new GlyphOutline(path, Scale);
        var texels = new byte[width * height];
        var distances = new float[width];
        for (var y = 0; y < height; y++)
        {
            outline.MeasureRow(corner + new Vector2(0.5f, y + 0.5f), Margin, distances);
            for (var x = 0; x < width; x++)
                texels[y * width + x] = (byte)MathF.Round(byte.MaxValue * (1 + distances[x] / Margin) / 2);
        }

        return new GlyphImage(texels, width, height, corner / TexelsPerEm);
    }
}
