using System.Reflection;
using Housecat.Engine.Injection;

namespace Housecat.Engine.Scenes;

/// <summary>
/// A named place in a scene that carries components. A new one is dormant: no hook runs until it is spawned, put
/// under a live parent, or its scene is loaded. Then it is injected, woken and enabled, inside that call.
/// </summary>
public sealed partial class SceneObject : IDestroyable
{
    private readonly List<Component> _components = [];
    private bool _isDying;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Runtime = parent?.Runtime ?? Runtime.Current;
        InstanceId = Runtime.NextInstanceId();
        Transform = new Transform(this);
        if (parent is not null)
            Transform.SetParent(parent.Transform, keepWorldPose: false);
    }

    public Runtime Runtime { get; }

    public string Name { get; set; }

    public int InstanceId { get; }

    public Transform Transform { get; }

    public SceneObject? Parent => Transform.Parent?.SceneObject;

    /// <summary>0 to 31. Children do not inherit it.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;

            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)value, (uint)LayerNames.Count);
            field = value;
            for (var i = 0; i < _components.Count; i++)
                _components[i].NotifyLayerChanged();
        }
    }

    /// <summary>In the order they were added.</summary>
    public IReadOnlyList<Component> Components => _components;

    public bool IsActiveSelf { get; private set; } = true;

    /// <summary>It is live, and it and everything above it are switched on.</summary>
    public bool IsActiveInHierarchy { get; private set; }

    /// <summary>No longer dormant, whether or not it is active.</summary>
    public bool IsLive { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>The container that injects this object's components.</summary>
    public Container Container => Get<InjectionScope>()?.Container ?? OuterContainer;

    internal Container OuterContainer => Parent?.Container ?? Home?.Container ?? Runtime.Container;

    /// <summary>The scene that lists this object as a root.</summary>
    internal Scene? Home { get; set; }

    public void SetActive(bool isActive)
    {
        if (IsActiveSelf == isActive)
            return;

        IsActiveSelf = isActive;
        if (IsLive)
            Runtime.Lifecycle.Refresh(this);
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>
    /// On a live object the component wakes at once, so set it up first: <c>Add(new Lamp { ... })</c>.
    /// </summary>
    public T Add<T>(T component)
        where T : Component
    {
        component.AttachTo(this);
        _components.Add(component);
        component.EnsureInjected();
        component.WakeIfDue();
        component.EnableIfDue();
        return component;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>A dormant copy of this object and all below it. <see cref="Cloner"/> says what is copied.</summary>
    public SceneObject Clone() => Cloner.Clone(this);

    /// <summary>Calls the method of that name on every component that has one. Returns whether any did.</summary>
    public bool Send(string methodName, params object?[] arguments)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var wasHeard = false;
        foreach (var component in _components.ToArray())
        {
            var method = Array.Find(
                component.GetType().GetMethods(Any),
                method => method.Name == methodName && method.GetParameters().Length == arguments.Length
            );
            method?.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            wasHeard |= method is not null;
        }

        return wasHeard;
    }

    /// <summary>Destroys the object and all below it at the end of the frame.</summary>
    public void Destroy() => Runtime.Scenes.Doom(this);

    public void DestroyNow()
    {
        if (_isDying)
            return;

        BeginDying();
        FinishDying();
    }

    /// <summary>Its path in the hierarchy.</summary>
    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";

    /// <summary>Disables everything below. A scene does this to all its roots before it destroys any.</summary>
    internal void BeginDying()
    {
        _isDying = true;
        Runtime.Lifecycle.Refresh(this);
    }

    internal void FinishDying()
    {
        foreach (var component in GetAllInChildren<Component>(includeInactive: true))
            component.End();

        MarkDestroyed();
        Transform.LeaveParent();
        Home?.RemoveRoot(this);
    }

    /// <summary>
    /// Whoever still remembers a thing of a scene that is gone then keeps that thing alone in memory, not the scene.
    /// </summary>
    internal void TakeApart()
    {
        foreach (var child in Transform.Children)
            child.SceneObject.TakeApart();
        Transform.Separate();
        _components.Clear();
    }

    internal void Detach(Component component) => _components.Remove(component);

    internal void MarkLive()
    {
        IsLive = true;
        foreach (var child in Transform.Children)
            child.SceneObject.MarkLive();
    }

    /// <summary>Brings <see cref="IsActiveInHierarchy"/> up to date, and lists the components it changed for.</summary>
    internal void RefreshActivity(List<Component> changed)
    {
        var isActive = IsLive && IsActiveSelf && !_isDying && (Parent?.IsActiveInHierarchy ?? true);
        if (isActive == IsActiveInHierarchy)
            return;

        IsActiveInHierarchy = isActive;
        foreach (var component in _components)
        {
            changed.Add(component);
            if (!isActive)
                component.OnDeactivated();
        }

        foreach (var child in Transform.Children)
            child.SceneObject.RefreshActivity(changed);
    }

    internal void OnReparented(SceneObject oldRoot)
    {
        if (Parent is not null)
            Home?.RemoveRoot(this);
        else if (IsLive)
            (oldRoot.Home ?? Runtime.Scene).AddRoot(this);

        if (IsLive)
        {
            Runtime.Lifecycle.Refresh(this);
            NotifyParentChanged();
        }
        else if (Parent is { IsLive: true })
        {
            Runtime.Lifecycle.Admit(this);
        }
    }

    private void NotifyParentChanged()
    {
        for (var i = 0; i < _components.Count; i++)
            _components[i].NotifyParentChanged();
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.Children[i].SceneObject.NotifyParentChanged();
    }

    private void MarkDestroyed()
    {
        _isDying = IsDestroyed = true;
        foreach (var child in Transform.Children)
            child.SceneObject.MarkDestroyed();
    }
}
