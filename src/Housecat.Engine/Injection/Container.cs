using Housecat.Engine.Scenes;

namespace Housecat.Engine.Injection;

/// <summary>Hands out shared instances by type. What it lacks, it asks its parent for.</summary>
public sealed class Container
{
    private readonly Container? _parent;
    private readonly Dictionary<Type, List<object>> _bindings = [];

    public Container(Container? parent = null)
    {
        _parent = parent;
        BindAs(this);
    }

    /// <summary>Binds an instance to its own class and to all its interfaces.</summary>
    public T Bind<T>(T instance)
        where T : class
    {
        Add(instance.GetType(), instance);
        foreach (var role in instance.GetType().GetInterfaces())
            Add(role, instance);
        return instance;
    }

    /// <summary>Binds an instance to <typeparamref name="T"/> alone: a base class, or one interface.</summary>
    public T BindAs<T>(T instance)
        where T : class
    {
        Add(typeof(T), instance);
        return instance;
    }

    public T Resolve<T>()
        where T : class => TryResolve<T>() ?? throw new InjectionException($"Nothing is bound to {typeof(T).Name}.");

    public T? TryResolve<T>()
        where T : class => (T?)TryResolve(typeof(T));

    /// <summary>Every binding of a type in binding order, this container's before its parent's.</summary>
    public T[] ResolveAll<T>()
        where T : class => (T[])ResolveAll(typeof(T));

    /// <summary>
    /// Fills the target's <see cref="InjectAttribute"/> fields and calls its <c>Construct</c> methods.
    /// </summary>
    public T Inject<T>(T target)
        where T : class
    {
        InjectionPlan.For(target.GetType()).Apply(target, this);
        return target;
    }

    internal object? TryResolve(Type type) =>
        _bindings.TryGetValue(type, out var bound) ? Ready(bound[0]) : _parent?.TryResolve(type);

    internal Array ResolveAll(Type type)
    {
        var all = new List<object>();
        for (var container = this; container is not null; container = container._parent)
            all.AddRange(container._bindings.GetValueOrDefault(type) ?? []);

        var array = Array.CreateInstance(type, all.Count);
        for (var i = 0; i < all.Count; i++)
            array.SetValue(Ready(all[i]), i);
        return array;
    }

    /// <summary>A component is injected before it is handed out, unless that would go round in a circle.</summary>
    private static object Ready(object instance)
    {
        (instance as Component)?.EnsureInjected();
        return instance;
    }

    private void Add(Type type, object instance)
    {
        if (!_bindings.TryGetValue(type, out var bound))
            _bindings.Add(type, bound = []);
        if (!bound.Contains(instance))
            bound.Add(instance);
    }
}
