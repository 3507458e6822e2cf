/*
 * Subscribes on start to the grab and release events of the marker that it requires on its own
 * object, and sets IsKinematic on the listed bodies at each. Either event can be ignored by its
 * own switch, and each has its own target value.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Spare;

/// <summary>Switches bodies between kinematic and free as the marker beside it is grabbed and let go.</summary>
public sealed class GrabReleaseKinematic : Behaviour
{
    internal Rigidbody[] rbs = [];
    internal bool changeKinematicOnGrab = true;
    internal bool kinematicOnGrabState;
    internal bool changeKinemticOnRelease = true;
    internal bool kinematicOnReleaseState;

    protected override void OnStart()
    {
        var marker = Require<SurfaceMarker>();
        marker.OnSurfaceGrab += (_, _) => Change(changeKinematicOnGrab, kinematicOnGrabState);
        marker.OnSurfaceRelease += (_, _) => Change(changeKinemticOnRelease, kinematicOnReleaseState);
    }

    private void Change(bool isWanted, bool isKinematic)
    {
        // The handlers stay on the marker after this component is destroyed, so a late event has
        // to stop here.
        if (!isWanted || IsDestroyed)
            return;

        foreach (var body in rbs)
            body.IsKinematic = isKinematic;
    }
}
