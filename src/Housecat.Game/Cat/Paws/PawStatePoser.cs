/*
 * Keeps a paw's pose, claws, trigger and grip, and raises events as they are set. Claws and pose
 * together pick the animation: the claws choose a pair of state names, and the pose chooses one of
 * the two. PawControls drives claws, trigger and grip, while Grabber hooks and unhooks things on
 * the claw events. No setter compares with the earlier value, so a repeated call raises its event
 * again.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Paws;

/// <summary>A paw's pose, claws, trigger and grip. It plays the matching state of the animator beside it.</summary>
public sealed class PawStatePoser : Component
{
    public const string IdleState = "PawIdle";
    public const string TouchState = "PawTouch";
    public const string TearState = "PawTear";
    public const string ClawOpenState = "ClawOpen";

    /// <summary>Seconds; the poses are loops a second long.</summary>
    private const float Fade = 0.1f;

    public SurfaceDetector SurfaceDetector;

    [Uncalled]
    public VRController Controller;

    private Animator? _animator;
    private string _idleCurrent = IdleState;
    private string _touchCurrent = TouchState;

    [Uncalled]
    public event Action? OnSetIdle;

    [Uncalled]
    public event Action? OnTouch;
    public event Action? OnClawsOpen;
    public event Action? OnClawsHided;
    public event Action? OnTriggerPressed;
    public event Action? OnTriggerUnpressed;

    public PawPose CurrentPawPose { get; private set; }

    public ClawState CurrentClawState { get; private set; }

    /// <summary>
    /// Needs its initialiser, because the enum's zero value is Pressed.
    /// </summary>
    [Uncalled]
    public TriggerAction CurrentTriggerAction { get; private set; } = TriggerAction.Unpressed;

    public GripAction CurrentGripAction { get; private set; } = GripAction.Unpressed;

    /// <summary>A headset's paw can be a pointer, whose trigger presses buttons.</summary>
    public bool IsPointing { get; internal set; }

    /// <summary>How hard a held tool is squeezed, 0 to 1.</summary>
    public float TriggerValue { get; private set; }

    public void SetPawPoseTouch()
    {
        CurrentPawPose = PawPose.Touch;
        OnTouch?.Invoke();
        Show(_touchCurrent);
    }

    public void SetPawPoseIdle()
    {
        CurrentPawPose = PawPose.Idle;
        OnSetIdle?.Invoke();
        Show(_idleCurrent);
    }

    public void OpenClaw()
    {
        // Set before the event, because Grabber's handler reads it and hooks a touched object only
        // if the claws are Open by then.
        CurrentClawState = ClawState.Open;
        OnClawsOpen?.Invoke();
        UseStates(ClawOpenState, TearState);
    }

    public void CloseClaw()
    {
        CurrentClawState = ClawState.Hided;
        OnClawsHided?.Invoke();
        UseStates(IdleState, TouchState);
    }

    public void StartTriggerAction()
    {
        // Listeners find this at 1 already, but CurrentTriggerAction still at its earlier value.
        TriggerValue = 1f;
        OnTriggerPressed?.Invoke();
        CurrentTriggerAction = TriggerAction.Pressed;
    }

    public void StopTriggerAction()
    {
        TriggerValue = 0f;
        OnTriggerUnpressed?.Invoke();
        CurrentTriggerAction = TriggerAction.Unpressed;
    }

    public void StartGripAction() => CurrentGripAction = GripAction.Pressed;

    public void StopGripAction() => CurrentGripAction = GripAction.Unpressed;

    /// <summary>
    /// Replays the current pose with the new names, so claws that come out during a touch fade from
    /// PawTouch to PawTear at once. This also raises OnTouch or OnSetIdle again, though the pose is
    /// the same.
    /// </summary>
    private void UseStates(string idle, string touch)
    {
        (_idleCurrent, _touchCurrent) = (idle, touch);
        if (CurrentPawPose == PawPose.Touch)
            SetPawPoseTouch();
        else
            SetPawPoseIdle();
    }

    /// <summary>
    /// The animator is looked up on first use. Without one the states and events still work, and
    /// nothing is played.
    /// </summary>
    private void Show(string state) => (_animator ??= Get<Animator>())?.CrossFade(state, Fade);
}
