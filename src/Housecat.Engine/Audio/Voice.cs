using Housecat.Engine.Audio.Mixing;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Audio;

/// <summary>
/// The state behind a <see cref="SoundInstance"/>. It keeps time by frames, so it is the same with or without a device.
/// </summary>
internal sealed class Voice(AudioSystem audio, SoundDefinition definition, SoundBus bus)
{
    private const float SemitonesPerOctave = 12f;

    /// <summary>Frames from one search for walls to the next.</summary>
    private const int LooksPerSearch = 8;

    /// <summary>The share of the way that a sound comes out from behind a wall in one frame.</summary>
    private const float OpennessGlide = 0.12f;

    private Transform? _followed;
    private int _take;
    private float _detune = 1f;
    private float _fade = 1f;
    private bool _isFading;
    private int _looks;
    private bool _isBehindWall;
    private float _openness;

    public SoundDefinition Definition { get; private set; } = definition;

    public SoundBus Bus { get; private set; } = bus;

    /// <summary>Goes up each time the voice is freed, which kills the handles given out before.</summary>
    public int Generation { get; private set; }

    public Dictionary<string, float> Parameters { get; } = [];

    public bool IsPlaying { get; private set; }

    public bool IsLooping { get; set; } = definition.IsLoop;

    public bool IsReleased { get; set; }

    public float Volume { get; set; } = 1f;

    public float Pitch { get; set; } = 1f;

    public Vector3? Position { get; private set; }

    /// <summary>Seconds into the clip.</summary>
    public float Elapsed { get; private set; }

    /// <summary>The mixer's side of the voice, while it has one.</summary>
    public Channel? Channel { get; set; }

    /// <summary>What the sound's next start is going to need.</summary>
    public SoundClip NextClip => Variant.Takes[(_take + 1) % Variant.Takes.Length];

    private SoundVariant Variant
    {
        get
        {
            var value = Definition.Parameter is { } name ? Parameters.GetValueOrDefault(name) : 0f;
            return Definition.Variants[Math.Clamp((int)MathF.Round(value), 0, Definition.Variants.Length - 1)];
        }
    }

    public void Reuse(SoundDefinition sound, SoundBus soundBus)
    {
        Definition = sound;
        Bus = soundBus;
        IsLooping = sound.IsLoop;
        IsReleased = false;
        Volume = 1f;
        Pitch = 1f;
    }

    public void Free()
    {
        Generation++;
        Parameters.Clear();
        Position = null;
        _followed = null;
    }

    public void Start()
    {
        Stop();
        IsPlaying = true;
        Elapsed = 0f;
        _fade = 1f;
        _isFading = false;
        _looks = 0;
        _take = audio.NextTake(Definition);
        _detune = MathF.Pow(2f, (audio.Variety.NextSingle() * 2f - 1f) * Definition.PitchSpread / SemitonesPerOctave);

        // Two machines of a kind, or one that is switched on again, would else be the same noise twice. Tunes have a
        // beginning.
        if (IsLooping && Definition.PitchSpread > 0f)
            Elapsed = audio.Variety.NextSingle() * ClipOf(Variant).Seconds;
        audio.AnnounceStart(this);
    }

    public void Stop() => End(isCut: true);

    public void FadeOut() => _isFading = true;

    public void Place(Vector3 position, Transform? followed)
    {
        Position = position;
        _followed = followed;
    }

    public void FollowTarget()
    {
        if (_followed is null)
            return;

        if (!_followed.SceneObject.IsDestroyed)
        {
            Position = _followed.Position;
            return;
        }

        // The owner has most likely gone with the object, and nobody else would ever stop a loop.
        _followed = null;
        IsReleased = true;
        _isFading |= IsLooping;
    }

    public void Advance(float seconds)
    {
        if (!IsPlaying)
            return;

        var variant = Variant;
        var length = ClipOf(variant).Seconds;
        Elapsed += seconds * SpeedOf(variant);
        if (_isFading)
            _fade -= seconds / MathF.Max(Definition.FadeOutSeconds, seconds);

        if (_fade <= 0f)
            Stop();
        else if (IsLooping)
            Elapsed %= length;
        else if (Elapsed >= length)
            End(isCut: false);
    }

    public ChannelSettings AsHeardBy(Transform? listener)
    {
        var variant = Variant;
        var gain = MathF.Pow(Volume, Definition.Response) * _fade * variant.Volume * Definition.Volume * Bus.Gain;
        var hearing =
            Definition.IsPositional && listener is not null && Position is { } position
                ? Hearing.Of(Definition, position, listener, OpennessTo(listener.Position, position))
                : Hearing.Plain;
        return new ChannelSettings(
            Definition,
            ClipOf(variant),
            IsLooping,
            new Vector4(hearing.Gain * gain, 0f),
            SpeedOf(variant),
            MathF.Min(variant.MuffledAbove, hearing.MuffledAbove)
        );
    }

    /// <summary>Looks for walls only now and then, and glides, since a listener in a doorway sways.</summary>
    private float OpennessTo(Vector3 ears, Vector3 position)
    {
        if (_looks++ % LooksPerSearch == 0)
            _isBehindWall = audio.IsWallBetween(ears, position);

        var wanted = _isBehindWall ? 0f : 1f;
        return _openness = _looks == 1 ? wanted : _openness + (wanted - _openness) * OpennessGlide;
    }

    private SoundClip ClipOf(SoundVariant variant) => variant.Takes[_take % variant.Takes.Length];

    private float SpeedOf(SoundVariant variant) => Pitch * _detune * variant.Pitch;

    private void End(bool isCut)
    {
        IsPlaying = false;
        if (Channel is not null)
            audio.Mixer.Close(Channel, isCut);
        Channel = null;
    }
}
