/*
 * Keeps one list of callbacks for each update type and runs it from the matching engine hook:
 * frame, physics step or late frame. Props get a handle here, and the handle registers and removes
 * their callbacks through this service. Construct ties the lists to scene loading, and
 * OnInitialize creates them. When a load starts, Dispose empties the lists but keeps them for the
 * next scene.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Application.Updates;

/// <summary>
/// Runs the per-frame work of props that switch it on and off. A scene load drops every registration.
/// </summary>
public sealed class PersistentUpdateService : Behaviour, IGlobalInitializable, IDisposable
{
    internal int _regularCapacity = 4096;
    internal int _fixedCapacity = 4096;
    internal int _lateCapacity = 2048;

    private SceneLoadingService _sceneLoadingService;
    private UpdateList[] _lists = [];

    /// <summary>After rendering.</summary>
    [Uncalled]
    public event Action? OnEndOfFrame;

    public void Construct(SceneLoadingService sceneLoadingService)
    {
        _sceneLoadingService = sceneLoadingService;
        sceneLoadingService.OnStartSceneLoading += Dispose;
    }

    /// <summary>
    /// The order must match the numbers of PersistentUpdateType, which serve as indexes. Capacities
    /// are read only here, so later changes to them have no effect.
    /// </summary>
    public void OnInitialize() =>
        _lists = [
            new(PersistentUpdateType.Regular, _regularCapacity, Log),
            new(PersistentUpdateType.Fixed, _fixedCapacity, Log),
            new(PersistentUpdateType.Late, _lateCapacity, Log),
        ];

    public UpdateHandle CreateUpdateHandle(Component linkObject) => new(linkObject, this);

    /// <summary>A handle that is already registered for this type keeps its first callback.</summary>
    public void RegisterUpdate(PersistentUpdateType type, Action method, UpdateHandle handle) =>
        ListOf(type)?.Add(method, handle);

    public void RemoveUpdate(PersistentUpdateType type, UpdateHandle handle) => ListOf(type)?.Remove(handle);

    public void Dispose()
    {
        foreach (var list in _lists)
            list.Clear();
        OnEndOfFrame = null;
    }

    protected override void OnPhysicsStep() => ListOf(PersistentUpdateType.Fixed)?.Run();

    protected override void OnFrame() => ListOf(PersistentUpdateType.Regular)?.Run();

    protected override void OnLateFrame() => ListOf(PersistentUpdateType.Late)?.Run();

    protected override void OnFrameEnd() => CallEndOfFrame();

    protected override void OnDestroy() => _sceneLoadingService.OnStartSceneLoading -= Dispose;

    private void CallEndOfFrame() => OnEndOfFrame?.Invoke();

    /// <summary>
    /// The cast turns a negative type into a huge number, so one comparison covers both ends.
    /// Before OnInitialize the array is empty, and a registration is dropped silently.
    /// </summary>
    private UpdateList? ListOf(PersistentUpdateType type) => (uint)type < _lists.Length ? _lists[(int)type] : null;
}
