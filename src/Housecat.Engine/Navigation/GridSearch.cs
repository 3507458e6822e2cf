namespace Housecat.Engine.Navigation;

/// <summary>A* over a grid's cells, with eight neighbours and no cutting of corners.</summary>
internal sealed class GridSearch(CellGrid grid)
{
    /// <summary>
    /// A step at the very edge costs this many steps more, so paths keep off walls where there is room.
    /// </summary>
    private const float PenaltyCost = 2f;

    /// <summary>Overrating what remains saves most of the search, for detours that smoothing removes.</summary>
    private const float Greed = 1.2f;

    private readonly Visit[] _visits = new Visit[grid.Count];
    private readonly PriorityQueue<int, float> _open = new();
    private int _search;

    public void Solve(GridPath path)
    {
        var start = grid.Nearest(path.Start);
        if (start == CellGrid.None)
            return;

        var end = grid.Nearest(path.End);
        path.ReachesEnd = grid.Regions[end] == grid.Regions[start];
        if (!path.ReachesEnd)
            end = grid.Nearest(path.End, region: grid.Regions[start]);

        Search(start, end);
        path.Points.Add(grid.ClampInto(end, path.End));
        for (var cell = _visits[end].Parent; cell != start; cell = _visits[cell].Parent)
            path.Points.Add(grid.CentreOf(cell));
        path.Points.Add(grid.ClampInto(start, path.Start));
        path.Points.Reverse();
    }

    private void Search(int start, int end)
    {
        _search++;
        _open.Clear();
        Reach(start, start, 0f, end);
        while (_open.TryDequeue(out var cell, out _))
        {
            if (cell == end)
                return;
            if (!_visits[cell].IsClosed)
                Expand(cell, end);
        }
    }

    private void Expand(int cell, int end)
    {
        _visits[cell].IsClosed = true;
        var (z, x) = Math.DivRem(cell, grid.Width);
        for (var dz = -1; dz <= 1; dz++)
        for (var dx = -1; dx <= 1; dx++)
        {
            if (!grid.IsWalkable(x + dx, z + dz) || !grid.IsWalkable(x + dx, z) || !grid.IsWalkable(x, z + dz))
                continue;

            var next = cell + dz * grid.Width + dx;
            var length = dx != 0 && dz != 0 ? CellGrid.Diagonal : 1f;
            Reach(next, cell, _visits[cell].Cost + length * (1f + grid.Penalties[next] * PenaltyCost), end);
        }
    }

    private void Reach(int cell, int parent, float cost, int end)
    {
        ref var visit = ref _visits[cell];
        if (visit.Search == _search && (visit.IsClosed || visit.Cost <= cost))
            return;

        visit = new Visit
        {
            Search = _search,
            Parent = parent,
            Cost = cost,
        };
        var dx = Math.Abs(cell % grid.Width - end % grid.Width);
        var dz = Math.Abs(cell / grid.Width - end / grid.Width);
        _open.Enqueue(cell, cost + Greed * (Math.Abs(dx - dz) + Math.Min(dx, dz) * CellGrid.Diagonal));
    }

    private struct Visit
    {
        /// <summary>The search that wrote this, which spares clearing the grid for each.</summary>
        public int Search;
        public int Parent;
        public float Cost;
        public bool IsClosed;
    }
}
