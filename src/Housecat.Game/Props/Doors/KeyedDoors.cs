/*
 * Turns the lock's key events into calls on every door that a subclass lists in Doors.
 */
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.Doors;

/// <summary>Sliding doors that stand open while a key sits in their lock.</summary>
public abstract class KeyedDoors : LockListener<ArticulationAttacher>
{
    protected abstract SlideDoor[] Doors { get; }

    protected override void OnStart()
    {
        // A key that is already in leaves the doors as they are, and doors that already count as
        // closed ignore the call.
        if (!Lock.IsKeyAttached)
            CloseDoors();
    }

    protected override void OnKeySeated(ArticulationAttacher key) => Array.ForEach(Doors, door => door.OpenDoor());

    protected override void OnKeyReleased(ArticulationAttacher key) => CloseDoors();

    private void CloseDoors() => Array.ForEach(Doors, door => door.CloseDoor());
}
