/*
 * Sorts the elements handed to the group into active and sleeping ones and turns their wake-up and
 * sleep events into requests to join or leave. An element is in one of the two lists at most,
 * because Move takes it out of one before it enters the other. The active list can differ from the
 * members, since requests wait for the next pass and may be refused there.
 */
using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Toolkit.Batching.Groups;

// Elements that others put in and take out again. In between they come and go as they wake and sleep.
public abstract partial class BatchGroup<TBehaviour, TSharedData, TSelectorJob>
{
    /// <summary>
    /// Read when an element is added, so a change does not touch those already in.
    /// </summary>
    internal bool needToBatchTangents = true;

    private readonly List<TBehaviour> _active = [];
    private readonly List<TBehaviour> _sleeping = [];

    public IReadOnlyList<TBehaviour> ActiveBatchElements => _active;

    public IReadOnlyList<TBehaviour> SleepingBatchElements => _sleeping;

    // Whoever fills the group may report the same element more than once.
    public void SubscribeToBatchElement(IBatchBehaviour? element)
    {
        // Taking the handlers off first leaves one of each, so a wake-up is answered once.
        // Removing an absent handler does nothing.
        UnsubscribeFromBatchElement(element);
        var own = Checked(element);
        own.OnWakeUp += OnBatchElementWakeUp;
        own.OnSleep += OnBatchElementSleep;
    }

    public void UnsubscribeFromBatchElement(IBatchBehaviour? element)
    {
        var own = Checked(element);
        own.OnWakeUp -= OnBatchElementWakeUp;
        own.OnSleep -= OnBatchElementSleep;
    }

    public void AddElementToGroup(IBatchBehaviour? element)
    {
        var own = Checked(element);
        // A refused mesh leaves the lists as they were, without an exception. An element with no
        // mesh passes this check.
        if (own.Mesh is { } mesh && !BatchingValidator.TangentsCheck(mesh, needToBatchTangents))
            return;

        if (own.SceneObject.IsActiveInHierarchy)
            OnBatchElementWakeUp(own);
        else
            Move(own, _active, _sleeping);
    }

    /// <summary>
    /// Leaves the event handlers on, so without UnsubscribeFromBatchElement the next wake-up puts
    /// the element back.
    /// </summary>
    public void RemoveElementFromGroup(IBatchBehaviour? element)
    {
        var own = Checked(element);
        _sleeping.Remove(own);
        if (_active.Remove(own))
            RemoveObjectFromGroup(own);
    }

    private static void Move(TBehaviour element, List<TBehaviour> from, List<TBehaviour> to)
    {
        from.Remove(element);
        if (!to.Contains(element))
            to.Add(element);
    }

    /// <summary>
    /// Null fails the cast too, so it throws just as an element of another type does.
    /// </summary>
    private TBehaviour Checked(IBatchBehaviour? element) =>
        element as TBehaviour
        ?? throw new InvalidOperationException($"Invalid batch behaviour type trying to pass in {GetType().Name}");

    private void OnBatchElementWakeUp(IBatchBehaviour element)
    {
        var own = Checked(element);
        Move(own, _sleeping, _active);
        AddObjectToGroup(own);
    }

    private void OnBatchElementSleep(IBatchBehaviour element)
    {
        var own = Checked(element);
        Move(own, _active, _sleeping);
        RemoveObjectFromGroup(own);
    }
}
