using System.Runtime.InteropServices;
using Housecat.Engine.Maths;
using SkiaSharp;

namespace Housecat.Engine.Graphics.Textures;

/// <summary>A texture whose pixels live in memory. It starts transparent black.</summary>
public sealed partial class ImageTexture : Texture
{
    /// <summary>Null for a picture that can be painted again.</summary>
    private readonly byte[]? _bytes;
    private readonly Action<SKCanvas>? _picture;
    private Task<byte[]>? _painting;

    public ImageTexture(int width, int height, TextureFormat format = TextureFormat.Rgba8)
        : base(width, height, format)
    {
        if (format is not (TextureFormat.Rgba8 or TextureFormat.R8))
            throw new ArgumentException($"Only a render texture can be {format}.");
        _bytes = new byte[width * height * (format == TextureFormat.R8 ? 1 : 4)];
    }

    private ImageTexture(int width, int height, Action<SKCanvas> picture)
        : base(width, height, TextureFormat.Rgba8)
    {
        _picture = picture;
        StartPainting();
    }

    public static ImageTexture White { get; } = Solid(Colour.White);
    public static ImageTexture Black { get; } = Solid(Colour.Black);
    public static ImageTexture Transparent { get; } = Solid(Colour.Clear);

    /// <summary>The normal map of a flat surface.</summary>
    public static ImageTexture FlatNormal { get; } = Solid(new Colour(0.5f, 0.5f, 1, 1));

    /// <summary>Keeps patterns calm in the distance.</summary>
    public bool HasMipMaps { get; set; }

    /// <summary>Rows from the bottom up. Call <see cref="Apply"/> after writing.</summary>
    public Span<byte> Bytes => _bytes ?? (_painting ?? StartPainting()).Result;

    /// <inheritdoc cref="Bytes"/>
    public Span<Colour32> Pixels =>
        Format == TextureFormat.Rgba8
            ? MemoryMarshal.Cast<byte, Colour32>(Bytes)
            : throw new InvalidOperationException($"A texture of {Format} has bytes, not colours.");

    public static ImageTexture Solid(Colour colour) => Generate(1, 1, _ => colour);

    /// <summary>Asks for the colour at the texture coordinates of each pixel's centre.</summary>
    public static ImageTexture Generate(int width, int height, Func<Vector2, Colour> colourAt)
    {
        var texture = new ImageTexture(width, height);
        var pixels = texture.Pixels;
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = colourAt(new Vector2((i % width + 0.5f) / width, (i / width + 0.5f) / height));
        return texture;
    }

    public Colour GetPixel(int x, int y) => Pixels[y * Width + x];

    /// <summary>Call <see cref="Apply"/> after the last one.</summary>
    public void SetPixel(int x, int y, Colour colour) => Pixels[y * Width + x] = colour;

    /// <summary>Shows what has been written.</summary>
    public void Apply() => Version++;

    /// <summary>
    /// For a device that has made its own copy. A picture that can be painted again needn't be kept here, too.
    /// </summary>
    public void LetGo() => _painting = null;
}
