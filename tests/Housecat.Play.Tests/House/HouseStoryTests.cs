using Housecat.Engine.Maths;
using Housecat.Game.Core.SceneLoading;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Interaction.Locations;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Mechanisms.Attachers;
using Housecat.Game.Quests.Tasks.Common;
using Housecat.Toolkit.Helpers;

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
        var (walkthrough, failures) = (new Walkthrough(game), new List<string>());
        while (game.Quests.SceneStoryTasks.Exists(task => !task.IsCompleted))
        {
            var task = walkthrough.NextTask();
            try
            {
                walkthrough.Do(task);
            }
            catch (Exception failure) when (failure is TimeoutException or InvalidOperationException)
            {
                // Going on shows every broken task in one run.
                failures.Add(
                    $"{task.TaskName} ({task.SubTaskCompletedCount} done, cat at {game.Player.Position}): {failure.Message}"
                );
                task.ActionTaskEnd();
                walkthrough.Restart();
            }

            if (restartsAfterEach)
                walkthrough.Restart();
            Assert.True(task.IsCompleted, task.TaskName);
        }
        Assert.True(failures.Count == 0, string.Join('\n', failures));

        walkthrough.Restart();
        game.Player.Wait(1);
        Assert.False(game.Scene.Require<BigWatch>().IsWatchBlocked);
        Assert.Null(game.Scene.Find<PigBankTag>());
        Assert.True(game.Scene.Require<SafeSecretTag>().Get<ArticulationAttacher>()!.IsKeyAttached);
        Assert.True(game.Scene.Require<GarageLockTag>().Get<ArticulationAttacher>()!.IsKeyAttached);
    }

    [Fact]
    public void Every_story_task_is_described_paid_and_hinted_at()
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
                Assert.NotEmpty(Utilities.FindObjectsByTag(task.Get<TagHintAward>()!._hintTags, includeInactive: true));
            }
        );
    }
}
