/*
 * Carries an element's batch state and motion flags to the selector job.
 */
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Unused.Spare;

public record struct SpeedBasedBatchSharedData(BatchState BatchState, bool IsInAfterMoveState, bool IsMoving)
    : IBaseSharedData;
