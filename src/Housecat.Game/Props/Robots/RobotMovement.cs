/*
 * Pushes a tracked robot toward a point on the ground plane with repeated pulses of force or
 * torque. OnFrame applies the requested mode and picks the target, while the Drive routine,
 * started in OnStart, checks distance and heading and gives the pulses. Each pulse goes through
 * Glide, which makes the tracks slippery and sets the time at which OnFrame makes them grip again.
 * Both sides share MoveTergetPosition: Drive resets it to zero on arrival, and that is the cue for
 * a patrol to pick its next point.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Robots;

/// <summary>
/// Drives a tracked body to a target in short pulses, gliding while it is pushed and gripping afterwards.
/// </summary>
public sealed class RobotMovement : Behaviour
{
    /// <summary>Metres.</summary>
    private const float Arrival = 0.8f;

    /// <summary>Degrees off its heading beyond which it turns on the spot.</summary>
    private const float StraightEnough = 10f;
    /// <summary>
    /// Shorter than GlideTime, so that each pulse renews the glide before it ends and the tracks
    /// grip only after the last one.
    /// </summary>
    private const float PulseInterval = 0.05f;
    private const float GlideTime = 0.3f;
    private const float GlideFriction = 0.04f;
    private const float GripFriction = 0.5f;
    private const float TrackSpeedPerSpeed = 10f;

    /// <summary>The zero vector means that there is none.</summary>
    public Vector3 MoveTergetPosition;

    internal Caterpillar _leftCaterpillar;
    internal Caterpillar _rightCaterpillar;
    internal PhysicsMaterial _caterpillarPhysicMaterial;
    internal Collider[] _caterpillarColliders = [];
    internal List<Transform> _patrolTargets = [];

    /// <summary>The scene's cat, unless it is set.</summary>
    internal Transform? _playerTransform;
    internal Transform? _testTargetTransform;

    /// <summary>Newtons in one pulse.</summary>
    internal float _moveSpeed;

    /// <summary>Newton metres in one pulse.</summary>
    internal float _rotationSpeed;

    private readonly LoopingSound _moveLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Speedometer _speedometer;
    private Rigidbody _rigidbody;
    private MovementType _targetMovementType;
    private int _nextMoveTargetIndex;
    /// <summary>
    /// Infinity means that no grip is due, so OnFrame stops at its time check.
    /// </summary>
    private float _gripsAt = float.PositiveInfinity;

    public bool IsMoving { get; private set; }
    public MovementType CurrentMovementType { get; private set; }

    /// <summary>
    /// Height is dropped, so a target overhead counts as reached once the robot stands under it.
    /// </summary>
    private Vector3 ToTarget => (MoveTergetPosition - Transform.Position).WithY(0f);

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void SetMovementType(MovementType type) => _targetMovementType = type;

    [Uncalled]
    public void SetTargetPosition() => MoveTergetPosition = _testTargetTransform?.Position ?? Vector3.Zero;

    /// <summary>Whether the target lies to the right.</summary>
    public bool GetTurnDirection() => Vector3.Cross(Transform.Forward, ToTarget).Y > 0f;

    public void AddMoveForce(float moveSpeed)
    {
        _rigidbody.AddForce(Transform.Forward * moveSpeed);
        Glide(isLeftForward: true, isRightForward: true, _speedometer.WorldLinearSpeed * TrackSpeedPerSpeed);
    }

    public void AddTurnForce(bool isTurnDirectionRight, float rotationSpeed)
    {
        _rigidbody.AddTorque((isTurnDirectionRight ? Vector3.Up : Vector3.Down) * rotationSpeed);
        // The tracks run against each other: on a right turn the left one goes forward and the
        // right one does not.
        Glide(isTurnDirectionRight, !isTurnDirectionRight, _speedometer.WorldAngularSpeed);
    }

    /// <summary>A paw may leave the tracks with a copy of their material, which the drive could not change.</summary>
    public void RetuneColliders(SurfaceDetector paw, SurfaceMarker marker)
    {
        foreach (var collider in _caterpillarColliders)
            collider.Material = _caterpillarPhysicMaterial;
    }

    protected override void OnWake() => (_speedometer, _rigidbody) = (Require<Speedometer>(), Require<Rigidbody>());

    protected override void OnStart()
    {
        _playerTransform ??= Scene.Find<PlayerMovement>()?.Transform;
        StartRoutine(Drive());
    }

    protected override void OnDisable() => _moveLoop.FadeOut();

    protected override void OnFrame()
    {
        // Only the change to DontMove clears the target. One set later in that mode is still
        // driven to, since Drive looks at the target and not at the mode.
        if (CurrentMovementType != _targetMovementType && _targetMovementType == MovementType.DontMove)
            MoveTergetPosition = Vector3.Zero;
        CurrentMovementType = _targetMovementType;
        ChooseTarget();

        if (Time.Now < _gripsAt)
            return;
        // Disarms the timer, so that the grip is set once after a glide and not on every frame.
        _gripsAt = float.PositiveInfinity;
        SetTracks(GripFriction, speed: 0f);
    }

    private void ChooseTarget()
    {
        // The position is copied anew each frame, which also replaces the zero that Drive leaves
        // on arrival.
        if (CurrentMovementType == MovementType.FollowPlayer && _playerTransform is not null)
            MoveTergetPosition = _playerTransform.Position;
        else if (
            CurrentMovementType == MovementType.Patrol
            && MoveTergetPosition == Vector3.Zero
            && _patrolTargets.Count > 0
        )
        {
            // The index moves on before it is used, so three points are visited in the order 1, 2,
            // 0. The remainder wraps it round.
            _nextMoveTargetIndex = (_nextMoveTargetIndex + 1) % _patrolTargets.Count;
            MoveTergetPosition = _patrolTargets[_nextMoveTargetIndex].Position;
        }
    }

    private IEnumerator<Wait> Drive()
    {
        while (true)
        {
            IsMoving = MoveTergetPosition != Vector3.Zero && ToTarget.Length() > Arrival;
            if (IsMoving)
            {
                _moveLoop.Play(_audioEventSystem.PetRobotMoveLoop, Transform);
                // At 25 degrees off, a pulse only turns the robot; at 6 it pushes. The push acts
                // along the robot's own heading, so it has to face the target first.
                if (Vector3.Angle(Transform.Forward, ToTarget) <= StraightEnough)
                    AddMoveForce(_moveSpeed);
                else
                    AddTurnForce(GetTurnDirection(), _rotationSpeed);
            }
            else
            {
                _moveLoop.FadeOut();
                MoveTergetPosition = Vector3.Zero;
            }
            // Pulses come 0.05 seconds and a frame apart, while an idle robot looks for a target
            // again after two frames.
            yield return IsMoving ? Wait.Seconds(PulseInterval) : Wait.Frame;
            yield return Wait.Frame;
        }
    }

    private void Glide(bool isLeftForward, bool isRightForward, float trackSpeed)
    {
        (_leftCaterpillar.IsMoveForward, _rightCaterpillar.IsMoveForward) = (isLeftForward, isRightForward);
        _gripsAt = Time.Now + GlideTime;
        SetTracks(GlideFriction, trackSpeed);
    }

    private void SetTracks(float friction, float speed)
    {
        _caterpillarPhysicMaterial.StaticFriction = _caterpillarPhysicMaterial.DynamicFriction = friction;
        _leftCaterpillar.CurrentRotationSpeed = _rightCaterpillar.CurrentRotationSpeed = speed;
    }
}
