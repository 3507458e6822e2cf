namespace Housecat.Engine.Audio;

/// <summary>Fills a buffer with interleaved left and right samples.</summary>
public delegate void SoundFeed(Span<float> stereo);

/// <summary>A sound device. It pulls stereo at <see cref="AudioSystem.OutputRate"/>, on a thread of its own.</summary>
public interface ISoundOutput
{
    void Start(SoundFeed feed);

    /// <summary>Once this returns, the feed is not called again.</summary>
    void Stop();
}
