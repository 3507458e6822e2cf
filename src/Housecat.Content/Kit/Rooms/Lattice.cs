using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Rooms;

/// <summary>Cuts rectangles with holes in them into plain ones.</summary>
internal static class Lattice
{
    /// <summary>
    /// Every cell between the lines that the rectangles' edges lie on, so that neighbours share their corners.
    /// </summary>
    public static IEnumerable<Rect> Cells(IEnumerable<Rect> rectangles)
    {
        var xs = Lines(rectangles.SelectMany(rect => new[] { rect.Min.X, rect.Max.X }));
        var ys = Lines(rectangles.SelectMany(rect => new[] { rect.Min.Y, rect.Max.Y }));
        for (var x = 1; x < xs.Length; x++)
        for (var y = 1; y < ys.Length; y++)
            yield return Rect.FromMinMax(new(xs[x - 1], ys[y - 1]), new(xs[x], ys[y]));

        static float[] Lines(IEnumerable<float> values) =>
            [.. values.Select(value => MathF.Round(value, 3)).Distinct().Order()];
    }

    /// <summary>What is left of an area, also cut along the edges of <paramref name="guides"/>.</summary>
    public static IEnumerable<Rect> Without(Rect area, IReadOnlyList<Rect> holes, params Rect[] guides) =>
        Cells([area, .. holes, .. guides])
            .Where(cell => area.Contains(cell.Centre) && !holes.Any(hole => hole.Contains(cell.Centre)));

    /// <summary>Upright at z = 0, facing -Z.</summary>
    public static Shape ToShape(IEnumerable<Rect> cells)
    {
        var builder = new ShapeBuilder();
        foreach (var cell in cells)
            builder.Grid(
                1,
                1,
                (x, y) => builder.Add((cell.Min + cell.Size * new Vector2(x, y)).WithZ(0), Vector3.Back)
            );
        return builder.ToShape();
    }

    /// <summary>The cell as a box that reaches back from z = 0.</summary>
    public static Shape Behind(Rect cell, float depth) =>
        Shapes.Block(cell.Width, cell.Height, depth).At(cell.Centre.X, cell.Min.Y, depth / 2);

    public static Rect Grown(Rect rect, float margin) =>
        Rect.FromMinMax(rect.Min - new Vector2(margin), rect.Max + new Vector2(margin));
}
