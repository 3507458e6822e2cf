using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>A corner of a quad, as Interface.glsl reads it.</summary>
/// <param name="Position">In the canvas's space.</param>
/// <param name="Source">Texture coordinates, the <see cref="QuadKind"/>, and the clip's corner radius or -1.</param>
/// <param name="Shape">
/// The place from the shape's middle, and its half size. Letters count in distance-field units.
/// </param>
/// <param name="Style">Corner radius or -1 for a bare quad, ring width or a letter's swell, blur, and sweep.</param>
/// <param name="Clip">Middle and half size, in the canvas's space.</param>
internal readonly record struct CanvasVertex(
    Vector3 Position,
    Colour32 Colour,
    Vector4 Source,
    Vector4 Shape,
    Vector4 Style,
    Vector4 Clip
)
{
    public static VertexLayout Layout { get; } =
        new(
            new(VertexAttribute.Position),
            new(VertexAttribute.Colour, VertexFormat.UNorm8, 4),
            new(VertexAttribute.TexCoord0, Dimension: 4),
            new(VertexAttribute.TexCoord1, Dimension: 4),
            new(VertexAttribute.TexCoord2, Dimension: 4),
            new(VertexAttribute.TexCoord3, Dimension: 4)
        );
}

internal enum QuadKind
{
    Plain,
    Letter,
    PaintedSprite,
    TextureSprite,
}
