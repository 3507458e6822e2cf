using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Navigation;

/// <summary>Answers questions about the scene's <see cref="GridGraph"/>s, and finds paths on them.</summary>
public sealed class PathFinder
{
    private readonly Runtime _runtime;
    private readonly List<GridGraph> _graphs = [];
    private readonly Queue<GridPath> _requests = [];
    private readonly Stack<GridPath> _spare = [];
    private bool _haveGraphsChanged;

    internal PathFinder(Runtime runtime)
    {
        _runtime = runtime;
        runtime.Loop.On(FramePhase.Completions, Update);
    }

    /// <summary>Raised once, early in the frame after graphs were changed or reloaded.</summary>
    public event Action? GraphsUpdated;

    /// <summary>In the order in which they were enabled: for a scene that is loaded, hierarchy order.</summary>
    public IReadOnlyList<GridGraph> Graphs => _graphs;

    /// <summary>The nearest walkable point of any graph, or the position itself when there is none.</summary>
    public Vector3 NearestPoint(Vector3 position) =>
        Nearest(position, static (graph, point) => graph.NearestPoint(point));

    /// <summary>Like <see cref="NearestPoint"/>, but it goes a little further to be clear of the edge.</summary>
    public Vector3 NearestSafePoint(Vector3 position) =>
        Nearest(position, static (graph, point) => graph.NearestSafePoint(point));

    /// <summary>
    /// Asks for a path on a graph, or on the one nearest both ends. Found or not, it is called back early in the next
    /// frame.
    /// </summary>
    public GridPath RequestPath(Vector3 start, Vector3 end, Action<GridPath> callback, GridGraph? graph = null)
    {
        var path = _spare.TryPop(out var spare) ? spare : new GridPath();
        (path.Start, path.End, path.Callback, path.Graph) = (start, end, callback, graph);
        _requests.Enqueue(path);
        return path;
    }

    /// <summary>
    /// Hands back a finished path that nobody reads any more, so that asking often allocates nothing.
    /// </summary>
    public void Recycle(GridPath path)
    {
        if (!path.IsDone)
            return;

        (path.IsDone, path.ReachesEnd, path.Callback, path.Graph) = (false, false, null, null);
        path.Points.Clear();
        _spare.Push(path);
    }

    /// <summary>Blocks or opens the cells in a box, on every graph.</summary>
    public void SetWalkable(Bounds box, bool isWalkable)
    {
        foreach (var graph in _graphs)
            graph.SetWalkable(box, isWalkable);
        _haveGraphsChanged = true;
    }

    /// <summary>Puts every graph back as it was scanned.</summary>
    public void ReloadCachedGraphs()
    {
        foreach (var graph in _graphs)
            graph.ReloadCached();
        _haveGraphsChanged = true;
    }

    internal void Add(GridGraph graph) => _graphs.Add(graph);

    internal void Remove(GridGraph graph) => _graphs.Remove(graph);

    private static float GroundDistance(Vector3? point, Vector3 position) =>
        point is { } found ? Vector2.Distance(found.XZ, position.XZ) : float.PositiveInfinity;

    private Vector3 Nearest(Vector3 position, Func<GridGraph, Vector3, Vector3?> ask)
    {
        Vector3? best = null;
        foreach (var graph in _graphs)
        {
            var point = ask(graph, position);
            if (GroundDistance(point, position) < GroundDistance(best, position))
                best = point;
        }
        return best ?? position;
    }

    private GridGraph? ChooseGraph(Vector3 start, Vector3 end)
    {
        var (best, bestDistance) = ((GridGraph?)null, float.PositiveInfinity);
        foreach (var graph in _graphs)
        {
            var distance =
                GroundDistance(graph.NearestPoint(start), start) + GroundDistance(graph.NearestPoint(end), end);
            if (distance < bestDistance)
                (best, bestDistance) = (graph, distance);
        }
        return best;
    }

    private void Update()
    {
        if (_haveGraphsChanged)
        {
            _haveGraphsChanged = false;
            GraphsUpdated?.Invoke();
        }

        // What a callback asks for waits for the next frame, or asking again on failure would never end.
        for (var waiting = _requests.Count; waiting > 0; waiting--)
            Answer(_requests.Dequeue());
    }

    private void Answer(GridPath path)
    {
        if (path.Callback?.Target is Component { IsDestroyed: true })
            return;

        try
        {
            path.Graph ??= ChooseGraph(path.Start, path.End);
            path.Graph?.Solve(path);
            path.IsDone = true;
            path.Callback?.Invoke(path);
        }
        catch (Exception exception)
        {
            _runtime.Log.Exception(exception);
        }
    }
}
