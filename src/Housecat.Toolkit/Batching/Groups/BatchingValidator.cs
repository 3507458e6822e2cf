/*
 * Checks a mesh's layout before it is merged: positions and normals must be there, while colours
 * and tangents may be absent but not in another format. Accepts leaves tangents out, since whether
 * they matter depends on the group that asks.
 */
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Toolkit.Batching.Groups;

/// <summary>Tells the meshes that would look the same merged. The others go on drawing themselves.</summary>
public static class BatchingValidator
{
    public static bool Accepts(Mesh? mesh) =>
        mesh is { VertexCount: > 0 } && IsMeshHasBaseAttributes(mesh) && IsCorrectVertexColor(mesh);

    public static bool IsMeshHasBaseAttributes(Mesh mesh) =>
        mesh.Has(VertexAttribute.Position) && mesh.Has(VertexAttribute.Normal);

    public static bool IsCorrectVertexColor(Mesh mesh) => IsAbsentOr(mesh, VertexAttribute.Colour, VertexFormat.UNorm8);

    public static bool TangentsCheck(Mesh mesh, bool need) =>
        !need || IsAbsentOr(mesh, VertexAttribute.Tangent, VertexFormat.Float32);

    /// <summary>
    /// Has comes first, so the layout is asked only for an attribute that the mesh carries.
    /// </summary>
    private static bool IsAbsentOr(Mesh mesh, VertexAttribute attribute, VertexFormat format) =>
        !mesh.Has(attribute) || mesh.Layout[attribute].Format == format;
}
