using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Sound;

namespace Housecat.Game.Cat.Movement;

public enum MoveState
{
    Walk = 0,

    /// <summary>On the ground, at a wall.</summary>
    WalkOrClimb = 1,

    /// <summary>In the air.</summary>
    Free = 2,
    Climb = 3,

    /// <summary>Never entered: a climb jump runs inside <see cref="Climb"/>.</summary>
    ClimbJump = 4,

    /// <summary>Never entered: a direction zone moves the cat in <see cref="Walk"/>.</summary>
    DirectZone = 5,
}

/// <summary>
/// Moves the cat by setting its body's velocity in every physics step, and turns it with the look input. Here are the numbers
/// that can be set, and the order of what it does. The other files say how it looks, walks, climbs, and jumps or falls.
/// </summary>
[ExecutionOrder(CatFrame.Movement)]
public sealed partial class PlayerMovement : Behaviour
{
    // Moving at all.
    private const float LeastSquaredSpeed = 0.001f;

    /// <summary>Metres a second at full stick.</summary>
    internal float walkSpeed;
    internal float sprintMultiplier = 1f;

    /// <summary>Times the length of a step, a downward force on top of the world's own gravity.</summary>
    internal float gravity = 10f;

    /// <summary>The least seconds between two reactions to a change of state.</summary>
    internal float handleChangeMoveStateDelay = 0.2f;

    // Looking.
    [SetByContent]
    internal float mouseSensitivity = 1f;

    /// <summary>The limit of the pitch, in degrees either way.</summary>
    internal float updownRange;

    // Climbing.

    /// <summary>Metres a second at full stick.</summary>
    internal float climbSpeed;

    /// <summary>Seconds of pushing against a wall before a cat on the ground climbs it: it may only be passing, or stepping up to something.</summary>
    internal float climbDelay;

    /// <summary>Seconds more, if it had something in reach on the way.</summary>
    internal float reachDelay;

    /// <summary>The impulses up and forward that take the cat over the top of a wall.</summary>
    internal float changeClimbToWalkStateForce = 2f;

    // Jumping.

    /// <summary>The upward impulse of a ground jump.</summary>
    internal float jumpForce;
    internal float gravityMulOnJump = 1f;

    /// <summary>The least seconds between two ground jumps.</summary>
    internal float jumpDelay = 0.3f;

    /// <summary>Seconds after losing the ground in which a walking cat may still jump.</summary>
    internal float undetectGroundDelay = 0.2f;

    /// <summary>The impulse of a climb jump with forward or back input, and the share of it that leads off the wall.</summary>
    [SetByContent]
    internal float forwardStuckJumpForce = 1f;
    internal float climbMoveBackForce = 0.3f;

    /// <summary>The backward impulse of any other climb jump.</summary>
    [SetByContent]
    internal float climbIdleBackForce = 2f;

    /// <summary>Seconds for which a climb jump's velocity carries on.</summary>
    internal float climbToFreeDuration = 0.2f;

    // In the air.

    /// <summary>The share of the walk input that steers.</summary>
    [SetByContent]
    internal float freeStateInputInfluence = 0.3f;

    /// <summary>How a flight swings from the direction of the jump to that of the view, over 0..1.</summary>
    internal Curve ungraundedRotationFollowIncreaseCurve;

    /// <summary>Progress along that curve, per second.</summary>
    internal float ungroundedRotationFollowIncreaseSpeed = 5f;

    // Its parts.

    /// <summary>The pivot that the look input pitches.</summary>
    internal Transform camera;
    internal Rigidbody rigidbody;
    internal PlayerAnimator? _playerAnimator;
    internal GroundChecker groundChecker;
    internal GroundChecker forwardCollideChecker;
    internal GroundChecker backCollideChecker;
    internal CapsuleCollider bodyCollider;
    internal PhysicsMaterial slick;
    internal PhysicsMaterial grippy;

    private PCInputListener _inputListener;
    private AudioEventSystem _audioEventSystem;
    private GroundChecker[] _groundCheckers = [];
    private RayGroundCheckersContainer _rayGroundCheckersContainer;
    private float currentChangeMoveStateDelay;

    /// <summary>From, to. <see cref="CurrentMoveState"/> is still the old state.</summary>
    public event Action<MoveState, MoveState>? OnChangeMoveState;

