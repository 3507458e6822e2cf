namespace Housecat.Game.Props.Doors;

/// <summary>A door of several leaves, open while its key is in.</summary>
public sealed class TransitionDoor : KeyedDoors
{
    internal SlideDoor[] _doors = [];

    protected override SlideDoor[] Doors => _doors;
}
