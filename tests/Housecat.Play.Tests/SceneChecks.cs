using Housecat.Content;
using Housecat.Dev.Checks;
using Housecat.Dev.Sessions;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests;

public sealed class SceneChecks
{
    public static TheoryData<SceneType> Scenes => [.. SceneCatalogue.Types];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void The_developers_check_finds_nothing(SceneType scene) =>
        Assert.Equal("", string.Join('\n', SceneCheck.Run(scene).Problems));

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_minute_of_random_play_breaks_nothing(SceneType scene) =>
        Assert.Null(Soak.Run(scene, seed: 1, minutes: 1));

    [Fact]
    public void Every_story_task_has_an_icon_a_description_and_a_hint_and_pays()
    {
        using var game = TestGame.In(SceneType.TutorialScene);
        var tasks = game
            .Quests.GetAllInChildren<QuestContainer>()
            .SelectMany(story => story.QuestPhases)
            .SelectMany(phase => phase.Tasks);
        var lacking = tasks.Where(task =>
            task
                is not (
                    TaskLevelStart
                    or { Icon: not null, TaskDescription.Length: > 0, XpAward: > 0, MoneyAward: > 0 }
                )
            || (task is not TaskLevelStart && task.Get<TagHintAward>() is null)
        );
        Assert.Empty(lacking.Select(task => task.TaskName));
    }
}
