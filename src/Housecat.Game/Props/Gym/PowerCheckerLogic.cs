/*
 * Turns a touch on the bag into one measurement at a time. OnSurfaceTouch filters by paw speed,
 * Measure closes the machine to more touches and picks the outcome, and a tween drives arrow and
 * volume through Show. When it ends, Fail lowers the gauge and then opens the machine again, while
 * Complete raises the event and, after a delay, has Break scatter the parts and deactivate the
 * object. The winning path leaves _isActive false.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Gym;

/// <summary>
/// A punch-strength machine: its gauge shows the speed of the paw, and a hard enough punch wrecks it.
/// </summary>
public sealed class PowerCheckerLogic : Behaviour
{
    private const float GaugeDegrees = -240f;
    private const float BagUpDegrees = -90f;
    private const float SoftSpring = 0.5f;
    private const float StiffSpring = 2f;

    /// <summary>Metres a second: the most that is measured while it cannot be completed.</summary>
    private const float LockedSpeedLimit = 0.5f;
    private const float ShrunkScale = 0.001f;

    // Seconds.
    private const float RiseTime = 1f;
    private const float FallTime = 0.75f;
    private const float BreakDelay = 0.5f;
    private const float DebrisTime = 1f;
    private const float ShrinkTime = 0.5f;

    public bool CanBeCompleted;

    /// <summary>It takes a punch; not while it is measuring one.</summary>
    internal bool _isActive;
    internal ArticulationBody _bagAb;
    internal SurfaceMarker _bagMarker;
    internal Transform _powerVisualizerArrow;
    internal ParticleSystem _breakFX;
    internal Rigidbody[] _parts = [];

    // The paw's metres a second that count as a punch, and that complete the machine.
    internal float _minForceThreshold = 0.025f;

    [SetByContent]
    internal float _completeForceThreshold = 0.5f;

    private readonly LoopingSound _audioLoopScoreCounting = new();
    private AudioEventSystem _audioEventSystem;

    public event Action? OnPowerCheckerCompleted;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnStart()
    {
        // The parts stay hidden until Break detaches and shows them.
        foreach (var part in _parts)
            part.SceneObject.SetActive(false);
    }

    protected override void OnEnable() => _bagMarker.OnSurfaceTouch += OnSurfaceTouch;

    protected override void OnDisable() => _bagMarker.OnSurfaceTouch -= OnSurfaceTouch;

    private void OnSurfaceTouch(SurfaceDetector detector, SurfaceMarker marker)
    {
        if (!_isActive)
            return;

        // Any touch while active softens the drive, even one too slow to measure. A measured punch
        // has it stiffened again at once in Measure.
        _bagAb.XDrive = _bagAb.XDrive with { Stiffness = SoftSpring };
        if (detector.Speedometer.WorldLinearSpeed > _minForceThreshold)
            Measure(detector.Speedometer.WorldLinearSpeed);
    }

    private void Measure(float speed)
    {
        // Cleared before the tweens start, so that a second touch during the rise or fall can't
        // begin another reading over this one.
        _isActive = false;
        _bagAb.XDrive = _bagAb.XDrive with { Stiffness = StiffSpring, Target = BagUpDegrees };

        var isWon = CanBeCompleted && speed >= _completeForceThreshold;
        Sound(_audioEventSystem.PowerCheckerCount);
        _audioEventSystem.PlayOnObject(
            isWon ? _audioEventSystem.PowerCheckerGoodHit : _audioEventSystem.PowerCheckerBadHit,
            _bagAb.SceneObject
        );
        // Starts silent, because Show raises the volume together with the arrow from the first
        // step of the tween.
        _audioLoopScoreCounting.Play(_audioEventSystem.RadioRollLoop, _powerVisualizerArrow, volume: 0f);

        // A win fills the gauge whatever the speed. Otherwise the reading is the speed as a share
        // of the completing speed: with 0.5 needed, 0.2 gives 0.4. While CanBeCompleted is false
        // the speed is capped first, so at that same threshold a punch of 3 reads 1 and still ends
        // in Fail.
        var reading = isWon
            ? 1f
            : (CanBeCompleted ? speed : MathF.Min(speed, LockedSpeedLimit)) / _completeForceThreshold;
        Tweens.Value(0f, reading, RiseTime, Show).OnComplete(isWon ? Complete : () => Fail(reading)).For(this);
    }

    private void Show(float reading)
    {
        // The reading can pass 1 when the completing speed is below LockedSpeedLimit, as in 0.5 /
        // 0.4 = 1.25. Unclamped, the arrow would turn beyond GaugeDegrees.
        reading = Scalar.Clamp01(reading);
        _powerVisualizerArrow.LocalRotation = Quaternion.Euler(GaugeDegrees * reading, 0f, 0f);
        _audioLoopScoreCounting.SetVolume(reading);
    }

    private void Complete()
    {
        _audioLoopScoreCounting.FadeOut();
        Sound(_audioEventSystem.PowerCheckerDestroy);
        OnPowerCheckerCompleted?.Invoke();
        Tweens.After(BreakDelay, Break).Unscaled().For(this);
    }

    private void Fail(float reading)
    {
        _audioLoopScoreCounting.FadeOut();
        Sound(_audioEventSystem.ActiveGamesMusicMousesEnd);
        // Just the target changes here; the stiff spring stays until the next touch softens it.
        _bagAb.XDrive = _bagAb.XDrive with { Target = 0f };
        // Touches count again once the arrow is back at zero, not as soon as the punch has failed.
        Tweens.Value(reading, 0f, FallTime, Show).OnComplete(() => _isActive = true).For(this);
    }

    private void Break()
    {
        // The effect and the parts leave the hierarchy first, since this object is deactivated at
        // the end and would take its children with it.
        _breakFX.Transform.SetParent(null);
        _breakFX.Play();
        foreach (var part in _parts)
        {
            part.Transform.SetParent(null);
            part.SceneObject.SetActive(true);
            // Not bound to this object with For, unlike the other tweens here, because it is
            // deactivated below before these have run. Each part waits 1 second, shrinks for 0.5
            // and is then hidden.
            part.Transform.TweenScale(ShrunkScale, ShrinkTime)
                .Delayed(DebrisTime)
                .Unscaled()
                .OnComplete(() => part.SceneObject.SetActive(false));
        }
        SceneObject.SetActive(false);
    }

    private void Sound(SoundEvent sound) => _audioEventSystem.PlayOnObject(sound, _powerVisualizerArrow.SceneObject);
}
