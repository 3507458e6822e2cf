using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>Lays the sides of every part out next to each other in one texture, all at the same scale.</summary>
internal sealed class PaintAtlas(MeshBuilder builder)
{
    /// <summary>The gap between charts, as a share of the texture, so that paint doesn't bleed across.</summary>
    private const float Gutter = 0.01f;

    private readonly List<Chart> _charts = [];

    /// <summary>For each vertex that it added, the index of the one it was made from.</summary>
    public List<int> Sources { get; } = [];

    /// <summary>A part makes a chart for each way it faces, and as many again for the inside of a hollow one.</summary>
    public void Add(Vertex[] vertices, int[] indices)
    {
        var centre = Bounds.Around([.. vertices.Select(vertex => vertex.Position)]).Centre;
        foreach (
            var side in indices
                .Chunk(3)
                .GroupBy(triangle => SideOf(NormalOf(vertices, triangle), vertices[triangle[0]].Position, centre))
        )
        {
            var normal = NormalOf(vertices, side.First());
            var added = side.SelectMany(triangle => triangle)
                .Distinct()
                .ToDictionary(index => index, index => Flatten(index, normal));
            foreach (var triangle in side)
                builder.AddTriangle(added[triangle[0]], added[triangle[1]], added[triangle[2]]);
            var flat = Bounds.Around([.. added.Values.Select(index => builder.Vertices[index].Uv.WithZ(0))]);
            _charts.Add(new Chart([.. added.Values], flat.Min.XY, flat.Size.XY));
        }

        int Flatten(int index, Vector3 normal)
        {
            Sources.Add(index);
            return builder.AddVertex(vertices[index] with { Uv = Projection.Onto(normal, vertices[index].Position) });
        }
    }

    /// <summary>Square to the triangle, towards its front.</summary>
    public static Vector3 NormalOf(Vertex[] vertices, int[] triangle) =>
        Vector3.Cross(
            vertices[triangle[1]].Position - vertices[triangle[0]].Position,
            vertices[triangle[2]].Position - vertices[triangle[0]].Position
        );

    /// <summary>Which of its part's charts a triangle is in, by its normal and one of its corners.</summary>
    public static (int Face, bool IsInside) SideOf(Vector3 normal, Vector3 corner, Vector3 centre) =>
        (Projection.FaceOf(normal), Vector3.Dot(normal, corner - centre) < -1e-9f);

    /// <summary>Fills shelves, tallest chart first, and scales the whole to 0..1.</summary>
    public void Pack()
    {
        var side = MathF.Sqrt(_charts.Sum(chart => chart.Size.X * chart.Size.Y)) * 1.2f;
        var gap = new Vector2(side * Gutter);
        var (cursor, used) = (gap, gap);
        foreach (var chart in _charts.OrderByDescending(chart => chart.Size.Y))
        {
            if (cursor.X > gap.X && cursor.X + chart.Size.X > side)
                cursor = new Vector2(gap.X, used.Y);
            foreach (var index in chart.Vertices)
                builder.Vertices[index].Uv += cursor - chart.Min;
            used = Vector2.Max(used, cursor + chart.Size + gap);
            cursor.X += chart.Size.X + gap.X;
        }

        foreach (ref var vertex in builder.Vertices)
            vertex.Uv /= MathF.Max(used.X, used.Y);
    }

    private sealed record Chart(int[] Vertices, Vector2 Min, Vector2 Size);
}
