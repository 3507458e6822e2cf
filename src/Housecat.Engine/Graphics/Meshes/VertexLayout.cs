namespace Housecat.Engine.Graphics.Meshes;

/// <summary>The attributes of a vertex, interleaved in the given order in up to three streams. Never changes.</summary>
public sealed class VertexLayout
{
    public const int MaxStreams = 3;

    private static readonly VertexAttributeDescriptor[] VertexAttributes =
    [
        new(VertexAttribute.Position),
        new(VertexAttribute.Normal),
        new(VertexAttribute.Colour, VertexFormat.UNorm8, 4),
        new(VertexAttribute.TexCoord0, Dimension: 2),
    ];

    private readonly VertexAttributeDescriptor[] _attributes;
    private readonly int[] _strides = new int[MaxStreams];
    private readonly int[] _offsets = new int[(int)VertexAttribute.BlendIndices + 1];
    private readonly int _mask;

    public VertexLayout(params ReadOnlySpan<VertexAttributeDescriptor> attributes)
    {
        _attributes = attributes.ToArray();
        foreach (var descriptor in attributes)
        {
            if (Has(descriptor.Attribute))
                throw new ArgumentException($"{descriptor.Attribute} is listed twice.");
            if (descriptor.Dimension is < 1 or > 4 || descriptor.Stream is < 0 or >= MaxStreams)
                throw new ArgumentException($"{descriptor} is out of range.");

            _mask |= 1 << (int)descriptor.Attribute;
            _offsets[(int)descriptor.Attribute] = _strides[descriptor.Stream];
            _strides[descriptor.Stream] += descriptor.Size;
        }
        BeginsWithVertex = attributes.StartsWith(VertexAttributes);
    }

    /// <summary>The layout of <see cref="Vertex"/>.</summary>
    public static VertexLayout Standard { get; } = new(VertexAttributes);

    /// <summary>Whether the bytes of each vertex begin with a <see cref="Vertex"/>.</summary>
    public bool BeginsWithVertex { get; }

    public ReadOnlySpan<VertexAttributeDescriptor> Attributes => _attributes;

    public VertexAttributeDescriptor this[VertexAttribute attribute]
    {
        get
        {
            foreach (var descriptor in _attributes)
            {
                if (descriptor.Attribute == attribute)
                    return descriptor;
            }
            throw new ArgumentException($"The layout has no {attribute}.");
        }
    }

    public bool Has(VertexAttribute attribute) => (_mask & (1 << (int)attribute)) != 0;

    /// <summary>Bytes from one vertex to the next; 0 for a stream that is not used.</summary>
    public int StrideOf(int stream) => _strides[stream];

    /// <summary>Bytes from the start of a vertex in the attribute's stream.</summary>
    public int OffsetOf(VertexAttribute attribute) => _offsets[(int)attribute];

    /// <summary>Whether both store the same in that stream.</summary>
    public bool IsAlike(VertexLayout other, int stream) =>
        other == this
        || _attributes.Where(a => a.Stream == stream).SequenceEqual(other._attributes.Where(a => a.Stream == stream));

    public bool Matches(ReadOnlySpan<VertexAttributeDescriptor> attributes) => Attributes.SequenceEqual(attributes);

    /// <summary>
    /// This layout with an attribute added or replaced, in the order of <see cref="VertexAttribute"/>.
    /// </summary>
    public VertexLayout With(VertexAttributeDescriptor added) =>
        new([.. _attributes.Where(a => a.Attribute != added.Attribute).Append(added).OrderBy(a => a.Attribute)]);
}
