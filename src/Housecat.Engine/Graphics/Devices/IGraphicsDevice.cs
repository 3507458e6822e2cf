using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Devices;

/// <summary>What the pipeline needs of a graphics card. A null render texture means the screen.</summary>
public interface IGraphicsDevice
{
    /// <summary>Pixels across the screen.</summary>
    int Width { get; }

    /// <summary>Pixels up the screen.</summary>
    int Height { get; }

    DeviceKind Kind { get; }

    void SetTarget(RenderTexture? target);

    /// <summary>Confines clears, draws and copies to a rectangle of pixels; null lifts that.</summary>
    void SetScissor(Rect? pixels);

    /// <summary>Clears the target's colour if one is given, and its depth and stencil if asked.</summary>
    void Clear(Colour? colour, bool depth);

    void Draw(in DrawCall call);

    /// <summary>Stretches one picture over another. A destination of depth format takes the source's depth.</summary>
    void Copy(Texture source, RenderTexture? destination);

    /// <summary>
    /// Starts reading the pixels as they are now. Calling the result, once, waits for them and stores them.
    /// </summary>
    Action<ImageTexture> BeginRead(RenderTexture? source);

    /// <summary>Frees the copies of resources that were disposed or collected.</summary>
    void ReleaseUnused();

    /// <summary>Frees every mesh and texture but the render textures that outlive scenes.</summary>
    void ReleaseScene();
}

public enum DeviceKind
{
    /// <summary>Nothing is seen, so the pipeline doesn't bother to draw scenes.</summary>
    Headless,

    /// <summary>The processor does the drawing, and every pixel counts.</summary>
    Software,
    Hardware,
}
