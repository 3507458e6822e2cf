using Housecat.Game.Props.Doors;

namespace Housecat.Game.Props.Locks;

/// <summary>Open while its key is in.</summary>
public sealed class Safe : KeyedDoors
{
    internal SlideDoor _door;

    protected override SlideDoor[] Doors => [_door];
}
