namespace Housecat.Engine.Audio;

/// <summary>
/// Mono samples, made on first need and then shared by every runtime. The length is known without them.
/// </summary>
public sealed class SoundClip
{
    public const int SampleRate = 32_000;

    /// <summary>
    /// Seconds from which a clip waits for its turn to be made, because that takes much memory for a while.
    /// </summary>
    private const float LongSeconds = 10f;

    private static readonly SemaphoreSlim LongClips = new(2);

    private readonly Lazy<short[]> _samples;
    private int _isRequested;

    /// <param name="seconds">How long the clip lasts.</param>
    /// <param name="synthesise">Fills a silent buffer with values from -1 to 1. Runs on any thread, once.</param>
    public SoundClip(float seconds, Action<float[]> synthesise)
    {
        Length = Math.Max(1, (int)MathF.Round(seconds * SampleRate));
        _samples = new Lazy<short[]>(() => Make(synthesise));
    }

    /// <summary>In samples.</summary>
    public int Length { get; }

    public float Seconds => (float)Length / SampleRate;

    public bool IsLong => Seconds >= LongSeconds;

    public bool IsReady => _samples.IsValueCreated;

    /// <summary>The samples, synthesised on the calling thread if nobody has yet.</summary>
    public short[] Prepare() => _samples.Value;

    internal void PrepareInBackground()
    {
        if (IsReady || Interlocked.Exchange(ref _isRequested, 1) == 1)
            return;

        if (IsLong)
            _ = PrepareInTurn();
        else
            ThreadPool.QueueUserWorkItem(static clip => clip.Prepare(), this, preferLocal: false);
    }

    private async Task PrepareInTurn()
    {
        await LongClips.WaitAsync().ConfigureAwait(false);
        try
        {
            await Task.Run(Prepare).ConfigureAwait(false);
        }
        finally
        {
            LongClips.Release();
        }
    }

    private short[] Make(Action<float[]> synthesise)
    {
        var wave = new float[Length];
        synthesise(wave);

        var samples = new short[Length];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)MathF.Round(Math.Clamp(wave[i], -1f, 1f) * short.MaxValue);
        return samples;
    }
}
