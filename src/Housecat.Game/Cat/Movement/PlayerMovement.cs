using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Controls;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;

namespace Housecat.Game.Cat.Movement;

/// <summary>Moves the cat by setting its body's velocity in every physics step, and turns it with the look input.</summary>
[ExecutionOrder(CatOrder.Movement)]
public sealed partial class PlayerMovement : Behaviour
{
    /// <summary>The pivot that the look input pitches.</summary>
    internal Transform camera;
    internal Rigidbody rigidbody;
    internal PlayerAnimator? _playerAnimator;
    internal GroundChecker groundChecker;
    internal GroundChecker forwardCollideChecker;
    internal GroundChecker backCollideChecker;

    /// <summary>Metres a second at full stick, on walls too.</summary>
    internal float walkSpeed;
    internal float sprintMultiplier = 1f;

    /// <summary>Times the length of a step, a downward force on top of the world's own gravity.</summary>
    internal float gravity = 10f;
    internal float mouseSensitivity = 1f;

    /// <summary>The limit of the pitch, in degrees either way.</summary>
    internal float updownRange;

    private PCInputListener _inputListener;
    private AudioEventSystem _audioEventSystem;
    private GroundChecker[] _groundCheckers = [];
    private RayGroundCheckersContainer _rayGroundCheckersContainer;
    private float horizontalRotation;
    private float verticalRotation;
    private float aspectRatio;

    /// <summary>From, to. <see cref="CurrentMoveState"/> is still the old state.</summary>
    public event Action<MoveState, MoveState>? OnChangeMoveState;

    public bool IsGrounded { get; private set; } = true;

    public bool IsMoving { get; private set; }

    public MoveState CurrentMoveState { get; private set; }

    /// <summary>The velocity in the cat's own frame, without the steering in the air.</summary>
    public Vector3 CurrentMovement { get; private set; }

    public Rigidbody Rigidbody => rigidbody;

    public GroundChecker GroundChecker => groundChecker;

    public GroundChecker ForwardCollideChecker => forwardCollideChecker;

    public GroundChecker BackCollideChecker => backCollideChecker;

    /// <summary>The player's own factor on the look sensitivity.</summary>
    public float MouthSensityFromSettings { get; set; } = 1f;

    /// <summary>What the player's yaw is added to: the only way for other code to turn the cat.</summary>
    public Quaternion StartRotationOffset { get; set; } = Quaternion.Identity;

    /// <summary>Metres a second, in the world: a moving floor carries the cat while it stands on it.</summary>
    public Vector3 GroundVelocity { get; set; }

    /// <summary>There is something before the cat that it can use, so a step forward is no wish to climb.</summary>
    public bool IsReaching { get; set; }

    public bool IsInDirectZone { get; set; }

    public Vector3 DirectInZone { get; set; }

    public Quaternion RotationInZone { get; set; } = Quaternion.Identity;

    /// <summary>The zone that last wrote the three values above, and alone may clear them.</summary>
    internal MoveDirectionZone? Zone { get; set; }

    private Vector2 DegreesPerLookInput => new Vector2(aspectRatio, 1f) * (mouseSensitivity * Time.DeltaTime);

    public void Construct(PCInputListener inputListener, AudioEventSystem audioEventSystem)
    {
        _inputListener = inputListener;
        _audioEventSystem = audioEventSystem;
    }

    /// <summary>The drag of the look pad that turns the view so far in this frame, at the default setting.</summary>
    public Vector2 DragToTurn(Vector2 degrees) =>
        Time.DeltaTime > 0f ? degrees / (DegreesPerLookInput * PCInputListener.LookPerScreen) : Vector2.Zero;

    /// <summary>Degrees by which the head is bent down.</summary>
    public float HeadTilt
    {
        get => verticalRotation;
        set => verticalRotation = value;
    }

    /// <summary>Forgets how far the player has turned, so that the cat looks level along its start rotation.</summary>
    public void LookAhead() => horizontalRotation = verticalRotation = 0f;

    /// <summary>Draws the view that share of the way to a point. The player's own turns still count.</summary>
    public void LookTowards(Vector3 point, float share)
    {
        var way = StartRotationOffset.Inverted * (point - camera.Position);
        var yaw = MathF.Atan2(way.X, way.Z) * Scalar.RadToDeg;
        var pitch = -MathF.Atan2(way.Y, way.XZ.Length()) * Scalar.RadToDeg;
        horizontalRotation += Scalar.DeltaAngle(horizontalRotation, yaw) * share;
        verticalRotation += (pitch - verticalRotation) * share;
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
        _playerAnimator?.Enabled = false;
    }

    protected override void OnStart() => StartRoutine(SampleFalls());

    protected override void OnFrame()
    {
        CountDown(ref currentChangeMoveStateDelay);
        CountDown(ref currentUndetectGroundDelay);
        CountDown(ref currentJumpDelay);
        CountDown(ref currentClimbToFreeDuration);
        Turn();
    }

    private void CountDown(ref float seconds) => seconds = MathF.Max(0f, seconds - Time.DeltaTime);

    private void Turn()
    {
        var turn = _inputListener.LookInput * DegreesPerLookInput * MouthSensityFromSettings;
        horizontalRotation += turn.X;
        verticalRotation = Scalar.Clamp(verticalRotation - turn.Y, -updownRange, updownRange);
        Transform.Rotation = StartRotationOffset * Quaternion.Euler(0f, horizontalRotation, 0f);
        camera.LocalRotation = Quaternion.Euler(verticalRotation, 0f, 0f);
    }
}
