/*
 * Moves the physics body to the pose that the clips give the animator's root. TakeRootTarget
 * stores that pose when the animator raises its root motion event, and MoveBody hands it to the
 * body in the physics step, so the two meet only in the target fields. The mode decides what is
 * stored: Controlled keeps yaw and a fixed height, AnimationBased takes the root whole, and
 * Uncontrolled leaves the last target standing. TakeBody must run before either, since it supplies
 * the first target, the height and the full collider radius.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Characters.Anatomy.Walking;

// Carrying the body along with the animator's root.
public sealed partial class GenericActorMover
{
    /// <summary>Metres, or degrees, in a frame.</summary>
    private const float LeastMotion = 0.0001f;

    /// <summary>Keeps the body on walkable ground, whatever the clips do.</summary>
    public bool ClampPositionToGrid;

    internal CapsuleCollider bodyCollider;

    /// <summary>Seconds. Growing slowly, the collider eases the actor out of the chair that it rose from.</summary>
    internal float colliderRecoveringDuration = 2;

    private ActorMotionMode actorMode;
    private MovementType _currentMovementType;
    private float _baseYPosition;
    private float _bodyRadius;
    private Vector3 _targetRootPosition;
    private Quaternion _targetRootRotation;
    /// <summary>
    /// Metres and degrees between the body and its latest target, kept so that the next root motion
    /// event can name the movement type.
    /// </summary>
    private float _lastStep;
    private float _lastTurn;
    private RootMatch? _match;

    public override ActorMotionMode ActorMode => actorMode;
    public override MovementType MovementType => _currentMovementType;
    public override float WalkingYPosition => _baseYPosition;

    public override void SetMode(ActorMotionMode mode)
    {
        actorMode = mode;
        // Only Controlled leaves the body to the physics. The other modes shrink the collider to
        // nothing, and it stays so on the return to Controlled until RegrowCollider has widened
        // it.
        Body.IsKinematic = mode != ActorMotionMode.Controlled;
        if (Body.IsKinematic)
            bodyCollider.Radius = 0;
    }

    /// <summary>
    /// The target changes too, or the next MoveBody would pull the body back to the old one.
    /// </summary>
    public override void PlaceAt(Vector3 position) => Body.Position = _targetRootPosition = position;

    public override void MatchRootTarget(
        int stateHash,
        Vector3 position,
        Quaternion rotation,
        float startNormalizedTime,
        float endNormalizedTime
    )
    {
        if (ActorMode != ActorMotionMode.AnimationBased)
            throw new InvalidOperationException("Actor mode should be AnimationBased for using target matching.");

        _match = new RootMatch(stateHash, position, rotation, startNormalizedTime, endNormalizedTime);
    }

    private void TakeBody()
    {
        SetMode(ActorMotionMode.Controlled);
        (_baseYPosition, _bodyRadius) = (RootPosition.Y + offsetHeight, bodyCollider.Radius);
        (_targetRootPosition, _targetRootRotation) = (RootPosition, RootRotation);
    }

    private void TakeRootTarget()
    {
        var animator = _animator.Animator;
        if (ActorMode == ActorMotionMode.AnimationBased)
            (_targetRootPosition, _targetRootRotation) = (animator.RootPosition, animator.RootRotation);
        // Uncontrolled ends here with its targets untouched, which is what holds the body in
        // place.
        if (ActorMode != ActorMotionMode.Controlled)
            return;

        _currentMovementType =
            _lastStep > LeastMotion ? MovementType.Moving
            : _lastTurn > LeastMotion ? MovementType.TurningInPlace
            : MovementType.Idle;
        var yaw = animator.RootRotation.EulerAngles.Y;
        (_targetRootPosition, _targetRootRotation) = (
            animator.RootPosition.WithY(_baseYPosition),
            Quaternion.Euler(0, yaw, 0)
        );

        if (!CanMove || !IsContainsAnyMovementFlags(MovementFlags.NeedToMove | MovementFlags.Turning))
        {
            // Without leave or a wish to move, clip motion still reaches the target but counts as
            // Idle.
            _lastStep = _lastTurn = 0;
            return;
        }

        _lastTurn = MathF.Abs(Scalar.DeltaAngle(RootRotation.EulerAngles.Y, yaw));
        if (!IsContainsMovementFlags(MovementFlags.Turning))
            _lastStep = Vector3.Distance(_targetRootPosition, RootPosition);
    }

    private void MoveBody()
    {
        var (position, rotation) = (_targetRootPosition, _targetRootRotation);
        // A null match is not equal to false, so only a finished one is dropped, after its last
        // pose has been passed on.
        if (ActorMode == ActorMotionMode.Controlled && ClampPositionToGrid)
            position = _locator.GetClosestPoint(position);
        else if (_match?.Blend(_animator.Animator, ref position, ref rotation) == false)
            _match = null;

        Body.MovePosition(position);
        Body.MoveRotation(rotation);
        if (!Body.IsKinematic)
            Body.Velocity = Body.AngularVelocity = Vector3.Zero;
    }

    private void RegrowCollider()
    {
        // At a duration of 2 the radius grows by 0.5 a second, so 0.3 is regained in 0.6 seconds.
        if (bodyCollider.Radius != _bodyRadius)
            bodyCollider.Radius = Scalar.MoveTowards(
                bodyCollider.Radius,
                _bodyRadius,
                Time.FixedDeltaTime / colliderRecoveringDuration
            );
    }
}
