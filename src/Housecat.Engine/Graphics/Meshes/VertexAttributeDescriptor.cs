namespace Housecat.Engine.Graphics.Meshes;

/// <summary>One attribute of a vertex layout.</summary>
public readonly record struct VertexAttributeDescriptor(
    VertexAttribute Attribute,
    VertexFormat Format = VertexFormat.Float32,
    int Dimension = 3,
    int Stream = 0
)
{
    /// <summary>Bytes.</summary>
    public int Size => Dimension * (Format == VertexFormat.UNorm8 ? 1 : 4);
}
