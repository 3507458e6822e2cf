/*
 * Decides by the two motion flags alone: either one keeps an element out, and the state already in
 * the data plays no part.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Unused.Spare;

public readonly struct SpeedBasedSelectorJob : IBatchCandidateSelectorJob<SpeedBasedBatchSharedData>
{
    public BatchState CalculateBatchState(ref SpeedBasedBatchSharedData data, Transform transform) =>
        data.IsMoving || data.IsInAfterMoveState ? BatchState.CannotBeBatched : BatchState.BatchedAndStatic;
}
