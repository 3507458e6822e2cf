/*
 * Checks that the rendering service holds on to its renderer data and features when a newly loaded
 * scene brings none. Both tests start in the house, load an outside scene that lacks either a
 * camera or a renderer entry, and compare by reference, so that an equal copy would not pass.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Tests.Application;

public sealed class RenderingTests
{
    [Fact]
    public void A_scene_without_a_camera_keeps_the_last_renderer_and_depth_stays_while_anybody_needs_it()
    {
        using var game = new CatGame();
        var rendering = game.Service<GlobalRenderingManager>();
        var depth = rendering.GetRenderFeature<DepthRenderingFeature>()!;
        depth.RegisterDepthUsage(rendering);
        depth.RegisterDepthUsage(game.Player.Movement);
        // One of two users leaves, so the depth texture must stay for the other.
        depth.UnregisterDepthUsage(rendering);
        Assert.True(game.Runtime.Graphics.KeepsDepthTexture);

        game.Define(SceneType.OutsideScene, _ => { });
        game.Load(SceneType.OutsideScene);

        Assert.Same(depth, rendering.GetRenderFeature<DepthRenderingFeature>());
    }

    [Fact]
    public void A_scene_without_a_renderer_of_its_own_keeps_the_last_one()
    {
        using var game = new CatGame();
        var house = game.Service<GlobalRenderingManager>().GetCurrentRendererData();
        // Only the house has an entry, so the outside scene below, though it has a camera, finds
        // no renderer here.
        var rendering = new GlobalRenderingManager { renderers = { [SceneType.GrannyHouseScene] = house } };
        game.Runtime.Scenes.Keep(new SceneObject("Rendering").Add(rendering).SceneObject);
        rendering.OnInitialize();
        rendering.SetupRenderers();

        game.Define(SceneType.OutsideScene, scene => scene.Spawn(new SceneObject("Camera")).Add<Camera>());
        game.Load(SceneType.OutsideScene);

        Assert.Contains(game.Messages, message => message.Contains("keeping previous renderer"));
        Assert.Same(house, rendering.GetCurrentRendererData());
    }
}
