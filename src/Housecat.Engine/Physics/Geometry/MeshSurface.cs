/*
 * Answers questions about a mesh's surface at a scale given with each call, while the stored
 * positions stay unscaled. TextureCoordinateAt takes a known triangle or lets Nearest search for
 * one, then blends the corners' coordinates by their weights. Both it and TriangleAt get their
 * corners from CornersOf, which keeps weights and corners in the same order.
 */
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>A mesh as it was when a collider took it.</summary>
internal sealed class MeshSurface(Vector3[] positions, int[] indices, Vector2[] textureCoordinates)
{
    public Hull Hull { get; } = new(positions);

    public int TriangleCount => indices.Length / 3;

    /// <summary>None for a mesh without a triangle.</summary>
    public static MeshSurface? Of(Mesh mesh) =>
        mesh.IndexCount < 3 ? null : new(mesh.GetPositions(), mesh.GetIndices(), mesh.GetUvs());

    public Triangle TriangleAt(int index, Vector3 scale)
    {
        var (a, b, c) = CornersOf(index, scale);
        return new(positions[a] * scale, positions[b] * scale, positions[c] * scale);
    }

    public (int Triangle, Vector3 Weights) Nearest(Vector3 point, Vector3 scale)
    {
        // If all triangles are degenerate, this start value is the answer: the first corner of
        // triangle 0.
        var (nearest, least) = ((0, Vector3.UnitX), float.PositiveInfinity);
        for (var i = 0; i < TriangleCount; i++)
        {
            // WeightsNearest divides by the squared length of the area normal, which is useless
            // for a triangle without area.
            if (TriangleAt(i, scale) is not { IsDegenerate: false } triangle)
                continue;

            var weights = triangle.WeightsNearest(point);
            if (Vector3.DistanceSquared(triangle.At(weights), point) is var distance && distance < least)
                (nearest, least) = ((i, weights), distance);
        }

        return nearest;
    }

    public Vector2 TextureCoordinateAt(Vector3 point, Vector3 scale, int? knownTriangle)
    {
        // With fewer coordinates than positions, a corner's index could run past the end.
        if (textureCoordinates.Length < positions.Length)
            return Vector2.Zero;

        var (index, weights) =
            knownTriangle is { } known && known < TriangleCount
                ? (known, TriangleAt(known, scale).WeightsNearest(point))
                : Nearest(point, scale);
        // This needs the same scale as the weights did: when mirrored, the second weight belongs
        // to the corner stored third.
        var (a, b, c) = CornersOf(index, scale);
        return textureCoordinates[a] * weights.X
            + textureCoordinates[b] * weights.Y
            + textureCoordinates[c] * weights.Z;
    }

    /// <summary>A mirroring scale would turn the faces inwards, so it reverses their order.</summary>
    private (int A, int B, int C) CornersOf(int index, Vector3 scale)
    {
        var (a, b, c) = (indices[index * 3], indices[index * 3 + 1], indices[index * 3 + 2]);
        // Mirroring two axes is a rotation and keeps the order: (-1, -1, 1) has product 1, but
        // (-1, 1, 1) has -1 and swaps.
        return scale.X * scale.Y * scale.Z < 0f ? (a, c, b) : (a, b, c);
    }
}
