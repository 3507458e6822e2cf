namespace Housecat.Engine.Scenes;

/// <summary>Knows the scenes by name and replaces one with the next, between frames.</summary>
public sealed class SceneDirector
{
    private readonly Runtime _runtime;
    private readonly Scene _lasting;
    private readonly Dictionary<string, Action<Scene>> _builders = [];
    private readonly List<IDestroyable> _doomed = [];
    private SceneLoad? _requested;
    private bool _hasLoaded;

    internal SceneDirector(Runtime runtime)
    {
        _runtime = runtime;
        _lasting = new Scene(runtime, "Whole run", lasting: null);
        Active = new Scene(runtime, "", _lasting);
    }

    /// <summary>Once a run, when the first scene has its name but no objects yet.</summary>
    public event Action? OnBeforeFirstScene;

    /// <summary>The old scene's objects are gone and the new one's are not built yet.</summary>
    public event Action? OnSceneUnloaded;

    /// <summary>The scene's objects are awake and enabled, and have not started yet.</summary>
    public event Action<Scene>? OnSceneLoaded;

    public Scene Active { get; private set; }

    /// <summary>The scene that is being loaded is the one that has just gone, so it needs the same things.</summary>
    public bool IsRestarting { get; private set; }

    /// <param name="build">Spawns the scene's objects; runs anew at every load.</param>
    public void Register(string name, Action<Scene> build) => _builders[name] = build;

    /// <summary>Replaces the active scene at the start of the next frame.</summary>
    public SceneLoad Load(string name)
    {
        if (!_builders.ContainsKey(name))
            throw new ArgumentException($"There is no scene named \"{name}\".", nameof(name));

        _requested?.IsDone = true;
        return _requested = new SceneLoad(name);
    }

    /// <summary>Makes an object a root that outlives scene loads, bringing it to life if it is dormant.</summary>
    public SceneObject Keep(SceneObject root) => _lasting.Spawn(root);

    internal void LoadRequested()
    {
        if (_requested is not { IsAllowed: true } load)
            return;

        _requested = null;
        IsRestarting = load.SceneName == Active.Name;
        Active.DestroyAll();
        _runtime.Lifecycle.DropStale();
        Raise(OnSceneUnloaded);

        Active = new Scene(_runtime, load.SceneName, _lasting);
        _runtime.Time.MarkSceneLoad();
        if (!_hasLoaded)
            Raise(OnBeforeFirstScene);
        _hasLoaded = true;

        Active.Build(_builders[load.SceneName]);
        load.IsDone = true;
        foreach (var handler in Delegate.EnumerateInvocationList(OnSceneLoaded))
            _runtime.Log.Guard(() => handler(Active));
    }

    /// <summary>Destroys it at the end of the frame.</summary>
    internal void Doom(IDestroyable thing) => _doomed.Add(thing);

    internal void DestroyDoomed()
    {
        // Whatever is destroyed may doom others.
        for (var i = 0; i < _doomed.Count; i++)
            _doomed[i].DestroyNow();
        _doomed.Clear();
    }

    internal void DestroyAll()
    {
        Active.DestroyAll();
        _lasting.DestroyAll();
    }

    private void Raise(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
            _runtime.Log.Guard(handler);
    }
}
