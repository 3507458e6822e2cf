/*
 * Caps the body's linear and angular speed while its surface marker is grabbed and lifts the caps
 * again on release.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Ducks;

/// <summary>Keeps a body from thrashing about while the cat holds it.</summary>
public sealed class GrabbedMaxVelocity : Behaviour
{
    /// <summary>Metres and radians a second.</summary>
    private const float HeldLimit = 10f;

    internal Rigidbody _rigidbody;
    internal SurfaceMarker _surfaceMarker;

    /// <summary>
    /// Goes by the marker's present state, not by which event came, so repeated calls do no harm.
    /// </summary>
    public void UpdateMaxSpeed() =>
        (_rigidbody.MaxVelocity, _rigidbody.MaxAngularVelocity) = _surfaceMarker.IsGrabbed
            ? (HeldLimit, HeldLimit)
            : (float.MaxValue, PhysicsBody.DefaultMaxAngularVelocity);

    protected override void OnStart()
    {
        _surfaceMarker.OnSurfaceGrab += OnGripChanged;
        _surfaceMarker.OnSurfaceRelease += OnGripChanged;
        // No event tells of the state at the start, so the limits are set once here.
        UpdateMaxSpeed();
    }

    protected override void OnDestroy()
    {
        _surfaceMarker.OnSurfaceGrab -= OnGripChanged;
        _surfaceMarker.OnSurfaceRelease -= OnGripChanged;
    }

    private void OnGripChanged(SurfaceDetector paw, SurfaceMarker marker) => UpdateMaxSpeed();
}
