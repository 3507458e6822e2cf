using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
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
/// Moves the cat by setting its body's velocity in every physics step, and turns it with the look input. Here is what
/// the cat does, and in which order. Each job has a class of its own, which knows only what is open here and what the
/// <see cref="Whiskers"/> feel, so it can be read without the others.
/// </summary>
[ExecutionOrder(CatFrame.Movement)]
public sealed partial class PlayerMovement : Behaviour
{
    /// <summary>In metres a second, squared.</summary>
    private const float LeastSquaredSpeed = 0.001f;

    /// <summary>
    /// The share of its speed along the wall with which the cat steps off the side of it, onto a sill perhaps.
    /// </summary>
    private const float SidewaysOffWall = 0.25f;

    /// <summary>So that a wall which the cat has just left does not catch it again.</summary>
    private const float ReachInFlight = 0.8f;

    private readonly Progress _progress = new();
    private readonly GapFooting _gapFooting = new();
    private Flight _flight;
    private Jumps _jumps;
    private Perches _perches;
    private RoomToLand _roomToLand;
    private Overhangs _overhangs;
    private Ledges _ledges;
    private Climbing _climbing;
    private ClimbTop _climbTop;
    private DrapeHold _drapeHold;
    private Detours _detours;
    private GroundFollower _ground;
    private BodyShape _bodyShape;

    private PCInputListener _inputListener;
    private AudioEventSystem _audioEventSystem;
    private GroundChecker[] _groundCheckers = [];
    private RayGroundCheckersContainer _rayGroundCheckersContainer;
    private Vector3 currentFreeStateInfluenceMovement;
    private float currentChangeMoveStateDelay;

    /// <summary>From, to. <see cref="CurrentMoveState"/> is still the old state.</summary>
    public event Action<MoveState, MoveState>? OnChangeMoveState;

    public MoveState CurrentMoveState { get; private set; }

    public bool IsGrounded { get; private set; } = true;

    public bool IsMoving { get; private set; }

    /// <summary>The velocity in the cat's own frame, without the steering in the air.</summary>
    public Vector3 CurrentMovement { get; private set; }

    /// <summary>The velocity in flight, kept for a moment after it.</summary>
    public Vector3 LastFlyVelocity => _flight.LastVelocity;

    /// <summary>
    /// Whether that was a leap or a fall of its own. A cat that trots off somebody's shoe, or is knocked away, is in
    /// the air too.
    /// </summary>
    public bool HasLeapt => _flight.HasLeapt;

    /// <summary>The fastest fall since the cat last rose.</summary>
    public Vector3 PreviousVelocity
    {
        get => _flight.FastestFall;
        set => _flight.FastestFall = value;
    }

    public CatView View { get; private set; }

    /// <summary>The player's own factor on the look sensitivity.</summary>
    public float MouthSensityFromSettings { get; set; } = 1f;

    /// <summary>What the player's yaw is added to: the only way for other code to turn the cat for good.</summary>
    public Quaternion StartRotationOffset { get; set; } = Quaternion.Identity;

    /// <summary>There is something before the cat that it can use, so a step forward is no wish to climb.</summary>
    public bool IsReaching { get; set; }

    /// <summary>Whether somebody is after it: then it wants up the shelves, and nothing that lies on them.</summary>
    public Func<bool> IsHunted { get; set; } = static () => false;

    /// <summary>Metres a second, in the world: a moving floor carries the cat while it stands on it.</summary>
    public Vector3 GroundVelocity { get; set; }

    public bool IsInDirectZone { get; set; }

    public Vector3 DirectInZone { get; set; }

    public Quaternion RotationInZone { get; set; } = Quaternion.Identity;

    public Rigidbody Rigidbody => rigidbody;

    public GroundChecker GroundChecker => groundChecker;

    [Uncalled]
    public GroundChecker ForwardCollideChecker => forwardCollideChecker;

    [Uncalled]
    public GroundChecker BackCollideChecker => backCollideChecker;

    /// <summary>The zone that last said that the cat is in one, and alone may say that it has left.</summary>
    internal MoveDirectionZone? Zone { get; set; }

    /// <summary>To the right and forward, as the player holds it.</summary>
    internal Vector2 Stick => _inputListener.MoveInput;

    /// <summary>Metres a second, up.</summary>
    internal float LeapSpeed => jumpForce / rigidbody.Mass;

    internal float Haste => _inputListener.SprintInput > 0f ? sprintMultiplier : 1f;

    /// <inheritdoc cref="Jumps.IsJumping"/>
    internal bool IsJumping => _jumps.IsJumping;

    /// <inheritdoc cref="Jumps.IsLeavingWall"/>
    internal bool IsLeavingWall => _jumps.IsLeavingWall;

    /// <inheritdoc cref="Jumps.IsPushingOff"/>
    internal bool IsPushingOff => _jumps.IsPushingOff;

