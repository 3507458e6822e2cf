using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Outlines;

/// <summary>
/// Gives the vertices of one position a common normal, so that a swollen mesh doesn't split at hard edges.
/// </summary>
internal sealed class GenerateSmoothNormalsJob(Vector3[] normals, GroupVerticesJob groups) : IParallelJob
{
    /// <summary>The length of a sum of unit vectors that is nothing but rounding.</summary>
    private const float Cancelled = 0.01f;

    public Vector3[] SmoothNormals { get; } = new Vector3[normals.Length];

    public void Execute(int index)
    {
        var first = groups.FilteredVertices[index];
        var sum = Vector3.Zero;
        for (var vertex = first; vertex >= 0; vertex = groups.NextInGroup[vertex])
            sum += normals[vertex];

        // Normals cancel out where a sheet has two sides, as a lid has. Each side then swells its own way.
        var isTwoSided = sum.LengthSquared() < Cancelled * Cancelled;
        var smooth = sum.Normalized;
        for (var vertex = first; vertex >= 0; vertex = groups.NextInGroup[vertex])
            SmoothNormals[vertex] = isTwoSided ? normals[vertex] : smooth;
    }
}
