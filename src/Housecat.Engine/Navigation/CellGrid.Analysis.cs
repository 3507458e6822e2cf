using Housecat.Engine.Maths;

namespace Housecat.Engine.Navigation;

internal sealed partial class CellGrid
{
    public const float Diagonal = 1.4142135f;

    /// <summary>
    /// Takes away the cells whose centre is nearer than <paramref name="radius"/> to an unwalkable cell.
    /// </summary>
    public void Erode(float radius)
    {
        var clearances = MeasureClearances();
        for (var cell = 0; cell < Count; cell++)
            Walkable[cell] &= clearances[cell] >= radius - Inset;
    }

    /// <summary>
    /// Takes away pockets, such as the inside of a hollow cupboard, that would only attract nearest-point queries.
    /// </summary>
    public void RemoveRegionsSmallerThan(float area)
    {
        var sizes = LabelRegions();
        for (var cell = 0; cell < Count; cell++)
            Walkable[cell] &= sizes[Regions[cell]] * CellSize * CellSize >= area;
    }

    /// <summary>Brings penalties and regions up to date after <see cref="Walkable"/> has changed.</summary>
    public void Refresh()
    {
        var clearances = MeasureClearances();
        for (var cell = 0; cell < Count; cell++)
            Penalties[cell] = Scalar.InverseLerp(_margin, 0f, clearances[cell]);
        LabelRegions();
    }

    /// <summary>Metres from each centre to the nearest unwalkable cell, swept once in each direction.</summary>
    private float[] MeasureClearances()
    {
        var steps = new float[Count];
        for (var cell = 0; cell < Count; cell++)
            steps[cell] = Walkable[cell] ? StepsThroughNeighbours(steps, cell, -1) : 0f;
        for (var cell = Count - 1; cell >= 0; cell--)
            steps[cell] = MathF.Min(steps[cell], StepsThroughNeighbours(steps, cell, 1));
        return Array.ConvertAll(steps, count => (count - 0.5f) * CellSize);
    }

    private float StepsThroughNeighbours(float[] steps, int cell, int side)
    {
        var (z, x) = Math.DivRem(cell, Width);
        return MathF.Min(
            MathF.Min(At(x + side, z), At(x, z + side)) + 1f,
            MathF.Min(At(x - 1, z + side), At(x + 1, z + side)) + Diagonal
        );

        float At(int column, int row) => IsWalkable(column, row) ? steps[row * Width + column] : 0f;
    }

    /// <summary>Returns the number of cells in each region.</summary>
    private List<int> LabelRegions()
    {
        Array.Clear(Regions);
        List<int> sizes = [0];
        var open = new Stack<int>();
        for (var seed = 0; seed < Count; seed++)
        {
            if (!Walkable[seed] || Regions[seed] != 0)
                continue;

            sizes.Add(0);
            Join(seed % Width, seed / Width);
            while (open.TryPop(out var cell))
            {
                var (z, x) = Math.DivRem(cell, Width);
                Join(x - 1, z);
                Join(x + 1, z);
                Join(x, z - 1);
                Join(x, z + 1);
            }
        }
        return sizes;

        void Join(int x, int z)
        {
            if (!IsWalkable(x, z) || Regions[z * Width + x] != 0)
                return;

            Regions[z * Width + x] = sizes.Count - 1;
            sizes[^1]++;
            open.Push(z * Width + x);
        }
    }
}
