/*
 * Spins a tool's head and drives a screw with it. ScrewArea picks the screw and hands it over
 * through SetCurrentScrew, while the button, or the screw's arrival at an automatic tool, sets
 * IsActivated. OnFrame lets TryToRotateScrew work the screw, then raises or lowers _rotationSpeed
 * by its answer. That one speed sets the head's turn, the loudness and, in the next frame, how
 * fast the screw is turned. OnWake must come before OnEnable, as it makes the trigger that
 * OnEnable starts.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Cars.Screws;

/// <summary>Spins its head, and turns in the screw that its <see cref="ScrewArea"/> gives it.</summary>
public sealed class ScrewDriver : Behaviour
{
    /// <summary>Degrees a second, gained or lost in a second.</summary>
    private const float SpinUp = 750f;
    /// <summary>
    /// With a top speed of 1500, the head needs 2 seconds to reach it at 750 and 3 seconds to stop
    /// at 500.
    /// </summary>
    private const float SpinDown = 500f;

    public bool IsActivated;

    internal ButtonLinear? _launchButton;
    internal Transform? _drillHead;

    /// <summary>It runs whenever it is at a screw.</summary>
    internal bool _activateAutomatically;

    /// <summary>Degrees a second.</summary>
    internal float _maxRotationSpeed;

    /// <summary>Screw level a second.</summary>
    internal float _screwingSpeed = 1f;

    /// <summary>Whether it is heard when it spins without a screw.</summary>
    internal bool _IsIdleSound;

    /// <summary>Flies off the screw's head for as long as it turns.</summary>
    internal ParticleSystem? _sparksFx;

    /// <summary>Bursts from a screw that has just got right in.</summary>
    internal ParticleSystem? _doneFx;

    private readonly LoopingSound _idleLoop = new();
    private readonly LoopingSound _screwingLoop = new();
    private AudioEventSystem _audioEventSystem;
    private PawTrigger _trigger;
    private Screw? _currentScrew;
    private float _rotationSpeed;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// Null means that no screw is in reach. An automatic tool then switches off and runs down; any
    /// other keeps the state its button gave it.
    /// </summary>
    public void SetCurrentScrew(Screw? screw)
    {
        _currentScrew = screw;
        if (_activateAutomatically)
            IsActivated = screw is not null;
    }

    /// <summary>True too when there is no screw to stop it.</summary>
    public bool TryToRotateScrew()
    {
        if (_currentScrew is not { } screw)
            return true;

        // TryScrew may change the state, so it is read before and after. Only the call that takes
        // the screw in sets off the burst and the stop sound; a screw that was in already gets
        // neither.
        var wasIn = screw.State == Screw.ScrewState.ScrewedIn;
        var isTurning = screw.TryScrew(_screwingSpeed, _rotationSpeed);
        if (!wasIn && screw.State == Screw.ScrewState.ScrewedIn)
        {
            Play(_doneFx, screw);
            _audioEventSystem.PlayOnObject(_audioEventSystem.ScrewdriverScrewingStop, SceneObject);
        }
        return isTurning;
    }

    protected override void OnWake() => _trigger = new(SurfaceMarker, _launchButton);

    protected override void OnEnable()
    {
        _trigger.Listen();
        _launchButton?.OnStateChanged += OnButton;
    }

    protected override void OnDisable()
    {
        _trigger.StopListening();
        _launchButton?.OnStateChanged -= OnButton;
        _sparksFx?.Stop();
        Silence();
    }

    protected override void OnFrame()
    {
        var isTurning = IsActivated && TryToRotateScrew();
        var (goal, rate) = isTurning ? (_maxRotationSpeed, SpinUp) : (0f, SpinDown);
        // A tool that runs free counts as turning too, but its _currentScrew is null, so it throws
        // no sparks.
        ShowSparks(isTurning ? _currentScrew : null);
        _rotationSpeed = Scalar.MoveTowards(_rotationSpeed, goal, rate * Time.DeltaTime);
        // This return also guards the division below: if _maxRotationSpeed is 0, the speed never
        // leaves 0 and the ratio is not worked out.
        if (_rotationSpeed == 0f)
        {
            Silence();
            return;
        }

        Whirr(_rotationSpeed / _maxRotationSpeed);
        // The step is speed times frame time, so the frame rate does not matter: 900 degrees a
        // second over 0.02 seconds turns the head by 18 degrees.
        _drillHead?.LocalRotation *= Quaternion.Euler(0f, 0f, -_rotationSpeed * Time.DeltaTime);
    }

    private void OnButton(PhysicController button, int state, float linearSpeed, float angularSpeed) =>
        IsActivated = state == 1;

    private void ShowSparks(Screw? screw)
    {
        if (screw is not null)
            Play(_sparksFx, screw);
        else
            _sparksFx?.Stop();
    }

    private static void Play(ParticleSystem? effect, Screw screw)
    {
        effect?.Transform.Position = screw.Head;
        effect?.Play();
    }

    private void Whirr(float volume)
    {
        // Called in each frame that the head spins, so the volume follows the speed. Starting one
        // loop fades the other, which keeps the two from sounding together.
        if (_currentScrew is { } screw)
        {
            var sound =
                screw.ScrewType == ScrewType.WheelBolt
                    ? _audioEventSystem.ScrewdriverScrewingLoop
                    : _audioEventSystem.HandScrewingLoop;
            _screwingLoop.Play(sound, Transform, volume);
            _idleLoop.FadeOut();
        }
        else if (_IsIdleSound)
        {
            _idleLoop.Play(_audioEventSystem.ScrewdriverIdleLoop, Transform, volume);
            _screwingLoop.FadeOut();
        }
    }

    private void Silence()
    {
        _idleLoop.FadeOut();
        _screwingLoop.FadeOut();
    }
}
