/*
 * Finds components by type, and objects by name, on one object, up through its parents or down
 * through its children. Upward searches test the type directly at each level, while downward ones
 * turn it into a ComponentKind once and pass that through the recursion. Component searches either
 * stop at the first match or collect them all. Scene runs the downward ones from its roots.
 */
using System.Diagnostics.CodeAnalysis;

namespace Housecat.Engine.Scenes;

// Searches take a class or an interface, go depth first in hierarchy and component order, and always include the
// object they start from. Without includeInactive they pass over other objects that are switched off.
public sealed partial class SceneObject
{
    public T? Get<T>()
        where T : class
    {
        // With several matches the one added first wins.
        foreach (var component in _components)
            if (component is T found)
                return found;
        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? found)
        where T : class => (found = Get<T>()) is not null;

    /// <summary>For a component that must be there.</summary>
    public T Require<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{this} has no {typeof(T).Name}.");

    /// <summary>
    /// The array is a snapshot, so components may be added or removed while a caller walks it.
    /// </summary>
    public T[] GetAll<T>()
        where T : class => [.. _components.OfType<T>()];

    /// <summary>Appends to <paramref name="results"/>.</summary>
    public void GetAll<T>(List<T> results)
        where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                results.Add(found);
    }

    public T? GetInParent<T>(bool includeInactive = false)
        where T : class
    {
        // Goes from the nearest object outwards, so an inner match hides those further up.
        for (var above = this; above is not null; above = above.NextAbove(includeInactive))
            if (above.Get<T>() is { } found)
                return found;
        return null;
    }

    public T[] GetAllInParent<T>(bool includeInactive = false)
        where T : class
    {
        var results = new List<T>();
        for (var above = this; above is not null; above = above.NextAbove(includeInactive))
            above.GetAll(results);
        return [.. results];
    }

    /// <summary>
    /// FindInChildren returns a plain Component, so it has to be cast; a null result stays null.
    /// </summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class => FindInChildren(ComponentKind.Of<T>(), includeInactive) as T;

    public T[] GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var results = new List<T>();
        GetAllInChildren(results, includeInactive);
        return [.. results];
    }

    /// <summary>Appends to <paramref name="results"/>.</summary>
    public void GetAllInChildren<T>(List<T> results, bool includeInactive = false)
        where T : class => GetAllInChildren(ComponentKind.Of<T>(), results, includeInactive);

    /// <summary>This object or the first one below it with that name.</summary>
    public SceneObject? FindNamed(string name, bool includeInactive = true)
    {
        // Unlike the component searches, this one tests the starting object too: if that is
        // switched off and includeInactive is false, the result is null. Scene therefore need not
        // filter its roots before calling it.
        if (!includeInactive && !IsActiveSelf)
            return null;
        if (Name == name)
            return this;

        foreach (var child in Transform.Children)
            if (child.SceneObject.FindNamed(name, includeInactive) is { } found)
                return found;
        return null;
    }

    private Component? FindInChildren(ComponentKind kind, bool includeInactive)
    {
        foreach (var component in _components)
            if (kind.Includes(component))
                return component;

        // A switched-off child hides everything below it, even objects that are themselves
        // switched on. With B off between A and C, a search from A does not reach C unless
        // includeInactive is set.
        foreach (var child in Transform.Children)
            if (
                (includeInactive || child.SceneObject.IsActiveSelf)
                && child.SceneObject.FindInChildren(kind, includeInactive) is { } found
            )
                return found;
        return null;
    }

    private void GetAllInChildren<T>(ComponentKind kind, List<T> results, bool includeInactive)
        where T : class
    {
        // The cast goes through object because C# has no direct conversion from Component to a T
        // that is only known to be a class.
        foreach (var component in _components)
            if (kind.Includes(component))
                results.Add((T)(object)component);
        foreach (var child in Transform.Children)
            if (includeInactive || child.SceneObject.IsActiveSelf)
                child.SceneObject.GetAllInChildren(kind, results, includeInactive);
    }

    private SceneObject? NextAbove(bool includeInactive)
    {
        // A switched-off parent is skipped but does not end the climb: with the parent off and the
        // grandparent on, the grandparent is returned. Null means that nothing suitable is left
        // above.
        var above = Parent;
        while (above is { IsActiveSelf: false } && !includeInactive)
            above = above.Parent;
        return above;
    }
}
