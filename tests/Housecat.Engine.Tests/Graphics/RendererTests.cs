/*
 * Tests what renderers do apart from drawing: copying materials, visibility, skinning, shapes for
 * a distance and merging, along with the camera's conversions between world and screen. Each test
 * spawns its objects into a fresh TestRuntime and asks them directly, mostly without running a
 * frame. Expected positions, index counts and bounds are worked out by hand from simple quads,
 * balls and boxes.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Graphics;

public sealed class RendererTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly Material _shared = new(BuiltInShaders.Toon, Colour.Red);

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_renderer_copies_its_material_once_and_its_clone_makes_a_copy_of_its_own()
    {
        var renderer = _test.Spawn(new MeshRenderer(Primitives.Quad(), _shared));

        // Reading Material makes the renderer's own copy of _shared, so blue lands on the copy and
        // _shared stays red. The clone then copies again, which keeps green away from this
        // renderer.
        renderer.Material.Colour = Colour.Blue;
        renderer.SceneObject.Clone().Require<MeshRenderer>().Material.Colour = Colour.Green;

        // Once copied, SharedMaterial gives that same copy, and reading Material again makes no
        // second one.
        Assert.Same(renderer.SharedMaterial, renderer.Material);
        Assert.Equal((Colour.Red, Colour.Blue), (_shared.Colour, renderer.Material.Colour));
    }

    [Fact]
    public void It_is_visible_only_in_a_camera_s_view_and_layers_even_headless()
    {
        var camera = _test.Spawn<Camera>();
        var renderer = _test.Spawn(new MeshRenderer(Primitives.Quad(), _shared), at: new Vector3(0, 0, 3));
        Assert.True(renderer.IsVisible);

        // A yaw of 90 turns the camera from +Z to +X, so the quad at (0, 0, 3) drops out of view,
        // and moving it to (3, 0, 0) brings it back. No frame is run in between: IsVisible must
        // follow the transforms at once.
        camera.Transform.EulerAngles = new Vector3(0, 90, 0);
        Assert.False(renderer.IsVisible);

        renderer.Transform.Position = new Vector3(3, 0, 0);
        Assert.True(renderer.IsVisible);

        // The quad is still in front of the camera, but its layer is not the one in the mask.
        camera.CullingMask = LayerMask.Of(4);
        Assert.False(renderer.IsVisible);
    }

    [Fact]
    public void Screen_points_rays_and_the_projection_agree()
    {
        var camera = _test.Spawn(new Camera { FieldOfView = 70 }, at: new Vector3(1, 2, 3));
        camera.Transform.EulerAngles = new Vector3(20, 50, 5);
        // The point is given in the camera's own space, 1 to the right, 0.5 up and 4 ahead, so the
        // depth must come back as 4 however the camera is turned.
        var point = camera.Transform.TransformPoint(new Vector3(1, 0.5f, 4));

        var onScreen = camera.WorldToScreenPoint(point);
        var ray = camera.ScreenPointToRay(onScreen.AsVector2());
        // Clip coordinates run from -1 to 1. Adding one and halving gives 0 to 1, which PixelSize
        // scales to pixels, so a clip position of 0 falls in the middle of the screen.
        var projected = (camera.View.WorldToClip.ProjectPoint(point).AsVector2() + Vector2.One) / 2 * camera.PixelSize;

        Assert.Equal(4, onScreen.Z, 0.001f);
        Assert.True(onScreen is { X: > 640, Y: > 360 });
        Assert.True(Vector2.Distance(projected, onScreen.AsVector2()) < 0.01f);
        // Going along the ray for the distance between its origin and the point must end at the
        // point itself.
        Assert.True(Vector3.Distance(ray.GetPoint(Vector3.Distance(ray.Origin, point)), point) < 0.001f);
    }

    [Fact]
    public void A_baked_pose_has_its_blend_shapes_bent_by_the_bones_inside_the_bounds()
    {
        var skinned = _test.Spawn(new SkinnedMeshRenderer(), at: new Vector3(5, 0, 0));
        var bone = new SceneObject("Bone", skinned.SceneObject).Transform;
        var mesh = Primitives.Quad(2, 2);
        // Vertices 0 and 3 follow the renderer's own transform, vertex 2 follows the bone, and
        // vertex 1 is shared half and half.
        mesh.SetBoneWeights([
            BoneWeight.Rigid(0),
            BoneWeight.Between(0, 1, 0.5f),
            BoneWeight.Rigid(1),
            BoneWeight.Rigid(0),
        ]);
        mesh.BlendShapes.Add(new BlendShape("Wide", [default, default, new Vector3(4, 0, 0), default]));
        skinned.Bind(mesh, skinned.Transform, bone);

        bone.LocalEulerAngles = new Vector3(0, 90, 0);
        skinned.SetBlendShapeWeight(mesh.IndexOfBlendShape("Wide"), 50);
        var baked = new Mesh();
        skinned.Bake(baked);

        // A yaw of 90 takes (x, y, z) to (z, y, -x). Vertex 2 starts at (1, 1, 0), the shape at
        // weight 50 adds half of 4 to give (3, 1, 0), and the bone turns that to (0, 1, -3);
        // bending before blending would give another place. Vertex 1 is the mean of (-1, 1, 0) and
        // (0, 1, 1).
        Vector3[] expected = [new(-1, -1, 0), new(-0.5f, 1, 0.5f), new(0, 1, -3), new(1, -1, 0)];
        Assert.Equal(expected, baked.GetPositions(), (a, b) => Vector3.Distance(a, b) < 1e-4f);
        // The bone turns normals as well: the quad's (0, 0, -1) becomes (-1, 0, 0).
        Assert.Equal(-1, baked.GetNormals()[2].X, 0.001f);
        // Baked positions are relative to the renderer but Bounds is in world space, so the
        // renderer's place at x = 5 is added first.
        Assert.All(
            expected,
            position => Assert.True(skinned.Bounds.DistanceSquared(position + new Vector3(5, 0, 0)) < 1e-6f)
        );
    }

    [Fact]
    public void A_skinned_renderer_has_coarser_shapes_for_afar_which_its_bones_move_too()
    {
        var skinned = _test.Spawn(new SkinnedMeshRenderer { FarMesh = Ball(sides: 8), FarthestMesh = Ball(sides: 4) });
        var bone = new SceneObject("Bone", skinned.SceneObject).Transform;
        skinned.Bind(Ball(sides: 16), bone);
        bone.Position = new Vector3(0, 5, 0);

        // The change from FarMesh to FarthestMesh comes after 1.9 and no later than 2, with 2
        // itself already on the coarser side.
        foreach (var (distance, sides) in new[] { (1, 8), (1.9f, 8), (2, 4), (9, 4) })
        {
            var shape = skinned.GetFarGeometry(default, distance).Mesh!;
            Assert.Equal(Ball(sides).VertexCount, shape.VertexCount);
            // The bone lifts a ball of radius 1 to height 5, so its vertices lie between 4 and 6,
            // with 0.1 to spare. A far mesh left unmoved would lie round 0.
            Assert.All(shape.GetPositions(), position => Assert.InRange(position.Y, 3.9f, 6.1f));
        }

        static Mesh Ball(int sides)
        {
            var ball = Primitives.Sphere(1, sides);
            ball.SetBoneWeights([.. Enumerable.Repeat(BoneWeight.Rigid(0), ball.VertexCount)]);
            // With an identity bind pose the mesh's space is the bone's own, so the ball sits
            // wherever the bone is.
            ball.BindPoses = [Matrix4x4.Identity];
            return ball;
        }
    }

    [Fact]
    public void Merging_a_room_leaves_one_mesh_for_each_material_and_spares_what_moves_or_is_hidden()
    {
        var room = new SceneObject("Room");
        room.Transform.Position = new Vector3(10, 0, 0);
        Place(0, _shared);
        Place(4, _shared);
        Place(1, new Material(BuiltInShaders.Toon));
        var (moving, hidden) = (Place(2, _shared), Place(3, _shared));
        moving.IsStatic = false;
        hidden.SceneObject.SetActive(false);

        var merged = StaticMerger.Merge(room);

        // The static, active originals have lost their renderers. The moving and the hidden one
        // stay, although they use _shared too, and the merged ones follow them.
        Assert.Equal([moving, hidden, .. merged], room.GetAllInChildren<MeshRenderer>(includeInactive: true));
        // A box has 6 faces of 2 triangles, 36 indices in all, so the two boxes in _shared make 72
        // and the single other one 36.
        Assert.Equal([72, 36], merged.Select(renderer => renderer.Mesh!.IndexCount));
        // The boxes at x = 0 and 4 stand at 10 and 14 in the world and reach from 9.5 to 14.5:
        // centre 12, width 5.
        Assert.Equal(new Bounds(new Vector3(12, 0, 0), new Vector3(5, 1, 1)), merged[0].Bounds);

        MeshRenderer Place(float x, Material material)
        {
            var thing = new SceneObject("Thing", room);
            thing.Transform.LocalPosition = new Vector3(x, 0, 0);
            return thing.Add(new MeshRenderer(Primitives.Box(Vector3.One), material) { IsStatic = true });
        }
    }
}
