using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Attachers;

/// <summary>One end of a lock and key: the lock seats one of the keys it accepts, holds it, and lets it go.</summary>
public abstract class Attacher : Behaviour
{
    /// <summary>On a key: it sits in a lock.</summary>
    [Uncalled]
    public bool IsSelfAttached;

    /// <summary>On a lock: a key sits in it.</summary>
    public bool IsKeyAttached;

    /// <summary>The lock may search, seat and release by itself.</summary>
    public bool IsKeyCanBeActioned = true;

    /// <summary>A key is on its way into the seat.</summary>
    public bool IsKeyAttaching;

    internal AttacherLogicType _attacherLogicType;

    /// <summary>A lock's seat. A line cast runs along its up axis.</summary>
    internal Transform? _lockTransform;

    // A lock's events name the key, and come before the key's, which name the lock.
    public event Action<ArticulationAttacher>? OnChildAttached;
    public event Action<ArticulationAttacher>? OnChildDetached;
    public event Action<ArticulationAttacher>? OnKeyAttached;
    public event Action<ArticulationAttacher>? OnKeyDetached;
    public event Action<RigidbodyAttacher>? OnChildAttachedRb;
    public event Action<RigidbodyAttacher>? OnChildDetachedRb;
    public event Action<RigidbodyAttacher>? OnKeyAttachedRb;
    public event Action<RigidbodyAttacher>? OnKeyDetachedRb;

    /// <summary>On a lock, for listeners that serve either kind: a key has started to move in.</summary>
    public event Action<Attacher>? OnSeating;

    public event Action<Attacher>? OnSeated;
    public event Action<Attacher>? OnReleased;

    public AttacherLogicType Type => _attacherLogicType;

    public bool IsKey => _attacherLogicType == AttacherLogicType.Key;

    public bool IsOccupied => IsKeyAttached || IsKeyAttaching;

    public Transform LockTransform => _lockTransform ?? Transform;

    /// <summary>The keys that the lock accepts.</summary>
    public abstract IReadOnlyList<Attacher> Keys { get; }

    /// <summary>The key that is seated, or was last; at first, the first one accepted.</summary>
    public abstract Attacher? CurrentKey { get; }

    /// <summary>Starts to seat a key, unless the lock does not accept it or is taken by another.</summary>
    public abstract bool Offer(Attacher key);

    /// <summary>
    /// Lets the key go at once and blocks the lock, for a moment or for good. An empty lock is only blocked.
    /// </summary>
    public abstract void DetachKey(bool isPermanent);

    /// <summary>Moves the first accepted key to the seat without seating it.</summary>
    public void KeyToLockPosition() => Keys[0].Transform.SetPose(LockTransform.Position, LockTransform.Rotation);

    private protected void RaiseSeating(Attacher key) => OnSeating?.Invoke(key);

    private protected void RaiseAttached(Attacher key)
    {
        Raise(key, OnChildAttached, OnChildAttachedRb);
        OnSeated?.Invoke(key);
        Raise(this, key.OnKeyAttached, key.OnKeyAttachedRb);
    }

    private protected void RaiseDetached(Attacher key)
    {
        Raise(key, OnChildDetached, OnChildDetachedRb);
        OnReleased?.Invoke(key);
        Raise(this, key.OnKeyDetached, key.OnKeyDetachedRb);
    }

    private static void Raise(
        Attacher other,
        Action<ArticulationAttacher>? articulated,
        Action<RigidbodyAttacher>? rigid
    )
    {
        if (other is ArticulationAttacher link)
            articulated?.Invoke(link);
        else
            rigid?.Invoke((RigidbodyAttacher)other);
    }
}
