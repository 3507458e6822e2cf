using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

public static partial class Shapes
{
    /// <summary>
    /// Bars that have grown together under one smooth skin: hands, roots. Each limb melts into the core, but not into
    /// its neighbours, so fingers stay apart.
    /// </summary>
    /// <param name="triangles">So many are spent, most of them where it bends.</param>
    /// <param name="cell">Metres: the size of its finest detail.</param>
    /// <param name="blend">Metres over which one bar passes into the next; twice that within the core.</param>
    public static Shape Grown(int triangles, float cell, float blend, Bar[] core, params Bar[][] limbs)
    {
        Bar[] all = [.. core, .. limbs.SelectMany(limb => limb)];
        var bounds = Bounds.Around([.. all.SelectMany(bar => bar.Extremes)]);
        var start = bounds.Min - new Vector3(cell);
        var (columns, rows, layers) = (Count(bounds.Size.X), Count(bounds.Size.Y), Count(bounds.Size.Z));
        var field = new float[columns * rows * layers];
        for (var i = 0; i < field.Length; i++)
            field[i] = Distance(PointOf(i));

        var skin = new Thinning(Settled);
        var vertices = new int[field.Length];
        int[] steps = [1, columns, columns * rows];
        for (var i = 0; i < field.Length; i++)
            vertices[i] = IsInner(i) ? VertexIn(i) : -1;
        for (var i = 0; i < field.Length; i++)
        {
            for (var axis = 0; axis < 3; axis++)
            {
                var (side, other) = (steps[(axis + 1) % 3], steps[(axis + 2) % 3]);
                if (!IsInner(i) || i < side + other || field[i] < 0 == field[i + steps[axis]] < 0)
                    continue;
                var (a, b, c, d) = (vertices[i], vertices[i - side], vertices[i - side - other], vertices[i - other]);
                skin.Add(a, b, c);
                skin.Add(a, c, d);
            }
        }
        return skin.To(triangles);

        int Count(float size) => (int)MathF.Ceiling(size / cell) + 4;

        Vector3 PointOf(int i) => start + cell * new Vector3(i % columns, i / columns % rows, i / (columns * rows));

        bool IsInner(int i) =>
            i % columns < columns - 1 && i / columns % rows < rows - 1 && i / (columns * rows) < layers - 1;

        // One vertex to each cell that the skin passes through, drawn onto the skin.
        int VertexIn(int i)
        {
            var inside = 0;
            for (var corner = 0; corner < 8; corner++)
                inside += field[i + (corner & 1) + (corner >> 1 & 1) * steps[1] + (corner >> 2) * steps[2]] < 0 ? 1 : 0;
            return inside is 0 or 8 ? -1 : skin.Add(PointOf(i) + new Vector3(cell / 2));
        }

        (Vector3, Vector3) Settled(Vector3 point)
        {
            var outwards = Outwards(point);
            for (var round = 0; round < 3 && Distance(point) is var off && MathF.Abs(off) > cell / 1000; round++)
            {
                point -= Vector3.ClampMagnitude(outwards * off, cell / 2);
                outwards = Outwards(point);
            }
            return (point, outwards);
        }

        Vector3 Outwards(Vector3 at)
        {
            var step = cell / 4;
            return new Vector3(
                Distance(at + Vector3.UnitX * step) - Distance(at - Vector3.UnitX * step),
                Distance(at + Vector3.UnitY * step) - Distance(at - Vector3.UnitY * step),
                Distance(at + Vector3.UnitZ * step) - Distance(at - Vector3.UnitZ * step)
            ).Normalized;
        }

        // Asked hundreds of thousands of times.
        float Distance(Vector3 at)
        {
            var trunk = Melted(core, at, 2 * blend);
            var nearest = limbs.Length == 0 ? trunk : float.MaxValue;
            foreach (var limb in limbs)
                nearest = MathF.Min(nearest, Melt(trunk, Melted(limb, at, blend), blend));
            return nearest;
        }

        static float Melted(Bar[] bars, Vector3 at, float over)
        {
            var distance = bars[0].DistanceTo(at);
            for (var i = 1; i < bars.Length; i++)
                distance = Melt(distance, bars[i].DistanceTo(at), over);
            return distance;
        }
    }

    /// <summary>Joins the distances from two skins into that from one, with a fillet of that many metres.</summary>
    internal static float Melt(float a, float b, float over)
    {
        var shared = MathF.Max(over - MathF.Abs(a - b), 0) / over;
        return MathF.Min(a, b) - shared * shared * over / 4;
    }
}
