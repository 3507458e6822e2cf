/*
 * Checks how several meshes become one through MWBatcher, both rigid and skinned. Most tests go
 * through Merge, which hands a new mesh to the batcher as its destination and returns it for
 * inspection, while Triangle and Skin build the inputs. xUnit creates a new instance of the class
 * for each test case, so the runtime and the parent transform are not shared between cases.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Batching;

namespace Housecat.Toolkit.Tests.Batching;

public sealed class ImmediateMergeTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly Transform _parent;

    public ImmediateMergeTests() => _parent = _test.Spawn(new SceneObject("Parent")).Transform;

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(65531, IndexFormat.UInt16)]
    [InlineData(65532, IndexFormat.UInt32)]
    public void Indices_are_read_at_their_own_width_and_are_as_wide_as_the_vertices_need(
        int vertices,
        IndexFormat format
    )
    {
        // The total vertex count decides the width: 65531 + 3 = 65534 still gets 16-bit indices,
        // while 65532 + 3 = 65535 moves to 32 bits. The two inputs store their indices at
        // different widths, and the second triangle must be shifted by the vertex count of the
        // first mesh.
        var merged = Merge([Triangle(vertices, IndexFormat.UInt16), Triangle(3, IndexFormat.UInt32)]);

        Assert.Equal(format, merged.IndexFormat);
        Assert.Equal([0, 1, 2, vertices, vertices + 1, vertices + 2], merged.GetIndices());
    }

    [Fact]
    public void A_turned_mesh_stays_inside_the_bounds_and_a_mirrored_one_faces_outwards()
    {
        var box = Primitives.Box(new Vector3(4, 1, 1));
        var merged = Merge(
            [box, box],
            [Matrix4x4.TRS(new(9, 0, 0), Quaternion.Euler(0, 130, 0), Vector3.One), Matrix4x4.CreateScale(-1, 1, 1)]
        );

        var (positions, normals) = (merged.GetPositions(), merged.GetNormals());
        Assert.All(positions, position => Assert.True(merged.Bounds.DistanceSquared(position) < 1e-8f));
        // Scaling X by -1 reverses the winding of the second box, so its triangles have to be
        // reordered before the cross product of their edges agrees with the stored normals.
        Assert.All(
            merged.GetIndices().Chunk(3),
            t =>
                Near.Equal(
                    normals[t[0]],
                    Vector3.Cross(positions[t[1]] - positions[t[0]], positions[t[2]] - positions[t[0]]).Normalized
                )
        );
    }

    [Fact]
    public void Unlike_layouts_are_joined_with_zeros_or_stripped()
    {
        var (plain, rich) = (Primitives.Quad(), Primitives.Quad());
        rich.SetAttribute<Vector4>(VertexAttribute.Tangent, [.. Enumerable.Repeat(new Vector4(1, 0, 0, -1), 4)]);
        var turn = Matrix4x4.TRS(default, Quaternion.Euler(0, 90, 0), Vector3.One);

        var merged = Merge([plain, rich], [turn, turn]);
        // The first four vertices come from the quad without tangents and read as zero. Vertex 4
        // begins the other quad, whose tangent turns with the 90 degree yaw from +X to -Z while W
        // stays -1.
        Assert.Equal(Vector4.Zero, merged.Read(VertexAttribute.Tangent)[0]);
        Assert.True(Vector4.Distance(new Vector4(0, 0, -1, -1), merged.Read(VertexAttribute.Tangent)[4]) < 1e-5f);
        Assert.Equal([.. plain.GetUvs(), .. rich.GetUvs()], merged.GetUvs());

        // The destination still holds the first merge, so 8 vertices rather than 16 show that its
        // content is replaced.
        MWBatcher.CreateSingleMeshBatch(
            [plain, rich, new Mesh()],
            [turn, turn, turn],
            _parent,
            2,
            merged,
            batchOnlyBaseAttributes: true
        );
        Assert.Equal((8, 24), (merged.VertexCount, merged.Layout.StrideOf(0)));
    }

    [Fact]
    public void An_empty_mesh_or_another_thread_leaves_the_result_alone()
    {
        Assert.Equal(0, Merge([Primitives.Quad(), new Mesh()]).VertexCount);

        Exception? refusal = null;
        // An exception that escapes a thread ends the process, so it is recorded there and checked
        // after Join.
        var thread = new Thread(() => refusal = Record.Exception(() => Merge([Primitives.Quad()])));
        thread.Start();
        thread.Join();
        Assert.IsType<ArgumentException>(refusal);
    }

    [Fact]
    public void Skins_that_share_bones_bend_the_same_when_merged()
    {
        var bones = Enumerable
            .Range(0, 3)
            .Select(y => _test.Spawn<MeshRenderer>(new(), new Vector3(0, y, 0)).Transform)
            .ToArray();
        SkinnedMeshRenderer[] skins = [Skin(bones[0], bones[1]), Skin(bones[1], bones[2])];

        // The skins share bones[1], so the merged list has three bones instead of four, and
        // indices 0 and 1 of the second skin must become 1 and 2. Moving bones[2] after the merge
        // exposes a wrong remapping that the rest pose could hide.
        var mesh = MWBatcher.CreateSingleSkinnedBatch(skins, bones[0], out var mergedBones);
        var merged = _test.Spawn(new SkinnedMeshRenderer { Mesh = mesh, Bones = [.. mergedBones] });
        bones[2].Position += Vector3.One;

        Assert.Equal(bones, mergedBones);
        Assert.Equal(skins.SelectMany(Posed), Posed(merged));
    }

    private static Vector3[] Posed(SkinnedMeshRenderer skin)
    {
        var baked = new Mesh();
        skin.Bake(baked);
        return baked.GetPositions();
    }

    private static Mesh Triangle(int vertices, IndexFormat format)
    {
        var (data, mesh) = (new MeshData(), new Mesh());
        data.ResizeVertices(vertices, VertexLayout.Standard);
        data.ResizeIndices(3, format);
        // The element type of the span has to match the format passed to ResizeIndices.
        if (format == IndexFormat.UInt16)
            new ushort[] { 0, 1, 2 }.CopyTo(data.Indices<ushort>());
        else
            new[] { 0, 1, 2 }.CopyTo(data.Indices<int>());
        mesh.Apply(data);
        return mesh;
    }

    private SkinnedMeshRenderer Skin(params Transform[] bones)
    {
        var (mesh, skin) = (Primitives.Quad(), _test.Spawn<SkinnedMeshRenderer>());
        mesh.SetBoneWeights([BoneWeight.Rigid(0), BoneWeight.Rigid(1), BoneWeight.Rigid(1), BoneWeight.Rigid(0)]);
        skin.Bind(mesh, bones);
        return skin;
    }

    private Mesh Merge(Mesh[] meshes, Matrix4x4[]? places = null)
    {
        var merged = new Mesh();
        MWBatcher.CreateSingleMeshBatch(meshes, places ?? [.. meshes.Select(_ => Matrix4x4.Identity)], _parent, merged);
        return merged;
    }
}
