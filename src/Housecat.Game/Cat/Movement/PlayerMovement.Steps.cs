using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

// Walking, climbing and flying: what one physics step does.
public sealed partial class PlayerMovement
{
    /// <summary>Metres a second into the wall.</summary>
    private const float WallPress = 0.3f;

    /// <summary>The share of its speed along the wall with which the cat steps off the side of it, onto a sill perhaps.</summary>
    private const float SidewaysOffWall = 0.25f;

    /// <summary>So that a wall which the cat has just left does not catch it again.</summary>
    private const float ReachInFlight = 0.8f;
    private const float LeastSquaredSpeed = 0.001f;

    /// <summary>The part of its way forward that leads into the wall: within 45 degrees of straight on.</summary>
    private const float FacingWall = 0.7f;

    /// <summary>The share of the walk input that steers in the air.</summary>
    internal float freeStateInputInfluence = 0.3f;

    /// <summary>The impulses up and forward that take the cat over the top of a wall.</summary>
    internal float changeClimbToWalkStateForce = 2f;

    /// <summary>The least seconds between two reactions to a change of state.</summary>
    internal float handleChangeMoveStateDelay = 0.2f;

    /// <summary>How a flight swings from the direction of the jump to that of the view, over 0..1.</summary>
    internal Curve ungraundedRotationFollowIncreaseCurve;

    /// <summary>Progress along that curve, per second.</summary>
    internal float ungroundedRotationFollowIncreaseSpeed = 5f;

    /// <summary>Seconds of pushing against a wall before a cat on the ground climbs it: it may only be passing, or stepping up to something.</summary>
    internal float climbDelay;

    /// <summary>Seconds more, if it had something in reach on the way.</summary>
    internal float reachDelay;

    private float _pushedFor;
    private bool _hasReached;
    private Vector3 currentFreeStateInfluenceMovement;
    private float currentChangeMoveStateDelay;
    private float ungroundedRotationFollowStep = 1f;

    protected override void OnPhysicsStep()
    {
        foreach (var checker in _groundCheckers)
            checker.ForceUpdate();
        IsGrounded = groundChecker.IsColliding;
        RememberFlight();
        rigidbody.AddForce(Vector3.Down * (gravity * Time.DeltaTime * currentGravityMulOnJump));

        var speed = walkSpeed * (_inputListener.SprintInput > 0f ? sprintMultiplier : 1f);
        FeelPush(_inputListener.MoveInput.Y);
        var (target, movement, steering) = Choose(_inputListener.MoveInput * speed);
        (CurrentMovement, currentFreeStateInfluenceMovement) = (movement, steering);
        forwardCollideChecker.RadiusMultiplier = target == MoveState.Free ? ReachInFlight : 1f;
        if (target != MoveState.Free && !IsPushingOff)
            _thrown = Vector3.Zero;
        rigidbody.Velocity = FollowView() * (movement + steering) + _thrown;
        IsMoving = rigidbody.Velocity.LengthSquared() > LeastSquaredSpeed;
        if (IsGrounded)
            rigidbody.Velocity += GroundVelocity;

        if (target != CurrentMoveState)
            ChangeState(target);
        _playerAnimator?.UpdateMovementSpeed(movement);
    }

    private (MoveState State, Vector3 Movement, Vector3 Steering) Choose(Vector2 input)
    {
        var rise = rigidbody.Velocity.Y;
        var walk = input.ToXZ(rise);
        var climb = input.WithZ(WallPress);
        var steering = input.ToXZ() * freeStateInputInfluence;

        if (IsInDirectZone)
            return (MoveState.Walk, AlongZone(climb), default);
        return (IsGrounded, forwardCollideChecker.IsColliding) switch
        {
            (true, false) => (MoveState.Walk, walk, default),
            (true, true) when !_rayGroundCheckersContainer.IsAnyChecked => (MoveState.WalkOrClimb, walk, default),
            (true, true) when input.Y > 0f && IsOnlyStepping => (MoveState.WalkOrClimb, StepUp(walk), default),
            (true, true) when input.Y >= 0f => (MoveState.WalkOrClimb, input.WithZ(0f), default),
            (true, true) => (MoveState.WalkOrClimb, input.ToXZ(CurrentMovement.Y), default),
            (false, true) when currentClimbToFreeDuration <= 0f => (MoveState.Climb, climb, default),
            (false, true) => (MoveState.Climb, CarriedAlongWall(), steering),
            _ when backCollideChecker.IsColliding => (MoveState.Free, Vector3.Up * rise, default),
            _ => (MoveState.Free, CurrentMovement.WithY(rise), steering),
        };
    }

