namespace Housecat.Engine.Graphics.Textures;

/// <summary>A picture that shaders sample. Row 0 and v = 0 are at the bottom; alpha is not premultiplied.</summary>
public abstract class Texture : GraphicsResource
{
    protected Texture(int width, int height, TextureFormat format)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        (Width, Height, Format) = (width, height, format);
    }

    public int Width { get; }
    public int Height { get; }
    public TextureFormat Format { get; }
    public TextureFilter Filter { get; set; } = TextureFilter.Smooth;
    public TextureWrap Wrap { get; set; }
}

public enum TextureFormat
{
    Rgba8,

    /// <summary>One byte a pixel, which shaders read as red.</summary>
    R8,

    /// <summary>Two 16-bit channels of 0..1. Render textures only.</summary>
    Rg16,

    /// <summary>Four 16-bit channels of 0..1. Render textures only.</summary>
    Rgba16,

    /// <summary>Half floats, for values outside 0..1. Render textures only.</summary>
    RgbaHalf,

    /// <summary>A depth buffer that shaders read as red. Render textures only.</summary>
    Depth,
}

public enum TextureFilter
{
    Nearest,
    Smooth,
}

public enum TextureWrap
{
    Repeat,
    Clamp,

    /// <summary>Repeats, every other time as in a mirror.</summary>
    Mirror,
}
