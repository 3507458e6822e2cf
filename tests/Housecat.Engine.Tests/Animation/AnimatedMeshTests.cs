/*
 * Checks that animation reaches a skinned mesh, and that a culled animator stands still out of
 * view. The constructor binds a box to the stage's bone A, so that moving the bone moves the mesh.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Engine.Tests.Animation;

public sealed class AnimatedMeshTests : IDisposable
{
    private readonly Stage _stage = new();
    private readonly SkinnedMeshRenderer _skin;

    public AnimatedMeshTests()
    {
        var mesh = Primitives.Box(Vector3.One);
        // Every vertex follows bone 0 alone and is lifted by one unit in Y, so the baked offset is
        // the same at any vertex.
        mesh.SetBoneWeights([.. Enumerable.Repeat(BoneWeight.Rigid(0), mesh.VertexCount)]);
        mesh.BlendShapes.Add(new BlendShape("Lift", [.. Enumerable.Repeat(Vector3.UnitY, mesh.VertexCount)]));
        _skin = _stage.Root.Add<SkinnedMeshRenderer>();
        _skin.Bind(mesh, _stage.A);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_clip_moves_the_baked_mesh_and_rewrites_its_blend_shape_every_frame()
    {
        _stage.Animate(layer => layer.State(ClipBuilder.Still("Up", Pose.Rest.Move("A", 2).Shape("Lift", 40))));
        _stage.RunFrames();
        // The clip must overwrite this 100 with its own 40 on the next frame. The bake then shows
        // 2 in X from the bone and 0.4 in Y.
        _skin.SetBlendShapeWeight(0, 100);
        _stage.RunFrames();

        var baked = new Mesh();
        _skin.Bake(baked);

        var moved = baked.GetPositions()[0] - _skin.Mesh!.GetPositions()[0];
        Assert.InRange(Vector3.Distance(new Vector3(2, 0.4f, 0), moved), 0, 0.001f);
    }

    [Fact]
    public void A_culled_animator_plays_only_while_a_camera_has_it_in_view()
    {
        var camera = _stage.Spawn(new Camera(), at: new Vector3(0, 0, 5));
        _stage.Animate(layer => layer.State(Stage.Ramp().Once())).IsCulledWhenUnseen = true;

        // The camera starts with its back to the stage, so this half second must not count;
        // otherwise A would end at 0.75.
        _stage.RunSeconds(0.5f);
        camera.Transform.Position = new Vector3(0, 0, -5);
        _stage.RunSeconds(0.25f);

        _stage.AssertA(0.25f);
    }
}
