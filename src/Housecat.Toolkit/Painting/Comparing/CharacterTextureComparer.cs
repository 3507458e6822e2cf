/*
 * Scores how closely one channel of the paint matches a target, by summing the absolute byte
 * differences in a job and turning their mean into a likeness.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Comparing;

/// <summary>One less the mean difference between paint and target.</summary>
public sealed class CharacterTextureComparer(
    ImageTexture targetTexture,
    ImageTexture currentRenderTexture,
    ComparableChannel compareChannel,
    float maxSimilarity
) : BaseTextureComparer(targetTexture, currentRenderTexture)
{
    public override float Similarity => Scalar.Clamp01(ComparerUtils.Remap01(base.Similarity, 0, maxSimilarity));

    protected override JobHandle ScheduleCompareTextures(ImageTexture current, ImageTexture target) =>
        ScheduleSum(new CalculateDifferencesDeltaJob(new(current, compareChannel), new(target, compareChannel)));

    /// <summary>
    /// A mean difference of 51 gives 1 - 51 / 255 = 0.8, which Similarity stretches to 1 if
    /// maxSimilarity is 0.8.
    /// </summary>
    protected override float CalculateSimilarity() => 1 - (float)Counter.Count / Length / byte.MaxValue;
}
