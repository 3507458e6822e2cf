/*
 * Takes a cat hole through its states: locked, opened by its key, shut again, and passed through
 * into another scene. Build puts a tagged key and a locked hole into the scene, and Quests adds a
 * task whose award sets a scene point for the lock. The tests find these parts by tag or type,
 * drive the player, and check whether the hole is accessible apart from whether its door stands
 * open, because the two can differ.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

/// <summary>A key, its ghost, the cat hole that it opens, and the task and scene point that remember it.</summary>
public sealed class CatHoleTests
{
    private static readonly Vector3 Wall = new(0f, 0f, 3f);

    [Fact]
    public void The_key_is_carried_to_its_ghost_opens_the_hole_for_good_and_the_cat_walks_through()
    {
        // The tag must match the one that Build puts on the key, or attaching the key would never
        // complete the task.
        var task = new TaskAttacherByTag { _needToAttachKeysTags = [typeof(GarageKeyTag)], _showHologram = true };
        using var game = new CatGame(Build, quests: () => Quests(task));
        // The hole leads to this scene, so an empty one is defined for the journey to arrive in.
        game.Define(SceneType.GrannyGarageScene, _ => { });
        var (key, hole) = (game.Thing("Key"), game.Scene.Require<TransitionHole>());
        var ghost = key.Get<AttacherHologram>();

        game.Player.StandBy(key.SceneObject).Interact();
        Assert.True(ghost.IsActive);
        game.Player.WalkTo(hole._attacher, within: 0.5f).Wait(0.5f);
        // Bringing the key near must not open the door; it takes the interaction that follows.
        Assert.False(hole.IsDoorOpened);
        game.Player.Interact(hole._attacher).Wait(1f);

        Assert.True(task.IsCompleted);
        Assert.True(hole.IsDoorOpened);
        Assert.False(ghost.IsActive);
        Assert.InRange(key.Transform.Position.X, 0.3f, 0.45f);

        game.Reload();
        game.Player.Ready().Land().Wait(4f);
        hole = game.Scene.Require<TransitionHole>();
        // After the reload the hole is unlocked although its door is closed, and the key is back
        // in the lock. Both come from the save, as nobody has touched the lock since.
        Assert.True(hole.IsAcessible);
        Assert.False(hole.IsDoorOpened);
        Near.Equal(hole._attacher.LockTransform.Position, game.Thing("Key").Transform.Position);

        game.Player.WalkTo(Wall, within: 0.6f).Hold(Key.W, 1f);
        // Passing through is proved by the current scene changing, which must happen within four
        // seconds.
        game.RunUntil(
            () => game.Service<SceneLoadingService>().CurrentSceneType == SceneType.GrannyGarageScene,
            withinSeconds: 4
        );
    }

    [Fact]
    public void A_cushion_that_was_thrown_into_the_porch_is_put_back_and_leaves_the_way_free()
    {
        using var game = new CatGame(scene =>
        {
            scene.Spawn(CatHoles.Open(SceneType.GrannyGarageScene), Wall, Quaternion.Identity);
            // The cushion lies at z 2.74, just before the wall at z 3 and in the cat's path. The
            // second of waiting below gives the hole time to clear it.
            scene.Put(Fabrics.Cushion(), 0f, 0.05f, 2.74f);
        });
        game.Define(SceneType.GrannyGarageScene, _ => { });

        game.Player.Wait(1f).Hold(Key.W, 3f);

        game.RunUntil(
            () => game.Service<SceneLoadingService>().CurrentSceneType == SceneType.GrannyGarageScene,
            withinSeconds: 4
        );
    }

    [Fact]
    public void A_locked_hole_keeps_the_cat_out_and_one_whose_key_is_removed_shuts_again()
    {
        using var game = new CatGame(Build);
        var (key, hole) = (game.Thing("Key"), game.Scene.Require<TransitionHole>());
        var journeys = 0;
        hole.OnSceneTransitionActivated += _ => journeys++;

        // Two seconds of walking against the shut hole must start no journey and leave the cat
        // short of z 2.6.
        game.Player.StandAt(new(-0.1f, 0f, 2f)).Face(Wall).Hold(Key.W, 2f);
        Assert.Equal(0, journeys);
        Assert.True(game.Player.Position.Z < 2.6f);

        // Whatever else is in the mouth.
        var toy = game.Scene.Put(Fixtures.Toy().Mouthful(), 1f, 0f, 0f);
        // Put straight into the mouth, so that the lock is tried with something that isn't its
        // key.
        game.Scene.Require<Mouth>().MouthAttach(toy.SceneObject.GetInChildren<MouthAttach>()!);
        game.Player.Wait(0.3f).Interact();
        Assert.StartsWith("Locked!", game.Scene.Require<InfoPanelHUD>()._messageText.Text);

        game.Player.StandAt(new(0f, 0f, 1.8f));
        // Attached without being permanent, so that the key can be taken out again below.
        hole._attacher.AttachKey(isPermanent: false);
        game.RunSeconds(1f);
        Assert.True(hole.IsDoorOpened);
        Assert.True(hole._doorVFX.IsPlaying);

        hole._attacher.DetachKey(isPermanent: true);
        // The door needs time to shut, and its effect must stop with it. The key must have dropped
        // to the floor.
        game.RunSeconds(2.2f);
        Assert.False(hole.IsDoorOpened);
        Assert.False(hole._doorVFX.IsPlaying);
        Assert.InRange(key.Transform.Position.Y, 0f, 0.1f);
    }

    /// <summary>
    /// Aside and height are offsets from the foot of the wall. The key goes in at the left half way
    /// up, both from the mouth and when picked up normally, and also low down near the middle.
    /// </summary>
    [Theory]
    [InlineData(-0.2f, 0.5f, true)]
    [InlineData(-0.2f, 0.5f, false)]
    [InlineData(0.1f, 0.1f, true)]
    public void A_locked_hole_takes_its_key_anywhere_on_its_doors(float aside, float height, bool isInMouth)
    {
        using var game = new CatGame(Build);
        var (key, hole) = (game.Thing("Key").SceneObject, game.Scene.Require<TransitionHole>());
        if (isInMouth)
            game.Scene.Require<Mouth>().MouthAttach(key.GetInChildren<MouthAttach>()!);
        else
            game.Player.Interact(key);

        game.Player.StandAt(new(0f, 0f, Wall.Z - 0.8f)).Wait(1f);
        game.Player.LookAt(Wall + new Vector3(aside, height, -0.45f)).Interact().Wait(1f);

        Assert.True(hole.IsAcessible);
    }

    [Fact]
    public void An_open_hole_needs_no_key_and_one_with_a_view_check_follows_the_gaze()
    {
        using var game = new CatGame(scene => scene.Put(CatHoles.Open(), 0f, 0f, Wall.Z));
        var hole = game.Scene.Require<TransitionHole>();
        Assert.True(hole.IsAcessible);
        Assert.False(hole.IsDoorOpened);

        // With the view check on, the door follows the gaze: facing the hole opens it, and turning
        // 60 degrees away shuts it.
        hole.UseViewCheck = true;
        game.Player.Face(Wall).Wait(0.1f);
        Assert.True(hole.IsDoorOpened);
        game.Player.Turn(right: 60f).Wait(0.1f);
        Assert.False(hole.IsDoorOpened);
    }

    /// <summary>
    /// The key is placed first because the hole is built around that very key. The tag on the lock
    /// is what the scene point in Quests looks for.
    /// </summary>
    private static void Build(Scene scene)
    {
        var key = scene.Put(Keys.DoorKey().Tagged<GarageKeyTag>(), 0.5f, 0.02f, 1f);
        var hole = CatHoles.Locked(SceneType.GrannyGarageScene, "Garage", key, Palette.Tomato);
        CatHoles.LockOf(hole).Tagged<ShowcaseAttacherTag>();
        scene.Spawn(hole, Wall, Quaternion.Identity);
    }

    /// <summary>
    /// Links the parts that remember the key: finishing the task gives the award, which sets the
    /// point to state 1, and the point finds its lock by tag. Without the point, only the task
    /// would be recorded as done.
    /// </summary>
    private static QuestContainer[] Quests(QuestTask task)
    {
        var quests = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: false);
        var point = new SceneObject("Gate", quests.ScenePointsParent).Add(
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(ShowcaseAttacherTag)] }
        );
        new SceneObject("Task", quests.SideTasksParent)
            .Add(task)
            .SceneObject.Add(new AwardChangeScenePointState { _scenePoint = point, _stateIndex = 1 });
        return [quests];
    }
}
