/*
 * Tests how meshes are stored, built, cut and coarsened, using shapes whose measures are known
 * beforehand. Shapes come from Primitives or MeshBuilder, pass through the operation under test
 * and are judged by bounds, counts or Volume. Volume serves as a check on the surface too: it
 * turns negative when faces point inwards and depends on the viewpoint when there are holes.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Graphics;

public class MeshTests
{
    [Theory]
    [InlineData(65_534, IndexFormat.UInt16)]
    [InlineData(70_000, IndexFormat.UInt32)]
    public void Indices_widen_to_reach_the_last_vertex_and_no_further(int vertices, IndexFormat format)
    {
        var mesh = new Mesh();
        // The highest index is 65,533 in the first case, which fits in 16 bits, and 69,999 in the
        // second, which does not. An index equal to the vertex count is one past the end and must
        // be refused.
        mesh.Set<Vertex>(VertexLayout.Standard, new Vertex[vertices], [0, 1, vertices - 1]);

        Assert.Equal((format, vertices - 1), (mesh.IndexFormat, mesh.GetIndex(2)));
        Assert.Throws<ArgumentException>(() =>
            mesh.Set<Vertex>(VertexLayout.Standard, new Vertex[vertices], [0, 1, vertices])
        );
    }

    [Fact]
    public void Adding_and_widening_attributes_keeps_the_others()
    {
        var mesh = Primitives.Quad(2, 4);
        var positions = mesh.GetPositions();
        BoneWeight[] weights = [.. Enumerable.Range(0, 4).Select(i => BoneWeight.Between(i, 9, 0.25f))];

        mesh.SetBoneWeights(weights);
        // Writes three components where texture coordinates usually have two, so the vertices must
        // be laid out anew without losing positions or weights.
        mesh.SetAttribute<Vector3>(VertexAttribute.TexCoord0, positions);
        mesh.SetAttribute<Vector4>(VertexAttribute.Tangent, new Vector4[4]);

        Assert.Equal(positions, mesh.GetPositions());
        Assert.Equal(weights, mesh.GetBoneWeights());
        Assert.Equal(positions[3], mesh.Read(VertexAttribute.TexCoord0)[3].AsVector3());
        // Colours were never set, and must then read as white.
        Assert.All(mesh.GetColours(), colour => Assert.Equal(Colour.White, colour));
        Assert.Equal(new Vector3(2, 4, 0), mesh.Bounds.Size);
    }

    [Fact]
    public void A_sheet_that_is_cut_has_no_inside_to_show()
    {
        // The quad spans -1 to 1. Half keeps the side that the plane's normal points away from, so
        // what is left runs from -1 to 0.
        var half = new MeshSlicer().Half(Primitives.Quad(2, 2), Plane.Through(Vector3.Zero, Vector3.Right), Colour.Red);

        Assert.Equal((0f, -1f), (half!.Bounds.Max.X, half.Bounds.Min.X));
    }

    [Fact]
    public void Nothing_is_filled_between_the_cut_ends_of_a_band()
    {
        var band = new MeshBuilder();
        // Builds two strips facing each other, at z = 1 and z = -1. The matrices apply from left
        // to right, so a strip is moved out first and then swung round the origin.
        foreach (var side in (ReadOnlySpan<float>)[0, 180])
            band.Append(
                Primitives.Quad(2, 0.1f),
                Matrix4x4.CreateTranslation(0, 0, 1) * Matrix4x4.CreateRotationY(side * Scalar.DegToRad)
            );

        var half = new MeshSlicer().Half(band.ToMesh(), Plane.Through(Vector3.Zero, Vector3.Right), Colour.Red);

        // A face closing the gap between the cut ends would lie in the plane x = 0 and have a
        // normal along X. The strips themselves have none.
        Assert.All(half!.GetNormals(), normal => Assert.Equal(0, normal.X, 0.001f));
    }

    [Fact]
    public void Applied_data_is_copied_stream_by_stream()
    {
        var data = new MeshData();
        // Positions lie in stream 0 and the second texture coordinates in stream 1, so a copy of
        // the first stream alone would be noticed.
        data.ResizeVertices(
            3,
            new VertexLayout(new(VertexAttribute.Position), new(VertexAttribute.TexCoord1, Dimension: 2, Stream: 1))
        );
        data.Vertices<Vector3>()[2] = Vector3.One;
        data.Vertices<Vector2>(1)[2] = new Vector2(3, 4);
        data.SetIndices([0, 1, 2]);
        var mesh = new Mesh();

        mesh.Apply(data);
        // Wipes the source after Apply. The mesh must still hold (3, 4), which it would lose if it
        // shared the buffer.
        data.Vertices<Vector2>(1).Clear();

        Assert.Equal(new Vector2(3, 4), mesh.GetUvs(1)[2]);
        Assert.Equal(Vector3.One, mesh.Bounds.Max);
    }

    [Fact]
    public void Shapes_are_closed_and_face_outwards_even_when_mirrored()
    {
        var mirrored = new MeshBuilder();
        // A negative scale turns the winding inside out. Append has to turn it back, or the volume
        // would come out as -2 instead of 2.
        mirrored.Append(Primitives.Box(Vector3.One), Matrix4x4.CreateScale(-2, 1, 1));
        var tube = new MeshBuilder();
        // The repeated first point makes a segment of no length, which must do no harm, and the
        // last one adds a bend.
        tube.AddTube([new(0, 0, 0), new(0, 0, 0), new(0, 0, -1), new(0, 0.3f, -2)], [0.1f], sides: 48);

        Assert.Equal(2, Volume(mirrored.ToMesh()), 0.001f);
        Assert.Equal(4.19f, Volume(Primitives.Sphere(1, 64)), 0.03f);
        // The length is 1 + sqrt(1 + 0.09), about 2.044, times a cross-section of pi * 0.01. The
        // second term is a ball of radius 0.1, which the two rounded ends make up together.
        Assert.Equal(MathF.PI * (0.01f * 2.044f + 0.001f * 4 / 3), Volume(tube.ToMesh()), 0.001f);
    }

    [Theory]
    [InlineData(0, 1, 0, 0.25f)]
    [InlineData(1, 2, 3, 0.1f)]
    [InlineData(1, 1, 0, 0)]
    public void The_two_pieces_of_a_cut_are_closed_and_add_up_to_the_whole(float x, float y, float z, float offset)
    {
        var hollow = new MeshBuilder();
        hollow.Append(Primitives.Box(new Vector3(2)), Matrix4x4.Identity);
        // Reversing the whole list turns every triangle over. It has to happen before the outer
        // box is added, so that only the inner one faces inwards and counts as a hole.
        hollow.Indices.Reverse();
        hollow.Append(Primitives.Box(new Vector3(3)), Matrix4x4.Identity);
        var normal = new Vector3(x, y, z).Normalized;
        // With the normal (1, 1, 0) and no offset, the plane runs exactly along edges of both
        // boxes, where corners lie on neither side.
        var plane = Plane.Through(normal * offset, normal);
        var (below, above, slicer) = (new Mesh(), new Mesh(), new MeshSlicer());

        Assert.True(slicer.Cut(hollow.ToMesh(), plane, below));
        // Cut leaves the part behind the plane in the given mesh, so the flipped plane yields the
        // other part.
        Assert.True(slicer.Cut(hollow.ToMesh(), plane.Flipped, above));

        Assert.Equal(27 - 8, Volume(below) + Volume(above), 0.01f);
        // The same volume from a second viewpoint means that the cut was closed without holes.
        Assert.Equal(Volume(below), Volume(below, seenFrom: new Vector3(3, 5, 7)), 0.01f);
        Assert.All(below.GetPositions(), position => Assert.True(plane.SignedDistance(position) < 1e-4f));
        // The source has one sub-mesh. The second holds the faces that close the cut.
        Assert.Equal(2, below.SubMeshes.Length);
        // The furthest corner is about 2.6 from the centre, so a plane at 9 misses the mesh and
        // Cut says so.
        Assert.False(slicer.Cut(hollow.ToMesh(), Plane.Through(normal * 9, normal), below));
    }

    [Fact]
    public void Overlapping_shapes_can_be_cut_again_and_again()
    {
        var (builder, slicer) = (new MeshBuilder(), new MeshSlicer());
        // The boxes pass through each other, so the outlines at a cut cross. The later cuts also
        // go through faces that closed the earlier ones.
        builder.Append(Primitives.Box(new Vector3(2)), Matrix4x4.Identity);
        builder.Append(Primitives.Box(new Vector3(3, 1, 3)), Matrix4x4.Identity);
        var rest = builder.ToMesh();

        foreach (var normal in (Vector3[])[new(1, 0, 0.2f), new(1, 0, 1), new(0.2f, 0, 1)])
            rest = slicer.Half(rest, Plane.Through(normal * 0.1f, normal.Normalized), Colour.White)!;

        Assert.Equal(Volume(rest), Volume(rest, seenFrom: new Vector3(3, 5, 7)), 0.01f);
    }

    [Fact]
    public void Rebuilding_and_cutting_a_mesh_again_allocates_nothing()
    {
        var (builder, mesh, piece, slicer) = (new MeshBuilder(), new Mesh(), new Mesh(), new MeshSlicer());
        // The first round lets the lists and buffers grow to size. The measured one must manage
        // with those, which is why the same four objects are used again.
        Rebuild();

        Assert.Equal(0, Allocation.Of(Rebuild));

        void Rebuild()
        {
            builder.Clear();
            builder.AddTube([-Vector3.One, Vector3.One], [0.1f]);
            builder.ApplyTo(mesh);
            // The tube runs from y = -1 to y = 1, so this plane really cuts it and the closing of
            // the cut is measured too.
            slicer.Cut(mesh, new Plane(Vector3.UnitY, 0), piece);
        }
    }

    [Fact]
    public void A_coarsened_mesh_loses_small_triangles_but_keeps_its_bulk_and_its_sub_meshes()
    {
        var builder = new MeshBuilder();
        builder.Append(Primitives.Sphere(0.1f), Matrix4x4.Identity);
        builder.NextSubMesh();
        builder.Append(Primitives.Box(Vector3.One), Matrix4x4.CreateTranslation(3, 0, 0));
        var fine = builder.ToMesh();

        var coarse = fine.Coarsened(cell: 0.05f);

        // At least eight triangles must be left, so the ball may get coarser but not vanish. The
        // box's edges are far longer than a cell, so its count must not change.
        Assert.InRange(coarse.SubMeshes[0].IndexCount, 24, fine.SubMeshes[0].IndexCount * 0.7);
        Assert.Equal(fine.GetIndices(1).Length, coarse.GetIndices(1).Length);
        Assert.Equal(Volume(fine), Volume(coarse), tolerance: 0.05f);
    }

    [Fact]
    public void A_thin_bar_keeps_its_thickness_when_it_is_coarsened()
    {
        // The bar is 0.05 thick and a cell 0.2, so merging points by cell alone would flatten it
        // to a line. Its four long sides must survive, with two triangles each.
        var bar = Primitives.Box(new Vector3(0.05f, 2, 0.05f)).Coarsened(cell: 0.2f);

        // All but its ends.
        Assert.Equal(4 * 2, bar.IndexCount / 3);
    }

    [Fact]
    public void Far_shapes_take_over_with_distance_until_the_mesh_changes()
    {
        var ball = Primitives.Sphere(0.1f);
        ball.MakeFarShapes(detail: 0.02f);

        // Takes the index count from near to far. It may never rise, the nearest must be the full
        // mesh, and the counts at 1 and 4 must show real drops.
        int[] counts = [.. new[] { 0.3f, 0.4f, 1, 2, 4, 100 }.Select(distance => ball.SeenFrom(distance).IndexCount)];
        Assert.Equal(ball.IndexCount, counts[0]);
        Assert.Equal(counts.OrderDescending(), counts);
        Assert.True(counts[2] < counts[0] && counts[4] < counts[2]);

        // A change to the mesh makes the far shapes out of date, so even at a distance that used
        // one before, the mesh itself comes back.
        ball.RecalculateNormals();
        Assert.Same(ball, ball.SeenFrom(4));
    }

    /// <summary>Only a closed surface gives the same answer from everywhere.</summary>
    private static float Volume(Mesh mesh, Vector3 seenFrom = default)
    {
        // A triangle and the viewpoint span a tetrahedron, whose signed volume is a · (b × c) / 6.
        // Faces turned away from the viewpoint add and the others subtract, so for a closed shape
        // the part outside it cancels.
        var points = mesh.GetPositions().Select(position => position - seenFrom).ToArray();
        return mesh.GetIndices()
            .Chunk(3)
            .Sum(t => Vector3.Dot(points[t[0]], Vector3.Cross(points[t[1]], points[t[2]])) / 6);
    }
}
