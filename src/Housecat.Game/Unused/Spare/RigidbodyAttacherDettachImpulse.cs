using Housecat.Engine.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.AddOns;

namespace Housecat.Game.Unused.Spare;

/// <summary>Pops a released key out along the pull that last tore one out.</summary>
public sealed class RigidbodyAttacherDettachImpulse : LockAddOn<RigidbodyAttacher>
{
    /// <summary>Newton-seconds for each newton of that pull.</summary>
    internal float _forceMultiplier = 0.01f;

    protected override void OnKeyReleased(RigidbodyAttacher key)
    {
        if (key.Marker is { IsGrabbed: false, SurfaceRigidbodies: [var body, ..] })
            body.AddForce(_forceMultiplier * Lock.JointForceOnDettach, ForceMode.Impulse);
    }
}
