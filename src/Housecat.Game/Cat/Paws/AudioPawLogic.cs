/*
 * Turns what one paw does into sound. Each frame OnFrame casts a line between two detect points to
 * find the surface under the paw, and a change of contact there starts a touch sound. The claws,
 * the grabber and the cat's jump report through events, which are subscribed only while the
 * component is enabled. All claws of the paw share one scratch loop, which begins with the first
 * claw that draws, ends when none draws any more, and brings purring with it. Construct has to run
 * before OnEnable, which already reads the audio system.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Sound;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Paws;

/// <summary>A paw's sounds: its touch, its claws, its scratching, and whatever it picks up.</summary>
public sealed class AudioPawLogic : Behaviour
{
    private const float ClawsOut = 0f;
    private const float ClawsIn = 1f;

    /// <summary>Seconds; claws that only bite for a climb don't scratch.</summary>
    private const float ScratchDelayWhenClimbing = 0.4f;

    /// <summary>Metres.</summary>
    private const float ClimbingDepth = 0.2f;

    internal PawStatePoser _pawStatePoser;
    internal Grabber _grabber;
    internal Speedometer _speedometer;
    internal Transform _startDetectPoint;
    internal Transform _endDetectPoint;
    internal LayerMask _audioSurfaceLayer;
    internal IScratchingClaw[] _claws = [];

    /// <summary>Shows whether the cat was climbing when its claws last came out.</summary>
    internal Label? _debugText;

    private readonly LoopingSound _scratch = new();
    private AudioEventSystem _audioEventSystem;
    private Locomotion? _cat;
    private bool _isScratching;
    private Routine? _startScratchSoundCoroutine;

    public bool IsTouching { get; private set; }

    public SurfaceMaterial CurrentSurface { get; private set; }

    public SoundInstance TouchSound { get; private set; }

    public SoundInstance ClawsSound { get; private set; }

    public SoundInstance ClawsScratchSound => _scratch.Instance;

    /// <summary>
    /// False as long as _cat is null, so before OnStart, or in a scene without Locomotion, the paw
    /// sounds as on the ground.
    /// </summary>
    private bool IsClimbing => _cat is { ClimbingWasActive: true };

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnStart() => _cat = Scene.Find<Locomotion>();

    protected override void OnEnable()
    {
        _audioEventSystem.OnCatJump += StopTouchSound;
        _grabber.OnGrab += PlayTakeSound;
        _pawStatePoser.OnClawsOpen += OpenClaw;
        _pawStatePoser.OnClawsHided += HideClaws;
        // OnDisable walks the same array to take the handlers off, so its claws mustn't be
        // exchanged while this is enabled.
        foreach (var claw in _claws)
        {
            claw.OnStartDrawLine += PlayScratchSound;
            claw.OnStopDrawLine += StopScratchSound;
        }
    }

    protected override void OnDisable()
    {
        _audioEventSystem.OnCatJump -= StopTouchSound;
        _grabber.OnGrab -= PlayTakeSound;
        _pawStatePoser.OnClawsOpen -= OpenClaw;
        _pawStatePoser.OnClawsHided -= HideClaws;
        foreach (var claw in _claws)
        {
            claw.OnStartDrawLine -= PlayScratchSound;
            claw.OnStopDrawLine -= StopScratchSound;
        }

        // No claw can report its stop from here on, so the loop and the purring would go on
        // without this.
        EndScratch();
    }

    protected override void OnFrame()
    {
        TouchSound.PlaceAt(Transform.Position);
        ClawsSound.PlaceAt(Transform.Position);
        // Comes before the parameters below, which read the surface that it finds.
        CheckSurface();

        ClawsScratchSound.SetParameter(SoundParameters.SurfaceType, SurfaceSounds.UnderScratchingPaw(CurrentSurface));
        // The speed is the volume: a paw at rest is silent, 0.4 gives 0.4, and from 1 upwards it
        // is full.
        _scratch.SetVolume(Scalar.Clamp01(_speedometer.WorldLinearSpeed));

        // A touch rings on as it began while the paw is in the air.
        if (IsTouching && !IsClimbing)
            TouchSound.SetParameter(SoundParameters.SurfaceType, SurfaceSounds.UnderPaw(CurrentSurface));
    }

    /// <summary>
    /// Touch sounds come from comparing this frame's cast with IsTouching from the last. With
    /// detect points 0.05 m apart the line is 0.05 m long on the ground, but 0.25 m for a climbing
    /// paw, as its start is moved back.
    /// </summary>
    private void CheckSurface()
    {
        CurrentSurface = SurfaceMaterial.None;
        var (start, end) = (_startDetectPoint.Position, _endDetectPoint.Position);

        // Climbing paws dig in, and nothing is felt from inside a wall.
        if (IsClimbing)
            start += Vector3.Normalize(start - end) * ClimbingDepth;
        // A hit on something without a SurfaceMarker takes neither branch: the surface is None,
        // and IsTouching keeps its last value.
        if (!Physics.Linecast(start, end, out var hit, _audioSurfaceLayer, QueryTriggers.Ignore))
        {
            if (IsTouching && IsClimbing)
                PlayTouch(_audioEventSystem.ClimbDetach, SurfaceSounds.UnderClaws(CurrentSurface));
            IsTouching = false;
        }
        else if (hit.Transform.SceneObject.Get<SurfaceMarker>() is { } marker)
        {
            CurrentSurface = marker.MaterialAt(hit.Point);
            // IsTouching is set only afterwards, so a landing sounds once and not in each frame of
            // the contact.
            if (!IsTouching)
                PlayLanding();
            IsTouching = true;
        }
    }

    /// <summary>
    /// Off a climb, only a paw with hidden claws makes a touch sound; otherwise it lands silently.
    /// </summary>
    private void PlayLanding()
    {
        if (IsClimbing)
        {
            PlayTouch(_audioEventSystem.ClimbAttach, SurfaceSounds.UnderClaws(CurrentSurface));
            _audioEventSystem.PlayOnObject(_audioEventSystem.ClimbAttach, SceneObject);
        }
        else if (_pawStatePoser.CurrentClawState == ClawState.Hided)
        {
            PlayTouch(_audioEventSystem.PawTouch, SurfaceSounds.UnderPaw(CurrentSurface));
        }
    }

    private void PlayTouch(SoundEvent sound, float surface)
    {
        // Only one touch is kept per paw. The new instance is stored so that OnFrame can move it
        // and a jump can cut it short.
        TouchSound.Stop();
        TouchSound = Play(sound, SoundParameters.SurfaceType, surface);
    }

    private void StopTouchSound() => TouchSound.Stop();

    private void OpenClaw()
    {
        _debugText?.Text = IsClimbing.ToString();
        PlayClaws(ClawsOut);
    }

    private void HideClaws() => PlayClaws(ClawsIn);

    private void PlayClaws(float state)
    {
        if (!IsClimbing)
            ClawsSound = Play(_audioEventSystem.Claws, SoundParameters.ClawsState, state);
    }

    private SoundInstance Play(SoundEvent sound, string parameter, float value)
    {
        var instance = _audioEventSystem.CreateSoundInstance(sound);
        // Surface and place are set before the start, so that the sound doesn't begin with the
        // wrong ones.
        instance.SetParameter(parameter, value);
        instance.PlaceAt(Transform.Position);
        instance.Start();
        instance.Release();
        return instance;
    }

    private void PlayScratchSound()
    {
        // Further claws join the scratch that is running, and neither restart the loop nor ask for
        // purring again.
        if (_isScratching)
            return;

        _isScratching = true;
        // Claws that stop within the delay are never heard scratching, as EndScratch stops the
        // routine. The purring doesn't wait.
        if (IsClimbing)
            _startScratchSoundCoroutine = After(ScratchDelayWhenClimbing, StartScratchLoop);
        else
            StartScratchLoop();
        _audioEventSystem.PlayPurring();
    }

    private void StartScratchLoop() => _scratch.Play(_audioEventSystem.ClawsScratch, Transform);

    private void StopScratchSound()
    {
        // The last claw can only end the scratch if its IsDrawing is already false when it raises
        // the event.
        if (!Array.Exists(_claws, claw => claw.IsDrawing))
            EndScratch();
    }

    private void EndScratch()
    {
        // OnDisable calls this without knowing whether there was a scratch. The check keeps it
        // from stopping purring that this paw didn't ask for.
        if (!_isScratching)
            return;

        _isScratching = false;
        // A delayed start left waiting would begin a loop that nothing ends, since _isScratching
        // is already false.
        _startScratchSoundCoroutine?.Stop();
        _scratch.FadeOut();
        _audioEventSystem.StopPurring();
    }

    private void PlayTakeSound(SurfaceMarker marker) =>
        _audioEventSystem.PlayOnObject(
            PropSounds.Of(marker.InteractionObject, _audioEventSystem).Take,
            marker.SceneObject
        );
}
