/*
 * Reads a mesh's vertices and triangles out into plain arrays and values, whatever the vertex
 * layout. The attribute getters share Copy, which takes the stored bytes as they are or converts
 * them by way of a Vector4. Bone weights and indices have loops of their own. Nothing here changes
 * the mesh.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

// The arrays are new on every call, and empty when the mesh lacks the attribute.
public sealed partial class Mesh
{
    public Vector3[] GetPositions() => Copy(VertexAttribute.Position, value => value.AsVector3());

    public Vector3[] GetNormals() => Copy(VertexAttribute.Normal, value => value.AsVector3());

    /// <summary>
    /// Relies on the TexCoord values following one another: channel 1 reads the attribute just
    /// after TexCoord0.
    /// </summary>
    public Vector2[] GetUvs(int channel = 0) => Copy(VertexAttribute.TexCoord0 + channel, value => value.AsVector2());

    public Colour[] GetColours() => Copy(VertexAttribute.Colour, ToColour);

    public BoneWeight[] GetBoneWeights()
    {
        if (!Has(VertexAttribute.BlendWeight))
            return [];
        // In this layout the stream already holds whole BoneWeight values, so it is copied in one
        // go.
        if (Layout.IsAlike(WeightLayout, WeightStream))
            return [.. _data.Vertices<BoneWeight>(WeightStream)];

        var weights = new BoneWeight[VertexCount];
        for (var i = 0; i < weights.Length; i++)
            weights[i] = GetBoneWeight(i);
        return weights;
    }

    /// <summary>
    /// Needs both blend attributes; GetBoneWeights tests for BlendWeight before its loop.
    /// </summary>
    public BoneWeight GetBoneWeight(int vertex)
    {
        // Bone numbers pass through floats, which are exact up to 16,777,216.
        var bones = Read(VertexAttribute.BlendIndices)[vertex];
        return new(Read(VertexAttribute.BlendWeight)[vertex], (int)bones.X, (int)bones.Y, (int)bones.Z, (int)bones.W);
    }

    /// <summary>The triangles of all sub-meshes.</summary>
    public int[] GetIndices() => GetIndices(new SubMesh(0, IndexCount));

    public int[] GetIndices(int subMesh) => GetIndices(SubMeshes[subMesh]);

    /// <summary>One vertex in the usual form, whatever the layout.</summary>
    public Vertex GetVertex(int index) =>
        Layout.BeginsWithVertex
            ? MemoryMarshal.Read<Vertex>(_data.VertexBytes()[(index * Layout.StrideOf(0))..])
            : new Vertex(
                ValueOr(VertexAttribute.Position, index, Vector4.Zero).AsVector3(),
                ValueOr(VertexAttribute.Normal, index, Vector4.UnitY).AsVector3(),
                ToColour(ValueOr(VertexAttribute.Colour, index, Vector4.One)),
                ValueOr(VertexAttribute.TexCoord0, index, Vector4.Zero).AsVector2()
            );

    private static Colour ToColour(Vector4 value) => (Colour)value;

    /// <summary>
    /// The fallback replaces a whole missing attribute; components missing from a stored one still
    /// read 0.
    /// </summary>
    private Vector4 ValueOr(VertexAttribute attribute, int index, Vector4 fallback) =>
        Has(attribute) ? Read(attribute)[index] : fallback;

    private int[] GetIndices(SubMesh range)
    {
        var indices = new int[range.IndexCount];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = GetIndex(range.IndexStart + i);
        return indices;
    }

    private T[] Copy<T>(VertexAttribute attribute, Func<Vector4, T> convert)
        where T : unmanaged
    {
        if (!Has(attribute))
            return [];

        var view = Read(attribute);
        // Raw bytes fit only if they are floats and as long as T: three floats make a Vector3 of
        // 12 bytes, while four take 16 and go through convert, which drops the last.
        var isStoredSo =
            Layout[attribute] is { Format: VertexFormat.Float32 } stored && stored.Size == Unsafe.SizeOf<T>();
        var values = new T[VertexCount];
        for (var i = 0; i < values.Length; i++)
            values[i] = isStoredSo ? view.Raw<T>(i) : convert(view[i]);
        return values;
    }
}
