using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>Gives skinned meshes the texture coordinates that masks are painted by.</summary>
internal static class SkinLayouts
{
    /// <summary>The radius in the texture beyond which triangles would tear. They lie inside the chin.</summary>
    private const float ScalpEdge = 0.39f;

    /// <summary>Turns the back of the crown to the top.</summary>
    private static readonly Quaternion CrownUp = Quaternion.Euler(37, 0, 0);

    /// <summary>A chart for each side of each bone. Parts that cover one another share their texels.</summary>
    public static Mesh Unwrapped(Mesh mesh) =>
        Shared<Mesh>.Get(
            (nameof(Unwrapped), mesh),
            () =>
            {
                var (builder, vertices, weights) = (new MeshBuilder(), VerticesOf(mesh), mesh.GetBoneWeights());
                var atlas = new PaintAtlas(builder);
                foreach (var part in mesh.GetIndices().Chunk(3).GroupBy(triangle => weights[triangle[0]].Dominant.Bone))
                    atlas.Add(vertices, [.. part.SelectMany(triangle => triangle)]);
                atlas.Pack();
                return Skinned(builder, mesh, atlas.Sources);
            }
        );

    /// <summary>
    /// The head as seen from its middle, in one piece: a seam would open when the hair's length changes.
    /// </summary>
    public static Mesh RoundScalp(Mesh mesh, Vector3 middle)
    {
        var builder = new MeshBuilder();
        foreach (var vertex in VerticesOf(mesh))
        {
            var way = (CrownUp * (vertex.Position - middle)).Normalized;
            var fromCrown = MathF.Acos(Math.Clamp(way.Y, -1, 1)) / MathF.Tau;
            builder.AddVertex(vertex with { Uv = new Vector2(0.5f) + way.XZ.Normalized * fromCrown });
        }
        foreach (var triangle in mesh.GetIndices().Chunk(3))
        {
            if (triangle.All(corner => Vector2.Distance(builder.Vertices[corner].Uv, new(0.5f)) < ScalpEdge))
                builder.AddTriangle(triangle[0], triangle[1], triangle[2]);
        }
        return Skinned(builder, mesh, [.. Enumerable.Range(0, mesh.VertexCount)]);
    }

    private static Vertex[] VerticesOf(Mesh mesh) => [.. Enumerable.Range(0, mesh.VertexCount).Select(mesh.GetVertex)];

    private static Mesh Skinned(MeshBuilder builder, Mesh original, List<int> sources)
    {
        var mesh = builder.ToMesh(original.Name);
        if (original.Has(VertexAttribute.TexCoord1))
        {
            var weave = original.Read(VertexAttribute.TexCoord1);
            mesh.SetAttribute<Vector3>(VertexAttribute.TexCoord1, Woven(weave));
        }
        mesh.SetBoneWeights(Picked(original.GetBoneWeights()));
        mesh.BindPoses = original.BindPoses;
        foreach (var (name, positions, normals) in original.BlendShapes)
            mesh.BlendShapes.Add(new(name, Picked(positions), normals is null ? null : Picked(normals)));
        return mesh;

        Vector3[] Woven(AttributeView weave)
        {
            var picked = new Vector3[sources.Count];
            for (var i = 0; i < picked.Length; i++)
                picked[i] = weave[sources[i]].AsVector3();
            return picked;
        }

        T[] Picked<T>(T[] values) => [.. sources.Select(source => values[source])];
    }
}
