/*
 * Scores how far paint matches a target of the same size, again and again for as long as Update is
 * called. With no measurement under way, Update copies the paint, resets the counter and schedules
 * the job; once the due frame comes, it completes the job and stores the score. Subclasses supply
 * the job and the final calculation, and can use ScheduleSum for the former. After Dispose, Update
 * does nothing.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Painting.Comparing;

/// <summary>
/// Measures paint against a target on worker threads. One update starts a measurement, and a later one collects it.
/// </summary>
public abstract class BaseTextureComparer : IDisposable
{
    /// <summary>Fixed, so that a game plays the same however fast the workers are.</summary>
    private const int FramesToMeasure = 2;
    private const int BatchesAtOnce = 16;

    private readonly Runtime _runtime = Runtime.Current;
    private readonly ImageTexture currentTexture;

    /// <summary>The paint as it was when the measurement started; painting goes on meanwhile.</summary>
    private ImageTexture? latestPixelsData;
    private JobHandle compareHandle;
    /// <summary>
    /// The first frame in which the running measurement may be collected, or null while there is
    /// none.
    /// </summary>
    private int? _dueFrame;
    private float similarity;
    private bool _isDisposed;

    protected BaseTextureComparer(ImageTexture targetTexture, ImageTexture currentRenderTexture)
    {
        if (targetTexture.HasMipMaps)
            throw new ArgumentException(
                $"The texture provided for comparison ({targetTexture.Name}) must be an 8-bit uncompressed texture with one or four channels, without mipmaps"
            );
        // Length is taken from the target alone but has to hold for the paint too.
        if ((targetTexture.Width, targetTexture.Height) != (currentRenderTexture.Width, currentRenderTexture.Height))
            throw new ArgumentException($"{targetTexture.Name} is not the size of the paint that it is compared with.");

        (TargetTexture, currentTexture) = (targetTexture, currentRenderTexture);
    }

    /// <summary>0 until the first measurement is collected.</summary>
    public virtual float Similarity => similarity;

    protected ImageTexture TargetTexture { get; }

    protected NativePerThreadCounter Counter { get; } = new();

    protected int Length => TargetTexture.Width * TargetTexture.Height;

    public void Update()
    {
        if (_isDisposed)
            return;

        if (_dueFrame is null)
        {
            // Made once and then reused, as the job that read it has been completed whenever no
            // frame is due.
            latestPixelsData ??= new ImageTexture(currentTexture.Width, currentTexture.Height);
            currentTexture.Bytes.CopyTo(latestPixelsData.Bytes);
            // Has to come before scheduling, or the last measurement's count would be added to
            // this one.
            Counter.Count = 0;
            compareHandle = ScheduleCompareTextures(latestPixelsData, TargetTexture);
            // A measurement started in frame 10 is collected by the first Update in frame 12 or
            // later.
            _dueFrame = _runtime.Time.FrameCount + FramesToMeasure;
        }
        else if (_runtime.Time.FrameCount >= _dueFrame)
        {
            _dueFrame = null;
            // Waits if the workers are still busy, so that their speed never shifts the frame in
            // which the score changes.
            compareHandle.Complete();
            similarity = CalculateSimilarity();
        }
    }

    public void Dispose()
    {
        _isDisposed = true;
        // Waits for a job that may still be using the copied pixels and the counter.
        compareHandle.Complete();
    }

    protected abstract JobHandle ScheduleCompareTextures(ImageTexture current, ImageTexture target);

    protected abstract float CalculateSimilarity();

    /// <summary>
    /// The extra batch takes the remainder, which the division drops: 1000 pixels in batches of 300
    /// would need 3 + 1.
    /// </summary>
    private protected JobHandle ScheduleSum<TScore>(TScore score)
        where TScore : IPixelScore =>
        _runtime.Jobs.ScheduleParallel(
            new SumPixelsJob<TScore>(score, Length, Counter),
            Length / SumPixelsJob<TScore>.BatchSize + 1,
            BatchesAtOnce
        );
}