    public MoveState CurrentMoveState { get; private set; }

    public bool IsGrounded { get; private set; } = true;

    public bool IsMoving { get; private set; }

    /// <summary>The share of its speed at which the cat walks: it slows down for what it has come for.</summary>
    public float Pace { get; set; } = 1f;

    /// <summary>The velocity in the cat's own frame, without the steering in the air.</summary>
    public Vector3 CurrentMovement { get; private set; }

    public Rigidbody Rigidbody => rigidbody;

    public GroundChecker GroundChecker => groundChecker;

    [Uncalled]
    public GroundChecker ForwardCollideChecker => forwardCollideChecker;

    [Uncalled]
    public GroundChecker BackCollideChecker => backCollideChecker;

    public void Construct(PCInputListener inputListener, AudioEventSystem audioEventSystem)
    {
        _inputListener = inputListener;
        _audioEventSystem = audioEventSystem;
    }

    protected override void OnPhysicsStep()
    {
        FeelAround();
        FeelProgress();
        FeelBump();
        RememberFlight();
        rigidbody.AddForce(Vector3.Down * (gravity * Time.DeltaTime * currentGravityMulOnJump));
        FeelPush(_inputListener.MoveInput.Y * Pace);
        FeelOverhead();

        var (state, movement, steering) = Choose(_inputListener.MoveInput * Pace);
        var (before, velocity) = (CurrentMoveState, Go(state, movement, steering));
        if (state != before)
            velocity = ChangeState(state, velocity);
        _playerAnimator?.UpdateMovementSpeed(movement);

        Brace(velocity);
        RememberTop(before);
        RememberLanding(before, velocity);
        rigidbody.Velocity = state switch
        {
            MoveState.Walk => WalkOn(velocity, before),
            MoveState.WalkOrClimb when _isUnderSill || !_rayGroundCheckersContainer.IsAnyChecked => SlipPast(velocity),
            MoveState.Free => FlyOn(velocity),
            _ => velocity,
        };
        RememberProgress();
        _rise = rigidbody.Velocity.Y;
    }

    protected override void OnFrame()
    {
        CountDown(ref currentChangeMoveStateDelay);
        CountDown(ref currentUndetectGroundDelay);
        CountDown(ref currentJumpDelay);
        CountDown(ref currentClimbToFreeDuration);
        CountDown(ref _steadyFor);
        CountDown(ref _pullFor);
        CountDown(ref _wedgedFor);
        Turn();
    }

    protected override void OnWake()
    {
        _groundCheckers = GetAllInChildren<GroundChecker>();
        _rayGroundCheckersContainer = GetInChildren<RayGroundCheckersContainer>()!;
        aspectRatio = Math.Max(1, Graphics.ScreenWidth / Math.Max(1, Graphics.ScreenHeight));
    }

    protected override void OnEnable()
    {
        _inputListener.OnJumpPressed += Jump;
        _playerAnimator?.Enabled = true;
    }

    protected override void OnDisable()
    {
        _inputListener.OnJumpPressed -= Jump;
        rigidbody.Velocity = Vector3.Zero;
        bodyCollider.Material = grippy;
        _playerAnimator?.Enabled = false;
    }

    protected override void OnStart() => StartRoutine(SampleFalls());

    private void CountDown(ref float seconds) => seconds = MathF.Max(0f, seconds - Time.DeltaTime);

    private void FeelAround()
    {
        foreach (var checker in _groundCheckers)
            checker.ForceUpdate();
        FeelHanging();
        IsGrounded = groundChecker.IsColliding || _wedgedFor > 0f;
    }

