using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

/// <summary>
/// Merges food that lies still and is neither cooking nor freezing. Its attribute provider needs size 2.
/// </summary>
public sealed class CookBasedBatchGroup
    : BatchInstancingGroup<CookBasedBatchElement, CookBasedBatchSharedData, CookBasedSelectorJob, Vector2>,
        IManagedBatchGroup
{
    public BatchGroupMaterial GroupMaterial { get; set; }

    protected override CookBasedSelectorJob CreateSelectorJob() => new(Time.Now);
}
