using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Navigation;

// Asking for paths, and fitting them for the mover.
public sealed partial class ActorLocator
{
    /// <summary>Square metres within which a target counts as the one already asked for.</summary>
    private const float SameTarget = 0.001f;

    /// <summary>Metres.</summary>
    private const float EndTolerance = 0.05f;

    /// <summary>Metres.</summary>
    internal float minDistanceToPoint = 0.05f;

    private PathModifier[] _modifiers = [];
    private Action<GridPath>? _onPathReady;
    private GridPath? _pendingABPath;
    private Vector3? _rawTargetPosition;
    private Vector3? _customFinishPoint;

    [Uncalled]
    public event Action? OnPathCleared;

    [Uncalled]
    public event Action<GridPath>? OnPathChanged;

    public LocatorPathState LocatorPathState { get; private set; }

    /// <summary>The latest ready path. It goes back to the pool when the next is ready, so don't keep it.</summary>
    public GridPath? Path { get; private set; }

    [Uncalled]
    public GridPath? PreviousPath => Path;

    /// <summary>Empty until the first path is ready.</summary>
    public IReadOnlyList<Vector3> PathPoints => Path?.Points ?? (IReadOnlyList<Vector3>)[];

    public float CurrentPathLenght { get; private set; }

    /// <summary>The walkable point that stands for the target.</summary>
    public Vector3 TargetPosition { get; private set; }

    /// <summary>Starts paths where the body is, instead of at the nearest point of the graph.</summary>
    public bool UseRawPositionAsPathStart { get; set; }

    public bool NeedToSearchPath { get; set; }

    public bool IsPathPending() => LocatorPathState == LocatorPathState.Pending;

    [Uncalled]
    public bool IsPathEmpty() => LocatorPathState == LocatorPathState.Empty;

    /// <param name="force">Searches even if the target is the one last asked for.</param>
    public void SetTargetPosition(Vector3 start, Vector3 target, bool force)
    {
        // A path that was ended half-way leads nowhere any more, and would even read as arrived.
        var hasEnded = LocatorPathState is LocatorPathState.Empty or LocatorPathState.Completed;
        if (!force && !hasEnded && _rawTargetPosition is { } last && Vector3.DistanceSquared(last, target) < SameTarget)
            return;

        TargetPosition = GetClosestSafePoint(target);
        _rawTargetPosition = target.WithY(TargetPosition.Y);
        (TargetLocation, NeedToSearchPath) = (FreePosition, true);

        var from = UseRawPositionAsPathStart ? start.ToXZPlane() : GetClosestPoint(start);
        _pendingABPath = Navigation.RequestPath(from, TargetPosition, _onPathReady!, SpecificGraph);
        LocatorPathState = LocatorPathState.Pending;
    }

    public void RegeneratePath()
    {
        var location = TargetLocation;
        TryToCompletePath();
        SetTargetPosition(ActorPosition, TargetPosition, force: true);
        if (location >= 0)
            TargetLocation = location;
    }

    public void ClearPath() => OnPathCleared?.Invoke();

    [Uncalled]
    public void AddCustomFinishPointAfterPathfinding(Vector3 point) => _customFinishPoint = point;

    /// <summary>A copy that runs on a little beyond the last point.</summary>
    [Uncalled]
    public List<Vector3> AddFinalTargetRadiusOffset(IReadOnlyList<Vector3> points) =>
        [.. points, points[^1] + (points[^1] - points[^2]).Normalized * minDistanceToPoint];

    private void OnPathReady(GridPath path)
    {
        if (!path.IsDone)
            return;

        var isLatest = path == _pendingABPath;
        if (!isLatest || path.Points.Count == 0)
        {
            if (isLatest)
                LocatorPathState = LocatorPathState.Failed;
            Navigation.Recycle(path);
            return;
        }

        if (path.Points.Count < 2)
        {
            Log.Warning("[ActorLocator] Path is too short. Regenerating...");
            path.Points.Insert(0, ActorPosition);
        }
        else
            Adjust(path);

        if (Path is not null)
            Navigation.Recycle(Path);
        (Path, CurrentPathLenght, LocatorPathState) = (path, path.Length, LocatorPathState.Ready);
        OnPathChanged?.Invoke(path);
    }

    private void Adjust(GridPath path)
    {
        var points = path.Points;
        if (UseRawPositionAsPathStart)
            points[0] = ActorPosition;
        points.Insert(0, points[0] + (points[0] - points[1]).Normalized * (2 * minDistanceToPoint));

        // A path to a cut-off target ends as near as one can get: stretching it would lead through the wall.
        if (path.ReachesEnd && Vector3.Distance(points[^1], TargetPosition) > EndTolerance)
            points[^1] = GetClosestSafePoint(TargetPosition);

        foreach (var modifier in _modifiers)
            modifier.Apply(path);

        if (_customFinishPoint is { } finish)
            points.Add(finish);
        _customFinishPoint = null;
    }
}
