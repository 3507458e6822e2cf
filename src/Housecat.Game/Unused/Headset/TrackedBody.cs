using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>What the paws of a headset drive: it hands their contacts to the states that they set off.</summary>
public sealed class TrackedBody : Behaviour
{
    /// <summary>
    /// They run in this order, so a state sees this step's flag of those before it and the last step's of the rest.
    /// </summary>
    internal LocomotionState[] _states;
    internal Vector3 _gravity = new(0f, -2.4525f, 0f);
    internal TrackedRig _trackedRig;
    internal Locomotion _locomotion;

    private readonly Dictionary<Type, LocomotionState> _typedStates = [];
    private readonly List<MoveData> _currentMoveData = new(2);
    private readonly List<LocomotionState> _exitedStates = [];
    private WalkInteractSelector? _selector;
    private CatDeathAnimator _catDeathAnimator;

    /// <summary>A collision of the body begins.</summary>
    public event Action<Collision>? OnCollision;

    public TrackedRig Rig => _trackedRig;

    public Rigidbody Rigidbody => _locomotion.Rigidbody;

    public CapsuleCollider BodyCollider => _locomotion.BodyCollider;

    public CapsuleCollider BellyCollider => _trackedRig.BellyCollider;

    public bool IsGrounded => _locomotion.IsGrounded;

    public bool IsClimbing => _locomotion.IsClimbing;

    public Vector3 DefaultGravity { get; private set; }

    /// <summary>Scales the hands' triggers.</summary>
    public float HandsRadiusMultiplier { get; set; } = 1f;

    /// <summary>While nothing writes it, no wall counts as faced.</summary>
    public Vector3 BodyForwardDirection { get; set; }

    public Vector3 GroundPoint { get; set; }

    /// <summary>When paws pushed the body off, while it is in the air.</summary>
    public float? JumpedAt { get; internal set; }

    public float ScaleFactor => 2f / Transform.LossyScale.Y;

    public float ScaledColliderHeight => BodyCollider.Height / ScaleFactor;

    public Vector3 ColliderPosition => Transform.TransformPoint(BellyCollider.Centre);

    public void Construct(CatDeathAnimator catDeathAnimator) => _catDeathAnimator = catDeathAnimator;

    /// <summary>The state of exactly that class.</summary>
    public T? GetState<T>()
        where T : LocomotionState => (T?)_typedStates.GetValueOrDefault(typeof(T));

    /// <summary>Has no effect: the movement sets the velocity outright, so the body keeps its drag.</summary>
    public void SetDrag(float newDrag) { }

    /// <inheritdoc cref="SetDrag"/>
    public void RestoreDrag() { }

    protected override void OnWake()
    {
        foreach (var state in _states)
            _typedStates.Add(state.GetType(), state);
        foreach (var state in _states)
            state.Initialize(this);
        Rig.LeftHand.OnHandMove += RecordMoveData;
        Rig.RightHand.OnHandMove += RecordMoveData;
        DefaultGravity = _gravity;
    }

    protected override void OnStart() => _selector = Scene.Find<WalkInteractSelector>();

    protected override void OnFrame()
    {
        Rig.LeftHand.IsDisabled = IsTakenOut(_locomotion.Rig.LeftPawPoser, _selector?.IsLeftDynamicHovered == true);
        Rig.RightHand.IsDisabled = IsTakenOut(_locomotion.Rig.RightPawPoser, _selector?.IsRightDynamicHovered == true);
    }

    protected override void OnPhysicsStep()
    {
        if (_locomotion.IsActive)
            UpdateStates();
    }

    protected override void OnCollisionEnter(Collision collision) => OnCollision?.Invoke(collision);

    /// <summary>
    /// A paw that grips or hovers over something movable doesn't walk, and no paw of a dead cat does.
    /// </summary>
    private bool IsTakenOut(PawStatePoser paw, bool isHovering) =>
        isHovering
        || paw.CurrentGripAction == GripAction.Pressed
        || _selector?.IsControlDisabled == true
        || _catDeathAnimator.IsDead;

    private void RecordMoveData(MoveData sample)
    {
        if (_locomotion.IsActive && Enabled)
            _currentMoveData.Add(sample);
    }

    private void UpdateStates()
    {
        _exitedStates.Clear();
        foreach (var state in _states)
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
