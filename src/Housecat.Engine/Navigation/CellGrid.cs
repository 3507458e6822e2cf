using Housecat.Engine.Maths;

namespace Housecat.Engine.Navigation;

/// <summary>The cells of a graph, row by row along X, and the questions that can be asked of them.</summary>
internal sealed partial class CellGrid
{
    public const int None = -1;

    /// <summary>Metres. A point clamped to a cell stays this far inside it, so that it is found there again.</summary>
    private const float Inset = 0.001f;

    /// <summary>Metres further that a safe point may lie, to be off the very edge.</summary>
    private const float PenaltyReach = 2f;

    private readonly Vector2 _corner;
    private readonly float _margin;

    /// <param name="margin">Metres from the edge of the walkable area within which cells carry a penalty.</param>
    public CellGrid(Bounds area, float cellSize, float margin)
    {
        _corner = area.Min.XZ;
        _margin = margin;
        CellSize = cellSize;
        Width = Math.Max(1, Scalar.RoundToInt(area.Size.X / cellSize));
        Depth = Math.Max(1, Scalar.RoundToInt(area.Size.Z / cellSize));
        Walkable = new bool[Count];
        Heights = new float[Count];
        Penalties = new float[Count];
        Regions = new int[Count];
    }

    public float CellSize { get; }

    public int Width { get; }

    public int Depth { get; }

    public int Count => Width * Depth;

    public bool[] Walkable { get; }

    public float[] Heights { get; }

    /// <summary>Near 1 at the edge of the walkable area, falling to 0 across the margin.</summary>
    public float[] Penalties { get; }

    /// <summary>Cells with the same number are joined; 0 is unwalkable.</summary>
    public int[] Regions { get; }

    public Vector3 CentreOf(int cell) =>
        (_corner + new Vector2(cell % Width + 0.5f, cell / Width + 0.5f) * CellSize).ToXZ(Heights[cell]);

    public bool IsWalkable(int x, int z) => (uint)x < Width && (uint)z < Depth && Walkable[z * Width + x];

    public Vector3 ClampInto(int cell, Vector3 point)
    {
        var centre = CentreOf(cell);
        var reach = new Vector2(CellSize / 2f - Inset).ToXZ();
        return Vector3.Clamp(point, centre - reach, centre + reach);
    }

    /// <summary>The walkable cell nearest on the ground plane, or <see cref="None"/>. Region 0 means any.</summary>
    public int Nearest(Vector3 point, bool avoidsPenalty = false, int region = 0)
    {
        var (x, z) = Coordinates(point);
        (x, z) = (Math.Clamp(x, 0, Width - 1), Math.Clamp(z, 0, Depth - 1));
        var outside = Vector2.Distance(
            point.XZ,
            Vector2.Clamp(point.XZ, _corner, _corner + new Vector2(Width, Depth) * CellSize)
        );
        var (best, bestCost) = (None, float.PositiveInfinity);
        for (var ring = 0; ring < Math.Max(Width, Depth) && LeastCostIn(ring) < bestCost; ring++)
        for (var row = Math.Max(0, z - ring); row <= Math.Min(Depth - 1, z + ring); row++)
        for (var column = x - ring; column <= x + ring; column += Math.Abs(row - z) == ring ? 1 : 2 * ring)
        {
            var cell = row * Width + column;
            if (!IsWalkable(column, row) || (region != 0 && Regions[cell] != region))
                continue;

            var cost = Vector2.Distance(ClampInto(cell, point).XZ, point.XZ);
            if (avoidsPenalty)
                cost += Penalties[cell] * _margin * PenaltyReach;
            if (cost < bestCost)
                (best, bestCost) = (cell, cost);
        }
        return best;

        float LeastCostIn(int ring) => float.Hypot(outside, Math.Max(0, ring - 1) * CellSize);
    }

    /// <summary>
    /// Whether a straight walk stays on walkable cells and, if asked, no nearer the edge than its ends are.
    /// </summary>
    public bool IsClear(Vector3 from, Vector3 to, bool keepsMargin = true)
    {
        var (x, z) = Coordinates(from);
        var (endX, endZ) = Coordinates(to);
        if (!IsWalkable(x, z) || !IsWalkable(endX, endZ))
            return false;

        var worstPenalty = keepsMargin ? MathF.Max(Penalties[z * Width + x], Penalties[endZ * Width + endX]) : 1f;
        var start = InCells(from);
        var span = Vector2.Abs(InCells(to) - start);
        var (stepX, stepZ) = (Math.Sign(endX - x), Math.Sign(endZ - z));
        var toBorder = new Vector2(
            stepX > 0 ? x + 1 - start.X : start.X - x,
            stepZ > 0 ? z + 1 - start.Y : start.Y - z
        );
        while (x != endX || z != endZ)
        {
            if (z == endZ || (x != endX && toBorder.X * span.Y < toBorder.Y * span.X))
                (x, toBorder.X) = (x + stepX, toBorder.X + 1f);
            else
                (z, toBorder.Y) = (z + stepZ, toBorder.Y + 1f);
            if (!IsWalkable(x, z) || Penalties[z * Width + x] > worstPenalty)
                return false;
        }
        return true;
    }

    /// <summary>Lists the cells whose centre is in the box, or up to <paramref name="height"/> below it.</summary>
    public void FindInside(Bounds box, float height, List<int> cells)
    {
        cells.Clear();
        var reach = Bounds.FromMinMax(box.Min - Vector3.UnitY * height, box.Max);
        var (left, near) = Coordinates(box.Min);
        var (right, far) = Coordinates(box.Max);
        for (var z = Math.Max(0, near); z <= Math.Min(Depth - 1, far); z++)
        for (var x = Math.Max(0, left); x <= Math.Min(Width - 1, right); x++)
            if (reach.Contains(CentreOf(z * Width + x)))
                cells.Add(z * Width + x);
    }

    private Vector2 InCells(Vector3 point) => (point.XZ - _corner) / CellSize;

    private (int X, int Z) Coordinates(Vector3 point)
    {
        var place = InCells(point);
        return (Scalar.FloorToInt(place.X), Scalar.FloorToInt(place.Y));
    }
}
