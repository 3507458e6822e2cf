/*
 * Checks the swap between a live skinned renderer and a plain mesh baked from its pose. The
 * constructor prepares a one-bone quad and its controller for every test. Deactivating asks for a
 * bake that arrives some frames later, and activating returns to the live skin, so the tests
 * differ mainly in what happens between request and arrival.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Unused.Spare;

namespace Housecat.Game.Tests.Unused;

public sealed class SkinnedRenderingTests : IDisposable
{
    private readonly FixtureGame _game = new();
    private readonly SkinnedMeshRenderer _skin;
    private readonly SkinnedRenderingController _controller;

    public SkinnedRenderingTests()
    {
        _skin = _game.Spawn(new SkinnedMeshRenderer { SharedMaterial = new(BuiltInShaders.Toon) });
        var (mesh, bone) = (Primitives.Quad(), new SceneObject("Bone", _skin.SceneObject).Transform);
        mesh.SetBoneWeights([.. Enumerable.Repeat(BoneWeight.Rigid(0), 4)]);
        _skin.Bind(mesh, bone);
        // The bone is moved after binding, so the posed quad is centred at X = 3 and not at its
        // bind position. A bake that ignored the pose would show in the bounds.
        bone.Position = new Vector3(3, 0, 0);
        _controller = _game.Spawn(new SkinnedRenderingController { skinnedMeshRenderer = _skin });
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_sleeping_skin_is_shown_as_a_plain_mesh_of_its_pose()
    {
        _controller.OnDeactivateObject();
        // The skin stays enabled until the bake is ready, so the test waits for the swap and does
        // not expect it at once.
        _game.RunUntil(() => !_skin.Enabled, withinSeconds: 0.2f);
        var plain = _skin.Require<MeshRenderer>();
        Assert.Equal((true, "Quad BakedSkinned", 3f), (plain.Enabled, plain.Mesh!.Name, plain.Bounds.Centre.X));

        _controller.OnActivateObject();
        Assert.Equal((false, true), (plain.Enabled, _skin.Enabled));
    }

    /// <summary>
    /// Waking after one or two frames comes before the bake is delivered; the five frames that
    /// follow give a late result the chance to hide the skin wrongly.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Waking_before_the_bake_arrives_keeps_the_live_skin(int frames)
    {
        _controller.OnDeactivateObject();
        _game.RunFrames(frames);
        _controller.OnActivateObject();
        _game.RunFrames(5);

        Assert.True(_skin.Enabled);
    }

    [Fact]
    public void A_scene_load_drops_the_bakes_under_way()
    {
        BakerRequest? request = null;
        // Posting makes the bake start from within the game loop, not on this line. The reload
        // then comes while it is pending, and five more frames must not complete it.
        _game.Runtime.Loop.Post(() => request = _game.Service<SkinnedBaker>().BakeSkinnedAsync(_skin));
        _game.Reload();
        _game.RunFrames(5);

        Assert.False(request!.isDone);
    }
}
