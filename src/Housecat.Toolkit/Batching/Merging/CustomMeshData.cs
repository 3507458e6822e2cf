/*
 * Finds which vertices a sub-mesh uses, so that BatchData.Begin can reserve room for just those
 * and BatcherJobUtils can copy them.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Batching.Merging;

/// <summary>The part of a mesh that is merged: one sub-mesh, and the run of vertices that it uses.</summary>
public readonly struct CustomMeshData
{
    public CustomMeshData(Mesh mesh, int subMesh = 0)
    {
        (Mesh, Version, Bounds) = (mesh, mesh.Version, mesh.Bounds);
        AvailableAttributes = BatcherUtils.FlagsOf(mesh.Layout.Attributes);
        // A sub-mesh that the mesh lacks keeps all its counts at 0, so it adds no vertices or
        // triangles.
        if (subMesh >= mesh.SubMeshes.Length)
            return;

        (FirstIndex, IndicesCount) = mesh.SubMeshes[subMesh];
        var (first, last) = (0, mesh.VertexCount - 1);
        if (IndicesCount < mesh.IndexCount)
        {
            (first, last) = (last + 1, -1);
            // The range starts inside out, so a sub-mesh without indices gets a negative length
            // that becomes 0 below. Indices from 40 to 59 give first vertex 40 and count 20.
            for (var i = FirstIndex; i < FirstIndex + IndicesCount; i++)
                (first, last) = (Math.Min(first, mesh.GetIndex(i)), Math.Max(last, mesh.GetIndex(i)));
        }
        (FirstVertex, VertexCount) = (first, Math.Max(0, last - first + 1));
    }

    public Mesh Mesh { get; }

    /// <summary>The mesh's version when it was described.</summary>
    public int Version { get; }
    /// <summary>
    /// Those of the whole mesh, even when only one sub-mesh is merged.
    /// </summary>
    public Bounds Bounds { get; }
    public VertexAttributeFlags AvailableAttributes { get; }
    public int FirstVertex { get; }
    public int VertexCount { get; }
    public int FirstIndex { get; }
    public int IndicesCount { get; }
}
