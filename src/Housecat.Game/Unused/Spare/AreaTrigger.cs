using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Labels a trigger volume with the place that it covers.</summary>
public sealed class AreaTrigger : Component
{
    public AreaType AreaType;
}
