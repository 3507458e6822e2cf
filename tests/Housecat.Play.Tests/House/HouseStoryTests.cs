/*
 * Plays the tasks of the house chapter through walkthrough helpers and checks their order, what
 * counts early and what is kept. Most tests skip to a named task, fetch it with NextTask, and
 * either play it out or end it by a direct call before reading the task list or the scene. Where a
 * test calls Restart before its last assertions, these judge what was restored and not what the
 * play happened to leave behind.
 */
using Housecat.Content.Tags;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Jigsaws;
using Housecat.Game.Quests.ScenePoints.Breaking;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.World.Presence;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.House;
using Housecat.Walkthroughs.Tutorial;

namespace Housecat.Play.Tests.House;

public sealed class HouseStoryTests
{
    /// <summary>Once with everybody awake, and once with peace and a restart after each task.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_task_can_be_done_in_story_order(bool restartsAfterEach)
    {
        using var game = TestGame.In(SceneType.TutorialScene, isDrawn: restartsAfterEach);
        new TutorialWalkthrough(game).PlayStory(restartsAfterEach);
        var walkthrough = new HouseWalkthrough(game) { AreMindsAwake = !restartsAfterEach };
        walkthrough.PlayStory(restartsAfterEach);

        // One more restart after the whole story, so that the opened watch, the missing piggy bank
        // and the keys in both locks must come from kept progress.
        walkthrough.Restart();
        game.Player.Wait(1);
        Assert.False(game.Scene.Require<BigWatch>().IsWatchBlocked);
        Assert.Null(game.Scene.Find<PigBankTag>());
        Assert.True(game.Scene.Require<SafeSecretTag>().Get<ArticulationAttacher>()!.IsKeyAttached);
        Assert.True(game.Scene.Require<GarageLockTag>().Get<ArticulationAttacher>()!.IsKeyAttached);
        // Joining the entries into one string makes a failure print them, where a count would not
        // say which they were.
        Assert.Equal("", string.Join('\n', game.LateShaders));
    }

    [Fact]
    public void The_folded_watch_leads_through_the_secret_step_by_step()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var walkthrough = new HouseWalkthrough(game);
        walkthrough.SkipTo("Rob the piggy bank");

        foreach (
            var step in (string[])
                ["Rob the piggy bank", "Crack the safe", "Read her secrets", "Watch the big watch", "Open the garage"]
        )
        {
            walkthrough.NextTask();
            // The first panel that has a task is the top one, and it has to show the step that is
            // due.
            var top = game.Scene.Require<CatWatchPC>()._taskPanels.First(panel => panel.IsHaveTask).CurrentQuestTask!;
            Assert.Equal(step, top.TaskName);
            // Ends the step without playing it, so that the next turn of the loop gets the one
            // after it.
            top.ActionTaskEnd();
        }
    }

    [Fact]
    public void A_cat_or_a_thing_that_is_in_its_place_before_it_is_asked_for_counts()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var walkthrough = new HouseWalkthrough(game);
        walkthrough.SkipTo("Borrow a cushion");
        var cushion = walkthrough.NextTask();
        var bedroom = game.Scene.FindAll<DistanceCheckArea>().First(area => area.IsGameZone(AreaZoneType.Dormer));
        // The present is picked up while the cushion is still the current task, so nothing has
        // asked for it yet.
        game.Player.StandBy(game.Scene.Require<CatPoopTag>()).Interact().Wait(0.5f);
        // Standing in the bedroom meets "Go upstairs" and dropping the thing there meets "Leave a
        // present", both ahead of their turn.
        game.Player.StandAt(bedroom.Transform.Position).Wait(1).Drop().Wait(1);

        cushion.ActionTaskEnd();
        walkthrough.NextTask();

        // Only phases after the cushion's are compared. Exactly these two may be complete, so a
        // later task that wrongly counts as done fails the test as well.
        Assert.Equal(
            ["Go upstairs", "Leave a present"],
            game.Quests.SceneStoryTasks.Where(task => task.PhaseNumber > cushion.PhaseNumber && task.IsCompleted)
                .Select(task => task.TaskName)
        );
    }

    [Fact]
    public void The_toy_car_has_gone_for_a_drive_once_it_is_down_the_stairs()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var walkthrough = new HouseWalkthrough(game);
        walkthrough.SkipTo("Go for a drive");
        var drive = walkthrough.NextTask();
        // NaN lies in no range, so the assertion also fails if the completion event never comes.
        var height = float.NaN;
        // The height is read at the moment of completion, because the car may roll on afterwards.
        // With several toy cars the lowest one counts.
        drive.OnTaskCompleted += _ =>
            height = game.Scene.FindAll<ToyCarTag>().Min(car => car.SceneObject.Transform.Position.Y);

        walkthrough.Do(drive);
        Assert.InRange(height, 0, 0.5f);
    }

    [Fact]
    public void Every_side_task_can_be_done_and_eaten_fish_and_laid_pieces_stay_so()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var walkthrough = new HouseWalkthrough(game);
        walkthrough.LayJigsaw(0, 5);
        walkthrough.Restart();
        // A jigsaw that is only partly laid has to survive the restart as two counted pieces,
        // without passing for finished.
        Assert.Equal((2, false), (Jigsaw().SubTaskCompletedCount, Jigsaw().IsCompleted));
        walkthrough.PlaySideTasks();

        walkthrough.Restart();
        game.Player.Wait(1);
        Assert.Empty(game.Scene.FindAll<BlueFishTag>());
        Assert.All(
            game.Scene.FindAll<PuzzleSocket>(),
            place => Assert.True(place.Get<ArticulationAttacher>()!.IsKeyAttached)
        );

        // Searched for at each call, so that it reads the task list as it stands after a restart.
        QuestTask Jigsaw() => game.Quests.SceneSideTasks.Single(task => task.TaskName == "Finish the jigsaw");
    }
}
