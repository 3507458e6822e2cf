/*
 * Decides what the robot feels from the ground under it, the paw on it and the time that passes.
 * The checks in OnFrame call the reaction methods, directly or through the robot's own events;
 * React stores the wanted emotion in _targetEmotion and tells _robotMovement how to move, and
 * TryChangeEmotion then shows it. A passing reaction ends by a timer that returns to Neutral.
 * Strokes and food share _loveMeter, which React empties.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Robots;

/// <summary>A pet that hates being lifted, loves being stroked gently, and wishes for food.</summary>
public sealed partial class PetRobot : Behaviour
{
    // Metres.
    private const float GroundReach = 0.07f;
    private const float PettingHeight = 0.28f;
    private const float PettingRadius = 0.13f;

    /// <summary>Metres a second.</summary>
    private const float RoughStroke = 2f;

    // Seconds.
    private const float BedTime = 2f;
    /// <summary>
    /// Long enough for landing to end the anger before the timer does: SetSuspicionReaction then
    /// replaces that timer.
    /// </summary>
    private const float UntilPutDown = 10000f;
    private const float SulkTime = 3f;
    private const float SuspicionTime = 1f;
    private const float LoveTime = 5f;

    internal Transform _groundCheckPoint;
    internal LayerMask _groundLayerMask;

    /// <summary>Kept upright, and played while it is in love.</summary>
    internal ParticleSystem _emotionParticles;
    internal RobotMovement _robotMovement;

    /// <summary>A stroke adds its speed each frame, up to 1.</summary>
    internal float _loveMeterMaxValue;

    private AudioEventSystem _audioEventSystem;
    private SurfaceMarker _surfaceMarker;
    private PetRobotEmotion _targetEmotion;
    private float _loveMeter;
    private Routine? _calmingDown;

    public event Action? OnGrounded;
    public event Action<float>? OnFlying;
    public event Action? OnFeelLove;
    public event Action<PetRobotEmotion>? OnEmotionChanged;

    public bool IsGrounded { get; private set; }
    public PetRobotEmotion CurrentEmotion { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void SetAngryReaction(float time) => ReactFor(time, PetRobotEmotion.Angry, MovementType.DontMove);

    public void SetSuspicionReaction() => ReactFor(SuspicionTime, PetRobotEmotion.Suspicion, MovementType.DontMove);

    public void SetLoveReaction() => ReactFor(LoveTime, PetRobotEmotion.Love, MovementType.FollowPlayer);

    public void SetSleepReaction() => React(PetRobotEmotion.Sleep, MovementType.DontMove);

    public void SetNeutralReaction() => React(PetRobotEmotion.Neutral, MovementType.FollowPlayer);

    protected override void OnWake()
    {
        _surfaceMarker = Require<SurfaceMarker>();
        _surfaceMarker.OnSurfaceRelease += _robotMovement.RetuneColliders;
        OnGrounded += SetSuspicionReaction;
        OnFlying += SetAngryReaction;
        OnFeelLove += SetLoveReaction;
        (_baseHeadRotation, _baseEyesPosition) = (_headTransform.LocalRotation, Eyes.LocalPosition);
    }

    protected override void OnStart()
    {
        HidePopUp();
        StartRoutine(BlinkNowAndThen());
        StartRoutine(LookAboutNowAndThen());
        SetRandomFood(_needFoods, WishCount);
        After(BedTime, SetSleepReaction);
    }

    protected override void OnFrame()
    {
        CheckGround();
        // While another emotion shows, strokes count for nothing and the meter isn't checked, so a
        // meter filled by food waits until Fun is over.
        if (CurrentEmotion is PetRobotEmotion.Neutral or PetRobotEmotion.Sleep)
            CheckFeelLove();
        // Comes before the turn, so that words just shown face the reader in the same frame.
        CheckNearPlayer();
        TurnPopUpToReader();
        // Follows the checks, so that a target they set can show in the same frame.
        TryChangeEmotion();
        _emotionParticles.Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>
    /// The events are raised only when the answer changes. IsGrounded starts false, so the first
    /// contact counts as a landing and brings a second of suspicion. The ray points along the
    /// robot's own down, so lying on its side can count as flying.
    /// </summary>
    private void CheckGround()
    {
        // A cat carries it so low that the floor may still be in reach.
        var isGrounded =
            !_surfaceMarker.IsCarried
            && Physics.Raycast(
                _groundCheckPoint.Position,
                -Transform.Up,
                GroundReach,
                _groundLayerMask,
                QueryTriggers.Ignore
            );
        if (isGrounded && !IsGrounded)
            OnGrounded?.Invoke();
        else if (!isGrounded && IsGrounded)
            OnFlying?.Invoke(UntilPutDown);
        // Stored after the events, so their handlers still read the old value.
        IsGrounded = isGrounded;
    }

    private void CheckFeelLove()
    {
        // The paw that picks it up touches it too, and would talk it out of its anger.
        if (
            _surfaceMarker is { IsCarried: false, FirstTouchedSurfaceDetector: { } paw }
            && Vector3.Distance(paw.Transform.Position, Transform.TransformPoint(Transform.Up * PettingHeight))
                < PettingRadius
        )
            FeelStroke(paw.Speedometer.WorldLinearSpeed);
        // SetLoveReaction, subscribed in OnWake, empties the meter through React, so a full meter
        // fires once.
        if (_loveMeter > _loveMeterMaxValue)
            OnFeelLove?.Invoke();
    }

    /// <summary>
    /// Half a metre a second adds 0.5 to the meter and 1.5 adds 1, but 2.5 is rough: it empties the
    /// meter and brings a sulk.
    /// </summary>
    private void FeelStroke(float speed)
    {
        if (speed > RoughStroke)
        {
            SetAngryReaction(SulkTime);
            return;
        }
        // Once it is woken the target is no longer Sleep, though the emotion shown may still be,
        // so the wake-up sound isn't repeated in the next frames.
        if (CurrentEmotion == PetRobotEmotion.Sleep && _targetEmotion == PetRobotEmotion.Sleep)
        {
            SetNeutralReaction();
            Say(_audioEventSystem.PetRobotWakeUp);
        }
        // Must follow the waking, which sets the meter back to 0.
        _loveMeter += Scalar.Clamp01(speed);
    }

    private void React(PetRobotEmotion emotion, MovementType movement)
    {
        (_loveMeter, _targetEmotion) = (0f, emotion);
        _robotMovement.SetMovementType(movement);
    }

    private void ReactFor(float seconds, PetRobotEmotion emotion, MovementType movement)
    {
        React(emotion, movement);
        // Without this, the timer from a landing would soon end the anger of a robot that is
        // lifted again at once.
        _calmingDown?.Stop();
        _calmingDown = After(seconds, SetNeutralReaction);
    }

    private void Say(SoundEvent sound) => _audioEventSystem.PlayOnObject(sound, SceneObject);
}
