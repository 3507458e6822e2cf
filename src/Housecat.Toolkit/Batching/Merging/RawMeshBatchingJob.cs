/*
 * Fills one element's run of a batch that BatchData.Begin and Allocate have prepared, with one
 * Execute call for each index. Vertices are copied into the output first and changed there, so the
 * source mesh stays as it was. Position must lie at the start of stream 0, with the other
 * attributes that are changed here in the same stream.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Toolkit.Batching.Merging;

/// <summary>Writes one element into a batch, moved into the batch's space.</summary>
internal readonly record struct RawMeshBatchingJob(BatchData Batch, IBatchInstancingGroup? Instancing) : IParallelJob
{
    public void Execute(int index)
    {
        var (element, output) = (Batch.Elements[index], Batch.Output);
        var matrix = element.Transform * Batch.ParentTransform;
        BatcherJobUtils.CopyVertices(element, output);
        // A negative determinant means that the matrix mirrors, so the winding is reversed to keep
        // front faces in front.
        BatcherJobUtils.CalculateTriangles(element, output, isMirrored: matrix.GetDeterminant() < 0);

        var vertices = BatcherJobUtils.VerticesOf(element, output);
        var stride = output.Layout.StrideOf(0);
        for (var at = 0; at < vertices.Length; at += stride)
        {
            ref var position = ref BatcherJobUtils.VectorAt(vertices, at);
            position = Vector3.Transform(position, matrix);
        }
        Turn(vertices, VertexAttribute.Normal, matrix);
        // Only the first three of a tangent's four components are turned; the fourth stays as
        // copied.
        Turn(vertices, VertexAttribute.Tangent, matrix);

        if (Instancing is null)
            return;
        var record = Instancing.GetInstancingBytes(element.ElementIndex);
        // Each vertex of the element gets the same record, over whatever was copied there.
        for (var at = output.Layout.OffsetOf(Instancing.InstancingAttribute); at < vertices.Length; at += stride)
            record.CopyTo(vertices[at..]);
    }

    private void Turn(Span<byte> vertices, VertexAttribute attribute, in Matrix4x4 matrix)
    {
        var layout = Batch.Output.Layout;
        if (!layout.Has(attribute))
            return;

        for (var at = layout.OffsetOf(attribute); at < vertices.Length; at += layout.StrideOf(0))
        {
            ref var direction = ref BatcherJobUtils.VectorAt(vertices, at);
            // Scale in the matrix would change the length, so it is brought back to 1.
            direction = Vector3.TransformNormal(direction, matrix).Normalized;
        }
    }
}
