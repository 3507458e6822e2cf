using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>What the shadow map holds of one renderer.</summary>
internal struct ShadowFootprint
{
    public bool IsDrawn;

    /// <summary>It has kept still long enough to be in the map's lasting layer.</summary>
    public bool IsSettled;

    /// <summary>The map has moved, and part of the caster was beyond its edge before.</summary>
    public bool IsCutOff;
    public int ShapeVersion;
    public int StillFrames;

    /// <summary>Texels. It may reach beyond the map's edge.</summary>
    public Rect Area;
}
