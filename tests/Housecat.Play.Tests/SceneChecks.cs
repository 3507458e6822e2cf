/*
 * Runs the developers' checks over the catalogue of scenes, so that broken content fails a test
 * and not a player. The checks return lists of complaints, which the tests join and compare with
 * an empty string so that a failure prints them in full. Check keeps one report per scene, and the
 * tests for problems, kinds and defaults share these.
 */
using System.Collections.Concurrent;
using Housecat.Content;
using Housecat.Dev.Checks;
using Housecat.Dev.Sessions;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.Unused.Spare;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests;

public sealed class SceneChecks
{
    /// <summary>
    /// Static because xUnit makes a new instance of the class for each test, which would otherwise
    /// lose the reports.
    /// </summary>
    private static readonly ConcurrentDictionary<SceneType, CheckReport> Reports = new();

    public static TheoryData<SceneType> Scenes => [.. SceneCatalogue.Types];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void The_developers_check_finds_nothing(SceneType scene) =>
        Assert.Equal("", string.Join('\n', Check(scene).Problems));

    [Theory]
    [InlineData(SceneType.TutorialScene)]
    [InlineData(SceneType.GrannyHouseScene)]
    [InlineData(SceneType.GrannyGarageScene)]
    [InlineData(SceneType.OutsideScene)]
    [InlineData(SceneType.ButcherShopScene)]
    public void What_earlier_visits_changed_is_there_without_a_stir(SceneType location) =>
        Assert.Equal("", string.Join('\n', LoadCheck.Run(location, onlyPhases: true)));

    [Fact]
    public void Only_what_is_dormant_is_in_no_scene()
    {
        // A kind counts as used if at least one scene holds it, so the scenes' kinds are merged
        // before the check.
        var seen = SceneCatalogue.Types.SelectMany(scene => Check(scene).Kinds).ToHashSet();
        Assert.Empty(KindCheck.FindIdle(seen));

        // The check is tested too: with Breakable taken out of what was seen, it must complain of
        // that and nothing else.
        Assert.Equal(
            ["Breakable is in no scene: place it, or move it to Unused."],
            KindCheck.FindIdle(seen.Where(kind => kind != typeof(Breakable)))
        );
        // Of the two kinds given as seen, only the one among the unused may be named.
        Assert.Equal(
            ["Door is in the scene: move it out of Unused."],
            KindCheck.FindAwakened([typeof(Door), typeof(Breakable)])
        );
    }

    [Fact]
    public void Just_what_nothing_calls_is_marked_so() =>
        Assert.Equal("", string.Join('\n', UncalledMembers.FindMismarked()));

    [Fact]
    public void Just_the_defaults_that_no_scene_keeps_are_marked_so() =>
        Assert.Equal(
            "",
            string.Join(
                '\n',
                ReplacedDefaults.FindMismarked(SceneCatalogue.Types.Select(scene => Check(scene).Defaults))
            )
        );

    /// <summary>
    /// The seed is fixed, so each run starts from the same random sequence.
    /// </summary>
    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_minute_of_random_play_breaks_nothing(SceneType scene) =>
        Assert.Null(Soak.Run(scene, seed: 1, minutes: 1).Failure);

    [Fact]
    public void Every_story_task_has_an_icon_a_description_and_a_hint_and_pays()
    {
        using var game = TestGame.In(SceneType.TutorialScene);
        var tasks = game
            .Quests.GetAllInChildren<QuestContainer>()
            .SelectMany(story => story.QuestPhases)
            .SelectMany(phase => phase.Tasks);
        // TaskLevelStart is exempt from both halves. For any other task a null description fails
        // the length pattern just as an empty one does, and a missing hint is enough on its own to
        // list it.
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

    /// <summary>Each scene is checked once for all the tests.</summary>
    private static CheckReport Check(SceneType scene) => Reports.GetOrAdd(scene, SceneCheck.Run);
}
