/*
 * Lets food be batched once its pose and cook step have both stayed put.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

public readonly record struct CookBasedSelectorJob(float CurrentTime)
    : IBatchCandidateSelectorJob<CookBasedBatchSharedData>
{
    private const float SquaredStep = 1e-8f;

    public BatchState CalculateBatchState(ref CookBasedBatchSharedData data, Transform transform)
    {
        // The limit is a distance of 0.0001. Two steps of 0.00006 add up to a change, as the old
        // value stays. The negation makes NaN count as changed.
        var hasChanged = !(Vector2.DistanceSquared(data.lastCookStep, data.currentCookStep) <= SquaredStep);
        if (hasChanged)
            data.lastCookStep = data.currentCookStep;
        return data.Stillness.Update(transform, CurrentTime, hasChanged);
    }
}
