/*
 * Measures coverage with two pixel counts that go through the same Counter. The constructor counts
 * the target's marked pixels once and keeps that number as the divisor. Later comparisons count
 * the marked pixels that the paint has reached, and Similarity scales the resulting share.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Comparing;

/// <summary>
/// The share of the target's marked pixels where the paint is at least as strong; 0 for an empty target.
/// </summary>
public sealed class DefaultTextureComparer : BaseTextureComparer
{
    private readonly ComparableChannel _compareChannelTarget;
    private readonly ComparableChannel _compareChannelCurrent;
    private readonly float _maxSimilarity;
    private readonly int _nonEmptyPixelsCount;

    public DefaultTextureComparer(
        ImageTexture targetTexture,
        ImageTexture currentRenderTexture,
        ComparableChannel compareChannelTarget,
        ComparableChannel compareChannelCurrent,
        float maxSimilarity
    )
        : base(targetTexture, currentRenderTexture)
    {
        (_compareChannelTarget, _compareChannelCurrent) = (compareChannelTarget, compareChannelCurrent);
        _maxSimilarity = maxSimilarity;
        // Complete has to come before the read below, as Counter holds the full sum only when the
        // batches are done.
        ScheduleSum(new NonEmptyPixelsCountJob(new(targetTexture, compareChannelTarget))).Complete();
        _nonEmptyPixelsCount = Counter.Count;
    }

    /// <summary>
    /// With a _maxSimilarity of 0.8, 60 of 100 marked pixels give 0.6 / 0.8 = 0.75, and 80 or more
    /// give 1.
    /// </summary>
    public override float Similarity => Scalar.Clamp01(base.Similarity / _maxSimilarity);

    protected override JobHandle ScheduleCompareTextures(ImageTexture current, ImageTexture target) =>
        ScheduleSum(
            new CalculateDifferencesJob(new(current, _compareChannelCurrent), new(target, _compareChannelTarget))
        );

    protected override float CalculateSimilarity() =>
        _nonEmptyPixelsCount == 0 ? 0 : (float)Counter.Count / _nonEmptyPixelsCount;
}
