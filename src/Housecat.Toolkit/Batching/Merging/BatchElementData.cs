namespace Housecat.Toolkit.Batching.Merging;

/// <summary>One mesh on its way into a batch.</summary>
/// <param name="Transform">From its own space to the world.</param>
/// <param name="ElementIndex">Its place in its group.</param>
public record struct BatchElementData(CustomMeshData MeshData, Matrix4x4 Transform, int ElementIndex)
{
    public int VerticesStart { get; internal set; }
    public int IndicesStart { get; internal set; }
}