    /// <summary>Whether the cat may be passing, or stepping up to something that it can use, rather than climbing.</summary>
    private bool IsOnlyStepping => _pushedFor < climbDelay + (_hasReached ? reachDelay : 0f);

    /// <summary>Straight up to the wall, if the cat more or less faces it: sliding along would take it past what it reaches for, or would climb.</summary>
    private Vector3 StepUp(Vector3 walk)
    {
        var wall = Transform.InverseTransformDirection(-_rayGroundCheckersContainer.CalculateAvarageNormal()).WithY(0f);
        return walk.X == 0f && wall.Z > FacingWall
            ? (wall * (Vector3.Dot(walk, wall) / wall.LengthSquared())).WithY(walk.Y)
            : walk;
    }

    private void FeelPush(float forward)
    {
        // What was in reach leaves the view at the last step, so it is remembered until the key comes up.
        _hasReached = forward > 0f && (_hasReached || IsReaching);
        if (forward <= 0f || !forwardCollideChecker.IsColliding)
            _pushedFor = 0f;
        else
            // A climb that touches a ledge on its way goes on at once.
            _pushedFor = IsGrounded ? _pushedFor + Time.DeltaTime : float.PositiveInfinity;
    }

    /// <summary>Without the last step's sideways steering, which would else pile up and fling the cat off.</summary>
    private Vector3 CarriedAlongWall() =>
        Transform.InverseTransformDirection(rigidbody.Velocity) - Vector3.Right * currentFreeStateInfluenceMovement.X;

    private Vector3 AlongZone(Vector3 climb)
    {
        var turned = Quaternion.LookRotation(DirectInZone) * Transform.Rotation * climb;
        var facing = Vector3.Dot(DirectInZone, Transform.Forward);
        return turned * new Vector3(facing, facing, 1f);
    }

    private Quaternion FollowView()
    {
        // Kept up to date on the ground, for a flight that begins without a jump.
        if (IsGrounded)
            return rotationBeforeJump = Transform.Rotation;
        ungroundedRotationFollowStep = Scalar.Clamp01(
            ungroundedRotationFollowStep + Time.DeltaTime * ungroundedRotationFollowIncreaseSpeed
        );
        var share = ungraundedRotationFollowIncreaseCurve.Evaluate(ungroundedRotationFollowStep);
        return Quaternion.SlerpClamped(rotationBeforeJump, Transform.Rotation, share);
    }

    private void ChangeState(MoveState target)
    {
        if (currentChangeMoveStateDelay <= 0f)
        {
            currentChangeMoveStateDelay = handleChangeMoveStateDelay;
            React(CurrentMoveState, target);
        }

        OnChangeMoveState?.Invoke(CurrentMoveState, target);
        CurrentMoveState = target;
    }

    private void React(MoveState from, MoveState to)
    {
        if (to == MoveState.Free)
        {
            currentUndetectGroundDelay = undetectGroundDelay;
            if (from == MoveState.Climb)
            {
                Push((Vector3.Up + Transform.Forward) * changeClimbToWalkStateForce);
                if (currentClimbToFreeDuration <= 0f)
                    CurrentMovement = CurrentMovement with { X = CurrentMovement.X * SidewaysOffWall };
            }
        }
        else if (to == MoveState.Walk)
        {
            rigidbody.Velocity = rigidbody.Velocity.WithY(0f);
            if (from == MoveState.Free)
                _audioEventSystem.PlayOnObject(_audioEventSystem.JumpLanding, SceneObject);
        }
    }

    private void Push(Vector3 impulse) => rigidbody.AddForce(impulse, ForceMode.Impulse);
}
