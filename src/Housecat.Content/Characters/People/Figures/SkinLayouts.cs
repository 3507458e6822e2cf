/*
 * Rebuilds skinned meshes with new texture coordinates, keeping their weights, bind poses and
 * blend shapes. One layout packs flat charts into an atlas; another reads the places of those
 * charts back from the finished mesh and puts a coarser one on them; the third spreads a head out
 * as a disc. Each keeps a list that tells which old vertex every new one came from, and Skinned
 * uses it to carry the other data over. The list must therefore stay in step with the builder's
 * vertices.
 */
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
    public static Mesh Unwrapped(Mesh mesh)
    {
        var (builder, vertices, weights) = (new MeshBuilder(), VerticesOf(mesh), mesh.GetBoneWeights());
        var atlas = new PaintAtlas(builder);
        // A triangle belongs to the bone that dominates its first corner, even if its other
        // corners follow another. UnwrappedLike chooses by the same rule, and the two must agree
        // or masks would land on the wrong limb.
        foreach (var part in mesh.GetIndices().Chunk(3).GroupBy(triangle => weights[triangle[0]].Dominant.Bone))
            atlas.Add(vertices, [.. part.SelectMany(triangle => triangle)]);
        atlas.Pack();
        return Skinned(builder, mesh, atlas.Sources);
    }

    /// <summary>Lays a coarser copy out as the unwrapped mesh is, so that it shows the same masks.</summary>
    public static Mesh UnwrappedLike(Mesh unwrapped, Mesh coarse)
    {
        // The coarse mesh is judged from this centre too, as its own could differ and turn an
        // outer side into an inner one.
        var centre = unwrapped.Bounds.Centre;
        var charts = ChartsOf(unwrapped, centre, out var scale);
        var (builder, vertices, weights) = (new MeshBuilder(), VerticesOf(coarse), coarse.GetBoneWeights());
        // A vertex is keyed by its chart's place as well, because one on the border of two charts
        // needs different coordinates in each and so is added twice.
        var (added, sources) = (new Dictionary<(int, Vector2), int>(), new List<int>());
        foreach (var triangle in coarse.GetIndices().Chunk(3))
        {
            var normal = PaintAtlas.NormalOf(vertices, triangle);
            var chart = ChartAt(weights[triangle[0]].Dominant.Bone, normal, vertices[triangle[0]].Position, centre);
            // An inner side that the finer mesh lacks borrows the outer chart of the same bone and
            // face. If that is missing too, the offset is zero.
            var place = charts.GetValueOrDefault(chart, charts.GetValueOrDefault(chart with { IsInside = false }));
            var corners = Array.ConvertAll(triangle, Add);
            builder.AddTriangle(corners[0], corners[1], corners[2]);

            int Add(int index)
            {
                if (added.TryGetValue((index, place), out var there))
                    return there;
                sources.Add(index);
                // This undoes the subtraction in ChartsOf. With a scale of 0.5, a vertex projected
                // to (0.2, 0.4) with Uv (0.6, 0.7) gives the place (0.5, 0.5), so a coarse one
                // projected to (0.3, 0.4) lands at (0.65, 0.7).
                var uv = Projection.Onto(normal, vertices[index].Position) * scale + place;
                return added[(index, place)] = builder.AddVertex(vertices[index] with { Uv = uv });
            }
        }
        return Skinned(builder, coarse, sources);
    }

    /// <summary>
    /// The head as seen from its middle, in one piece: a seam would open when the hair's length changes.
    /// </summary>
    public static Mesh RoundScalp(Mesh mesh, Vector3 middle)
    {
        var builder = new MeshBuilder();
        foreach (var vertex in VerticesOf(mesh))
        {
            var way = (CrownUp * (vertex.Position - middle)).Normalized;
            // The angle from the crown in whole turns: 0 at the crown, 0.25 level with the middle
            // and 0.5 opposite, so the disc just fits the texture. Rounding can push Y past 1,
            // where Acos would give NaN, hence the clamp.
            var fromCrown = MathF.Acos(Math.Clamp(way.Y, -1, 1)) / MathF.Tau;
            builder.AddVertex(vertex with { Uv = new Vector2(0.5f) + way.XZ.Normalized * fromCrown });
        }
        foreach (var triangle in mesh.GetIndices().Chunk(3))
        {
            // All corners must lie within about 140 degrees of the crown (0.39 of a turn). Near
            // the opposite pole, neighbours fall on far sides of the disc. Only triangles are left
            // out; vertices stay, so the old indices still hold.
            if (triangle.All(corner => Vector2.Distance(builder.Vertices[corner].Uv, new(0.5f)) < ScalpEdge))
                builder.AddTriangle(triangle[0], triangle[1], triangle[2]);
        }
        return Skinned(builder, mesh, [.. Enumerable.Range(0, mesh.VertexCount)]);
    }

    /// <summary>Where the texture has each side of each bone, from where it would lie unmoved.</summary>
    /// <param name="scale">Texture widths for each metre.</param>
    private static Dictionary<(int Bone, int Face, bool IsInside), Vector2> ChartsOf(
        Mesh unwrapped,
        Vector3 centre,
        out float scale
    )
    {
        var (charts, vertices, weights) = (
            new Dictionary<(int, int, bool), Vector2>(),
            VerticesOf(unwrapped),
            unwrapped.GetBoneWeights()
        );
        var triangles = unwrapped.GetIndices().Chunk(3).ToArray();
        // The scale is taken from one edge and holds for the whole mesh. A long edge loses least
        // to rounding. The mesh must have a triangle, since MaxBy gives null for none.
        var longest = triangles.MaxBy(triangle =>
            Vector2.Distance(vertices[triangle[0]].Uv, vertices[triangle[1]].Uv)
        )!;
        var side = PaintAtlas.NormalOf(vertices, longest);
        var (from, to) = (vertices[longest[0]], vertices[longest[1]]);
        scale =
            Vector2.Distance(from.Uv, to.Uv)
            / Vector2.Distance(Projection.Onto(side, from.Position), Projection.Onto(side, to.Position));
        foreach (var triangle in triangles)
        {
            var (normal, first) = (PaintAtlas.NormalOf(vertices, triangle), vertices[triangle[0]]);
            // The first triangle of a chart settles its place. That serves the rest as long as
            // charts are only moved, and not turned or scaled apart.
            charts.TryAdd(
                ChartAt(weights[triangle[0]].Dominant.Bone, normal, first.Position, centre),
                first.Uv - Projection.Onto(normal, first.Position) * scale
            );
        }
        return charts;
    }

    private static (int Bone, int Face, bool IsInside) ChartAt(int bone, Vector3 normal, Vector3 at, Vector3 centre)
    {
        var (face, isInside) = PaintAtlas.SideOf(normal, at, centre);
        return (bone, face, isInside);
    }

    private static Vertex[] VerticesOf(Mesh mesh) => [.. Enumerable.Range(0, mesh.VertexCount).Select(mesh.GetVertex)];

    /// <summary>
    /// Entry i of the sources is the old index of new vertex i, so there must be one for each
    /// vertex in the builder, in the same order.
    /// </summary>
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
        // Blend shapes hold a value for each vertex, so they are reordered and doubled just as the
        // vertices were. Their normals may be absent, and stay so.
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
