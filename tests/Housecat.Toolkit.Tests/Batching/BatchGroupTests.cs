/*
 * Checks who draws a box: the merged mesh of its group or the box's own renderer. The tests place
 * unit boxes at known X positions, change them or their membership, and run frames for the batcher
 * to act on it. AssertShows then reads the box centres back out of the merged mesh, while
 * IsDrawnElsewhere tells whether a box has left its drawing to the group.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Testing;
using Housecat.Toolkit.Batching;
using Housecat.Toolkit.Batching.BuiltIn;

namespace Housecat.Toolkit.Tests.Batching;

public sealed class BatchGroupTests : IDisposable
{
    /// <summary>
    /// Six faces of four corners each. AssertShows cuts the merged mesh into pieces of this length,
    /// so it can only read meshes made of such boxes.
    /// </summary>
    private const int BoxVertices = 24;

    private readonly TestRuntime _test = new();
    private readonly Material _material = new(BuiltInShaders.Toon);
    private readonly TransformBasedBatchGroup _group;

    /// <summary>
    /// The test framework makes a new instance for each case, so no runtime or group is shared
    /// between them.
    /// </summary>
    public BatchGroupTests() => _group = NewGroup();

    /// <summary>
    /// Each of these must take a box out of the merged mesh. The move of 0.002 is small on purpose,
    /// but above the 0.0005 that another test expects to be overlooked.
    /// </summary>
    public static TheoryData<string, Action<MeshRenderer>> Changes =>
        new()
        {
            { "moved", box => box.Transform.Position += new Vector3(0.002f, 0, 0) },
            { "hidden", box => box.Enabled = false },
            { "forced off", box => box.ForceRenderingOff = true },
            { "switched off", box => box.SceneObject.SetActive(false) },
            { "destroyed", box => box.SceneObject.DestroyNow() },
            { "given its own material", box => box.Material.Colour = Colour.Black },
            { "given properties", box => box.Properties.SetFloat("_RimStrength", 1) },
            { "given another mesh", box => box.Mesh = Primitives.Sphere() },
            { "reshaped", box => box.Mesh!.RecalculateNormals() },
            { "put on another layer", box => box.SceneObject.Layer = 5 },
        };

    public void Dispose() => _test.Dispose();

    [Theory]
    [MemberData(nameof(Changes))]
    public void A_member_leaves_the_merged_mesh_in_the_frame_it_changes(string how, Action<MeshRenderer> change)
    {
        var boxes = Boxes(3);

        change(boxes[1].Renderer!);
        // Just one frame, since a box that left later would be drawn wrongly in between.
        _test.RunFrames();

        Assert.False(boxes[1].Renderer!.IsDrawnElsewhere(0), how);
        AssertShows(_group, 0, 2);
    }

    [Fact]
    public void A_member_that_comes_to_rest_is_merged_again_and_then_costs_nothing()
    {
        var boxes = Boxes(2);
        boxes[1].Transform.Position = new Vector3(7, 0, 0);
        // The box leaves the mesh in the first frame and, having stayed put, is merged again in
        // the second, which is why the last frame counts both boxes as batched.
        _test.RunFrames(2);
        AssertShows(_group, 0, 7);
        Assert.Equal(2, MWBatcherStats.DynamicBatchedMeshesLastFrame);

        // Too small a shift to count as a move, so the mesh is not built again.
        boxes[1].Transform.Position += new Vector3(0.0005f, 0, 0);
        _test.RunFrames();
        Assert.Equal(0, MWBatcherStats.DynamicBatchedMeshesLastFrame);
        Assert.Equal(0, _test.AllocatedIn(10));
    }

    [Fact]
    public void Removed_members_draw_themselves_and_the_last_request_wins()
    {
        var boxes = Boxes(4);
        var passer = Box(9);
        // Requests wait for the next frame, and the last one for each element decides: box 1 is
        // removed and added again, so it stays, while the passer at 9 never gets in. Switching the
        // group off and on must not lose them. That leaves 1 and 3.
        _group.RemoveObjectFromGroup(boxes[0]);
        _group.RemoveObjectFromGroup(boxes[2]);
        _group.RemoveObjectFromGroup(boxes[1]);
        _group.AddObjectToGroup(boxes[1]);
        _group.AddObjectToGroup(passer);
        _group.RemoveObjectFromGroup(passer);
        _group.Enabled = false;
        _group.Enabled = true;
        Assert.True(MWBatcher.Instance.HasElementsChanges());
        _test.RunFrames();

        AssertShows(_group, 1, 3);
        Assert.Equal([false, true, false, true], boxes.Select(box => box.Renderer!.IsDrawnElsewhere(0)));
        Assert.False(MWBatcher.Instance.HasElementsChanges());
    }

    [Fact]
    public void A_member_swapped_for_another_in_one_frame_is_not_left_in_the_mesh()
    {
        // The group has one member before and after, so a check of the count alone would miss the
        // swap and leave the box at 0 in the mesh.
        _group.RemoveObjectFromGroup(Boxes(1)[0]);
        _group.AddObjectToGroup(Box(5));
        _test.RunFrames();

        AssertShows(_group, 5);
    }

    [Fact]
    public void A_late_removal_from_its_old_group_leaves_an_element_in_its_new_one()
    {
        var (boxes, other) = (Boxes(2), NewGroup());
        // Joining the other group is enough to leave the first one, without a removal.
        other.AddObjectToGroup(boxes[0]);
        _test.RunFrames();
        AssertShows(_group, 1);

        // This names a group that the box has already left, so it must not pull the box out of its
        // new one.
        _group.RemoveObjectFromGroup(boxes[0]);
        _test.RunFrames();
        Assert.True(boxes[0].IsMerged);
        AssertShows(other, 0);
    }

    [Fact]
    public void A_group_with_nothing_still_or_that_is_disabled_hands_the_drawing_back()
    {
        var box = Boxes(1)[0];
        // The only member has just moved, so nothing is left to merge and the group's renderer
        // must go off.
        box.Transform.Position = Vector3.One;
        _test.RunFrames();
        Assert.Equal((false, false), (_group.Renderer.Enabled, box.Renderer!.IsDrawnElsewhere(0)));

        box.Transform.Position = new Vector3(3, 0, 0);
        // Brings the moved box back within a single frame, where it would otherwise have to rest
        // for one first.
        _group.ForceReBatch();
        _test.RunFrames();
        AssertShows(_group, 3);

        _group.Enabled = false;
        // No frame runs in between: disabling must hand the drawing back at once, or the box would
        // be missing.
        Assert.Equal((false, false), (_group.Renderer.Enabled, box.Renderer.IsDrawnElsewhere(0)));
    }

    private static void AssertShows(TransformBasedBatchGroup group, params float[] places)
    {
        Assert.True(group.Renderer.Enabled);
        // The mesh is in the group's own space, so each centre is taken back to the world before
        // its X is compared. Sorting makes the order of merging irrelevant, so places must be
        // given in ascending order. Adding 0 turns a negative zero from the rounding into a plain
        // one.
        var centres = group
            .Renderer.Mesh!.GetPositions()
            .Chunk(BoxVertices)
            .Select(box => group.Transform.LocalToWorld.MultiplyPoint(Bounds.Around(box).Centre).X);
        Assert.Equal(places, centres.Select(x => MathF.Round(x, 2) + 0).Order());
    }

    /// <summary>
    /// The group stands away from the origin, so that a mix-up of local and world positions shows
    /// in the results.
    /// </summary>
    private TransformBasedBatchGroup NewGroup() =>
        _test
            .Spawn(new MeshRenderer { SharedMaterial = _material }, new Vector3(4, 5, 6))
            .SceneObject.Add<TransformBasedBatchGroup>();

    private TransformBatchElement Box(float x) =>
        _test
            .Spawn(new MeshRenderer(Primitives.Box(Vector3.One), _material), new Vector3(x, 0, 0))
            .SceneObject.Add<TransformBatchElement>();

    /// <summary>
    /// Places box n at X = n, and replaces whatever elements the group had. They are handed over
    /// directly, with the search through children off, because each box stands on an object of its
    /// own. The frame at the end merges them, so callers start from a finished mesh.
    /// </summary>
    private TransformBatchElement[] Boxes(int count)
    {
        _group.elements = [.. Enumerable.Range(0, count).Select(x => Box(x))];
        _group.getElementsFromChildren = false;
        _test.RunFrames();
        return _group.elements;
    }
}
