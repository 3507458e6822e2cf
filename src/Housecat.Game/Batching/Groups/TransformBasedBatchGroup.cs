using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

/// <summary>Merges the props of an area that have lain still for a while.</summary>
public sealed class TransformBasedBatchGroup
    : BatchGroup<TransformBasedBatchElement, TransformBasedBatchSharedData, TransformBasedSelectorJob>,
        IManagedBatchGroup
{
    public BatchGroupMaterial GroupMaterial { get; set; }

    protected override TransformBasedSelectorJob CreateSelectorJob() => new(Time.Now);
}
