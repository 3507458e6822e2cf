/*
 * Writes one BatchElementData into a batch's MeshData for RawMeshBatchingJob and SkinnedBatchJob,
 * and hashes integer arrays. CopyVertices and CalculateTriangles write only inside the runs that
 * start at the element's VerticesStart and IndicesStart, so elements can be written side by side.
 * BatchData.Begin must have set those starts, and Allocate must have sized the output, before
 * either is called.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Toolkit.Batching.Merging;

/// <summary>Pure functions that any thread may call.</summary>
public static class BatcherJobUtils
{
    private const ulong OffsetBasis = 0xCBF29CE484222325;
    private const ulong Prime = 0x100000001B3;

    /// <summary>64-bit FNV-1a over whole values, and then their count.</summary>
    public static ulong ComputeArrayFNVHash(ReadOnlySpan<int> values)
    {
        var hash = OffsetBasis;
        foreach (var value in values)
            hash = (hash ^ (ulong)value) * Prime;
        return (hash ^ (ulong)values.Length) * Prime;
    }

    /// <summary>
    /// Copies an element's vertices as they are into its place in a batch. What it lacks becomes zero.
    /// </summary>
    internal static void CopyVertices(in BatchElementData element, MeshData into)
    {
        var (mesh, from, to) = (element.MeshData.Mesh, element.MeshData.Mesh.Layout, into.Layout);
        var (first, count) = (element.MeshData.FirstVertex, element.MeshData.VertexCount);
        // With matching attributes and nothing in the other streams, the vertices are a single run
        // of bytes.
        if (from.Matches(to.Attributes) && from.StrideOf(1) + from.StrideOf(2) == 0)
        {
            mesh.VertexBytes()
                .Slice(first * from.StrideOf(0), count * from.StrideOf(0))
                .CopyTo(VerticesOf(element, into));
            return;
        }

        // The output is reused between batches, so old bytes must go from whatever the loop below
        // skips or fills only in part.
        for (var stream = 0; stream < VertexLayout.MaxStreams; stream++)
            VerticesOf(element, into, stream).Clear();
        foreach (var wanted in to.Attributes)
        {
            // A differing format is not converted: the attribute stays zero, as if the mesh lacked
            // it.
            if (!from.Has(wanted.Attribute) || from[wanted.Attribute] is var had && had.Format != wanted.Format)
                continue;

            var source = mesh.VertexBytes(had.Stream);
            var target = VerticesOf(element, into, wanted.Stream);
            var (sourceStride, targetStride) = (from.StrideOf(had.Stream), to.StrideOf(wanted.Stream));
            var (sourceAt, targetAt) = (
                first * sourceStride + from.OffsetOf(had.Attribute),
                to.OffsetOf(had.Attribute)
            );
            // Two components going into a slot for four fill its first half, and the rest keeps
            // its zeros.
            for (var i = 0; i < count; i++)
                source
                    .Slice(sourceAt + i * sourceStride, Math.Min(had.Size, wanted.Size))
                    .CopyTo(target[(targetAt + i * targetStride)..]);
        }
    }

    /// <summary>Copies an element's triangles, each index read at its own width and written at the batch's.</summary>
    internal static void CalculateTriangles(in BatchElementData element, MeshData into, bool isMirrored)
    {
        var source = element.MeshData;
        // An element at batch vertex 100 whose run starts at mesh vertex 40 has a shift of 60, so
        // index 42 becomes 102.
        var shift = element.VerticesStart - source.FirstVertex;
        var narrow = into.Indices<ushort>();
        var wide = into.Indices<int>();
        for (var i = 0; i < source.IndicesCount; i++)
        {
            // Reading backwards turns a triangle a, b, c into c, b, a, which undoes the flip in
            // facing that a mirroring matrix causes.
            var index =
                source.Mesh.GetIndex(source.FirstIndex + (isMirrored ? source.IndicesCount - 1 - i : i)) + shift;
            if (into.IndexFormat == IndexFormat.UInt16)
                narrow[element.IndicesStart + i] = (ushort)index;
            else
                wide[element.IndicesStart + i] = index;
        }
    }

    internal static Span<byte> VerticesOf(in BatchElementData element, MeshData batch, int stream = 0)
    {
        var stride = batch.Layout.StrideOf(stream);
        return batch.VertexBytes(stream).Slice(element.VerticesStart * stride, element.MeshData.VertexCount * stride);
    }

    internal static ref Vector3 VectorAt(Span<byte> bytes, int offset) =>
        ref MemoryMarshal.AsRef<Vector3>(bytes[offset..]);
}
