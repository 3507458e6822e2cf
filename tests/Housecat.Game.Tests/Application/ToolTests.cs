/*
 * Covers separate helpers for diagnostics, authoring and rendering, each in a game of its own.
 * Some tests drive a helper through input or frames and read the result from messages or services,
 * while others call it directly and compare numbers. The rendering tests load a second scene and
 * check that the instance in use before is still there.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Dormant.Authoring;
using Housecat.Game.Dormant.Spare;

namespace Housecat.Game.Tests.Application;

public sealed class ToolTests
{
    [Fact]
    public void A_short_binary_record_is_dumped_without_the_tail_of_a_longer_one()
    {
        var proxy = new LoggerProxy<ToolTests>();
        using var game = new FixtureGame(scene =>
        {
            scene.Container.BindAs<BaseLoggerProxy>(proxy);
            scene.Spawn(new SceneObject("Logger")).Add<BinaryLogger>();
        });

        foreach (var text in new[] { "a long text", "" })
        {
            proxy.BeginWrite();
            proxy.WriteData(text);
            game.RunFrames(2);
        }

        // The pattern is anchored at both ends and allows exactly seven bytes, so any bytes left
        // over from the first record would make the line too long to match.
        Assert.Matches("^D/Veskarn: (..-){4}01-54-00$", game.Messages.Last(line => line.StartsWith("D/")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_diagnostic_gesture_needs_its_pose(bool isPosed)
    {
        using var game = new FixtureGame();
        game.Spawn<DiagnosticActivator>();
        // The pose is held down and not released, so it is still in force while the digits are
        // tapped.
        foreach (var key in isPosed ? new[] { Key.Z, Key.X, Key.DownArrow } : [Key.Z, Key.X])
            game.Input.Press(key);

        foreach (var key in new[] { Key.Digit3, Key.Digit1, Key.Digit2, Key.Digit1, Key.Digit2, Key.Digit3 })
        {
            game.Input.Tap(key);
            game.RunFrames(2);
        }

        Assert.Equal(isPosed, game.Service<Diagnostic>().IsActive);
    }

    /// <summary>
    /// Whole turns are added or taken away: 725 - 720 = 5 and -190 + 360 = 170. Both ends of the
    /// range are kept as they are, so 540 gives 180 while -180 stays -180.
    /// </summary>
    [Theory]
    [InlineData(540f, 180f)]
    [InlineData(-190f, 170f)]
    [InlineData(-180f, -180f)]
    [InlineData(725f, 5f)]
    public void Angles_come_back_within_half_a_turn(float angle, float normal) =>
        Assert.Equal(normal, Utils.NormalizeAngle(angle));

    [Fact]
    public void A_scale_survives_a_round_trip_through_a_capsule()
    {
        using var game = new FixtureGame();
        var tool = game.Spawn(new ScaleToColliderSize { colliderType = ColliderType.Capsule });
        var capsule = tool.SceneObject.Add<CapsuleCollider>();
        // Doubling the height alone turns a capsule of height 2 into one of height 4 and leaves
        // the radius at 0.5. The scale moves into the collider and becomes one; ExecuteBack splits
        // 4 into height 2 and scale 2 again.
        tool.Transform.LocalScale = new(1f, 2f, 1f);

        tool.Execute();
        Assert.Equal((4f, 0.5f, Vector3.One), (capsule.Height, capsule.Radius, tool.Transform.LocalScale));
        tool.ExecuteBack();
        Assert.Equal((2f, new Vector3(1f, 2f, 1f)), (capsule.Height, tool.Transform.LocalScale));
    }

    [Fact]
    public void A_scene_without_a_camera_keeps_the_last_renderer_and_depth_stays_while_anybody_needs_it()
    {
        using var game = new CatGame();
        var rendering = game.Service<GlobalRenderingManager>();
        var depth = rendering.GetRenderFeature<DepthRenderingFeature>()!;
        depth.RegisterDepthUsage(rendering);
        depth.RegisterDepthUsage(game.Player.Movement);
        // The player's movement is still registered, so a single user leaving must not switch the
        // texture off for it.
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
        var rendering = new GlobalRenderingManager { renderers = { [SceneType.GrannyHouseScene] = house } };
        // The object is kept across loads, so the same service instance lives through the change
        // of scene and can be asked afterwards.
        game.Runtime.Scenes.Keep(new SceneObject("Rendering").Add(rendering).SceneObject);
        rendering.OnInitialize();
        // Set up while the house is loaded, so that there is a previous renderer to keep when the
        // next scene has no entry.
        rendering.SetupRenderers();

        game.Define(SceneType.OutsideScene, scene => scene.Spawn(new SceneObject("Camera")).Add<Camera>());
        game.Load(SceneType.OutsideScene);

        Assert.Contains(game.Messages, message => message.Contains("keeping previous renderer"));
        Assert.Same(house, rendering.GetCurrentRendererData());
    }
}