    public void Construct(PCInputListener inputListener, AudioEventSystem audioEventSystem)
    {
        _inputListener = inputListener;
        _audioEventSystem = audioEventSystem;
    }

    /// <summary>
    /// Sends the cat off at that velocity. A mere push would be lost, as each step sets the speed anew.
    /// </summary>
    public void Throw(Vector3 velocity)
    {
        rigidbody.Velocity = velocity;
        _flight.Thrown = velocity.WithY(0f);
        _jumps.PutOff();
    }

    protected override void OnPhysicsStep()
    {
        Feel();
        rigidbody.AddForce(Vector3.Down * (gravity * Time.DeltaTime * _jumps.CurrentGravityMulOnJump));

        var (state, movement, steering) = Choose(Stick);
        var (before, velocity) = (CurrentMoveState, Go(state, movement, steering));
        if (state != before)
            velocity = ChangeState(state, velocity);
        _playerAnimator?.UpdateMovementSpeed(movement);

        _bodyShape.Adapt(velocity, _ground.IsFollowing);
        _climbTop.Remember(before);
        _ledges.Remember(before, velocity);
        velocity = state switch
        {
            MoveState.Walk => WalkOn(velocity, before),
            MoveState.WalkOrClimb when _climbing.IsUnderSill || !_rayGroundCheckersContainer.IsAnyChecked =>
                _detours.SlipPast(velocity),
            MoveState.Free => FlyOn(velocity),
            _ => velocity,
        };
        rigidbody.Velocity = _drapeHold.SwingRound(velocity);
        _progress.Remember(Transform.Position, rigidbody.Velocity, state == MoveState.Free, Time.DeltaTime);
        _flight.Rise = rigidbody.Velocity.Y;
    }

    protected override void OnFrame()
    {
        currentChangeMoveStateDelay -= Time.DeltaTime;
        _jumps.CountDown(Time.DeltaTime);
        _ledges.CountDown(Time.DeltaTime);
        _gapFooting.CountDown(Time.DeltaTime);
        View.Turn(_inputListener.LookInput);
        _drapeHold.Turn();
    }

