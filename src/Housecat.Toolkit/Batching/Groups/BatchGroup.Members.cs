/*
 * Keeps the members and the queue of changes to them. AddObjectToGroup and RemoveObjectFromGroup
 * only file a request under the element's instance id. UpdateGroup, which the batcher calls in its
 * pass, empties that queue through Admit and RemoveInternalData. The lists grow and shrink
 * together, so an element's SharedDataIndex finds its entry in each of them.
 */
using System.Runtime.InteropServices;
using Housecat.Toolkit.Batching.Merging;

namespace Housecat.Toolkit.Batching.Groups;

// Who is in the group. A member has the same position in every list.
public abstract partial class BatchGroup<TBehaviour, TSharedData, TSelectorJob>
{
    private readonly List<TBehaviour> _elements = [];
    private readonly List<TSharedData> _sharedData = [];
    private readonly List<CustomMeshData> _meshesData = [];
    private readonly SortedList<int, ListChangeRequest<TBehaviour>> _modificationRequests = [];

    public IReadOnlyList<TBehaviour> Elements => _elements;

    public int ElementsCount => _elements.Count;

    public bool HasElementsChanges => _modificationRequests.Count > 0;

    /// <summary>Takes effect in the next pass, when the element leaves any other group.</summary>
    public virtual void AddObjectToGroup(TBehaviour element)
    {
        // An element that sleeps and wakes between two passes is still a member, so dropping its
        // waiting removal leaves the group as it was, with no rebuild.
        if (element.ParentGroup == this)
            _modificationRequests.Remove(element.InstanceId);
        else
            _modificationRequests[element.InstanceId] = new(RequestType.Add, element);
    }

    /// <summary>Takes effect in the next pass.</summary>
    public virtual void RemoveObjectFromGroup(TBehaviour element) =>
        _modificationRequests[element.InstanceId] = new(RequestType.Remove, element);

    /// <summary>
    /// The reference points into the list's own array, so it must not be held while members are
    /// added or removed.
    /// </summary>
    public ref TSharedData SharedDataAt(int index) => ref CollectionsMarshal.AsSpan(_sharedData)[index];

    public void UpdateGroup()
    {
        CanBatchGroup = CanBatchGroupCheck();
        while (_modificationRequests.Count > 0)
        {
            var (type, element) = _modificationRequests.GetValueAtIndex(0);
            // Taken out before it is handled, so that a request made meanwhile stays in the queue
            // for this loop.
            _modificationRequests.RemoveAt(0);
            if (type == RequestType.Add)
                Admit(element);
            else if (element.ParentGroup == this)
                RemoveInternalData(element.SharedDataIndex);
        }
    }

    public virtual void RemoveInternalData(int index)
    {
        var element = _elements[index];

        // Another member takes its position, so the hash might not show the change.
        _needToReBatch |= _sharedData[index].BatchState != BatchState.CannotBeBatched;
        // Needs the last element still in its place. With members A, B, C, removing position 0
        // gives C the index 0 and leaves C, B.
        _elements[^1].SharedDataIndex = index;
        RemoveSwapBack(_elements, index);
        RemoveSwapBack(_sharedData, index);
        RemoveSwapBack(_meshesData, index);
        element.Leave();
    }

    private protected static void RemoveSwapBack<T>(List<T> list, int index)
    {
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    private protected virtual void AddInternalData(TBehaviour element)
    {
        _elements.Add(element);
        _sharedData.Add(element.CreateDefaultSharedData());
        _meshesData.Add(element.MeshDataInstance);
    }

    private void Admit(TBehaviour element)
    {
        if (element.IsDestroyed || !element.PrepareToJoin(this))
            return;

        // SharedDataIndex is still the position in the old group here. An element refused above
        // has not left that group.
        element.ParentGroup?.RemoveInternalData(element.SharedDataIndex);
        AddInternalData(element);
        element.Join(this, _elements.Count - 1);
    }
}
