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
/// Moves the cat by setting its body's velocity in every physics step, and turns it with the look input. The cat goes
/// where the player sends it: what <see cref="Choose"/> says is what it does, but for what its <see cref="Footing"/>
/// needs.
/// </summary>
[ExecutionOrder(CatFrame.Movement)]
public sealed partial class PlayerMovement : Behaviour
{
    /// <summary>In metres a second, squared.</summary>
    private const float LeastSquaredSpeed = 0.001f;

    /// <summary>Metres a second into a wall that the cat hangs on.</summary>
    private const float Press = 0.3f;

    /// <summary>So that a wall which the cat has just left does not catch it again.</summary>
    private const float ReachInFlight = 0.8f;

    private Flight _flight;
    private Footing _footing;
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
        currentJumpDelay = jumpDelay;
    }

    protected override void OnPhysicsStep()
    {
        foreach (var checker in _groundCheckers)
            checker.ForceUpdate();
        IsGrounded = groundChecker.IsColliding;
        if (_flight.HasBumped)
            Bump();
        _flight.Feel();
        _footing.Feel();
        rigidbody.AddForce(Vector3.Down * (gravity * Time.DeltaTime * currentGravityMulOnJump));

        var haste = _inputListener.SprintInput > 0f ? sprintMultiplier : 1f;
        var (state, movement, steering) = Choose(Stick * (walkSpeed * haste));
        var (before, velocity) = (CurrentMoveState, Go(state, movement, steering));
        if (state != before)
            velocity = ChangeState(state, velocity);
        _playerAnimator?.UpdateMovementSpeed(movement);

        _bodyShape.Adapt(velocity, _footing.IsFollowing);
        rigidbody.Velocity = _footing.Keep(velocity, before, isAtWall: _rayGroundCheckersContainer.IsAnyChecked);
        _flight.Rise = rigidbody.Velocity.Y;
    }

    protected override void OnFrame()
    {
        var seconds = Time.DeltaTime;
        currentChangeMoveStateDelay -= seconds;
        currentUndetectGroundDelay -= seconds;
        currentJumpDelay -= seconds;
        currentClimbToFreeDuration -= seconds;
        View.Turn(_inputListener.LookInput);
    }

    protected override void OnWake()
    {
        _groundCheckers = GetAllInChildren<GroundChecker>();
        _rayGroundCheckersContainer = GetInChildren<RayGroundCheckersContainer>()!;
        View = new(this, aspectRatio: Math.Max(1, Graphics.ScreenWidth / Math.Max(1, Graphics.ScreenHeight)));
        _flight = new(this);
        _footing = new(this, new(Physics, _bodyCollider, groundChecker.checkMask));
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
        _bodyCollider.Material = _grippy;
        _playerAnimator?.Enabled = false;
    }

    protected override void OnStart() => StartRoutine(_flight.SampleFalls());

    /// <summary>What it does next, its velocity in its own frame, and how it steers in the air.</summary>
    /// <param name="input">To the right and forward, in metres a second.</param>
    private (MoveState State, Vector3 Movement, Vector3 Steering) Choose(Vector2 input)
    {
        var rise = rigidbody.Velocity.Y;
        var (walk, climb, steering) = (input.ToXZ(rise), input.WithZ(0f), input.ToXZ() * freeStateInputInfluence);
        if (IsInDirectZone)
            return (MoveState.Walk, AlongZone(input.WithZ(Press)), default);
        return (IsGrounded, forwardCollideChecker.IsColliding) switch
        {
            (true, false) => (MoveState.Walk, walk, default),
            (true, true) when !_rayGroundCheckersContainer.IsAnyChecked => (MoveState.WalkOrClimb, walk, default),
            (true, true) when input.Y >= 0f => (MoveState.WalkOrClimb, climb, default),
            (true, true) => (MoveState.WalkOrClimb, input.ToXZ(CurrentMovement.Y), default),
            (false, true) when currentClimbToFreeDuration <= 0f => (
                MoveState.Climb,
                climb + IntoWall() * Press,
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

    private Vector3 ChangeState(MoveState target, Vector3 velocity)
    {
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
                Push((Vector3.Up + Transform.Forward) * changeClimbToWalkStateForce);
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

    /// <summary>However the cat faces it: a press aslant would take it off the side of a curtain.</summary>
    private Vector3 IntoWall()
    {
        var normal = _rayGroundCheckersContainer.CalculateAvarageNormal().WithY(0f);
        return normal == Vector3.Zero ? Vector3.Forward : Transform.InverseTransformDirection(-normal).Normalized;
    }

    /// <summary>Without the last step's sideways steering, which would else pile up and fling the cat off.</summary>
    private Vector3 CarriedAlongWall() =>
        Transform.InverseTransformDirection(rigidbody.Velocity) - Vector3.Right * currentFreeStateInfluenceMovement.X;

    /// <summary>A jump that ends against the underside of a table would else only seem to fail.</summary>
    private void Bump()
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.JumpLanding, SceneObject);
        _playerAnimator?.Bump();
    }
}
