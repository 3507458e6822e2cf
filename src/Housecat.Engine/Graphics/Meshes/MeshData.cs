using System.Runtime.InteropServices;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>
/// Writable vertex and index bytes, for <see cref="Mesh.Apply"/>. Its buffers only grow, so one that is kept and
/// refilled allocates nothing.
/// </summary>
public sealed class MeshData
{
    private readonly byte[][] _streams =
    [
        [],
        [],
        [],
    ];
    private byte[] _indices = [];

    public VertexLayout Layout { get; private set; } = VertexLayout.Standard;
    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }
    public IndexFormat IndexFormat { get; private set; }
    public List<SubMesh> SubMeshes { get; } = [];

    public Span<byte> IndexBytes => _indices.AsSpan(0, IndexCount * (IndexFormat == IndexFormat.UInt16 ? 2 : 4));

    /// <summary>The narrowest indices that reach every vertex.</summary>
    public static IndexFormat IndexFormatFor(int vertexCount) =>
        vertexCount < ushort.MaxValue ? IndexFormat.UInt16 : IndexFormat.UInt32;

    /// <summary>Sizes the vertex streams. Their contents are undefined until written.</summary>
    public void ResizeVertices(int count, VertexLayout layout)
    {
        (VertexCount, Layout) = (count, layout);
        for (var stream = 0; stream < _streams.Length; stream++)
            Reserve(ref _streams[stream], count * layout.StrideOf(stream));
    }

    /// <summary>Sizes the indices and makes them one sub-mesh. Their contents are undefined until written.</summary>
    public void ResizeIndices(int count, IndexFormat format)
    {
        (IndexCount, IndexFormat) = (count, format);
        Reserve(ref _indices, count * (format == IndexFormat.UInt16 ? 2 : 4));
        SubMeshes.Clear();
        SubMeshes.Add(new SubMesh(0, count));
    }

    public Span<byte> VertexBytes(int stream = 0) => _streams[stream].AsSpan(0, VertexCount * Layout.StrideOf(stream));

    public Span<T> Vertices<T>(int stream = 0)
        where T : unmanaged => MemoryMarshal.Cast<byte, T>(VertexBytes(stream));

    public Span<T> Indices<T>()
        where T : unmanaged => MemoryMarshal.Cast<byte, T>(IndexBytes);

    public int GetIndex(int position) =>
        IndexFormat == IndexFormat.UInt16 ? Indices<ushort>()[position] : Indices<int>()[position];

    /// <summary>Replaces the indices, as one sub-mesh. The vertices must be sized first.</summary>
    public void SetIndices(ReadOnlySpan<int> indices)
    {
        foreach (var index in indices)
        {
            if ((uint)index >= VertexCount)
                throw new ArgumentException($"Index {index} is outside the {VertexCount} vertices.");
        }

        ResizeIndices(indices.Length, IndexFormatFor(VertexCount));
        if (IndexFormat == IndexFormat.UInt32)
        {
            indices.CopyTo(Indices<int>());
            return;
        }

        var narrow = Indices<ushort>();
        for (var i = 0; i < indices.Length; i++)
            narrow[i] = (ushort)indices[i];
    }

    public AttributeView Read(VertexAttribute attribute)
    {
        var descriptor = Layout[attribute];
        return new AttributeView(BytesFrom(descriptor), Layout.StrideOf(descriptor.Stream), descriptor);
    }

    /// <summary>Writes one attribute of every vertex. A value's bytes must be those of the attribute.</summary>
    public void Write<T>(VertexAttribute attribute, ReadOnlySpan<T> values)
        where T : unmanaged
    {
        var descriptor = Layout[attribute];
        if (MemoryMarshal.AsBytes(values).Length != VertexCount * descriptor.Size || values.Length != VertexCount)
            throw new ArgumentException($"{attribute} takes {VertexCount} values of {descriptor.Size} bytes.");

        var target = BytesFrom(descriptor);
        var stride = Layout.StrideOf(descriptor.Stream);
        for (var i = 0; i < values.Length; i++)
            MemoryMarshal.Write(target[(i * stride)..], in values[i]);
    }

    public void CopyFrom(MeshData source) => CopyFrom(source, source.Layout);

    /// <summary>In another layout, with the attributes that it stores the same way; the rest are zero.</summary>
    public void CopyFrom(MeshData source, VertexLayout layout)
    {
        ResizeVertices(source.VertexCount, layout);
        for (var stream = 0; stream < _streams.Length; stream++)
            Fill(stream, source.Layout, source._streams);

        ResizeIndices(source.IndexCount, source.IndexFormat);
        source.IndexBytes.CopyTo(IndexBytes);
        SubMeshes.Clear();
        SubMeshes.AddRange(CollectionsMarshal.AsSpan(source.SubMeshes));
    }

    /// <summary>Keeps the attributes that the new layout stores the same way; the rest are zero.</summary>
    public void ChangeLayout(VertexLayout layout)
    {
        var (old, streams) = (Layout, (byte[][])[.. _streams]);
        for (var stream = 0; stream < _streams.Length; stream++)
        {
            if (!layout.IsAlike(old, stream))
                _streams[stream] = [];
        }
        ResizeVertices(VertexCount, layout);
        for (var stream = 0; stream < _streams.Length; stream++)
        {
            if (_streams[stream] != streams[stream])
                Fill(stream, old, streams);
        }
    }

    private void Fill(int stream, VertexLayout from, byte[][] source)
    {
        var target = VertexBytes(stream);
        if (Layout.IsAlike(from, stream))
        {
            source[stream].AsSpan(0, target.Length).CopyTo(target);
            return;
        }

        target.Clear();
        foreach (var to in Layout.Attributes)
        {
            if (to.Stream != stream || !from.Has(to.Attribute))
                continue;
            var kept = from[to.Attribute];
            if (kept with { Stream = stream } != to)
                continue;

            var (start, step) = (from.OffsetOf(to.Attribute), from.StrideOf(kept.Stream));
            var (newStart, newStep) = (Layout.OffsetOf(to.Attribute), Layout.StrideOf(stream));
            for (var i = 0; i < VertexCount; i++)
                source[kept.Stream].AsSpan(start + i * step, to.Size).CopyTo(target[(newStart + i * newStep)..]);
        }
    }

    private Span<byte> BytesFrom(VertexAttributeDescriptor descriptor) =>
        VertexCount == 0 ? [] : VertexBytes(descriptor.Stream)[Layout.OffsetOf(descriptor.Attribute)..];

    /// <summary>A mesh that has grown once is likely to grow again, so it gets a little to spare.</summary>
    private static void Reserve(ref byte[] buffer, int size)
    {
        if (buffer.Length < size)
            buffer = GC.AllocateUninitializedArray<byte>(buffer.Length == 0 ? size : size + size / 4);
    }
}
