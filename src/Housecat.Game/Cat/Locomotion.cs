using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.BodyRig.Hands;
using Housecat.Game.Cat.BodyRig.States;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Cat;

/// <summary>The cat's body as the rest of the game sees it. It runs the rig's states, but does not move the body itself.</summary>
public sealed class Locomotion : Behaviour
{
    internal PlayerMovement _playerMovement;

    /// <summary>They run in this order, so a state sees this step's flag of those before it and the last step's of the rest.</summary>
    internal LocomotionState[] states;
    internal Vector3 gravity = new(0f, -2.4525f, 0f);
    internal LocomotionRig locomotionRig;
    internal Rigidbody rigidbody;
    internal CapsuleCollider bodyCollider;
    internal CapsuleCollider bellyCollider;
    internal Speedometer speedometer;

    private readonly Dictionary<Type, LocomotionState> _typedStates = [];
    private readonly List<MoveData> _currentMoveData = new(2);
    private readonly List<LocomotionState> _exitedStates = [];

    /// <summary>A collision of the body begins.</summary>
    public event Action<Collision>? OnCollision;

    public LocomotionRig Rig => locomotionRig;

    public Rigidbody Rigidbody => rigidbody;

    public CapsuleCollider BodyCollider => bodyCollider;

    public CapsuleCollider BellyCollider => bellyCollider;

    public Speedometer Speedometer => speedometer;

    public bool IsActive { get; set; } = true;

    public bool IsGrounded { get; set; }

    public bool IsMoving { get; set; }

    /// <summary>Up a wall, whatever the paws do.</summary>
    public bool IsClimbing { get; private set; }

    public Vector3 DefaultGravity { get; private set; }

    /// <summary>Scales the hands' triggers.</summary>
    public float HandsRadiusMultiplier { get; set; } = 1f;

    /// <summary>Nothing in the game writes it, so the rig's own climbing never starts.</summary>
    public Vector3 BodyForwardDirection { get; set; }

    /// <summary>Nothing in the game writes it.</summary>
    public Vector3 GroundPoint { get; set; }

    /// <summary>When paws pushed the body off, while it is in the air. Only a headset's paws do.</summary>
    public float? JumpedAt { get; internal set; }

    public float ScaleFactor => 2f / Transform.LossyScale.Y;

    public float ScaledColliderHeight => bodyCollider.Height / ScaleFactor;

    public Vector3 ColliderPosition => Transform.TransformPoint(bellyCollider.Centre);

    /// <summary>The state of exactly that class.</summary>
    public T? GetState<T>()
        where T : LocomotionState => (T?)_typedStates.GetValueOrDefault(typeof(T));

    public void SetLocomotionActivity(bool active) => IsActive = active;

    /// <summary>Has no effect: the movement sets the velocity outright, so the body keeps its drag.</summary>
    public void SetDrag(float newDrag) { }

    /// <inheritdoc cref="SetDrag"/>
    public void RestoreDrag() { }

    protected override void OnWake()
    {
        foreach (var state in states)
            _typedStates.Add(state.GetType(), state);
        foreach (var state in states)
            state.Initialize(this);
        Rig.LeftHand.OnHandMove += RecordMoveData;
        Rig.RightHand.OnHandMove += RecordMoveData;
        DefaultGravity = gravity;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsActive)
            return;
        IsGrounded = _playerMovement.IsGrounded;
        IsMoving = _playerMovement.IsMoving;
        IsClimbing = _playerMovement.CurrentMoveState == MoveState.Climb;
        UpdateStates();
    }

    protected override void OnCollisionEnter(Collision collision) => OnCollision?.Invoke(collision);

    private void RecordMoveData(MoveData sample)
    {
        if (IsActive && Enabled)
            _currentMoveData.Add(sample);
    }

    private void UpdateStates()
    {
        _exitedStates.Clear();
        foreach (var state in states)
        {
            var wasActive = state.IsCanEnterOrActive;
            if (!state.UpdateLocomotionState(_currentMoveData) && wasActive)
                _exitedStates.Add(state);
        }

        _currentMoveData.Clear();
        foreach (var state in _exitedStates)
            state.OnExit();
    }
}
