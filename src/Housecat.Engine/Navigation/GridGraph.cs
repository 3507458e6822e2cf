using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Navigation;

/// <summary>Where a walker of one size can stand on one floor, scanned from the scene's static colliders.</summary>
public sealed class GridGraph : Behaviour
{
    private const float SmallestRegionArea = 0.5f;
    private const int MostCollidersInCell = 32;

    private readonly List<int> _inside = [];
    private CellGrid? _cells;
    private GridSearch? _search;
    private bool[] _cachedWalkable = [];

    /// <summary>
    /// In world space. The ground is looked for between its top and bottom, so keep it as flat as the floor is.
    /// </summary>
    public Bounds Area { get; set; } = new(Vector3.Zero, new Vector3(10f, 0.4f, 10f));

    /// <summary>Metres.</summary>
    public float CellSize { get; set; } = 0.1f;

    /// <summary>Metres.</summary>
    public float WalkerRadius { get; set; } = 0.25f;

    /// <summary>Metres.</summary>
    public float WalkerHeight { get; set; } = 1.6f;

    /// <summary>Metres. Anything lower, such as a rug or a threshold, is walked over.</summary>
    public float StepHeight { get; set; } = 0.15f;

    /// <summary>Metres that paths and safe points keep from the edge where there is room.</summary>
    public float Margin { get; set; } = 0.2f;

    /// <summary>The layers of ground and obstacles. Triggers, and bodies that can move, never count.</summary>
    public LayerMask Layers { get; set; } = LayerMask.All;

    /// <summary>Scanned at the start, or for an earlier question.</summary>
    internal CellGrid Cells => _cells ??= Scan();

    /// <summary>The nearest walkable point on the ground plane, or null when there is none.</summary>
    public Vector3? NearestPoint(Vector3 position) => PointIn(Cells.Nearest(position), position);

    /// <summary>Like <see cref="NearestPoint"/>, but it goes a little further to be clear of the edge.</summary>
    public Vector3? NearestSafePoint(Vector3 position) =>
        PointIn(Cells.Nearest(position, avoidsPenalty: true), position);

    /// <summary>Square metres of walkable cells in the box.</summary>
    public float WalkableArea(Bounds box)
    {
        Cells.FindInside(box, 0f, _inside);
        var count = 0;
        foreach (var cell in _inside)
            count += Cells.Walkable[cell] ? 1 : 0;
        return count * CellSize * CellSize;
    }

    internal void SetWalkable(Bounds box, bool isWalkable)
    {
        // A box that hangs above the floor, as a car's body does, still stands in a walker's way.
        Cells.FindInside(box, WalkerHeight, _inside);
        foreach (var cell in _inside)
            Cells.Walkable[cell] = isWalkable;
        Cells.Refresh();
    }

    internal void ReloadCached()
    {
        var walkable = Cells.Walkable;
        _cachedWalkable.CopyTo(walkable, 0);
        Cells.Refresh();
    }

    internal void Solve(GridPath path) => (_search ??= new GridSearch(Cells)).Solve(path);

    protected override void OnEnable() => Navigation.Add(this);

    protected override void OnDisable() => Navigation.Remove(this);

    protected override void OnStart() => _cells ??= Scan();

    private Vector3? PointIn(int cell, Vector3 position) =>
        cell == CellGrid.None ? null : Cells.ClampInto(cell, position);

    private CellGrid Scan()
    {
        Physics.SyncTransforms();
        var cells = new CellGrid(Area, CellSize, Margin);
        var hits = new RaycastHit[MostCollidersInCell];
        var colliders = new Collider[MostCollidersInCell];
        for (var cell = 0; cell < cells.Count; cell++)
        {
            var ground = FindGround(cells.CentreOf(cell), hits);
            cells.Heights[cell] = ground ?? Area.Centre.Y;
            cells.Walkable[cell] = ground is not null && HasHeadroom(cells.CentreOf(cell), colliders);
        }

        cells.Erode(WalkerRadius);
        cells.RemoveRegionsSmallerThan(SmallestRegionArea);
        cells.Refresh();
        _cachedWalkable = [.. cells.Walkable];
        return cells;
    }

    private float? FindGround(Vector3 column, RaycastHit[] hits)
    {
        var count = Physics.RaycastAll(
            column.WithY(Area.Max.Y),
            Vector3.Down,
            hits,
            Area.Size.Y,
            Layers,
            QueryTriggers.Ignore
        );
        float? ground = null;
        for (var i = count - 1; i >= 0; i--)
        {
            // A rug is ground, and a tray is not, though it has a top too.
            var top = hits[i].Point.Y;
            if (IsStatic(hits[i].Collider) && top <= (ground ?? top) + StepHeight)
                ground = top;
        }
        return ground;
    }

    private bool HasHeadroom(Vector3 ground, Collider[] colliders)
    {
        var centre = ground + Vector3.Up * ((WalkerHeight + StepHeight) / 2f);
        var extents = new Vector3(CellSize, WalkerHeight - StepHeight, CellSize) / 2f;
        var count = Physics.OverlapBox(centre, extents, Quaternion.Identity, colliders, Layers, QueryTriggers.Ignore);
        foreach (var collider in colliders.AsSpan(0, count))
            if (IsStatic(collider))
                return false;
        return true;
    }

    private static bool IsStatic(Collider collider) =>
        collider.Body is null or ArticulationBody { IsRoot: true, IsImmovable: true };
}
