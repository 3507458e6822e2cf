using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Presence;

public enum AreaFormType
{
    Sphere = 0,
    Box = 1,
}

public enum AreaFunction
{
    None = 0,

    /// <summary>A room or a place, named by its zone.</summary>
    GameZoneArea = 1,

    /// <summary>Travels with the cat; props inside it are awake.</summary>
    CharacterPresenceArea = 2,

    /// <summary>A second area around the cat, which a prop may wake by instead.</summary>
    CharacterPrepareToPresenceArea = 3,
}

/// <summary>
/// A volume that agents enter and leave. Its size is its object's local scale, of which a sphere takes X as its
/// diameter. Rotation is ignored.
/// </summary>
public sealed class DistanceCheckArea : Component
{
    public AreaFormType AreaFormType;
    public AreaFunction AreaFunction;
    public AreaZoneType AreaZoneType;

    /// <summary>Its place among the scene's areas.</summary>
    public int Index { get; internal set; }

    public bool IsGameZone(AreaZoneType zone) => AreaFunction == AreaFunction.GameZoneArea && AreaZoneType == zone;
}