    protected override void OnWake()
    {
        _groundCheckers = GetAllInChildren<GroundChecker>();
        _rayGroundCheckersContainer = GetInChildren<RayGroundCheckersContainer>()!;
        View = new(this, aspectRatio: Math.Max(1, Graphics.ScreenWidth / Math.Max(1, Graphics.ScreenHeight)));

        var leapHeight = LeapSpeed * LeapSpeed / (-2f * Physics.Gravity.Y);
        var whiskers = new Whiskers(Physics, bodyCollider, groundChecker.checkMask, leapHeight);
        _flight = new(this, _progress);
        _ledges = new(this, whiskers);
        _perches = new(this, whiskers, _ledges);
        _overhangs = new(this, whiskers, _ledges);
        _roomToLand = new(this, whiskers);
        _jumps = new(this, _flight, _perches, _roomToLand, _overhangs);
        _climbing = new(this, whiskers, _progress, _rayGroundCheckersContainer);
        _climbTop = new(this, whiskers);
        _drapeHold = new(this, whiskers, _progress, _flight);
        _detours = new(this, whiskers, _progress);
        _ground = new(this, whiskers);
        _bodyShape = new(this);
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

    protected override void OnStart() => StartRoutine(_flight.SampleFalls());

    private void Feel()
    {
        foreach (var checker in _groundCheckers)
            checker.ForceUpdate();
        _gapFooting.Feel(Transform.Position, CurrentMoveState == MoveState.Free, Time.DeltaTime);
        IsGrounded = (groundChecker.IsColliding && !LeapsOffLitter()) || _gapFooting.IsFound;
        _progress.Feel(Transform.Position, Time.DeltaTime);
        if (_flight.HasBumped)
        {
            // Else a jump that ends against the underside of a table would only seem to fail.
            _audioEventSystem.PlayOnObject(_audioEventSystem.JumpLanding, SceneObject);
            _playerAnimator?.Bump();
        }
        _flight.Feel();
        _climbing.Feel(Stick.Y);
    }

    /// <summary>A tin that it leaps over is no ground to have landed on.</summary>
    private bool LeapsOffLitter()
    {
        if (!IsPushingOff)
            return false;
        foreach (var thing in groundChecker.Colliders)
            if (!Whiskers.GivesWay(thing.Body))
                return false;
        return true;
    }

    private void Jump()
    {
        if (IsJumping || CurrentMoveState == MoveState.Free)
            return;
        _audioEventSystem.PlayOnObject(_audioEventSystem.JumpStart, SceneObject);
        if (CurrentMoveState != MoveState.Walk)
            _jumps.JumpOffWall();
        else if (IsGrounded || _jumps.MayStillJump)
            StartRoutine(_jumps.JumpOffGround());
    }

    /// <summary>What it does next, its velocity in its own frame, and how it steers in the air.</summary>
    private (MoveState State, Vector3 Movement, Vector3 Steering) Choose(Vector2 stick)
    {
        var rise = rigidbody.Velocity.Y;
        var (input, climb) = (stick * (walkSpeed * Haste), stick * (climbSpeed * Haste));
        var walk = input.ToXZ(rise);
        var steering = input.ToXZ() * freeStateInputInfluence;

        if (IsInDirectZone)
            return (MoveState.Walk, AlongZone(climb.WithZ(Climbing.Press)), default);
        return (IsGrounded, forwardCollideChecker.IsColliding) switch
        {
            (true, false) => (MoveState.Walk, walk, default),
            (true, true) when !_rayGroundCheckersContainer.IsAnyChecked => (MoveState.WalkOrClimb, walk, default),
            (true, true) when input.Y > 0f && _climbing.IsOnlyStepping => (
                MoveState.WalkOrClimb,
                _climbing.StepUp(walk),
                default
            ),
            (true, true) when input.Y > 0f && _climbing.IsUnderSill => (MoveState.WalkOrClimb, walk, default),
            (true, true) when input.Y >= 0f => (MoveState.WalkOrClimb, _climbing.Climb(climb), default),
            (true, true) => (MoveState.WalkOrClimb, input.ToXZ(CurrentMovement.Y), default),
            (false, true) when !_jumps.IsLeavingWall => (
                MoveState.Climb,
                _climbing.Climb(climb) + _climbing.PressOn,
                default
            ),
            (false, true) => (MoveState.Climb, CarriedAlongWall(), steering),
            _ when backCollideChecker.IsColliding => (MoveState.Free, Vector3.Up * rise, default),
            _ => (MoveState.Free, CurrentMovement.WithY(rise), steering),
        };
    }

    /// <summary>The velocity, in the world, with which the cat goes where it wants to.</summary>
    private Vector3 Go(MoveState target, Vector3 movement, Vector3 steering)
    {
        if (target != MoveState.Free && !IsPushingOff)
            _flight.Thrown = Vector3.Zero;
        // Or a cat that was running would run on through what has thrown it back.
        if (_flight.Thrown != Vector3.Zero)
            movement = Vector3.Up * movement.Y;
        (CurrentMovement, currentFreeStateInfluenceMovement) = (movement, steering);
        forwardCollideChecker.RadiusMultiplier = target == MoveState.Free ? ReachInFlight : 1f;
        var velocity = _flight.FollowView() * (movement + steering) + _flight.Thrown;
        IsMoving = velocity.LengthSquared() > LeastSquaredSpeed;
        return IsGrounded ? velocity + GroundVelocity : velocity;
    }

    /// <summary>Each of these changes what those before it have made of the velocity.</summary>
    private Vector3 WalkOn(Vector3 velocity, MoveState before)
    {
        velocity = _ledges.PullOnto(velocity, before);
        velocity = _detours.SlipPast(velocity);
        velocity = _ground.Follow(velocity, before, _ledges.IsPulling);
        velocity = _ground.StepOnto(velocity);
        velocity = _climbTop.Stay(velocity);
        velocity = _ledges.Steady(velocity);
        return _overhangs.SwingOut(velocity);
    }

    /// <inheritdoc cref="WalkOn"/>
    private Vector3 FlyOn(Vector3 velocity)
    {
        velocity = _ground.Leave(velocity, isLaunched: IsPushingOff || _flight.Thrown != Vector3.Zero);
        velocity = _ledges.Grab(velocity);
        velocity = _ledges.KeepTo(velocity);
        velocity = _climbTop.Stay(velocity);
        velocity = _flight.LeapOver(velocity);
        velocity = _perches.ComeDown(velocity);
        velocity = _overhangs.SwingOut(velocity);
        return _roomToLand.Steer(velocity);
    }

    private Vector3 ChangeState(MoveState target, Vector3 velocity)
    {
        // The next flight may be the pull over the top of a ladder, and where this one was to go would hold it back.
        if (target == MoveState.Climb || (CurrentMoveState == MoveState.Free && !IsPushingOff))
        {
            _perches.Forget();
            _roomToLand.Forget();
            _overhangs.Forget();
        }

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
            _jumps.NoteTakeOff();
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

    private Vector3 AlongZone(Vector3 climb)
    {
        var turned = Quaternion.LookRotation(DirectInZone) * Transform.Rotation * climb;
        var facing = Vector3.Dot(DirectInZone, Transform.Forward);
        return turned * new Vector3(facing, facing, 1f);
    }

    /// <summary>Without the last step's sideways steering, which would else pile up and fling the cat off.</summary>
    private Vector3 CarriedAlongWall() =>
        Transform.InverseTransformDirection(rigidbody.Velocity) - Vector3.Right * currentFreeStateInfluenceMovement.X;

    private void PullOverTop()
    {
        _jumps.PullOverTop();
        if (!_jumps.IsLeavingWall)
            CurrentMovement = CurrentMovement with { X = CurrentMovement.X * SidewaysOffWall };
    }
}
