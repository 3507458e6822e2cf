namespace Housecat.Engine.Audio.Mixing;

/// <summary>
/// All the mixer knows of a sound. The gain is left in X, right in Y, and into the room's echo in Z. W is spare.
/// </summary>
internal readonly record struct ChannelSettings(
    SoundDefinition Sound,
    SoundClip Clip,
    bool IsLoop,
    Vector4 Gain,
    float Speed,
    float MuffledAbove
);
