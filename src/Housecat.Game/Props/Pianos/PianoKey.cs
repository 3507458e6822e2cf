/*
 * Plays a piano note for as long as a hinged button stays down. The button's state 1 starts a new
 * sound instance and then raises OnKeyPressed, while state 0 fades that instance out and ends it
 * with a key-off sound. A key owns one instance and one fade at a time, and EndNote clears both
 * before a new note and on destruction. The button is listened to only while the component is
 * enabled.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Pianos;

/// <summary>The semitones of an octave; "d" is sharp.</summary>
public enum KeyTone
{
    C = 0,
    Cd = 1,
    D = 2,
    Dd = 3,
    E = 4,
    F = 5,
    Fd = 6,
    G = 7,
    Gd = 8,
    A = 9,
    Ad = 10,
    B = 11,
}

/// <summary>Sounds its note while the hinged button on its object is down.</summary>
public sealed class PianoKey : Component
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.2f;

    private const float VolumePerSpeed = 2f;
    private const float QuietestNote = 0.1f;

    public KeyTone KeyTone;

    /// <summary>Semitones above middle C.</summary>
    internal int _keyIndex;

    /// <summary>Without it every note is at full volume.</summary>
    internal Speedometer? _hammerSpeedometer;

    internal Label? _debugText;

    private AudioEventSystem _audioEventSystem;
    private ButtonAngular _buttonAngular;
    private SoundInstance _keySound;
    private Tween? _fade;

    public event Action<PianoKey>? OnKeyPressed;

    [Uncalled]
    public bool IsSoundPlaying { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void PlayKeySound(float angularForce)
    {
        // The fade's callbacks reach the sound through the _keySound field, so a fade left running
        // from the last note would silence the new one.
        EndNote();
        _keySound = _audioEventSystem.CreateSoundInstance(_audioEventSystem.PianoLoudly);
        _keySound.SetParameter(SoundParameters.Piano, _keyIndex);
        _keySound.PlaceAt(Transform.Position);
        _keySound.Start();
        if (_hammerSpeedometer is { WorldLinearSpeed: var speed })
        {
            // A speed of 0.25 gives volume 0.5; from 0.5 upwards it is full, and below 0.05 it
            // stays at 0.1, so a slow press is still heard.
            _keySound.SetVolume(Math.Clamp(VolumePerSpeed * speed, QuietestNote, 1f));
            _debugText?.Text = $"{speed}";
        }
        IsSoundPlaying = true;
    }

    public void StopKeySound()
    {
        // Only one fade may drive the volume; the new one sets out from whatever volume the note
        // has now.
        _fade?.Kill();
        _fade = Tweens
            .Value(_keySound.Volume, 0f, FadeTime, volume => _keySound.SetVolume(volume))
            .OnComplete(() =>
            {
                _audioEventSystem.PlayOnObject(_audioEventSystem.PianoOff, SceneObject);
                EndNote();
            })
            .For(this);
    }

    protected override void OnWake() => _buttonAngular = Require<ButtonAngular>();

    protected override void OnEnable() => _buttonAngular.OnStateChanged += PianoKeyReacted;

    protected override void OnDisable() => _buttonAngular.OnStateChanged -= PianoKeyReacted;

    protected override void OnDestroy() => EndNote();

    private void EndNote()
    {
        _fade?.Kill();
        _keySound.Stop();
        _keySound.Release();
        IsSoundPlaying = false;
    }

    private void PianoKeyReacted(PhysicController button, int state, float pressForce, float angularForce)
    {
        // Other states than 0 and 1 leave the note as it is.
        if (state == 0)
            StopKeySound();
        if (state != 1)
            return;
        PlayKeySound(angularForce);
        // Raised after the note has started, so listeners such as Encore run with it already
        // sounding.
        OnKeyPressed?.Invoke(this);
    }
}
