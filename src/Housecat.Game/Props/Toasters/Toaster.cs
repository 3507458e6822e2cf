/*
 * Runs one toasting at a time, from a lever press to the moment the inherited timer is used up.
 * The knob sets the time through the base class, the lever starts the Toast routine, and that
 * routine heats the areas, counts down, then throws the bread up and resets the lever. IsToasting
 * and the time of the last end together decide when the appliance may be put to sleep.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;

namespace Housecat.Game.Props.Toasters;

/// <summary>Toasts for as long as its knob says, once its lever is down.</summary>
public sealed class Toaster : TimedAppliance
{
    // Seconds.
    private const float WindUpDelay = 0.1f;
    private const float QuietTimeBeforeSleep = 3f;

    /// <summary>Metres a second. The toast jumps half out of its slot, and falls back.</summary>
    private const float PopSpeed = 1.4f;

    internal ButtonLinear _toasterButton;
    internal HotArea[] _hotAreas = [];
    internal int _timerStateOnStart;

    private readonly LoopingSound _loopTimerSound = new();
    private Routine? _toastingTimerCoroutine;
    /// <summary>
    /// A moment on the scene clock, not a span. It is 0 until a first toasting ends, so sleep is
    /// also refused for the first 3 seconds of the scene. After an end at 20 s, it is allowed once
    /// 23 s have passed.
    /// </summary>
    private float _timeSinceLastToastingEnd;

    [Uncalled]
    public event Action? OnToastingStarted;

    [Uncalled]
    public event Action<float>? OnToastingStopped;

    public bool IsToasting { get; private set; }

    public override bool IsCanBeDeactivated() =>
        !IsToasting && Time.SinceSceneLoad - _timeSinceLastToastingEnd > QuietTimeBeforeSleep;

    protected override void OnTimeChanged() => _toasterButton.IsNeedAwaitUnpress = IsTimeSet;

    protected override void OnStart()
    {
        Array.ForEach(_hotAreas, area => area.DisableArea());
        After(WindUpDelay, () => _timerController.ChangeStateController(_timerStateOnStart));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _toasterButton.OnStateChanged += LinearButtonHandler;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _toasterButton.OnStateChanged -= LinearButtonHandler;
        _loopTimerSound.Stop();
    }

    private void LinearButtonHandler(PhysicController lever, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 1)
            return;
        // The lever sounds even when no time is set; only the toasting is refused.
        Play(_audioEventSystem.ToasterStart);
        if (!IsTimeSet)
            return;
        // A second press replaces the routine under way. Two at once would both call RunDown each
        // frame and use up the time twice as fast.
        _toastingTimerCoroutine?.Stop();
        _toastingTimerCoroutine = StartRoutine(Toast());
    }

    private IEnumerator<Wait> Toast()
    {
        IsToasting = true;
        Array.ForEach(_hotAreas, area => area.EnableArea());
        _loopTimerSound.Play(_audioEventSystem.ToasterRollLoop, _timerController.Transform);
        OnToastingStarted?.Invoke();
        while (_timer > 0f)
        {
            RunDown();
            yield return Wait.Frame;
        }

        IsToasting = false;
        _timeSinceLastToastingEnd = Time.SinceSceneLoad;
        _toasterButton.ResetStateController();
        // The food is looked up while the areas are still enabled. VelocityChange ignores mass, so
        // thick and thin slices leave alike: 1.4 m/s carries them about 0.1 m up under normal
        // gravity.
        foreach (var toast in _hotAreas.SelectMany(static area => area.FoodInArea))
            toast.GetInParent<Rigidbody>()?.AddForce(Vector3.Up * PopSpeed, ForceMode.VelocityChange);
        Array.ForEach(_hotAreas, area => area.DisableArea());
        Play(_audioEventSystem.ToasterEnd);
        _loopTimerSound.Stop();
        // The loop has ended by now, so the value handed on is what was left of the timer, zero or
        // a little below, not the time toasted.
        OnToastingStopped?.Invoke(_timer);
    }
}
