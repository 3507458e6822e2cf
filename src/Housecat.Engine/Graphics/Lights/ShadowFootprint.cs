using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>
/// What the shadow map holds of one renderer. Areas are in its texels, and may reach beyond the window.
/// </summary>
internal struct ShadowFootprint
{
    public bool IsDrawn;

    /// <summary>It has kept still long enough to be in the map's lasting layer.</summary>
    public bool IsSettled;

    public int ShapeVersion;
    public int StillFrames;
    public Rect Area;

    /// <summary>The part that the window has come to since it was drawn.</summary>
    public Rect Missing;
}
