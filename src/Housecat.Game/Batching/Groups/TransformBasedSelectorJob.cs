/*
 * Gets a candidate's batch state from its stillness, given its transform and the time fixed at
 * construction; the ref keeps the update in the caller's data.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

public readonly record struct TransformBasedSelectorJob(float CurrentTime)
    : IBatchCandidateSelectorJob<TransformBasedBatchSharedData>
{
    public BatchState CalculateBatchState(ref TransformBasedBatchSharedData data, Transform transform) =>
        data.Stillness.Update(transform, CurrentTime);
}
