using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Batching.Merging;

/// <summary>The merged mesh that is being built. One is reused for every batch, so its buffers are made once.</summary>
internal sealed class BatchData
{
    private int verticesCount;
    private int indicesCount;
    private Bounds _bounds;

    public List<BatchElementData> Elements { get; private set; } = [];

    /// <summary>From the world to the batch's space.</summary>
    public Matrix4x4 ParentTransform { get; private set; }

    public VertexAttributeFlags AvailableAttributes { get; private set; }

    public MeshData Output { get; } = new();

    /// <summary>
    /// Gives each element its own run of vertices and indices, so that jobs can fill them side by side.
    /// </summary>
    public void Begin(List<BatchElementData> elements, in Matrix4x4 parentTransform, VertexAttributeFlags baseFlags)
    {
        (Elements, ParentTransform, AvailableAttributes) = (elements, parentTransform, baseFlags);
        (verticesCount, indicesCount, _bounds) = (0, 0, default);
        foreach (ref var element in CollectionsMarshal.AsSpan(elements))
        {
            (element.VerticesStart, element.IndicesStart) = (verticesCount, indicesCount);
            verticesCount += element.MeshData.VertexCount;
            indicesCount += element.MeshData.IndicesCount;
            AvailableAttributes |= element.MeshData.AvailableAttributes;
            _bounds.Encapsulate(element.MeshData.Bounds.Transformed(element.Transform * parentTransform));
        }
    }

    public void Allocate(VertexLayout layout)
    {
        Output.ResizeVertices(verticesCount, layout);
        Output.ResizeIndices(indicesCount, MeshData.IndexFormatFor(verticesCount));
    }

    /// <summary>The bounds always hold the origin of the batch's space.</summary>
    public void ApplyTo(Mesh mesh) => mesh.Apply(Output, _bounds);
}
