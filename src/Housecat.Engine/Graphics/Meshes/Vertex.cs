/*
 * Holds one vertex in the field order and types that the standard layout's descriptors list, so a
 * field moved or retyped here needs the same change there.
 */
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>The usual vertex, laid out as <see cref="VertexLayout.Standard"/>.</summary>
public struct Vertex(Vector3 position, Vector3 normal, Colour32 colour, Vector2 uv = default)
{
    public Vector3 Position = position;
    public Vector3 Normal = normal;
    public Colour32 Colour = colour;
    public Vector2 Uv = uv;

    public Vertex(Vector3 position, Vector3 normal, Vector2 uv = default)
        : this(position, normal, Colour32.White, uv) { }

    /// <summary>
    /// Halfway between two unit normals at right angles the plain blend is about 0.71 long, hence
    /// the normalising.
    /// </summary>
    public static Vertex Lerp(in Vertex a, in Vertex b, float t) =>
        new(
            Vector3.Lerp(a.Position, b.Position, t),
            Vector3.Lerp(a.Normal, b.Normal, t).Normalized,
            Maths.Colour.Lerp(a.Colour, b.Colour, t),
            Vector2.Lerp(a.Uv, b.Uv, t)
        );
}
