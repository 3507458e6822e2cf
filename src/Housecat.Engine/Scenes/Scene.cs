/*
 * Holds the root objects of one scene and spawns, searches and destroys through them. Roots enter
 * and leave the list by AddRoot and RemoveRoot, which keep each object's Home in step with it.
 * While Build runs its callback, spawned roots are only listed, and afterwards they are admitted
 * together. Searches go through the scene's own roots first and then fall back on the lasting
 * scene.
 */
using Housecat.Engine.Injection;

namespace Housecat.Engine.Scenes;

/// <summary>
/// The objects that are loaded and destroyed together. Searches also reach those that outlive scenes.
/// </summary>
public sealed class Scene
{
    private readonly Runtime _runtime;
    /// <summary>
    /// Null in the lasting scene itself, which ends the recursion of the searches.
    /// </summary>
    private readonly Scene? _lasting;
    private readonly List<SceneObject> _roots = [];
    private bool _isBeingBuilt;

    internal Scene(Runtime runtime, string name, Scene? lasting)
    {
        _runtime = runtime;
        _lasting = lasting;
        Name = name;
        Container = lasting is null ? runtime.Container : new Container(runtime.Container);
    }

    public string Name { get; }

    public Container Container { get; }

    public IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>
    /// Adds an object as a root. It comes to life at once or, in a scene being built, with all the others.
    /// </summary>
    public SceneObject Spawn(SceneObject root)
    {
        // A live child becomes a live root by this call, so it only has to move to this scene's
        // list and is not admitted again.
        root.Transform.SetParent(null);
        AddRoot(root);
        if (!_isBeingBuilt && !root.IsLive)
            _runtime.Lifecycle.Admit(root);
        return root;
    }

    /// <summary>Places the object before it wakes.</summary>
    public SceneObject Spawn(SceneObject root, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        root.Transform.SetLocalPose(
            parent?.InverseTransformPoint(position) ?? position,
            parent is null ? rotation : Quaternion.Conjugate(parent.Rotation) * rotation
        );
        if (parent is null)
            return Spawn(root);

        // Under a live parent this call wakes a dormant object, so the local pose has to be set
        // before it. Keeping the world pose here would overwrite that local pose.
        root.Transform.SetParent(parent, keepWorldPose: false);
        return root;
    }

    public T? Find<T>(bool includeInactive = false)
        where T : class
    {
        // The root is tested here because GetInChildren includes the object it starts from, even a
        // switched-off one.
        foreach (var root in _roots)
            if ((includeInactive || root.IsActiveSelf) && root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return _lasting?.Find<T>(includeInactive);
    }

    /// <summary>For something that the scene must have.</summary>
    public T Require<T>(bool includeInactive = false)
        where T : class =>
        Find<T>(includeInactive) ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");

    public T[] FindAll<T>(bool includeInactive = false)
        where T : class
    {
        var results = new List<T>();
        FindAll(results, includeInactive);
        return [.. results];
    }

    /// <summary>Appends to <paramref name="results"/>.</summary>
    public void FindAll<T>(List<T> results, bool includeInactive = false)
        where T : class
    {
        foreach (var root in _roots)
            if (includeInactive || root.IsActiveSelf)
                root.GetAllInChildren(results, includeInactive);
        _lasting?.FindAll(results, includeInactive);
    }

    /// <summary>The first object with that name.</summary>
    public SceneObject? FindNamed(string name, bool includeInactive = true)
    {
        foreach (var root in _roots)
            if (root.FindNamed(name, includeInactive) is { } found)
                return found;
        return _lasting?.FindNamed(name, includeInactive);
    }

    internal void Build(Action<Scene> build)
    {
        _isBeingBuilt = true;
        _runtime.Log.Guard(() => build(this), Name);
        _isBeingBuilt = false;
        // The flag is already cleared, so whatever waking hooks spawn comes to life at once. The
        // copy keeps those additions out of the roots being walked.
        _runtime.Lifecycle.Admit([.. _roots]);
    }

    internal void DestroyAll()
    {
        // A dying object may leave others behind.
        while (_roots.Count > 0)
        {
            // FinishDying removes each root from the list, hence the copy. All roots are disabled
            // before any is ended, and all are ended before any hierarchy is taken apart, so dying
            // components still find their neighbours. Roots added meanwhile get another round.
            var roots = _roots.ToArray();
            foreach (var root in roots)
                root.BeginDying();
            foreach (var root in roots)
                root.FinishDying();
            foreach (var root in roots)
                root.TakeApart();
        }
    }

    internal void AddRoot(SceneObject root)
    {
        // Leaving the old list first keeps an object in one scene's list at a time; a root that is
        // already here moves to the end.
        root.Home?.RemoveRoot(root);
        root.Home = this;
        _roots.Add(root);
    }

    internal void RemoveRoot(SceneObject root)
    {
        _roots.Remove(root);
        root.Home = null;
    }
}
