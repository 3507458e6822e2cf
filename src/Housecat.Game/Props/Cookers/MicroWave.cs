/*
 * Runs a microwave oven from three inputs: the knob in TimedAppliance sets the time, one button
 * moves the door and another starts Cook. Cook is a routine that winds the time down and turns the
 * plate frame by frame, and it idles while the door is open. OnFrame compares the door, the time
 * and IsCooking with IsLampOn and calls SetHeating when they disagree, so heat, glow and ticking
 * follow the state and need no call from the handlers. The hum is kept apart: Cook starts and ends
 * it, and the door handlers break it off and resume it.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Props.Cookers;

/// <summary>Heats while its time runs down and its door is shut. Its display shows each second as a minute.</summary>
public sealed class MicroWave : TimedAppliance
{
    /// <summary>
    /// Seconds from the heat coming on to the body's glow.
    /// </summary>
    private const float LampDelay = 0.1f;
    private const float PlateTorque = 0.8f;
    private const float TurningDrag = 10f;
    private const float TurningFriction = 0.001f;

    internal ButtonLinear _startButton;
    internal PhysicController _doorPhysicController;
    internal SlideDoor _slideDoor;
    internal ArticulationBody _plate;
    internal Label _timerText;

    /// <summary>Its first material glows.</summary>
    internal Renderer _bodyRenderer;
    internal HotArea _hotArea;

    private readonly LoopingSound _loopWaveSound = new();
    private readonly LoopingSound _loopTimerSound = new();
    /// <summary>
    /// Reused for each refresh. The longest text an int can give, 35791394:07, takes 11 characters.
    /// </summary>
    private readonly char[] _digits = new char[16];
    private Routine? _cookingTimerCoroutine;
    private Tween? _lighting;
    private bool _isRightTurnPlate;

    [Uncalled]
    public event Action? OnCookingStarted;

    [Uncalled]
    public event Action<float>? OnCookingStopped;

    /// <summary>Also while the open door pauses it, but not before the door was first shut.</summary>
    public bool IsCooking { get; private set; }
    public bool IsLampOn { get; private set; }
    public bool IsDoorOpen => _slideDoor.IsOpened;

    /// <summary>
    /// A run paused by an open door still blocks this, since IsCooking stays true until the time is
    /// used up.
    /// </summary>
    public override bool IsCanBeDeactivated() => !IsCooking;

    protected override void OnTimeChanged()
    {
        // With 1.5 seconds left the total is 90, shown as 01:30. The last step of a run can take
        // the timer below zero, which is shown as 00:00.
        var total = (int)(MathF.Max(_timer, 0f) * 60f);
        _digits.AsSpan().TryWrite($"{total / 60:00}:{total % 60:00}", out var length);
        // Runs each frame of cooking, so a new string is made only when the digits differ.
        if (!_digits.AsSpan(0, length).SequenceEqual(_timerText.Text))
            _timerText.Text = new string(_digits, 0, length);
    }

    /// <summary>
    /// IsLampOn is false from the start, so OnFrame would see no difference and leave the hot area
    /// and the material as they were loaded.
    /// </summary>
    protected override void OnStart() => SetHeating(false);

    protected override void OnEnable()
    {
        base.OnEnable();
        _doorPhysicController.OnStateChanged += PhysicControllerHandler;
        _startButton.OnStateChanged += StartButtonHandler;
        _slideDoor.OnDoorOpened += OpenDoor;
        _slideDoor.OnDoorClosed += CloseDoor;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _doorPhysicController.OnStateChanged -= PhysicControllerHandler;
        _startButton.OnStateChanged -= StartButtonHandler;
        _slideDoor.OnDoorOpened -= OpenDoor;
        _slideDoor.OnDoorClosed -= CloseDoor;
        _loopWaveSound.Stop();
        _loopTimerSound.Stop();
    }

    protected override void OnFrame()
    {
        // SetHeating writes IsLampOn, so it runs once for each change and not each frame. Opening
        // the door in mid-run switches the heat off, and shutting it brings the heat back while
        // time is left.
        if (IsLampOn != (!IsDoorOpen && IsTimeSet && IsCooking))
            SetHeating(!IsLampOn);
    }

    private void SetHeating(bool isOn)
    {
        IsLampOn = isOn;
        // A glow still waiting out its delay would otherwise come on after the heat had gone off.
        _lighting?.Kill();
        if (isOn)
        {
            _hotArea.EnableArea();
            _loopTimerSound.Play(_audioEventSystem.MicrowaveTimerLoop, Transform);
            _lighting = Tweens
                .After(LampDelay, () => _bodyRenderer.Material.SetFloat(DishHeater.CustomBlend, 1f))
                .For(this);
            return;
        }
        _hotArea.DisableArea();
        _loopTimerSound.Stop();
        _bodyRenderer.Material.SetFloat(DishHeater.CustomBlend, 0f);
    }

    private void PhysicControllerHandler(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 1 || _slideDoor.IsBlocked)
            return;
        if (IsDoorOpen)
            _slideDoor.CloseDoor();
        else
            _slideDoor.OpenDoor();
    }

    private void OpenDoor()
    {
        Play(_audioEventSystem.MicrowaveDoorButtonPush);
        // Only the hum needs stopping here: OnFrame notices the open door and ends the heat
        // itself.
        if (IsCooking)
            _loopWaveSound.Stop();
    }

    private void CloseDoor()
    {
        Play(_audioEventSystem.MicrowaveDoorButtonRelease);
        if (IsCooking)
            Hum();
    }

    private void Hum() => _loopWaveSound.Play(_audioEventSystem.MicrowaveNoiceLoop, Transform);

    private void StartButtonHandler(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // IsCooking is still false while a run waits for the door, so a second press gets through.
        // The waiting routine is stopped first, or both would go on to cook once the door shut.
        if (state == 1 && IsTimeSet && !IsCooking)
        {
            _cookingTimerCoroutine?.Stop();
            _cookingTimerCoroutine = StartRoutine(Cook());
        }
        _audioEventSystem.PlayOnObject(
            state == 1 ? _audioEventSystem.MicrowaveStartButtonPush : _audioEventSystem.MicrowaveStartButtonRelease,
            button.SceneObject
        );
    }

    private IEnumerator<Wait> Cook()
    {
        // The plate turns the other way on each start, and a press that replaces a waiting run
        // counts as a start too.
        _isRightTurnPlate = !_isRightTurnPlate;
        Play(_audioEventSystem.MicrowaveBeep);
        Hum();
        OnCookingStarted?.Invoke();

        // A run that is waiting here may be started anew, so the turntable is not touched before it.
        yield return Wait.Until(() => !IsDoorOpen || _timer <= 0f);
        // Read before the cooking values go in and put back after the loop. No yield lies between
        // this and IsCooking turning true, so a new run cannot slip in and save the cooking values
        // as the resting ones.
        var atRest = (_plate.AngularDrag, _plate.JointFriction);
        (_plate.AngularDrag, _plate.JointFriction) = (TurningDrag, TurningFriction);
        IsCooking = true;
        // The knob can rewrite the timer during the run, which lengthens it or ends it at the next
        // check. If the time was already gone when the wait ended, the loop is skipped and the
        // bell rings at once.
        while (_timer > 0f)
        {
            if (!IsDoorOpen)
            {
                RunDown();
                // RunDown lowers the timer without refreshing the display, so that is done here.
                OnTimeChanged();
                _plate.AddTorque(_plate.Transform.Up * (_isRightTurnPlate ? -PlateTorque : PlateTorque));
            }
            yield return Wait.Frame;
        }

        IsCooking = false;
        (_plate.AngularDrag, _plate.JointFriction) = atRest;
        _startButton.ResetStateController();
        Play(_audioEventSystem.MicrowaveBell);
        _loopWaveSound.Stop();
        OnCookingStopped?.Invoke(0f);
    }
}
