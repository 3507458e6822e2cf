namespace Housecat.Engine.Graphics.Textures;

/// <summary>
/// A texture that is drawn into. Its pixels live on the device, start transparent black and end with the scene.
/// </summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height, TextureFormat format = TextureFormat.Rgba8)
        : base(width, height, format) => (Wrap, PictureWidth, PictureHeight) = (TextureWrap.Clamp, width, height);

    /// <summary>Of the picture that is drawn into it, from its lower left corner.</summary>
    public int PictureWidth { get; private set; }

    public int PictureHeight { get; private set; }

    /// <summary>Whether it has a depth and stencil buffer, which drawing a scene needs.</summary>
    public bool HasDepth { get; init; }

    /// <summary>
    /// More than one smooths edges, but the texture must then be copied to a plain one to be sampled.
    /// </summary>
    public int Samples { get; init; } = 1;

    /// <summary>Keeps the pixels through scene loads, until it is disposed.</summary>
    public bool OutlivesScene { get; init; }

    /// <summary>
    /// Makes room for a smaller picture without new memory, which would cost some twenty milliseconds.
    /// </summary>
    public void ResizePicture(int width, int height) =>
        (PictureWidth, PictureHeight) = (Math.Min(width, Width), Math.Min(height, Height));
}
