/*
 * Collects overlaps, collisions and broken joints during a step and passes them to the listening
 * behaviours when Dispatch is called. Dispatch takes them in that order and tells both sides of
 * each pair. For each message Gather fills the shared _listeners, then Call runs through it and
 * empties it. The queues are emptied even if something throws.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Logging;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>Holds a step's events until it is over, because their handlers move, disable and destroy things.</summary>
internal sealed class EventQueue(Log log)
{
    private readonly List<(Hooks Hook, ColliderPair Pair)> _overlaps = [];
    /// <summary>
    /// Runs parallel to _collisions, so that Report can be given the collisions as one plain span.
    /// </summary>
    private readonly List<Hooks> _collisionHooks = [];
    private readonly List<Collision> _collisions = [];
    private readonly List<Joint> _brokenJoints = [];
    private readonly List<Behaviour> _listeners = [];

    public Action<ReadOnlySpan<Collision>>? Report { get; set; }

    public bool IsDispatching { get; private set; }

    public void Add(Hooks hook, ColliderPair pair) => _overlaps.Add((hook, pair));

    public void Add(Hooks hook, in Collision collision)
    {
        _collisionHooks.Add(hook);
        _collisions.Add(collision);
    }

    public void AddBroken(Joint joint) => _brokenJoints.Add(joint);

    /// <summary>
    /// Nothing may be queued while this runs: foreach throws if its list changes, and if
    /// _collisions grew, the span would stay on the old array.
    /// </summary>
    public void Dispatch()
    {
        IsDispatching = true;
        try
        {
            foreach (var (hook, pair) in _overlaps)
            {
                Send(hook, pair.A, pair.B, default);
                Send(hook, pair.B, pair.A, default);
            }

            var collisions = CollectionsMarshal.AsSpan(_collisions);
            for (var i = 0; i < collisions.Length; i++)
            {
                ref var collision = ref collisions[i];
                Send(_collisionHooks[i], collision.OwnCollider, collision.Collider, collision);
                Send(_collisionHooks[i], collision.Collider, collision.OwnCollider, collision.Reversed);
            }

            foreach (var joint in _brokenJoints)
                SendBreak(joint);
            if (collisions.Length > 0)
                Report?.Invoke(collisions);
        }
        finally
        {
            _overlaps.Clear();
            _collisionHooks.Clear();
            _collisions.Clear();
            _brokenJoints.Clear();
            IsDispatching = false;
        }
    }

    private void Send(Hooks hook, Collider own, Collider other, in Collision collision)
    {
        // Asked again for each side, as a handler on the first may have destroyed either collider.
        if (own.IsDestroyed || other.IsDestroyed)
            return;

        Gather(own.SceneObject, hook);
        if (own.Owner?.SceneObject is { } bodyObject && bodyObject != own.SceneObject)
            Gather(bodyObject, hook);
        Call(hook, other, collision, 0f);
    }

    private void SendBreak(Joint joint)
    {
        Gather(joint.SceneObject, Hooks.JointBreak);
        // The force is read and the handlers run before the joint is destroyed.
        Call(Hooks.JointBreak, null, default, joint.CurrentForce.Length());
        joint.DestroyNow();
    }

    /// <summary>
    /// Listeners are listed first and called later, so a handler may add or remove components
    /// without upsetting this loop.
    /// </summary>
    private void Gather(SceneObject receiver, Hooks hook)
    {
        var components = receiver.Components;
        for (var i = 0; i < components.Count; i++)
            if ((components[i].Traits.Hooks & hook) != 0)
                _listeners.Add((Behaviour)components[i]);
    }

    private void Call(Hooks hook, Collider? other, in Collision collision, float force)
    {
        foreach (var listener in _listeners)
        {
            // An exception is logged and the remaining listeners still run. Each is checked just
            // before its call, as an earlier one may have switched it off.
            try
            {
                if (listener.IsActiveAndEnabled)
                    listener.CallPhysics(hook, other, collision, force);
            }
            catch (Exception exception)
            {
                log.Exception(exception, listener);
            }
        }

        _listeners.Clear();
    }
}