    /// <summary>What it does next, its velocity in its own frame, and how it steers in the air.</summary>
    private (MoveState State, Vector3 Movement, Vector3 Steering) Choose(Vector2 stick)
    {
        var rise = rigidbody.Velocity.Y;
        var (input, climb) = (stick * (walkSpeed * Haste), stick * (climbSpeed * Haste));
        var walk = input.ToXZ(rise);
        var steering = input.ToXZ() * freeStateInputInfluence;

        if (IsInDirectZone)
            return (MoveState.Walk, AlongZone(climb.WithZ(WallPress)), default);
        return (IsGrounded, forwardCollideChecker.IsColliding) switch
        {
            (true, false) => (MoveState.Walk, walk, default),
            (true, true) when !_rayGroundCheckersContainer.IsAnyChecked => (MoveState.WalkOrClimb, walk, default),
            (true, true) when input.Y > 0f && IsOnlyStepping => (MoveState.WalkOrClimb, StepUp(walk), default),
            (true, true) when input.Y > 0f && _isUnderSill => (MoveState.WalkOrClimb, walk, default),
            (true, true) when input.Y >= 0f => (MoveState.WalkOrClimb, ClimbRound(climb), default),
            (true, true) => (MoveState.WalkOrClimb, input.ToXZ(CurrentMovement.Y), default),
            (false, true) when currentClimbToFreeDuration <= 0f => (
                MoveState.Climb,
                ClimbRound(climb) + PressOnWall(),
                default
            ),
            (false, true) => (MoveState.Climb, CarriedAlongWall(), steering),
            _ when backCollideChecker.IsColliding => (MoveState.Free, Vector3.Up * rise, default),
            _ => (MoveState.Free, CurrentMovement.WithY(rise), steering),
        };
    }

    /// <summary>Each of these changes what those before it have made of the velocity.</summary>
    private Vector3 WalkOn(Vector3 velocity, MoveState before)
    {
        velocity = PullOntoEdge(velocity, before);
        velocity = SlipPast(velocity);
        velocity = FollowGround(velocity, before);
        velocity = StepOnto(velocity);
        velocity = StayOnTop(velocity);
        velocity = Steady(velocity);
        return SwingOut(velocity);
    }

    /// <inheritdoc cref="WalkOn"/>
    private Vector3 FlyOn(Vector3 velocity)
    {
        velocity = LeaveGround(velocity);
        velocity = GrabEdge(velocity);
        velocity = StayOnTop(velocity);
        velocity = LeapOver(velocity);
        velocity = ComeDownOnPerch(velocity);
        return SwingOut(velocity);
    }

    private Vector3 ChangeState(MoveState target, Vector3 velocity)
    {
        // The next flight may be the pull over the top of a ladder, and where this one was to go would hold it back.
        if (target == MoveState.Climb || (CurrentMoveState == MoveState.Free && !IsPushingOff))
            (_perch, _swing) = (null, null);

        if (currentChangeMoveStateDelay <= 0f)
        {
            currentChangeMoveStateDelay = handleChangeMoveStateDelay;
            velocity = React(CurrentMoveState, target, velocity);
        }

        OnChangeMoveState?.Invoke(CurrentMoveState, target);
        CurrentMoveState = target;
        return velocity;
    }

    private Vector3 React(MoveState from, MoveState to, Vector3 velocity)
    {
        if (to == MoveState.Free)
        {
            currentUndetectGroundDelay = undetectGroundDelay;
            if (from == MoveState.Climb)
                PullOverTop();
        }
        else if (to == MoveState.Walk)
        {
            if (from == MoveState.Free)
                _audioEventSystem.PlayOnObject(_audioEventSystem.JumpLanding, SceneObject);
            return velocity.WithY(0f);
        }
        return velocity;
    }

    /// <summary>The cat must slide along walls and over edges while it moves, but not off them while it rests.</summary>
    private void Brace(Vector3 velocity)
    {
        var isAtRest = _inputListener.MoveInput == Vector2.Zero && CurrentMoveState != MoveState.Free;
        bodyCollider.Material = isAtRest && GroundVelocity == Vector3.Zero ? grippy : slick;
        if (isAtRest && CurrentMoveState == MoveState.Climb)
            rigidbody.AddForce(-Physics.Gravity, ForceMode.Acceleration);

        // A round head slips under the rim of a stool, and then no jump gets past it; a flat one catches on shelves in a climb.
        var isClimbing =
            CurrentMoveState == MoveState.Climb
            || (CurrentMoveState == MoveState.WalkOrClimb && velocity.Y > SlowestClimb);
        // On stairs it would catch on the seams of the wall beside them.
        bodyCollider.HasFlatTop =
            !_isFollowing && (CurrentMoveState == MoveState.Walk || (!isClimbing && bodyCollider.HasFlatTop));
    }

    private void Push(Vector3 impulse) => rigidbody.AddForce(impulse, ForceMode.Impulse);
}
