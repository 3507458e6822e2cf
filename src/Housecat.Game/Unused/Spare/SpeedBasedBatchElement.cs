/*
 * Gives the batching code a snapshot of one object's motion. OnAwake finds the speedometer in its
 * parents, and CreateDefaultSharedData copies that speedometer's two flags at the moment of the
 * call.
 */
using Housecat.Game.Batching;
using Housecat.Game.World.Speed;
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Game.Unused.Spare;

/// <summary>Is merged for good if it was at rest when it joined its group.</summary>
public sealed class SpeedBasedBatchElement : BatchableBehaviour<SpeedBasedBatchSharedData>
{
    private Speedometer? _speedometer;

    public BatchGroupMaterial GroupMaterial { get; set; }

    /// <summary>
    /// Without a speedometer both flags are false, which the selector job takes as being at rest.
    /// </summary>
    public override SpeedBasedBatchSharedData CreateDefaultSharedData() =>
        new(
            BatchState.CannotBeBatched,
            _speedometer is { IsInAfterMoveState: true },
            _speedometer is { IsMoving: true }
        );

    protected override void OnAwake() => _speedometer = GetInParent<Speedometer>();
}
