namespace Housecat.Engine.Audio;

/// <summary>One event of a bank: what it plays, on which bus, and how far it carries.</summary>
public sealed record SoundDefinition(string Name, params SoundVariant[] Variants)
{
    /// <summary>The parameter whose value, rounded, is the index of the variant to play.</summary>
    public string? Parameter { get; init; }

    public string Bus { get; init; } = SoundBus.MasterPath;

    public bool IsLoop { get; init; }

    /// <summary>False for music and the interface, which sound the same wherever they are placed.</summary>
    public bool IsPositional { get; init; } = true;

    public float Volume { get; init; } = 1f;

    /// <summary>
    /// Exponent of the volume that it is started with. Below 1, what is played softly can still be heard.
    /// </summary>
    public float Response { get; init; } = 1f;

    /// <summary>Each start is detuned by up to this many semitones, either way.</summary>
    public float PitchSpread { get; init; }

    /// <summary>Metres within which the sound is at full volume.</summary>
    public float NearDistance { get; init; } = 1.5f;

    /// <summary>Metres beyond which it is silent.</summary>
    public float FarDistance { get; init; } = 18f;

    public float FadeOutSeconds { get; init; } = 0.15f;
}
