using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

public enum StaticSurfaceSound
{
    Regular = 0,
    Fabric = 1,
    Metal = 2,
    None = 3,
}

/// <summary>Says what a piece of scenery sounds like.</summary>
public sealed class AudioMarker : Component
{
    public StaticSurfaceSound SurfaceSound;
}
