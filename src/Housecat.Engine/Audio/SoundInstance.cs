using Housecat.Engine.Scenes;

namespace Housecat.Engine.Audio;

/// <summary>A handle to one created sound. The default handle is dead, and calls on a dead handle do nothing.</summary>
public readonly struct SoundInstance
{
    private readonly Voice? _voice;
    private readonly int _generation;

    internal SoundInstance(Voice voice)
    {
        _voice = voice;
        _generation = voice.Generation;
    }

    /// <summary>True until the sound has been released and has also stopped.</summary>
    public bool IsValid => Live is not null;

    /// <summary>True from a start until the end, the fade-out included.</summary>
    public bool IsPlaying => Live?.IsPlaying ?? false;

    public SoundEvent Event => new(Live?.Definition.Name);

    public float Volume => Live?.Volume ?? 0f;

    /// <summary>Null while the sound has no place, and is heard as if at the listener.</summary>
    public Vector3? Position => Live?.Position;

    private Voice? Live => _voice?.Generation == _generation ? _voice : null;

    /// <summary>Plays from the beginning. What is set later in the same frame holds from the first sample.</summary>
    public void Start() => Live?.Start();

    /// <summary>Stops at once.</summary>
    public void Stop() => Live?.Stop();

    /// <summary>Stops with the event's fade-out.</summary>
    public void FadeOut() => Live?.FadeOut();

    /// <summary>Lets a loop end with the round it is in.</summary>
    public void StopLooping() => Live?.IsLooping = false;

    /// <summary>Lets the sound be freed once it has stopped. It plays on, and can be driven, until then.</summary>
    public void Release() => Live?.IsReleased = true;

    /// <summary>1 is the event's own level; more is allowed.</summary>
    public void SetVolume(float volume) => Live?.Volume = float.IsFinite(volume) ? MathF.Max(volume, 0f) : 0f;

    /// <summary>Playback speed: 2 is an octave up.</summary>
    public void SetPitch(float pitch) => Live?.Pitch = float.IsFinite(pitch) ? MathF.Max(pitch, 0f) : 1f;

    public void SetParameter(string name, float value) => Live?.Parameters[name] = value;

    /// <summary>Puts the sound at a point, where it stays.</summary>
    public void PlaceAt(Vector3 position) => Live?.Place(position, followed: null);

    /// <summary>
    /// Keeps the sound at an object. If the object is destroyed, a loop fades out and any other sound finishes there.
    /// </summary>
    public void Follow(Transform target) => Live?.Place(target.Position, target);
}
