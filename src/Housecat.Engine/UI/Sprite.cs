using Housecat.Engine.Graphics.Textures;
using SkiaSharp;

namespace Housecat.Engine.UI;

/// <summary>A picture for an <see cref="Image"/>. A painted one is only a recipe until it is first shown.</summary>
public sealed class Sprite
{
    private Sprite(Vector2 size) => Size = size;

    /// <summary>In canvas units.</summary>
    public Vector2 Size { get; }

    /// <summary>The width of the frame that keeps its size when the picture is stretched (nine-slice).</summary>
    public float Border { get; private init; }

    internal Action<SKCanvas>? Painter { get; private init; }

    internal Texture? Texture { get; private init; }

    /// <summary>
    /// A picture drawn with the origin top-left and Y down. Give it about the size that it is shown at: it is painted
    /// finer than that, for large windows.
    /// </summary>
    public static Sprite Paint(float width, float height, Action<SKCanvas> paint, float border = 0) =>
        new(new Vector2(width, height)) { Painter = paint, Border = border };

    /// <summary>Shows a texture as it is from frame to frame, such as a camera's target.</summary>
    public static Sprite From(Texture texture) => new(new Vector2(texture.Width, texture.Height)) { Texture = texture };
}
