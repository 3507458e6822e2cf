/*
 * Keeps the last flags, angle and side it was given and turns them into animator parameters. In a
 * steering step the mover calls SetMovementDirection, SetMovementSpeed and UpdateTargetSpeedTime
 * in that order, as each later call reads what an earlier one stored. BeginMove stands apart: it
 * fades into the first leg state when a motion starts.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;

namespace Housecat.Game.Characters.Anatomy.Walking;

/// <summary>Writes the animator's parameters for walking and turning, and starts the first step.</summary>
public sealed class MovementAnimator : Behaviour
{
    /// <summary>
    /// The parameter and state names must match those in the animator's state machine.
    /// </summary>
    public const string SideParameter = "movementSide";
    public const string DirectionParameter = "movementDirection";
    public const string SpeedParameter = "walkingSpeedType";
    public const string DesiredDirectionParameter = "desiredDirection";
    public const string LeftLegState = "LeftLeg";
    public const string RightLegState = "RightLeg";
    public const string WalkingLayer = "Walking";

    /// <summary>
    /// On a scale where running is 1. It is also the lowest speed type, so neither a turn nor an
    /// override makes a moving actor slower than this.
    /// </summary>
    private const float WalkingSpeed = 0.5f;

    /// <summary>How well the body must face its way to set off, and to reach full speed.</summary>
    private const float LeastAlignment = 0.75f;
    private const float FullAlignment = 0.9f;

    /// <summary>How much less a runner slows for a turn.</summary>
    internal float turningDumperPower = 10;

    /// <summary>
    /// Turns off both the slowing by turning angle and the slowing by alignment.
    /// </summary>
    internal bool _useTurnDumper = true;

    /// <summary>Seconds.</summary>
    internal float _animatorDampTime = 0.1f;

    private ActorAnimator _actorAnimator;
    private MovementFlags _movementFlags;
    private float _speedType = WalkingSpeed;
    private float _movementAngle;
    /// <summary>
    /// The speed before the animator's own damping; keeping it here lets it rise and fall at a
    /// fixed rate.
    /// </summary>
    private float _targetSpeedTime;
    private float _currentSide;

    [Uncalled]
    public bool IsMovementActive { get; private set; }

    public bool IsLeftLegAnimationsPlaying => Animator.CurrentState().IsNamed(LeftLegState);

    public bool IsRightLegAnimationsPlaying => Animator.CurrentState().IsNamed(RightLegState);

    private Animator Animator => _actorAnimator.Animator;

    public void Construct(ActorAnimator actorAnimator) => _actorAnimator = actorAnimator;

    public void SetMovementFlags(MovementFlags flags) => _movementFlags = flags;

    public void SetMovementActivity(bool isActive) => IsMovementActive = isActive;

    public void BeginMove()
    {
        // A step that is playing or fading in must not be restarted, which also makes repeated
        // calls harmless.
        if (IsLeftLegAnimationsPlaying || IsRightLegAnimationsPlaying || Animator.IsInTransition())
            return;
        // Side 0 means that nothing has been steered yet. A turn to the right, side -1, sets off
        // with the left leg.
        if (_currentSide != 0 && Has(MovementFlags.Turning | MovementFlags.NeedToMove))
            _actorAnimator.ChangeTo(
                Animator.Hash(_currentSide < 0 ? LeftLegState : RightLegState),
                SharedAnimatorLayers.Base,
                1,
                ActorAnimator.UsualFade
            );
    }

    public void SetMovementDirection(float angle, float side)
    {
        (_movementAngle, _currentSide) = (angle, side);
        // The side switches at once, while the angle is smoothed over the damping time.
        Animator.SetFloat(SideParameter, side);
        Animator.SetFloat(DirectionParameter, angle, _animatorDampTime, Time.FixedDeltaTime);
    }

    public void SetDesiredDirection(float angle) => Animator.SetFloat(DesiredDirectionParameter, angle);

    public void SetMovementSpeed(bool isRunning, float speedProgress)
    {
        // Up to an angle of 0.5 there is no loss. At 0.75 the factor is 0.5, which brings a runner
        // down to walking speed.
        var straightness = _useTurnDumper ? Scalar.Clamp01((1 - MathF.Abs(_movementAngle)) * 2) : 1;
        _speedType = Scalar.Clamp((isRunning ? 1 : WalkingSpeed) * speedProgress * straightness, WalkingSpeed, 1);
    }

    public void UpdateTargetSpeedTime(Vector3 forward, Vector3 targetDirection, bool useTurningDumper)
    {
        var speed = 1f;
        if (useTurningDumper && _useTurnDumper)
        {
            // An alignment of 0.75 gives 0, 0.825 gives 0.5 and 0.9 gives 1. A runner's value is
            // then multiplied by 10, so it has full speed from about 0.765.
            speed = Scalar.InverseLerp(LeastAlignment, FullAlignment, Vector3.Dot(forward, targetDirection.Normalized));
            if (Has(MovementFlags.Running))
                speed = Scalar.Clamp01(speed * turningDumperPower);
        }

        var (isWalking, isTurning) = (Has(MovementFlags.NeedToMove), Has(MovementFlags.Turning));
        // This is where standing still comes from: without leave to move, without a walk, or
        // during a turn on the spot, the goal is 0.
        speed *= Has(MovementFlags.CanMove) && isWalking && !isTurning ? _speedType : 0;
        // Walking speed is reached from rest in 0.25 seconds and full speed in 0.5. With both
        // flags set the goal is 0 and the rate is halved, so the walk runs out more softly into
        // the turn.
        _targetSpeedTime = Scalar.MoveTowards(
            _targetSpeedTime,
            speed,
            (isWalking && isTurning ? 1 : 2) * Time.FixedDeltaTime
        );
        Animator.SetFloat(SpeedParameter, _targetSpeedTime, _animatorDampTime, Time.FixedDeltaTime);
    }

    /// <summary>Whether a side step the other way is still playing.</summary>
    internal bool IsSteppingAgainst(float side) =>
        side != 0 && Animator.CurrentState().IsNamed(side < 0 ? "Right" : "Left");

    protected override void OnStart()
    {
        // The mover takes the body's pose from the animator's root, so the clips have to move that
        // root.
        Animator.ApplyRootMotion = true;
        SetMovementActivity(true);
    }

    /// <summary>
    /// True for at least one of the flags, unlike the mover's IsContainsMovementFlags, which wants
    /// them all.
    /// </summary>
    private bool Has(MovementFlags anyOf) => (_movementFlags & anyOf) != 0;
}
