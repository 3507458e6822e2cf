using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Updates;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Attachers;

/// <summary>
/// What both kinds of attacher share: the list of keys, the search for one, and the block after an action.
/// </summary>
public abstract class SearchingAttacher<TKind> : Attacher, IActivationHandler
    where TKind : SearchingAttacher<TKind>
{
    private const int MostColliders = 3;

    /// <summary>A key is found only by a collider on one of its direct children.</summary>
    internal TKind[] _keyAttachers = [];

    internal LayerMask _triggerMask;
    internal bool _isNeedAttachKeyOnStart;

    /// <summary>Metres.</summary>
    internal float _attachSphereRadius = 0.02f;

    /// <summary>Metres.</summary>
    internal float _attachLineLength = 0.02f;

    private readonly Collider[] _colliderArray = new Collider[MostColliders];

    private UpdateHandle _updateHandle;
    private TKind? _keyAttacher;

    /// <summary>On a key, the lock that was last to draw it in.</summary>
    private TKind? _lock;
    private Routine? _block;

    /// <summary>The lock and the key, on both of them, as the key starts to move in.</summary>
    public event Action<TKind, TKind>? OnStartAttachProccess;

    [Uncalled]
    public IReadOnlyList<TKind> KeyAttachers => _keyAttachers;

    public TKind? KeyAttacher => _keyAttacher ?? _keyAttachers.FirstOrDefault();

    /// <summary>On a lock, the marker of the key that is seated or on its way in; on a key, its own.</summary>
    public SurfaceMarker? KeySurfaceMarker =>
        IsKey ? Marker
        : IsOccupied ? KeyAttacher?.Marker
        : null;

    public override IReadOnlyList<Attacher> Keys => _keyAttachers;

    public override Attacher? CurrentKey => KeyAttacher;

    /// <summary>A key's own.</summary>
    internal SurfaceMarker Marker => field ??= Require<SurfaceMarker>();

    private bool IsFree => !IsOccupied && IsKeyCanBeActioned;

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);

    public override bool Offer(Attacher key) => key is TKind kind && Choose(kind) && Seat(kind);

    /// <summary>One search of a line-cast or sphere lock.</summary>
    public void TryAttachKey()
    {
        if (!IsFree)
            return;

        foreach (var collider in Search())
        {
            if (KeyOf(collider) is { } key && MayTake(key))
            {
                Offer(key);
                return;
            }
        }
    }

    public override void DetachKey(bool isPermanent)
    {
        Block(isPermanent);
        if (!IsKeyAttached || KeyAttacher is not { } key)
            return;

        Unseat(key);
        key.IsSelfAttached = IsKeyAttached = false;
        key.Marker.CanBeMouthGrabbed = true;
        RaiseDetached(key);
    }

    public virtual void OnActivateObject() => StartPolling();

    public virtual void OnDeactivateObject() => StopPolling();

    protected override void OnEnable() => StartPolling();

    protected override void OnDisable() => StopPolling();

    protected override void OnTriggerEnter(Collider other)
    {
        if (Type == AttacherLogicType.TriggerBasedLock && IsFree && KeyOf(other) is { } key)
            OnKeyInTrigger(key);
    }

    /// <summary>How long the lock does nothing by itself after a seating has begun, and after a release.</summary>
    private protected abstract float BlockSeconds { get; }

    /// <summary>Whether the lock's own search may take this key now.</summary>
    private protected abstract bool MayTake(TKind key);

    private protected abstract void OnKeyInTrigger(TKind key);

    private protected abstract bool Seat(TKind key);

    private protected abstract void Unseat(TKind key);

    private protected virtual void Poll() => TryAttachKey();

    /// <summary>Makes a key the current one. A lock holds one key at most, so a taken lock refuses any other.</summary>
    private protected bool Choose(TKind key)
    {
        if (Array.IndexOf(_keyAttachers, key) < 0 || (IsOccupied && key != KeyAttacher) || IsInAnotherLock(key))
            return false;

        _keyAttacher = key;
        return true;
    }

    /// <summary>Neighbouring locks with the same keys would otherwise both seat the one between them.</summary>
    private bool IsInAnotherLock(TKind key) =>
        key._lock is { IsDestroyed: false, IsOccupied: true } other && other != this && other.KeyAttacher == key;

    /// <summary>Replaces a running block, whose end would otherwise lift this one.</summary>
    private protected void Block(bool isPermanent)
    {
        _block?.Stop();
        IsKeyCanBeActioned = false;
        if (!isPermanent && SceneObject.IsActiveInHierarchy)
            _block = After(BlockSeconds, () => IsKeyCanBeActioned = true);
    }

    /// <summary>Begins a key's move into the seat, in place of one that is still running.</summary>
    private protected Sequence BeginMove(TKind key)
    {
        Tweens.Kill(this);
        IsKeyAttaching = true;
        key._lock = (TKind)this;
        return Tweens
            .Sequence()
            .For(this)
            .LinkedTo(key.SceneObject)
            .OnKill(() => IsKeyAttaching = false)
            .AppendCallback(() =>
            {
                OnStartAttachProccess?.Invoke((TKind)this, key);
                RaiseSeating(key);
                key.OnStartAttachProccess?.Invoke((TKind)this, key);
            });
    }

    private protected void MarkSeated(TKind key)
    {
        key.IsSelfAttached = IsKeyAttached = true;
        RaiseAttached(key);
        IsKeyAttaching = false;
    }

    private void StartPolling()
    {
        if (IsKey || !IsActiveAndEnabled)
            return;
        _updateHandle.Start(PersistentUpdateType.Regular, Poll);
    }

    private void StopPolling() => _updateHandle.Stop(PersistentUpdateType.Regular);

    private ReadOnlySpan<Collider> Search()
    {
        var seat = LockTransform;
        if (Type == AttacherLogicType.OverlapSphereBasedLock)
            return _colliderArray.AsSpan(
                0,
                Physics.OverlapSphere(seat.Position, _attachSphereRadius, _colliderArray, _triggerMask)
            );

        if (
            Type != AttacherLogicType.LineCastBasedLock
            || !Physics.Raycast(seat.Position, seat.Up, out var hit, _attachLineLength, _triggerMask)
        )
            return [];

        _colliderArray[0] = hit.Collider;
        return _colliderArray.AsSpan(0, 1);
    }

    private TKind? KeyOf(Collider collider)
    {
        foreach (var key in _keyAttachers)
            if (!key.IsDestroyed && key.Transform == collider.Transform.Parent)
                return key;
        return null;
    }
}
