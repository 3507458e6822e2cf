using Housecat.Engine.Maths;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Interaction.Locations;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Machines.Puzzles;
using Housecat.Game.Mechanisms.Attachers;
using Housecat.Game.Quests.Tasks.Common;

namespace Housecat.Play.Tests.House;

public sealed class HouseStoryTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_task_can_be_done_in_story_order(bool restartsAfterEach)
    {
        using var game = TestGame.In(SceneType.TutorialScene);
        TutorialTests.TakeEveryLesson(game);
        var walkthrough = new Walkthrough(game);
        while (game.Quests.SceneStoryTasks.Exists(task => !task.IsCompleted))
        {
            var task = walkthrough.NextTask();
            walkthrough.Attempt(task);
            if (restartsAfterEach)
                walkthrough.Restart();
            Assert.True(task.IsCompleted, task.TaskName);
        }
        walkthrough.AssertNoFailures();

        walkthrough.Restart();
        game.Player.Wait(1);
        Assert.False(game.Scene.Require<BigWatch>().IsWatchBlocked);
        Assert.Null(game.Scene.Find<PigBankTag>());
        Assert.True(game.Scene.Require<SafeSecretTag>().Get<ArticulationAttacher>()!.IsKeyAttached);
        Assert.True(game.Scene.Require<GarageLockTag>().Get<ArticulationAttacher>()!.IsKeyAttached);
    }

    [Fact]
    public void Every_side_task_can_be_done_and_eaten_fish_and_laid_pieces_stay_so()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        var walkthrough = new Walkthrough(game);
        walkthrough.LayJigsaw(0, 5);
        foreach (var task in game.Quests.SceneSideTasks.ToArray())
            walkthrough.Attempt(task);
        walkthrough.AssertNoFailures();

        walkthrough.Restart();
        game.Player.Wait(1);
        Assert.Empty(game.Scene.FindAll<BlueFishTag>());
        Assert.Equal(
            2,
            game.Scene.FindAll<PuzzleSocket>().Count(place => place.Get<ArticulationAttacher>()!.IsKeyAttached)
        );
    }

    [Fact]
    public void Every_story_task_has_an_icon_and_a_description_and_pays()
    {
        using var game = TestGame.In(SceneType.GrannyHouseScene);
        Assert.All(
            game.Quests.SceneStoryTasks.Where(task => task is not TaskLevelStart),
            task =>
            {
                Assert.True(
                    task is { Icon: not null, TaskDescription.Length: > 0, XpAward: > 0, MoneyAward: > 0 },
                    task.TaskName
                );
            }
        );
    }
}
