namespace Housecat.Engine.Graphics.Meshes;

/// <summary>What a vertex can carry. The number is the attribute's location in shaders.</summary>
public enum VertexAttribute
{
    Position,
    Normal,
    Tangent,
    Colour,
    TexCoord0,
    TexCoord1,
    TexCoord2,
    TexCoord3,
    TexCoord4,
    TexCoord5,
    TexCoord6,
    TexCoord7,
    BlendWeight,
    BlendIndices,
}

/// <summary>How one component of an attribute is stored.</summary>
public enum VertexFormat
{
    Float32,

    /// <summary>A byte that stands for 0..1.</summary>
    UNorm8,
    UInt32,
}

public enum IndexFormat
{
    UInt16,
    UInt32,
}
