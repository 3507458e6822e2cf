using Housecat.Game.Batching;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Unused.Spare;

/// <summary>Merges the elements that were at rest when they joined.</summary>
public sealed class SpeedBasedBatchGroup
    : BatchGroup<SpeedBasedBatchElement, SpeedBasedBatchSharedData, SpeedBasedSelectorJob>
{
    public BatchGroupMaterial GroupMaterial { get; set; }

    protected override SpeedBasedSelectorJob CreateSelectorJob() => default;
}
