using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.AddOns;

namespace Housecat.Game.Unused.Spare;

/// <summary>Gives a key other drags while it is seated.</summary>
public sealed class RigidbodyAttacherDragChanger : LockAddOn<RigidbodyAttacher>
{
    internal float attachedDrag;
    internal float attachedAngularDrag = 0.5f;

    private (float Linear, float Angular)? _ownDrag;

    protected override void OnKeySeated(RigidbodyAttacher key)
    {
        // A key that is seated a second time has the seat's drags already.
        var body = key.Rigidbody;
        _ownDrag ??= (body.LinearDrag, body.AngularDrag);
        (body.LinearDrag, body.AngularDrag) = (attachedDrag, attachedAngularDrag);
    }

    protected override void OnKeyReleased(RigidbodyAttacher key)
    {
        if (_ownDrag is { } drag)
            (key.Rigidbody.LinearDrag, key.Rigidbody.AngularDrag) = drag;
        _ownDrag = null;
    }
}
