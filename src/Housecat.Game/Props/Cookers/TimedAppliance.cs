/*
 * Keeps the time left in step with the knob that sets it. A turn of the knob sets both the state
 * and the timer and calls OnTimeChanged, while a subclass calls RunDown in each frame in which
 * time should pass and refreshes its own display after it. Overrides of OnEnable and OnDisable
 * must call the base, or the knob is not heard.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Cookers;

/// <summary>An appliance with a clockwork knob, which turns back a notch at a time as the time runs down.</summary>
public abstract class TimedAppliance : Behaviour, IDeactivationBlocker
{
    internal RotationController _timerController;

    /// <summary>Seconds for each notch.</summary>
    [SetByContent]
    internal float _timeStep = 1f;

    [Inject]
    protected AudioEventSystem _audioEventSystem;

    /// <summary>Seconds left.</summary>
    protected float _timer;

    private int _currentTimerState;

    public bool IsTimeSet => _currentTimerState >= 1;

    public abstract bool IsCanBeDeactivated();

    protected void RunDown()
    {
        _timer -= Time.DeltaTime;
        // With a step of 1 and the knob at 3, the knob goes to 2 once the timer is at 2 or less.
        // At state 1 the limit is 0, and from state 0 it is moved no further.
        if (IsTimeSet && _timer <= _timeStep * (_currentTimerState - 1))
            _timerController.ChangeStateController(_currentTimerState - 1);
    }

    protected void Play(SoundEvent sound) => _audioEventSystem.PlayOnObject(sound, SceneObject);

    protected abstract void OnTimeChanged();

    protected override void OnEnable() => _timerController.OnStateChanged += RotationControllerHandler;

    protected override void OnDisable() => _timerController.OnStateChanged -= RotationControllerHandler;

    private void RotationControllerHandler(PhysicController knob, int state, float linearSpeed, float angularSpeed)
    {
        _currentTimerState = state;
        // Time is counted from whole notches, so turning the knob drops what was left of a notch
        // partly used.
        _timer = _timeStep * Math.Max(state, 0);
        Play(_audioEventSystem.WoodStickTake);
        OnTimeChanged();
    }
}
