/*
 * Tracks which elements of a group are awake and which asleep, and calls the group's join and
 * leave actions as they change. Add sorts an element by whether its object is active; after that,
 * its wake and sleep events move it between the two lists. Subscribing and adding are separate
 * steps, and so are their reverses.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching.Elements;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Game.Batching.Groups;

/// <summary>The elements that a managed group knows: awake and in the batch, or asleep and waiting to rejoin.</summary>
internal sealed class ManagedMembers<TElement>(string groupKind, Action<TElement> join, Action<TElement> leave)
    where TElement : Component, IManagedBatchBehaviour
{
    public List<TElement> Active { get; } = [];

    public List<TElement> Sleeping { get; } = [];

    public TElement Checked(IBatchBehaviour? element) =>
        element as TElement
        ?? throw new InvalidOperationException($"Invalid batch behaviour type trying to pass in {groupKind}");

    // An area made of several volumes reports the same element more than once.
    public void Subscribe(TElement element)
    {
        Unsubscribe(element);
        element.OnWakeUp += OnBatchElementWakeUp;
        element.OnSleep += OnBatchElementSleep;
    }

    public void Unsubscribe(TElement element)
    {
        element.OnWakeUp -= OnBatchElementWakeUp;
        element.OnSleep -= OnBatchElementSleep;
    }

    /// <summary>
    /// A mesh that fails the tangent check keeps the element out of both lists; a null mesh skips
    /// the check.
    /// </summary>
    public void Add(TElement element, Mesh? mesh, bool needsTangents)
    {
        if (mesh is not null && !BatchingValidator.TangentsCheck(mesh, needsTangents))
            return;

        if (element.SceneObject.IsActiveInHierarchy)
            OnBatchElementWakeUp(element);
        else
            Move(element, Active, Sleeping);
    }

    public void Remove(TElement element)
    {
        Sleeping.Remove(element);
        // A sleeping element has already left the batch, so only an active one leaves here.
        if (Active.Remove(element))
            leave(element);
    }

    private static void Move(TElement element, List<TElement> from, List<TElement> to)
    {
        // Keeps an element in one list at a time, and only once.
        from.Remove(element);
        if (!to.Contains(element))
            to.Add(element);
    }

    /// <summary>
    /// Also called by Add, so joining has a single path.
    /// </summary>
    private void OnBatchElementWakeUp(IManagedBatchBehaviour element)
    {
        Move(Checked(element), Sleeping, Active);
        join(Checked(element));
    }

    private void OnBatchElementSleep(IManagedBatchBehaviour element)
    {
        Move(Checked(element), Active, Sleeping);
        leave(Checked(element));
    }
}
