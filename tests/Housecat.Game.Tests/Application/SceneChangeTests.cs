/*
 * Follows a change of scene from the player's side: the fade, the sound, where the cat arrives and
 * when physics starts. Build lays out a small scene with a floor, a hanging ball and an arrival
 * point for those who come from the garage; the tests then move through time in steps and look at
 * the state after each. The old scene is remembered before a change, because a scene that starts
 * over has the same type and can be told apart only by reference.
 */
using System.Reflection;
using Housecat.Content.Locations;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Sound;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests.Application;

public sealed class SceneChangeTests
{
    private static readonly Vector3 FromGarage = new(5f, 0f, 0f);

    [Fact]
    public void Services_hear_of_a_load_in_the_order_they_were_started()
    {
        using var game = new FixtureGame();
        // The event's delegate is read through reflection, since its invocation list shows the
        // order of subscription and code outside the class cannot get at it.
        var listeners = typeof(SceneLoadingService)
            .GetField(nameof(SceneLoadingService.OnStartSceneLoading), BindingFlags.Instance | BindingFlags.NonPublic)!
            .GetValue(game.Service<SceneLoadingService>());

        var order = ((Action)listeners!).GetInvocationList().Select(listener => listener.Target!.GetType().Name);

        Assert.Equal(
            "PersistentUpdateService RoutinesRunner Diagnostic RewardsCounterService EnvironmentEventCollector DistanceCheckSystem "
                + "QuestSystem AudioEventSystem TransitionService SpeedometerSystem LiquidSystem SkinnedBaker",
            string.Join(' ', order)
        );
    }

    /// <summary>
    /// Coming from the garage, the cat starts at that arrival, x = 5. For the outside scene Build
    /// has no arrival, so the cat falls back to the start at 0.
    /// </summary>
    [Theory]
    [InlineData(SceneType.GrannyGarageScene, 5f)]
    [InlineData(SceneType.OutsideScene, 0f)]
    public void A_change_goes_dark_and_silent_then_starts_the_cat_at_its_arrival_with_physics_held(
        SceneType from,
        float x
    )
    {
        using var game = new FixtureGame(scene => Build(scene, from), from);
        game.Define(SceneType.GrannyHouseScene, scene => Build(scene, SceneType.GrannyHouseScene));
        var audio = game.Service<AudioEventSystem>();
        game.RunSeconds(3f);
        Assert.Equal((0f, 1f), (Darkness(game), audio.MasterVolume));

        var left = game.Scene;
        game.Service<TransitionService>().GoToScene(SceneType.GrannyHouseScene);
        game.RunSeconds(1f);
        Assert.InRange(Darkness(game), 0.3f, 0.7f);
        // Half dark after 1 s and changed 1 to 1.1 s later: the scene is swapped about 2 s after
        // the call, once the fade is complete.
        Assert.InRange(game.RunUntil(() => game.Scene != left, withinSeconds: 2f), 1f, 1.1f);

        var ball = game.Scene.FindNamed("Ball")!.Transform;
        // The ball hangs at height 3 with nothing under it, so an unchanged height after 0.9 s
        // proves that physics is held. After 0.4 s more it must have dropped by over 0.1.
        game.RunSeconds(0.9f);
        Assert.Equal((1f, 0f, 3f), (Darkness(game), audio.MasterVolume, ball.Position.Y));
        Assert.Equal(x, new TestPlayer(game).Position.X, 0.01f);
        game.RunSeconds(0.4f);
        Assert.True(ball.Position.Y < 2.9f);
    }

    [Fact]
    public void A_scene_that_starts_over_begins_at_its_own_restart_point()
    {
        const SceneType Here = SceneType.OutsideScene;
        using var game = new FixtureGame(Restartable, Here);
        game.Define(Here, Restartable);
        game.RunSeconds(2f);
        // The first start does not come from a scene, so the arrival for the same type is not used
        // yet; only the second visit begins at x = 7.
        Assert.Equal(0f, new TestPlayer(game).Position.X, 0.01f);

        var left = game.Scene;
        game.Service<TransitionService>().GoToScene(Here);
        game.RunUntil(() => game.Scene != left, withinSeconds: 4f);
        game.RunSeconds(1f);

        Assert.Equal(7f, new TestPlayer(game).Position.X, 0.01f);

        static void Restartable(Scene scene)
        {
            new Stage(scene, Here, new SceneController(), start: Vector3.Zero).Arrival(Here, new(7f, 0f, 0f));
            CatGame.Block(scene, -Vector3.UnitY, new(20f, 1f, 20f));
        }
    }

    [Fact]
    public void A_cat_that_falls_out_of_the_world_restarts_the_scene_once()
    {
        using var game = new FixtureGame(scene => Build(scene, SceneType.GrannyHouseScene));
        var loads = 0;
        game.Service<SceneLoadingService>().OnEndSceneLoading += () => loads++;
        game.RunSeconds(1.5f);

        // Without the floor the cat falls. The long run that follows would show a second load if
        // the restart were asked for again on later frames.
        game.Scene.FindNamed("Block")!.SetActive(false);
        game.RunSeconds(10f);

        Assert.Equal(1, loads);
    }

    private static float Darkness(FixtureGame game) => game.Scene.Require<Fader>()._blackScreenRenderer.Alpha;

    private static void Build(Scene scene, SceneType type)
    {
        new Stage(scene, type, new SceneController(), start: Vector3.Zero).Arrival(
            SceneType.GrannyGarageScene,
            FromGarage
        );
        CatGame.Block(scene, -Vector3.UnitY, new(20f, 1f, 20f));
        scene.Spawn(new SceneObject("Ball"), new(0f, 3f, 4f), Quaternion.Identity).Add<Rigidbody>();
    }
}
