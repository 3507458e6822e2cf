/*
 * Plays through the outside scene to check the drain, the side tasks' rewards, the greenhouse
 * door, the crocodile's key and pipes mended early. Each test starts its own `TestGame` and
 * disposes of it at the end, so no progress passes between them. Some place the cat directly and
 * read positions, while others let `OutsideWalkthrough` bring the story to the point they need.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Paints;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.Outside;

namespace Housecat.Play.Tests.Outside;

public sealed class BackyardTests
{
    [Fact]
    public void Until_the_pipes_are_mended_the_only_way_on_is_back_up_the_drain()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var (hall, manhole) = (
            game.Scene.FindNamed("Pump hall")!.Transform.Position,
            game.Scene.Require<ManholeCoverTag>().Transform.Position
        );
        // The cat is put 2 cm above the cover and must stay within 2 cm of height zero, which
        // shows that the cover bears it.
        Assert.InRange(game.Player.StandAt(manhole + Vector3.Up * 0.02f).Position.Y, -0.02f, 0.02f);

        // Starts one metre on the near side of the hall's origin and pushes towards the far side
        // for two seconds. Still having a greater Z than the hall means that something stopped it.
        game.Player.StandAt(hall + new Vector3(3.2f, 0, 1)).Face(hall + new Vector3(3.2f, 0, -1)).Hold(Key.W, 2);
        Assert.True(game.Player.Position.Z > hall.Z);

        game.Scene.Require<DogSplashModule>().OpenCanalization(ignoreChecks: true);
        var drain = game.Scene.Require<DrainHintTag>().Transform.Position;
        game.Player.WalkAlong(hall + new Vector3(3.2f, 0, 2), drain + Vector3.Forward * 1.5f).Face(drain).ClimbTo(0);
        game.Player.WalkTo(drain + Vector3.Back * 2);
        Assert.InRange(game.Player.Position.Y, -0.02f, 0.02f);
    }

    [Fact]
    public void What_the_side_tasks_earned_is_there_after_a_restart()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var walkthrough = new OutsideWalkthrough(game);
        walkthrough.Do(game.Task("Spray every wall"));
        walkthrough.Do(game.Task("Sit on the chimney"));

        walkthrough.Restart();
        game.Player.Wait(2);

        Assert.All(game.Scene.FindAll<PaintGraffitiWall>(), wall => Assert.Equal(0, wall.PaintedGraffitiId));
        // Exactly one plaque may show its icon, so both a lost reward and an extra one fail here.
        // The tag then proves that it is the roof's.
        var shown = Assert.Single(
            game.Scene.FindAll<OutsideChestInfoPanel>(),
            plaque => plaque.iconMeshRenderer.Enabled
        );
        Assert.NotNull(shown.Get<RoofPlaqueTag>());
    }

    [Fact]
    public void A_cat_that_runs_into_the_greenhouse_door_leaves_shards_on_the_floor_for_a_moment()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var door = game.Scene.Require<GreenhouseGlassLogic>();
        var sill = door.Transform.Position;

        game.Player.StandAt(sill + Vector3.Back)
            .Face(sill)
            .HoldUntil(Key.W, () => door.brokenGlass.IsActiveSelf)
            .Wait(0.8f);

        // Every shard must lie between 5 mm and 4 cm up, so one that hangs in the air or sinks
        // through the floor fails.
        Assert.All(
            door.brokenGlass.GetAllInChildren<MeshRenderer>(),
            shard => Assert.InRange(shard.Transform.Position.Y, 0.005f, 0.04f)
        );
        game.RunUntil(() => !door.SceneObject.IsActiveSelf, withinSeconds: 3);
    }

    [Fact]
    public void Whoever_takes_the_key_off_the_crocodiles_tongue_has_faced_it()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        new OutsideWalkthrough(game).SkipTo("Face the crocodile");
        var (key, aim) = (game.Scene.Require<ButcherDoorKeyTag>(), game.Scene.Require<ObjectDetector>());
        game.Player.StandAt(game.Scene.FindNamed("Lost property")!.Transform.Position + new Vector3(1, 0, 3.4f));

        // From as far off as it is offered.
        game.Player.LookAt(key)
            .HoldUntil(Key.W, () => aim.ClosestInteractable?.SceneObject == key.SceneObject)
            .Interact();

        Assert.True(key.Require<GrabbableObject>().IsGrabbed);
        game.Expect("Face the crocodile");
    }

    [Fact]
    public void Pipes_that_were_mended_before_anyone_asked_count_and_the_story_goes_on()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var walkthrough = new OutsideWalkthrough(game);
        walkthrough.MendTheWaterworks();

        var drain = game.Quests.SceneStoryTasks.First(task => task.TaskName == "Go down the drain");
        // This query is deferred, so each pass of the loop reads `IsCompleted` afresh. Turning it
        // into a list of unfinished tasks beforehand would leave the loop without an end.
        var before = game.Quests.SceneStoryTasks.Where(task => task.PhaseNumber < drain.PhaseNumber);
        // Ends the earlier tasks without playing them, so the mended pipes are the only real work
        // done before the drain's phase.
        while (before.Any(task => !task.IsCompleted))
            walkthrough.NextTask().ActionTaskEnd();
        game.AnswerWatch();

        game.Expect("Mend the waterworks");
        game.Expect("Go down the drain");
        Assert.Equal("Face the crocodile", walkthrough.NextTask().TaskName);
    }
}
