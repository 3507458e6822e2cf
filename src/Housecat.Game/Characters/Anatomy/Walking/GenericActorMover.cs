/*
 * Holds the movement flags and the wanted direction, and runs the physics step that ties walking
 * together. Actions set a direction through MoveByPath or RotateTo and raise a flag through the
 * start methods; neither moves the body itself. OnPhysicsStep then applies the last root motion
 * and, in Controlled mode, steers the animator, whose clips produce the next root motion.
 * Construct has to come before OnWake, which already uses the ragdoll and the animator.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Walking;

/// <summary>Walks an actor by animation: it steers the animator, and the clips' root motion moves the body.</summary>
public sealed partial class GenericActorMover : ActorMover
{
    /// <summary>Metres added to the body's first height to give the walking height.</summary>
    internal float offsetHeight;

    /// <summary>Metres from the path's end within which the actor has arrived.</summary>
    [SetByContent]
    internal float arriveThreshold = 0.12f;

    /// <summary>Metres: the radius of the circle that looks ahead along the path.</summary>
    [SetByContent]
    internal float pathDetectionRadius = 0.2f;

    /// <summary>Metres from the path's end within which it heads straight there.</summary>
    internal float minDistanceToFinishPoint = 0.05f;

    /// <summary>Metres from the path within which the circle is centred on the path.</summary>
    internal float projectionThreshold = 0.01f;

    internal int isMovingState;
    internal int ssCanMoveState;

    private ActorRagdoll _ragdoll;
    private ActorAnimator _animator;
    private ActorLocator _locator;
    /// <summary>
    /// SetFlag is the only writer, because MovementAnimator keeps its own copy that must stay equal
    /// to this one.
    /// </summary>
    private MovementFlags movementFlags;
    private ActorAI _brain;
    /// <summary>
    /// A factor on the animator's speed: 1 changes nothing. MovementAnimator limits the product to
    /// between 0.5 and 1.
    /// </summary>
    private float _speedOverridePercentage = 1;
    private Vector3 _nextPoint;
    private Vector3 _targetMovingDirection;
    private Vector3 _nextTargetMovingDirection;
    private Vector3 _currentDirection;
    /// <summary>
    /// Set when a motion ends, so that the next path direction is taken at once and not blended
    /// from an outdated one.
    /// </summary>
    private bool _needEnforceNewDirection;
    /// <summary>
    /// Whether the look-ahead circle met the path only once. MovementAnimator then slows the actor
    /// while it faces away from its direction.
    /// </summary>
    private bool _isSingleIntersection;

    public override bool CanMove
    {
        get => IsContainsMovementFlags(MovementFlags.CanMove);
        set => SetFlag(MovementFlags.CanMove, value);
    }

    public override bool IsRunning => IsContainsMovementFlags(MovementFlags.Running);
    public override float SpeedOverridePercentage => _speedOverridePercentage;
    public override Vector3 NextPoint => _nextPoint;
    public override Vector3 NextTargetDirection => _nextTargetMovingDirection;
    public override Vector3 TargetDirection => _targetMovingDirection;
    public override Vector3 CurrentDirection => _currentDirection;
    public override Vector3 RootPosition => Body.Position;
    public override Quaternion RootRotation => Body.Rotation;

    private Rigidbody Body => _ragdoll.Rig.MovingBody;

    private MovementAnimator Steps => _animator.MovementAnimator;

    /// <summary>Its sign tells on which side of the direction the point lies.</summary>
    [Uncalled]
    public static float GetSide(Vector3 direction, Vector3 toPoint) => Vector2.Cross(direction.XZ, toPoint.XZ);

    public void Construct(ActorRagdoll ragdoll, ActorAnimator animator, ActorLocator locator, ActorAI brain) =>
        (_ragdoll, _animator, _locator, _brain) = (ragdoll, animator, locator, brain);

    public override void GetData(StateMap world)
    {
        world.TryAdd(isMovingState, MovementType is MovementType.Moving or MovementType.TurningInPlace);
        world.TryAdd(ssCanMoveState, CanMove);
    }

    public void AddMovementFlag(MovementFlags flag) => SetFlag(flag, true);

    public void RemoveMovementFlag(MovementFlags flag) => SetFlag(flag, false);

    /// <summary>
    /// Wants all the given flags, so Empty gives true; the method below wants at least one, so
    /// Empty gives false.
    /// </summary>
    public bool IsContainsMovementFlags(MovementFlags flags) => (movementFlags & flags) == flags;

    public bool IsContainsAnyMovementFlags(MovementFlags flags) => (movementFlags & flags) != 0;

    public override void OverrideMovementSpeed(float percentage) => _speedOverridePercentage = percentage;

    public override void SetMovementSpeed(bool isRunning) => SetFlag(MovementFlags.Running, isRunning);

    public override void StartMoving() => Begin(MovementFlags.NeedToMove);

    public override void StopMoving() => End(MovementFlags.NeedToMove);

    public override void StartInPlaceMoving() => Begin(MovementFlags.Turning);

    public override void StopInPlaceMoving() => End(MovementFlags.Turning);

    public override bool RotateTo(Vector3 direction, float eAngle)
    {
        // Only the wish is stored. The body turns once StartInPlaceMoving has raised the Turning
        // flag. The tolerance is in half-turns, so 0.05 allows 9 degrees to either side.
        _targetMovingDirection = direction;
        return MathF.Abs(TurningAngle(direction)) < eAngle;
    }

    public override float SetDesiredPosition(Vector3 point, Vector3 direction)
    {
        var angle = TurningAngle(direction);
        // This goes to a parameter of its own and leaves the steering direction as it was.
        Steps.SetDesiredDirection(angle);
        return angle;
    }

    public override void MoveByPath()
    {
        var points = _locator.PathPoints;
        if (points.Count < 2 || _locator.LocatorPathState == LocatorPathState.Failed)
        {
            StopMoving();
            return;
        }

        // Repeated on each call on purpose: BeginMove does nothing while the side is still 0, and
        // a later call starts the first step once Steer has set one.
        StartMoving();
        var search = new PathLookAhead(
            points,
            _locator.CurrentPathLenght,
            pathDetectionRadius,
            minDistanceToFinishPoint,
            projectionThreshold,
            WalkingYPosition
        );
        if (search.From(RootPosition) is not { } next)
        {
            // No direction could be found from here. The flag and the old direction stay, so the
            // actor keeps walking while a new path is asked for.
            _locator.RegeneratePath();
            return;
        }

        (_targetMovingDirection, _nextPoint) = (next.Direction, next.Point);
        if (_needEnforceNewDirection)
            (_currentDirection, _needEnforceNewDirection) = (_targetMovingDirection, false);

        // Looking ahead a second time, from the point just chosen, gives the direction after next.
        // That point may be the path's end, where the direction is zero, and then the present one
        // is repeated.
        var beyond = search.From(_nextPoint);
        _nextTargetMovingDirection =
            beyond is { Direction: var onward } && onward != Vector3.Zero ? onward : _targetMovingDirection;
        // Close to the end the search does not use its circle and answers null, so the last known
        // value is kept.
        _isSingleIntersection = beyond?.IsSingleIntersection ?? next.IsSingleIntersection ?? _isSingleIntersection;
    }

    public override bool IsArrived()
    {
        var points = _locator.PathPoints;
        // With no usable path, only a completed one counts as arrival.
        if (_locator.LocatorPathState != LocatorPathState.Ready || points.Count < 2)
            return _locator.LocatorPathState == LocatorPathState.Completed;

        // The body is projected onto the last segment, and the distances along and beside it are
        // tested apart. At 0.12, an actor 0.1 short and 0.1 to the side has arrived, though it is
        // 0.14 from the end.
        var body = RootPosition.WithY(WalkingYPosition);
        var projection = Utilities.GetClosestPointOnFiniteLine(body, points[^1], points[^2]);
        return Vector3.Distance(projection, points[^1]) <= arriveThreshold
            && Vector3.Distance(projection, body) <= arriveThreshold;
    }

    protected override void OnWake()
    {
        // Stopping before there was any motion also asks for the first path direction to be taken
        // at once.
        StopMoving();
        CanMove = true;
        TakeBody();
        _ragdoll.OnBodyWasHitted += OnBodyWasHitted;
        _animator.Animator.OnRootMotion += TakeRootTarget;
    }

    protected override void OnDestroy()
    {
        // The ragdoll and the animator would otherwise go on calling a destroyed mover.
        _ragdoll.OnBodyWasHitted -= OnBodyWasHitted;
        _animator.Animator.OnRootMotion -= TakeRootTarget;
    }

    protected override void OnPhysicsStep()
    {
        // With nobody to steer, the legs would carry on in a straight line.
        if (_brain.IsHeld && IsContainsMovementFlags(MovementFlags.NeedToMove))
            StopMoving();

        // Runs in all modes, since sitting down or being held also depends on the target pose.
        // Steering and collider growth belong to Controlled alone.
        MoveBody();
        if (ActorMode != ActorMotionMode.Controlled)
        {
            Steps.SetMovementDirection(0, 0);
            return;
        }

        RegrowCollider();
        Steer(Time.FixedDeltaTime);
    }

    private void OnBodyWasHitted(bool fell)
    {
        // A hit that leaves the actor standing does not interrupt its walk.
        if (fell)
            StopMoving();
    }

    private void SetFlag(MovementFlags flag, bool isSet)
    {
        movementFlags = isSet ? movementFlags | flag : movementFlags & ~flag;
        Steps.SetMovementFlags(movementFlags);
    }

    private void Begin(MovementFlags motion)
    {
        // The flag goes first, because BeginMove checks it before it fades to a leg state.
        AddMovementFlag(motion);
        Steps.BeginMove();
    }

    private void End(MovementFlags motion)
    {
        RemoveMovementFlag(motion);
        (_currentDirection, _needEnforceNewDirection) = (_targetMovingDirection, true);
    }

    private float TurningAngle(Vector3 direction)
    {
        var (forward, right) = (
            Body.Transform.Forward.ToXZPlane().Normalized,
            Body.Transform.Right.ToXZPlane().Normalized
        );
        // Straight left gives 0.5, straight right -0.5 and behind 1 or -1. Only the ratio of the
        // two products counts, so the direction need not be of unit length, and a zero direction
        // gives 0.
        return MathF.Atan2(Vector3.Dot(right, direction), Vector3.Dot(forward, direction)) / -MathF.PI;
    }
}
