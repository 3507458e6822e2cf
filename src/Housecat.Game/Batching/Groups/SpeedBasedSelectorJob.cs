
/*
 * Allows batching only when both flags are clear; it measures no movement itself.
 */
namespace Housecat.Game.Batching.Groups;

public readonly struct SpeedBasedSelectorJob : IBatchCandidateSelectorJob<SpeedBasedBatchSharedData>
{
    public BatchState CalculateBatchState(ref SpeedBasedBatchSharedData data, Transform transform) =>
        data.IsMoving || data.IsInAfterMoveState ? BatchState.CannotBeBatched : BatchState.BatchedAndStatic;
}
