/*
 * Holds the looking state and the points that go with it, which the per-frame update reads to move
 * the solver's target. Callers choose a state through the setters; a targeted look follows a
 * transform or a fixed point until it is freed or another state is set. Setters that change the
 * aim also copy the current raw target into _previousRawTarget, so that the blend starts from
 * there.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Anatomy.Gaze;

/// <summary>
/// Decides where an actor looks: about itself, along its path, in passing at something, or squarely at it.
/// </summary>
public sealed partial class LookingIK : Behaviour
{
    internal LookAtSolver lookAtIK;

    /// <summary>Metres from the head at which the solver's target is kept.</summary>
    internal float maxProjectionDistance = 2;

    internal IdleEyeSettings regularIdleEyeSettings = new();
    internal IdleEyeSettings runningIdleEyeSettings = new();

    // Rates, per second.
    internal float settingsInterpolationSpeed = 8;
    internal float lookTargetChangeSpeed = 8;
    internal float masterLookingSpeed = 5;
    internal float masterLookingSpeedOnTargetedLook = 8;

    private ActorRagdoll _ragdoll;
    private ActorMover _mover;
    /// <summary>
    /// Null until the first LookAtPath, and the regular settings apply until then.
    /// </summary>
    private IdleEyeSettings? _eyeSettings;
    private Transform _mainTarget;
    private Vector3 _eyeTarget;
    private Vector3 _lookTarget;
    private Vector3 _rawLookAtPosition;
    private Vector3 _lookOffset;
    private Vector3 _glanceTarget;
    private Vector3 _previousRawTarget;
    private Vector3 _currentRawTarget;
    private float _interpolationPower;

    /// <summary>
    /// The weight that LookAtWeight eases towards, scaled down as the target falls behind.
    /// </summary>
    public float GlobalWeight { get; set; } = 1;

    /// <summary>Looks at full strength even at a target behind.</summary>
    public bool IgnoreLookDirection { get; set; }

    public bool UseTurnerDamper { get; set; }

    public LookingState CurrentLookingState { get; set; }

    /// <summary>
    /// Stored in the solver itself. A value set from outside is only a starting point, as the next
    /// update eases it on.
    /// </summary>
    public float LookAtWeight
    {
        get => lookAtIK.Weight;
        set => lookAtIK.Weight = value;
    }

    public float BodyWeightMultiplier { get; set; } = 1;

    public bool HasTarget => CurrentLookingState == LookingState.TargetedLooking;

    /// <summary>
    /// Null for a look at a fixed point. While set, its position is read again on each frame of a
    /// targeted look.
    /// </summary>
    public Transform? ActiveLookTransform { get; private set; }

    /// <summary>Added to the point that the wandering gaze rests on.</summary>
    public Vector3 GlobalOffset { get; set; }

    public void Construct(ActorRagdoll ragdoll, ActorMover mover) => (_ragdoll, _mover) = (ragdoll, mover);

    public void SetLookAtTarget(Vector3 position) => LookAt(null, position, Vector3.Zero);

    public void SetLookAtTarget(Transform target, Vector3 offset = default) => LookAt(target, target.Position, offset);

    /// <summary>
    /// Wandering resumes from where the solver's target now is, with its own blend back at 0, so
    /// the gaze drifts off the target.
    /// </summary>
    public void FreeLookAtTarget()
    {
        SwitchState(LookingState.IdleLooking);
        ActiveLookTransform = null;
        (_lastForward, _eyeTarget, _eyeInterpolation) = (null, _mainTarget.Position, 0);
    }

    public void LookAtPath(bool isRunning)
    {
        // The choice outlasts this state: later wandering and glancing use the same settings until
        // the next call.
        _eyeSettings = isRunning ? runningIdleEyeSettings : regularIdleEyeSettings;
        SwitchState(LookingState.PathAlignedLooking);
    }

    public void SetOnMoveLookTarget(Vector3 position)
    {
        _glanceTarget = position;
        // Must come before the switch, as it tests the old state. Moving a glance already under
        // way keeps the blend power.
        UpdatePreviousPoint(CurrentLookingState != LookingState.TargetedMovingLooking);
        SwitchState(LookingState.TargetedMovingLooking);
    }

    public void ResetOnMoveLookTarget()
    {
        _glanceTarget = Vector3.Zero;
        UpdatePreviousPoint(!HasTarget);
        if (CurrentLookingState == LookingState.TargetedMovingLooking)
            SwitchState(LookingState.IdleLooking);
    }

    public void SwitchState(LookingState state) => CurrentLookingState = state;

    /// <summary>Starts a new blend from where the actor is looking now.</summary>
    public void UpdatePreviousPoint(bool resetInterpolation)
    {
        _previousRawTarget = _currentRawTarget;
        if (resetInterpolation)
            _interpolationPower = 0;
    }

    protected override void OnWake()
    {
        // Needs the solver and the ragdoll in place. Looking at a target or freeing it reads
        // _mainTarget, so both must wait for this.
        lookAtIK.Target = _mainTarget = new SceneObject("LookingIK-MainTarget", SceneObject).Transform;
        _mainTarget.Position = _eyeTarget = _currentRawTarget = Head + Root.Forward * maxProjectionDistance;
    }

    private void LookAt(Transform? followed, Vector3 position, Vector3 offset)
    {
        (ActiveLookTransform, _rawLookAtPosition, _lookOffset) = (followed, position, offset);
        // The swing starts from the present aim, with the offset already in it, as its goal
        // includes the offset too.
        _lookTarget = _mainTarget.Position + offset;
        // Runs while the old state still stands: a look begun from another state restarts the
        // blend, while a change of target keeps its power.
        ResetOnMoveLookTarget();
        SwitchState(LookingState.TargetedLooking);
    }
}
