using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>
/// Collects a shape's triangles. Each is wound to face the way its normals do, and empty ones are dropped.
/// </summary>
internal sealed class ShapeBuilder
{
    private const float SmallestAreaSquared = 1e-18f;

    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];

    public int Add(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        _vertices.Add(new Vertex(position, normal.Normalized, uv));
        return _vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        var (first, second, third) = (_vertices[a], _vertices[b], _vertices[c]);
        var facing = Vector3.Cross(second.Position - first.Position, third.Position - first.Position);
        if (facing.LengthSquared() < SmallestAreaSquared)
            return;
        var isBackwards = Vector3.Dot(facing, first.Normal + second.Normal + third.Normal) < 0;
        _indices.AddRange(isBackwards ? [a, c, b] : [a, b, c]);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>
    /// Joins a lattice of (columns + 1) by (rows + 1) points, which <paramref name="add"/> adds one by one.
    /// </summary>
    public ShapeBuilder Grid(int columns, int rows, Func<int, int, int> add)
    {
        _vertices.EnsureCapacity(_vertices.Count + (columns + 1) * (rows + 1));
        _indices.EnsureCapacity(_indices.Count + columns * rows * 6);
        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var corner = add(column, row);
                if (row > 0 && column > 0)
                    Quad(corner - columns - 2, corner - 1, corner, corner - columns - 1);
            }
        }
        return this;
    }

    public Shape ToShape() => new([.. _vertices], [.. _indices]);
}
