using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Outlines;

/// <summary>Gives the vertices of one position a common normal, so that a swollen mesh doesn't split at hard edges.</summary>
internal sealed class GenerateSmoothNormalsJob(Vector3[] normals, GroupVerticesJob groups) : IParallelJob
{
    public Vector3[] SmoothNormals { get; } = new Vector3[normals.Length];

    public void Execute(int index)
    {
        var first = groups.FilteredVertices[index];
        var sum = Vector3.Zero;
        for (var vertex = first; vertex >= 0; vertex = groups.NextInGroup[vertex])
            sum += normals[vertex];

        // Normals that cancel out, as on a two-sided sheet, give zero: such a vertex stays where it is.
        var smooth = sum.Normalized;
        for (var vertex = first; vertex >= 0; vertex = groups.NextInGroup[vertex])
            SmoothNormals[vertex] = smooth;
    }
}
