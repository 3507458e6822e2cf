using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>What the shadow map holds of one renderer.</summary>
internal struct ShadowFootprint
{
    public bool IsDrawn;

    /// <summary>It has kept still long enough to be in the map's lasting layer.</summary>
    public bool IsSettled;
    public int ShapeVersion;
    public int StillFrames;

    /// <summary>Texels.</summary>
    public Rect Area;
}
