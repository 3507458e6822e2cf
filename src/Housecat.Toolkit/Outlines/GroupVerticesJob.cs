using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Outlines;

/// <summary>Gathers the vertices that stand at exactly the same position.</summary>
internal sealed class GroupVerticesJob(Vector3[] vertices) : IJob
{
    /// <summary>The first vertex of each distinct position.</summary>
    public List<int> FilteredVertices { get; } = [];

    /// <summary>For each vertex the next one at its position, or -1.</summary>
    public int[] NextInGroup { get; } = new int[vertices.Length];

    public void Execute()
    {
        var lastAt = new Dictionary<Vector3, int>(vertices.Length);
        for (var i = 0; i < vertices.Length; i++)
        {
            if (lastAt.TryGetValue(vertices[i], out var last))
                NextInGroup[last] = i;
            else
                FilteredVertices.Add(i);
            NextInGroup[i] = -1;
            lastAt[vertices[i]] = i;
        }
    }
}
