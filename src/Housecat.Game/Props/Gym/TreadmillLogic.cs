/*
 * A button press with the player in the area starts a session through Switch, and OnFrame counts
 * it down. Running out of time or leaving the area ends it through Switch too, which keeps clock,
 * signs, button and listeners in step. The belt's speed follows _isActive gradually, so its
 * texture and sound carry on for a while after the session is over.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Gym;

/// <summary>A treadmill that runs down a countdown, for as long as the cat stays on it.</summary>
public sealed class TreadmillLogic : AreaListener
{
    /// <summary>Belt speed gained or lost in a second.</summary>
    private const float Acceleration = 2f;
    private static readonly ShaderProperty TilingAndOffset = "_BaseMap_ST";
    private static readonly Colour Unlit = new(1f, 1f, 1f, 0.1f);

    internal ButtonLinear _button;
    internal DistanceCheckArea _distanceCheckArea;
    internal Label _timerVisualizer;
    internal Material _treadmillMaterial;
    internal Label _offSign;
    internal Label _onSign;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float _timer = 60f;

    /// <summary>Repeats of the belt's texture a second.</summary>
    [SetByContent]
    internal float _treadmillAnimationSpeed = 10f;

    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private CountdownText _clock;
    private bool _isActive;
    private bool _isPlayerInArea;
    private float _treadmillAnimationCurrentSpeed;
    private float _remainingTime;

    public event Action<bool>? OnTreadmillStateChanged;
    public event Action? OnTreadmillCompleted;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _clock = new(_timerVisualizer, separator: " : ");

    protected override void OnEnable()
    {
        base.OnEnable();
        _button.OnStateChanged += OnButtonChanged;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _button.OnStateChanged -= OnButtonChanged;
        // OnFrame, which otherwise fades the loop, doesn't run while this is disabled.
        _audioLoop.FadeOut();
    }

    protected override void OnFrame()
    {
        // At a full speed of 10, gaining 2 a second, the belt needs 5 seconds to get going and as
        // many to stop.
        _treadmillAnimationCurrentSpeed = Scalar.MoveTowards(
            _treadmillAnimationCurrentSpeed,
            _isActive ? _treadmillAnimationSpeed : 0f,
            Acceleration * Time.DeltaTime
        );
        if (_isActive)
            CountDown();

        // The exact comparison works because MoveTowards ends on its target instead of
        // overshooting it.
        if (_treadmillAnimationCurrentSpeed == 0f)
            _audioLoop.FadeOut();
        else
            RunBelt();
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != _distanceCheckArea || !Carries(agent, SurfaceType.Player))
            return;

        // Kept up to date while the treadmill is off as well, since OnButtonChanged needs it to
        // accept a press.
        _isPlayerInArea = entered;
        if (!entered && _isActive)
            Switch(isOn: false);
    }

    private void CountDown()
    {
        // The last step can go below zero, as in 0.01 - 0.02. Switch then sets the time to 0 and
        // shows that in the same frame.
        _clock.Show(_remainingTime -= Time.DeltaTime);
        if (_remainingTime > 0f)
            return;

        // Raised before Switch, so listeners hear of the completion first and of the stop second.
        // Leaving the area early gives just the stop.
        OnTreadmillCompleted?.Invoke();
        Switch(isOn: false);
    }

    private void RunBelt()
    {
        // The volume is the share of full speed reached: 0.5 at 5 of 10.
        _audioLoop.Play(
            _audioEventSystem.TreadmillLoop,
            Transform,
            Scalar.InverseLerp(0f, _treadmillAnimationSpeed, _treadmillAnimationCurrentSpeed)
        );
        // In an _ST vector X and Y scale the texture and Z and W shift it, so lowering Z slides
        // the belt along. The vector is read first to keep the other three values.
        var tiling = _treadmillMaterial.GetVector(TilingAndOffset);
        tiling.Z -= _treadmillAnimationCurrentSpeed * Time.DeltaTime;
        _treadmillMaterial.SetVector(TilingAndOffset, tiling);
    }

    private void OnButtonChanged(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // A press from outside the area does nothing. One during a session sets the clock back to
        // the full _timer.
        if (state == 1 && _isPlayerInArea)
            Switch(isOn: true);
    }

    private void Switch(bool isOn)
    {
        // Lets go of the button when a session ends by itself, so that it can be pressed for the
        // next one. OnButtonChanged reacts to state 1 alone, so a release doesn't start the belt.
        if (!isOn)
            _button.SetButtonRelease();

        (_isActive, _remainingTime) = (isOn, isOn ? _timer : 0f);
        (_onSign.Colour, _offSign.Colour) = isOn ? (Colour.White, Unlit) : (Unlit, Colour.White);
        _clock.Show(_remainingTime);
        OnTreadmillStateChanged?.Invoke(isOn);
    }
}
