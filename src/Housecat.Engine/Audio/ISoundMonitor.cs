namespace Housecat.Engine.Audio;

/// <summary>Hears each sound by itself on its way into the mix. Called on the thread that mixes.</summary>
public interface ISoundMonitor
{
    void Begin(SoundDefinition sound, SoundClip take);

    /// <param name="stereo">What this one adds to the mix; valid only during the call.</param>
    void Hear(SoundDefinition sound, ReadOnlySpan<Vector2> stereo);
}
