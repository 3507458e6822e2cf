using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Sockets;

/// <summary>A place, on a character or in a scene, into which things of one category snap.</summary>
public abstract partial class SocketBase : Behaviour
{
    /// <summary>Only gives the search its centre and radius, and is switched off.</summary>
    internal SphereCollider _detectorPreview;

    /// <summary>Where a socketable's own attach point is brought to.</summary>
    internal Transform _attachPoint;

    internal SocketCategory _category;

    /// <summary>Makes what it holds a trigger.</summary>
    internal bool _turnIsTriggerOn;

    internal bool _changeLayer;
    internal int _changeLayerTo = GameLayers.Socketed;

    /// <summary>The scale of what it holds; below zero, that thing's own.</summary>
    internal float _changeScaleTo = 1f;

    internal SocketCollector? _socketCollector;

    private readonly List<Socketable> _socketables = [];
    private Transform? _attachPointReal;

    public event Action<Socketable>? Hovered;
    public event Action<Socketable>? Unhovered;

    /// <summary>True if it was forced.</summary>
    public event Action<Socketable, bool>? Attached;

    public event Action<Socketable>? Unattached;

    public bool CanAttach { get; set; } = true;

    public bool CanUnattach { get; set; } = true;

    public IReadOnlyList<Socketable> Socketables => _socketables;

    public int SocketablesCount => _socketables.Count;

    public bool IsAttached => _socketables.Count > 0;

    public SocketCategory Category => _category;

    public SocketCollector? SocketCollector => _socketCollector;

    public virtual int MaxAttachedCount => 1;

    /// <summary>What it holds stays a moving body.</summary>
    internal virtual bool HoldsByJoint => false;

    /// <summary>Attaches it at once, with no animation.</summary>
    [Uncalled]
    public virtual void ForceAttach(Socketable socketable)
    {
        if (socketable is { IsAttached: true, LastSocket: { } other } && other != this)
            other.ForceUnattach(socketable, dueToDisabling: true);

        Place(socketable);
        Attach(socketable, force: true);
    }

    public virtual void ForceUnattach(bool dueToDisabling)
    {
        foreach (var socketable in Enumerable.Reverse(_socketables).ToArray())
            ForceUnattach(socketable, dueToDisabling);
    }

    /// <summary>It then stays out until a paw has taken it.</summary>
    public virtual void ForceUnattach(Socketable socketable, bool dueToDisabling)
    {
        socketable.IsForceUnattached = true;
        Unattach(socketable, force: true);
        if (dueToDisabling)
            Unhover(socketable);
    }

    protected override void OnWake() => _detectorPreview.Enabled = false;

    protected override void OnDisable() => ForceUnattach(dueToDisabling: true);

    protected bool Holds(Socketable socketable) => _socketables.Contains(socketable);

    protected virtual void Hover(Socketable socketable)
    {
        _hoverings.Add(socketable);
        Hovered?.Invoke(socketable);
    }

    protected virtual void Unhover(Socketable socketable)
    {
        _hoverings.Remove(socketable);
        if (_hovering == socketable)
            _hovering = null;
        Unhovered?.Invoke(socketable);
        if (socketable.LastSocket == this)
            socketable.SetTriggers(false);
    }

    protected virtual void Attach(Socketable socketable, bool force)
    {
        if (Holds(socketable))
            return;

        // One that was forced in has never hovered, but must be unhovered all the same to become solid again.
        if (!_hoverings.Contains(socketable))
            _hoverings.Add(socketable);

        _socketables.Add(socketable);
        socketable.SetTriggers(_turnIsTriggerOn);
        if (_changeLayer)
            socketable.ChangeLayerTo(_changeLayerTo);
        socketable.AttachAnimate(CalculateAttachPoint(socketable), force);
        socketable.LastSocket = this;
        socketable.Attach(_changeScaleTo);
        Attached?.Invoke(socketable, force);
    }

    protected virtual void Unattach(Socketable socketable, bool force)
    {
        if (!_socketables.Remove(socketable) || socketable.IsDestroyed)
            return;

        // A trigger until it is clear of the socket, or it would be thrown out of whatever it sat in.
        socketable.SetTriggers(true);
        if (_changeLayer)
            socketable.RestoreLayers();
        socketable.Unattach();
        Unattached?.Invoke(socketable);
    }

    protected void Place(Socketable socketable)
    {
        var target = CalculateAttachPoint(socketable);
        socketable.Transform.SetPose(target.Position, target.Rotation);
    }

    /// <summary>
    /// The pose of the socketable's root that puts its attach point on the socket's. It moves with the socket.
    /// </summary>
    private Transform CalculateAttachPoint(Socketable socketable)
    {
        _attachPointReal ??= new SceneObject("AttachPointReal", _attachPoint.SceneObject).Transform;
        socketable.Transform.AlignTransformByAnchor(
            socketable.SocketAttachPoint,
            _attachPoint,
            out var position,
            out var rotation
        );
        _attachPointReal.SetPose(position, rotation);
        return _attachPointReal;
    }
}
