using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.AddOns;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Moves the object that carries the lock's joint to suit each key. It stays there until the next one.
/// </summary>
public sealed class RigidbodyAttacherSocketOffset : LockAddOn<RigidbodyAttacher>
{
    private Vector3 defaultSocketOffset;

    protected override void OnWake()
    {
        base.OnWake();
        defaultSocketOffset = Lock.Joint.Transform.LocalPosition;
    }

    protected override void OnKeySeating(RigidbodyAttacher key) =>
        Lock.Joint.Transform.LocalPosition = key.Get<RigidbodyAttacherKeyOffset>()?.Offset ?? defaultSocketOffset;
}
