namespace Housecat.Engine.Audio;

/// <summary>Hears each sound by itself on its way into the mix. Called on the thread that mixes.</summary>
public interface ISoundMonitor
{
    void Begin(SoundDefinition sound, SoundClip take);

    /// <param name="frames">
    /// What this one adds to the mix, left in X and right in Y; valid only during the call.
    /// </param>
    void Hear(SoundDefinition sound, ReadOnlySpan<Vector4> frames);
}
