namespace Housecat.Engine.Audio;

/// <summary>What an event plays for one value of its parameter. The takes are played in turn.</summary>
public sealed record SoundVariant(params SoundClip[] Takes)
{
    public float Volume { get; init; } = 1f;

    /// <summary>Playback speed: 2 is an octave up.</summary>
    public float Pitch { get; init; } = 1f;

    /// <summary>Hertz above which the sound is dulled.</summary>
    public float MuffledAbove { get; init; } = float.PositiveInfinity;
}
