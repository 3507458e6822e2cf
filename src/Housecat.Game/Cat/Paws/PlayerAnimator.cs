/*
 * Drives one animator for the paws and one for the camera from the cat's speed and move state, and
 * dips the camera centre on landings and bumps. Construct must come before OnStart, which
 * subscribes ChangeMoveState to the movement's state changes. UpdateMovementSpeed only stores a
 * target; each late frame eases the current speed towards it and passes the result to the
 * animators. A change to Walk goes through Land to Dip, which Bump calls as well, so landings and
 * bumps share one delay and one tween.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Cat.Paws;

/// <summary>Moves the paws and the camera as the cat walks, climbs, jumps and lands.</summary>
public sealed partial class PlayerAnimator : Behaviour
{
    /// <summary>How quickly the animated speed catches up with the real one, each second.</summary>
    private const float SpeedBlend = 5f;

    /// <summary>
    /// Scales a landing's dip while isGrabbing holds, so 0.1 m becomes 0.07 m. Bumps are not
    /// scaled.
    /// </summary>
    private const float DipWhileHolding = 0.7f;
    private const float TriggerSeconds = 0.1f;

    internal Animator _animator;
    internal Animator _cameraAnimator;

    /// <summary>Dips on landing.</summary>
    internal Transform cameraCenter;

    [SetByContent]
    internal float jumpDownDuration = 0.2f;

    /// <summary>The least seconds between two dips.</summary>
    internal float jumpDownDelay = 0.1f;

    internal Curve cameraJumpDownCurve;

    /// <summary>The smallest and the largest dip, in metres.</summary>
    internal Vector2 minMaxJumpDownCameraOffset;

    /// <summary>The vertical speeds that give those dips.</summary>
    internal Vector2 minMaxJumpDownSpeedInfluence;

    private PlayerMovement _playerMovement;
    private MoveState currentMoveState;
    private Vector3 targetMovementSpeed;
    private Vector3 currentMovementSpeed;
    /// <summary>
    /// Counts down to 0 in OnLateFrame. Dip refuses to start while it is above 0.
    /// </summary>
    private float currentJumpDownDelay;
    private Tween? _dip;

    public void Construct(PlayerMovement playerMovement) => _playerMovement = playerMovement;

    public void UpdateMovementSpeed(Vector3 speed) => targetMovementSpeed = speed;

    public void JumpAnimation()
    {
        Pulse(_cameraAnimator, PawParameters.Jump);
        Pulse(_animator, PawParameters.Jump);
    }

    /// <summary>The head has met something above it.</summary>
    public void Bump() => Dip(minMaxJumpDownCameraOffset.Y);

    public void ResetTrigger(Animator animator, NameHash id) => animator.ResetTrigger(id);

    protected override void OnStart()
    {
        FindGrabber();
        _playerMovement.OnChangeMoveState += ChangeMoveState;
    }

    /// <summary>
    /// Undoes the subscription made in OnStart, so that the movement does not go on calling a
    /// destroyed component.
    /// </summary>
    protected override void OnDestroy() => _playerMovement.OnChangeMoveState -= ChangeMoveState;

    protected override void OnEnable() => _animator.Enabled = _cameraAnimator.Enabled = true;

    protected override void OnDisable() => _animator.Enabled = _cameraAnimator.Enabled = false;

    protected override void OnLateFrame()
    {
        currentJumpDownDelay = MathF.Max(currentJumpDownDelay - Time.DeltaTime, 0f);
        FeedSpeeds();
        BlendRig();
        TrailCameraWithGrabber();
    }

    private void FeedSpeeds()
    {
        // The step is a fixed rate and not a fraction of the gap: at 5 units a second, going from
        // rest to a speed of 2 takes 0.4 s, and the target is not overshot.
        currentMovementSpeed = Vector3.MoveTowards(
            currentMovementSpeed,
            targetMovementSpeed,
            SpeedBlend * Time.DeltaTime
        );
        // In free flight WalkSpeed is not written, so both animators keep the last pace, while
        // Speed is sent as 0 and SideSpeed goes on following the movement.
        var isFlying = currentMoveState == MoveState.Free;
        if (!isFlying)
        {
            // A climbing cat advances along Y and a walking one along Z. The sign is kept here,
            // unlike in Speed, which is a length.
            var pace = currentMoveState == MoveState.Climb ? currentMovementSpeed.Y : currentMovementSpeed.Z;
            _animator.SetFloat(PawParameters.WalkSpeed, pace);
            _cameraAnimator.SetFloat(PawParameters.WalkSpeed, pace);
        }

        _animator.SetFloat(PawParameters.SideSpeed, currentMovementSpeed.X);
        _animator.SetFloat(PawParameters.Speed, isFlying ? 0f : currentMovementSpeed.Length());
    }

    private void ChangeMoveState(MoveState from, MoveState to)
    {
        currentMoveState = to;
        if (to == MoveState.Climb)
            _animator.SetBool(PawParameters.Climb, true);
        else if (to == MoveState.Free)
            _animator.SetBool(PawParameters.Fly, true);
        else if (to == MoveState.Walk)
            Land(_playerMovement.PreviousVelocity.Y);

        // A wall caught in mid-air ends the flight, and a leap off it the climb.
        if (to is MoveState.Climb or MoveState.Free)
            _animator.SetBool(to == MoveState.Climb ? PawParameters.Fly : PawParameters.Climb, false);
    }

    private void Land(float verticalSpeed)
    {
        // Places the speed between the two limits and takes the dip at the same place. With speeds
        // of -2 and -10 and dips of 0.05 and 0.25, landing at -6 gives a hardness of 0.5 and a dip
        // of 0.15.
        var hardness = Scalar.InverseLerp(
            minMaxJumpDownSpeedInfluence.X,
            minMaxJumpDownSpeedInfluence.Y,
            verticalSpeed
        );
        var depth = Scalar.Lerp(minMaxJumpDownCameraOffset.X, minMaxJumpDownCameraOffset.Y, hardness);
        Dip(isGrabbing ? depth * DipWhileHolding : depth);
        // The eased vertical speed is cut at once. Left to fade at SpeedBlend, it would still
        // swell the length sent as Speed after the cat is down.
        currentMovementSpeed.Y = 0f;
        _animator.SetBool(PawParameters.Climb, false);
        _animator.SetBool(PawParameters.Fly, false);
    }

    private void Dip(float depth)
    {
        if (currentJumpDownDelay > 0f)
            return;

        // A dip asked for during the delay is dropped, not queued. With the default times a new
        // dip may start after 0.1 s while the last still has 0.1 s to run, so the old tween is
        // killed first, or both would write the camera centre's position.
        currentJumpDownDelay = jumpDownDelay;
        _dip?.Kill();
        // The drop is measured afresh from the camera animator's position at each step, so the dip
        // follows a moving camera. Completion puts the centre back at its local zero, whatever
        // value the curve ends on.
        _dip = Tweens
            .Progress(
                jumpDownDuration,
                progress =>
                    cameraCenter.Position =
                        _cameraAnimator.Transform.Position
                        + Vector3.Down * depth * cameraJumpDownCurve.Evaluate(progress)
            )
            .OnComplete(() => cameraCenter.LocalPosition = Vector3.Zero)
            .For(this);
    }

    /// <summary>Sets a trigger, and takes it back if no transition has used it in good time.</summary>
    private void Pulse(Animator animator, NameHash trigger)
    {
        animator.SetTrigger(trigger);
        After(TriggerSeconds, () => ResetTrigger(animator, trigger));
    }
}
