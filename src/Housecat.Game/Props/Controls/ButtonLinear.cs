/*
 * Slides a button along its joint's Y axis and turns the depth it reaches into state 1 or 0. Poll
 * compares the joint position with _stepPressDepth, so a paw's push and SetButtonPress are
 * detected the same way. Code works the button through the drive's upper limit: 0 lets it rise,
 * -_fullPressDepth holds it at the bottom. OnWake sets the lower limit and threshold that all this
 * relies on.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Controls;

/// <summary>A spring button that sinks along its own Y axis.</summary>
public sealed class ButtonLinear : SpringButton
{
    private const float PressSeconds = 0.1f;
    /// <summary>
    /// Longer than PressSeconds, so the press tween has had its time before the button lets itself
    /// go.
    /// </summary>
    private const float SelfReleaseSeconds = 0.11f;
    private const float ShortenedThresholdShare = 0.9f;

    /// <summary>Metres.</summary>
    internal float _fullPressDepth;

    /// <summary>No press counts before the scene is <see cref="delayDuration"/> seconds old.</summary>
    public bool UseDelayedDetecting;
    internal float delayDuration;

    /// <summary>A press latches it until code releases it.</summary>
    public bool IsNeedAwaitUnpress;

    /// <summary>A press from code is released by itself.</summary>
    public bool IsMustBeUnpressed;

    private float _stepPressDepth;
    private Tween? _pressTween;

    public event Action? OnButtonHovered;
    public event Action? OnButtonUnhovered;

    protected override bool Latches => base.Latches || IsNeedAwaitUnpress;

    private ArticulationDrive Drive
    {
        get => _articulationBody.YDrive;
        set => _articulationBody.YDrive = value;
    }

    public override void SetButtonPress()
    {
        var drive = Drive with { Stiffness = _pressSpringForce };
        _pressTween?.Kill();
        // Each step writes back the whole drive captured above, so a tween still running would
        // undo a limit set elsewhere. That is why a release kills it first.
        _pressTween = Tweens
            .Value(drive.UpperLimit, -_fullPressDepth, PressSeconds, limit => Drive = drive with { UpperLimit = limit })
            .For(this);
        if (IsMustBeUnpressed)
            After(SelfReleaseSeconds, SetButtonRelease);
    }

    public override void SetButtonRelease()
    {
        _pressTween?.Kill();
        Drive = Drive with { UpperLimit = 0f, Stiffness = _releaseSpringForce };
    }

    public void SetButtonReleaseWithCompletion()
    {
        _pressTween?.Complete();
        SetButtonRelease();
    }

    /// <summary>Shortens the travel to that share of the whole, from the top.</summary>
    public void ReducePressDepthBy(float times)
    {
        Drive = Drive with { UpperLimit = Drive.UpperLimit - _fullPressDepth * (1f - times) };
        // The middle of the remaining travel, brought 10% nearer the top. With a depth of 0.01 and
        // times 0.6, the upper limit goes from 0 to -0.004, the middle lies 0.007 down, and the
        // threshold becomes 0.0063.
        _stepPressDepth = (_fullPressDepth - (Drive.UpperLimit - Drive.LowerLimit) / 2f) * ShortenedThresholdShare;
    }

    [Uncalled]
    public void SetButtonHover() => OnButtonHovered?.Invoke();

    [Uncalled]
    public void SetButtonUnhover() => OnButtonUnhovered?.Invoke();

    /// <summary>
    /// Also called by another button of the group when that one is pressed. IsPressed then stays
    /// true until Poll sees this button rise, which reports state 0 a second time.
    /// </summary>
    public override void ResetStateController()
    {
        Drive = Drive with { UpperLimit = 0f, Stiffness = _pressSpringForce };
        StampChange();
        base.ResetStateController();
    }

    /// <summary>
    /// Both limits now meet at the bottom, so the button stays down without a spring until a
    /// release or reset raises the upper one.
    /// </summary>
    protected override void Latch() => Drive = Drive with { UpperLimit = -_fullPressDepth, Stiffness = 0f };

    protected override void SetStiffness(float stiffness) => Drive = Drive with { Stiffness = stiffness };

    protected override void OnWake()
    {
        base.OnWake();
        if (!_articulationBody.HasJoint())
            return;

        Drive = Drive with { LowerLimit = -_fullPressDepth, Stiffness = _pressSpringForce };
        _stepPressDepth = _fullPressDepth / 2f;
        _articulationBody.UsesGravity = false;
        _articulationBody.AnchorRotation = Quaternion.Identity;
        _articulationBody.JointType = ArticulationJointType.Prismatic;
        _articulationBody.XMotion = AxisMotion.Locked;
        _articulationBody.YMotion = AxisMotion.Limited;
        _articulationBody.ZMotion = AxisMotion.Locked;
    }

    protected override void Poll()
    {
        if (!_articulationBody.Enabled || (UseDelayedDetecting && Time.SinceSceneLoad < delayDuration))
            return;

        var position = _articulationBody.JointPosition;
        if (position.Count == 0)
            return;

        if (!IsPressed && position[0] < -_stepPressDepth)
        {
            IsPressed = true;
            ChangeStateController(1);
            StampChange();
        }
        else if (IsPressed && position[0] > -_stepPressDepth)
        {
            IsPressed = false;
            ResetStateController();
        }
    }
}
