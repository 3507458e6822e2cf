/*
 * Follows a contact from trigger entry to exit and raises an event with a sample for its steps.
 * OnTriggerEnter latches a usable entry, and OnTriggerStay needs that latch before it finds the
 * surface's normal by raycast and builds the sample. OnLateFrame clears the per-frame flag that
 * keeps one frame's samples to a single surface name. The velocities in a sample come from the
 * last OnPhysicsStep.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

// Turns the touches of the hand's trigger into samples.
public sealed partial class LocomotionHand
{
    private const float RayLength = 5f;
    private const float LeastSquaredLag = 0.0001f;

    /// <summary>The surfaces that it may push on.</summary>
    internal LayerMask handRaycastMask;

    /// <summary>Blends a sample's mixed velocity from the world's (0) to the tracking space's (1).</summary>
    internal float slipping;

    private bool _wasNormallyEntered;
    private bool _triggerHittedLastFrame;
    private string? _lastHittedObject;
    private Vector3 _lastRaycastDirection;

    public delegate void HandMove(MoveData sample);

    /// <summary>In every step of a contact.</summary>
    public event HandMove? OnHandMove;

    /// <summary>In the first step of a contact, even while <see cref="IsDisabled"/>.</summary>
    public event HandMove? OnHandHit;

    public bool IsTouch { get; private set; }

    public bool Touch => IsTouch;

    protected override void OnLateFrame() => _triggerHittedLastFrame = false;

    protected override void OnTriggerEnter(Collider other) =>
        _wasNormallyEntered |= !_triggerHittedLastFrame && CanPushOn(other);

    protected override void OnTriggerStay(Collider other)
    {
        // The first surface to give a sample owns the frame: until OnLateFrame, colliders of
        // another name are passed over, so that two surfaces don't both push.
        var isSecondSurface = _triggerHittedLastFrame && other.SceneObject.Name != _lastHittedObject;
        if (!_wasNormallyEntered || isSecondSurface || !CanPushOn(other))
            return;
        // A hit above the hand's own position is refused, so the paw pushes only on what is level
        // with it or below.
        if (!CalculateNormal(out var hit) || Transform.Position.Y < hit.Point.Y)
            return;

        var sample = CalculateMoveData(hit.Normal, other.Transform);
        // Raised before IsTouch is set, so a handler that reads IsTouch here still sees false.
        if (!IsTouch)
            OnHandHit?.Invoke(sample);
        IsTouch = true;
        if (!IsDisabled)
            OnHandMove?.Invoke(sample);
        (_triggerHittedLastFrame, _lastHittedObject) = (true, other.SceneObject.Name);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!other.IsTrigger)
            _wasNormallyEntered = IsTouch = false;
    }

    private bool CanPushOn(Collider other) =>
        AntiStuckHelper.CanReadInput
        && RealHandTransform.controllerActive
        && !other.IsTrigger
        && handRaycastMask.Contains(other.SceneObject.Layer);

    /// <summary>Whatever keeps the hand from its target lies in that direction.</summary>
    private bool CalculateNormal(out RaycastHit hit)
    {
        var lag = RealHandTransform.position - Transform.Position;
        // Below 0.01 of lag (0.0001 squared) the direction is mostly noise, so the last clear one
        // is kept.
        if (lag.LengthSquared() >= LeastSquaredLag)
            _lastRaycastDirection = lag;
        hit = default;
        return _lastRaycastDirection != Vector3.Zero
            && Physics.Raycast(
                Transform.Position,
                _lastRaycastDirection,
                out hit,
                RayLength,
                handRaycastMask,
                QueryTriggers.Ignore
            );
    }

    private MoveData CalculateMoveData(Vector3 normal, Transform surface)
    {
        RealHandTransform = GetTargetPosition();
        // The local velocity is turned into world axes so that the two can be blended: with
        // slipping at 0.25, a world 2 and a local 1 along one axis mix to 1.75.
        var (world, local) = (-MoveVelocity, _trackedRig.TrackingSpace.TransformDirection(-_velocityLocal));
        var mixed = Vector3.LerpClamped(world, local, slipping);
        return new(rigidbody.Position, world, local, mixed, normal, RealHandTransform, HandSpeed, surface);
    }
}
