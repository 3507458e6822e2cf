namespace Housecat.Engine.Audio.Mixing;

/// <summary>All the mixer knows of a sound. The gain is left in X and right in Y.</summary>
internal readonly record struct ChannelSettings(
    SoundDefinition Sound,
    SoundClip Clip,
    bool IsLoop,
    Vector2 Gain,
    float Speed,
    float MuffledAbove
);
