using Housecat.Engine.Scenes;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Unused.Spare;

/// <summary>Says what kind of visitor its object is to an area.</summary>
public sealed class AreaChecker : Component
{
    public CheckerObjectType _checkerObjectType;
    public LayerMask _triggerDetectMask;
}
