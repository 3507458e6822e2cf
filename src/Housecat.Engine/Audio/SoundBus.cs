namespace Housecat.Engine.Audio;

/// <summary>A group of sounds with one volume. Every bus but the master feeds the bus above it in its path.</summary>
public sealed class SoundBus
{
    public const string MasterPath = "bus:/";

    private readonly AudioSystem _audio;
    private readonly SoundBus? _parent;

    internal SoundBus(AudioSystem audio, SoundBus? parent)
    {
        _audio = audio;
        _parent = parent;
    }

    public float Volume { get; set; } = 1f;

    internal float Gain => MathF.Max(Volume, 0f) * (_parent?.Gain ?? 1f);

    /// <summary>Stops every sound on this bus and the buses below it, with no fade.</summary>
    public void StopAll() => _audio.StopAll(this);

    internal bool Feeds(SoundBus bus) => bus == this || (_parent?.Feeds(bus) ?? false);
}
