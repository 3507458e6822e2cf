using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Game.Batching.Groups;

/// <summary>A group that an area fills. Each operation throws for an element of another kind.</summary>
public interface IManagedBatchGroup
{
    BatchGroupMaterial GroupMaterial { get; }

    void SubscribeToBatchElement(IBatchBehaviour? element);

    void AddElementToGroup(IBatchBehaviour? element);

    void UnsubscribeFromBatchElement(IBatchBehaviour? element);

    void RemoveElementFromGroup(IBatchBehaviour? element);
}
