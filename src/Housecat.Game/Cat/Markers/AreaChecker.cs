using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Markers;

public enum CheckerObjectType
{
    Player = 0,
    DynamicObject = 1,
}

/// <summary>Says what kind of visitor its object is to an area.</summary>
public sealed class AreaChecker : Component
{
    public CheckerObjectType _checkerObjectType;
    public LayerMask _triggerDetectMask;
}
