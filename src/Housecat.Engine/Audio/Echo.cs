namespace Housecat.Engine.Audio;

/// <summary>How a room answers. The default is none, as under the sky.</summary>
/// <param name="Seconds">Until it has faded by 60 dB.</param>
/// <param name="Loudness">Against a sound close by, whose own level is 1.</param>
/// <param name="MuffledAbove">Hertz that soft furnishings swallow.</param>
public readonly record struct Echo(float Seconds, float Loudness, float MuffledAbove);
