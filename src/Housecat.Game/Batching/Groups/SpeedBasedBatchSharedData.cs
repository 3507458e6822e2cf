
/*
 * Holds the two movement flags that the selector job reads.
 */
namespace Housecat.Game.Batching.Groups;

public record struct SpeedBasedBatchSharedData(BatchState BatchState, bool IsInAfterMoveState, bool IsMoving) : IBaseSharedData;
