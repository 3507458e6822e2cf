using System.Runtime.InteropServices;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>Reads one attribute of every vertex in place, whatever its format. Missing components read 0.</summary>
public readonly ref struct AttributeView(ReadOnlySpan<byte> bytes, int stride, VertexAttributeDescriptor descriptor)
{
    private readonly ReadOnlySpan<byte> _bytes = bytes;

    public Vector4 this[int vertex]
    {
        get
        {
            var source = _bytes[(vertex * stride)..];
            var value = Vector4.Zero;
            for (var i = 0; i < descriptor.Dimension; i++)
            {
                value[i] = descriptor.Format switch
                {
                    VertexFormat.UNorm8 => source[i] / 255f,
                    VertexFormat.UInt32 => MemoryMarshal.Read<uint>(source[(i * 4)..]),
                    _ => MemoryMarshal.Read<float>(source[(i * 4)..]),
                };
            }
            return value;
        }
    }

    /// <summary>The stored bytes as they are, without converting.</summary>
    public T Raw<T>(int vertex)
        where T : unmanaged => MemoryMarshal.Read<T>(_bytes[(vertex * stride)..]);
}
