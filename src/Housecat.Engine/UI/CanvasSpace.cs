namespace Housecat.Engine.UI;

/// <summary>Where a canvas is and what its units are.</summary>
public enum CanvasSpace
{
    /// <summary>Over the picture, scaled so that at least 1280 by 720 units fit in any window.</summary>
    Screen,

    /// <summary>Over the picture, one unit to a pixel.</summary>
    ScreenPixels,

    /// <summary>In the scene, where its transform puts it, read by someone who looks along its +Z.</summary>
    World,
}
