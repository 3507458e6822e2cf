using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Batching.Groups;

public enum AttributeType
{
    Color,
    TexCoord0,
    TexCoord1,
    TexCoord2,
    TexCoord3,
}

/// <summary>
/// Names the vertex attributes that hold an instancing group's records. They must follow one another.
/// </summary>
public sealed class InstancingAttributesProvider : Component
{
    internal Attributes[] attributes = [];

    public VertexAttributeDescriptor[] GetAttributes() =>
        [
            .. attributes.Select(given => new VertexAttributeDescriptor(
                VertexAttribute.Colour + (int)given.Type,
                given.Format,
                given.Size
            )),
        ];

    /// <param name="Size">Components.</param>
    public sealed record Attributes(
        AttributeType Type = AttributeType.TexCoord0,
        int Size = 1,
        VertexFormat Format = VertexFormat.Float32
    );
}
