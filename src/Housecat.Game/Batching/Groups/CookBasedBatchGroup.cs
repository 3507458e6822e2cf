using Housecat.Toolkit.Batching.Elements;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

/// <summary>Merges food that lies still and is neither cooking nor freezing. Its attribute provider needs size 2.</summary>
public sealed class CookBasedBatchGroup
    : BatchInstancingGroup<CookBasedBatchElement, CookBasedBatchSharedData, CookBasedSelectorJob, Vector2>,
        IManagedBatchGroup
{
    internal bool needToBatchTangents = true;

    private readonly ManagedMembers<CookBasedBatchElement> _members;

    public CookBasedBatchGroup() =>
        _members = new(nameof(CookBasedBatchGroup), AddObjectToGroup, RemoveObjectFromGroup);

    public BatchGroupMaterial GroupMaterial { get; set; }

    public IReadOnlyList<CookBasedBatchElement> ActiveBatchElements => _members.Active;

    public IReadOnlyList<CookBasedBatchElement> SleepingBatchElements => _members.Sleeping;

    public void SubscribeToBatchElement(IBatchBehaviour? element) => _members.Subscribe(_members.Checked(element));

    public void UnsubscribeFromBatchElement(IBatchBehaviour? element) =>
        _members.Unsubscribe(_members.Checked(element));

    public void AddElementToGroup(IBatchBehaviour? element) =>
        _members.Add(_members.Checked(element), _members.Checked(element).Mesh, needToBatchTangents);

    public void RemoveElementFromGroup(IBatchBehaviour? element) => _members.Remove(_members.Checked(element));

    protected override CookBasedSelectorJob CreateSelectorJob() => new(Time.Now);
}
