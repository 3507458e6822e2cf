using Housecat.Toolkit.Batching.Elements;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

/// <summary>Merges the props of an area that have lain still for a while.</summary>
public sealed class TransformBasedBatchGroup
    : BatchGroup<TransformBasedBatchElement, TransformBasedBatchSharedData, TransformBasedSelectorJob>,
        IManagedBatchGroup
{
    internal bool needToBatchTangents = true;

    private readonly ManagedMembers<TransformBasedBatchElement> _members;

    public TransformBasedBatchGroup() =>
        _members = new(nameof(TransformBasedBatchGroup), AddObjectToGroup, RemoveObjectFromGroup);

    public BatchGroupMaterial GroupMaterial { get; set; }

    public IReadOnlyList<TransformBasedBatchElement> ActiveBatchElements => _members.Active;

    public IReadOnlyList<TransformBasedBatchElement> SleepingBatchElements => _members.Sleeping;

    public void SubscribeToBatchElement(IBatchBehaviour? element) => _members.Subscribe(_members.Checked(element));

    public void UnsubscribeFromBatchElement(IBatchBehaviour? element) =>
        _members.Unsubscribe(_members.Checked(element));

    public void AddElementToGroup(IBatchBehaviour? element) =>
        _members.Add(_members.Checked(element), _members.Checked(element).Mesh, needToBatchTangents);

    public void RemoveElementFromGroup(IBatchBehaviour? element) => _members.Remove(_members.Checked(element));

    protected override TransformBasedSelectorJob CreateSelectorJob() => new(Time.Now);
}
