/*
 * Plays a small story of hand-driven tasks through the quest system and checks what is shown,
 * counted, paid and saved. Do triggers tasks found by name in the current scene, and OnWatch joins
 * the names of the tasks in progress into one string. Launch builds new tasks from Story over the
 * same temporary folder, so what a Relaunch finds again has come from the files there. Some tests
 * write their own record under the save key first, to see how a damaged or foreign one is taken.
 */
using System.Text.Json;
using Housecat.Engine;
using Housecat.Engine.Storage;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.Experience;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Tests.Quests;

public sealed class QuestSystemTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("housecat-").FullName;
    private FixtureGame _game;

    public QuestSystemTests() => _game = Launch();

    private QuestSystem Quests => _game.Service<QuestSystem>();

    private string OnWatch => string.Concat(Quests.InProgressPhaseTasks.Select(task => task.TaskName));

    public void Dispose()
    {
        // The game goes first, as it keeps its settings in the folder that is deleted next.
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Three_tasks_show_at_a_time_and_a_phase_that_ends_at_once_does_not_stall_the_story()
    {
        Assert.Equal("ABC", OnWatch);
        // E is not among the three shown, yet it counts: further down the phase ends after A, C
        // and D without E being done again.
        Do("E");
        Assert.Equal("ABC", OnWatch);
        Do("B");
        Assert.Equal("ACD", OnWatch);

        // A needs three calls. With D the first phase ends, Instant ends during its own
        // activation, and the story must arrive at Last in the same go.
        Do("A", "A", "A", "C", "D");

        Assert.Equal(("Last", "Z"), (Quests.CurrentActivePhase?.Name, OnWatch));
    }

    [Fact]
    public void Reloading_never_makes_a_task_count_double_and_other_scenes_do_not_count()
    {
        // Each reload activates the tasks anew, so a subscription left behind would make the
        // single Do of A count more than 1.
        for (var deaths = 0; deaths < 3; deaths++)
            _game.Reload();
        Do("A", "Side");
        _game.Define(SceneType.OutsideScene, _ => { });
        _game.Load(SceneType.OutsideScene);
        // The tasks can still be found by name here, but their quests belong to the house, so
        // these calls add nothing and E stays at 0.
        Do("A", "Side", "E");

        Assert.Equal([1, 1, 0], new[] { "A", "Side", "E" }.Select(name => Task(name).SubTaskCompletedCount));
    }

    [Fact]
    public void A_relaunch_finds_tasks_money_and_level_as_they_were()
    {
        // A stands at 1 of 3, B pays 30, and the second call ends Side, which pays 20.
        Do("A", "B", "Side", "Side");
        _game.Service<RewardsCounterService>().AddExperience(400);

        Relaunch();

        var rewards = _game.Service<RewardsCounterService>();
        Assert.Equal(("ACD", 1), (OnWatch, Task("A").SubTaskCompletedCount));
        Assert.Equal(30 + 20, _game.Service<ITransactionRepoService>().CalculateMoney());
        // Of the 400 points 125 go into reaching level 2, which leaves 275.
        Assert.Equal((2, 275), (rewards.CurrentLevel, rewards.CurrentLevelExperience));
    }

    [Fact]
    public void A_relaunch_after_any_step_finds_the_story_where_it_was()
    {
        // The steps cover a partial count, a task done before it is shown, the passage through
        // Instant at D, and the end of the story at Z.
        foreach (var step in new[] { "A", "Side", "E", "B", "A", "A", "C", "Side", "D", "Z" })
        {
            Do(step);
            var before = Progress();

            Relaunch();

            Assert.Equal(before, Progress());
        }

        Assert.True(Quests.IsAllPhasesCompleted());

        // Puts the state into one string, because a relaunch makes new task objects that could not
        // be compared with the old ones.
        string Progress() =>
            string.Join(
                ' ',
                [
                    OnWatch,
                    _game.Service<ITransactionRepoService>().CalculateMoney(),
                    .. Quests.AllQuestPhases.Select(phase => (phase.IsPhaseCompleted, phase.IsPhaseInProgress)),
                    .. Quests
                        .AllStoryTasks.Concat(Quests.AllSideTasks)
                        .Select(task => (task.IsCompleted, task.SubTaskCompletedCount)),
                ]
            );
    }

    [Fact]
    public void A_power_cut_while_a_task_ends_leaves_it_to_be_done_again()
    {
        var (settings, atPowerCut) = (Path.Combine(_folder, "settings.json"), "");
        Do("A");
        _game.RunFrames();

        // Once closed, the settings write at every flush without resting.
        _game.Runtime.Settings.Dispose();
        // Copies the file at the moment B reports its end, which is what a power cut would leave
        // on disk just then.
        Task("B").OnTaskCompleted += _ => atPowerCut = File.ReadAllText(settings);
        Do("B");
        _game.Dispose();
        // Written only after the game is closed, so that nothing the game saves on its way out can
        // replace the captured text.
        File.WriteAllText(settings, atPowerCut);
        _game = Launch();

        Assert.Equal((1, 0), (Task("A").SubTaskCompletedCount, Task("B").SubTaskCompletedCount));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Another_versions_story_is_kept_only_if_asked_and_its_level_always(bool isMoved, int doneTasks)
    {
        var saves = _game.Service<SaveLoadProgressService>();
        Do("B");
        _game.Service<RewardsCounterService>().AddExperience(200);
        var old = saves.LoadProgress()!;
        old.BuildVersion = "0.0.1";
        // Storing the text directly in the settings keeps the altered version in it for the next
        // LoadProgress.
        _game.Runtime.Settings.SetString(SaveLoadProgressService.SaveKey, old.ToJson());

        saves.IsNeedToMoveProgressToNewVersion = isMoved;
        var record = saves.LoadProgress()!;

        // B is the one task done, so a moved story has one and a dropped story none, while the 200
        // points keep level 2 either way.
        Assert.Equal((doneTasks, 2), (record.CompleteStatusStoryTasks.Count(isDone => isDone), record.CurrentLevel));
    }

    [Fact]
    public void A_reset_starts_the_story_over()
    {
        Do("A", "B");

        Quests.ResetProgress();
        _game.Reload();

        Assert.Equal(("ABC", 0), (OnWatch, Task("A").SubTaskCompletedCount));
    }

    [Theory]
    [InlineData("""{"NameQuestPhase":["Fir""", 1)]
    [InlineData("", 1)]
    [InlineData("""{"highScore":12}""", 1)]
    [InlineData("""{"NameStoryTasks":null,"BuildVersion":"0.1.0"}""", 1)]
    [InlineData("""{"NameStoryTasks":["A"],"CurrentLevel":7,"BuildVersion":"0.1.0"}""", 7)]
    public void An_unusable_record_starts_the_story_over_and_is_kept(string text, int level)
    {
        _game.Runtime.Settings.SetString(SaveLoadProgressService.SaveKey, text);

        Relaunch();

        // The last record names a task without its status, so the story is dropped, but its level
        // can be read and stays 7.
        Assert.Equal(("ABC", level), (OnWatch, _game.Service<RewardsCounterService>().CurrentLevel));
        var copies = Directory.GetFiles(_folder, "unusable-progress-*");
        // Exactly one copy must hold the very text that was rejected, and a message must name that
        // file.
        var copy = Assert.Single(copies, file => File.ReadAllText(file) == text);
        Assert.Contains(_game.Messages, message => message.Contains(copy));
    }

    [Theory]
    [InlineData("9.0.0", "{")]
    [InlineData("0.1.0", """{"Whiskers":3,""")]
    public void A_later_versions_record_is_used_and_kept_in_a_copy(string version, string start)
    {
        Do("B");
        var record = _game.Service<SaveLoadProgressService>().LoadProgress()!;
        record.BuildVersion = version;
        // Cuts the opening brace off the record and puts the given start in its place. The first
        // case thus differs by its version alone, the second by a field this version does not
        // know.
        var text = start + record.ToJson()[1..];
        _game.Runtime.Settings.SetString(SaveLoadProgressService.SaveKey, text);
        Relaunch();

        Assert.True(Task("B").IsCompleted);
        Assert.Equal(StorageTrouble.FromLaterVersion, _game.Service<SaveLoadProgressService>().Trouble);
        // Progress made after the warning is saved in this version's form, so the next launch
        // reports no trouble, while the copy still holds the earlier text unchanged.
        Do("C");
        Relaunch();

        Assert.Equal(StorageTrouble.None, _game.Service<SaveLoadProgressService>().Trouble);
        using var copy = JsonDocument.Parse(File.ReadAllText(Path.Combine(_folder, "settings.json.kept-1")));
        Assert.Equal(text, copy.RootElement.GetProperty("texts").GetProperty("Save").GetString());
    }

    private static IEnumerable<QuestContainer> Story()
    {
        var house = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: true);
        var story = house.StoryTasksParent;
        var arrival = HandTask.Under(story, "Arrive");
        // Has to be set before the game activates the task, since it is read during activation.
        arrival.EndsAtOnce = true;
        house.QuestPhases =
        [
            new(
                "First",
                [
                    HandTask.Under(story, "A", count: 3),
                    .. "BCDE".Select(name => HandTask.Under(story, $"{name}", money: 30)),
                ]
            ),
            new("Instant", [arrival]),
            new("Last", [HandTask.Under(story, "Z")]),
        ];
        HandTask.Under(house.SideTasksParent, "Side", count: 2, money: 20);
        return [house];
    }

    private FixtureGame Launch() => new(options: new RuntimeOptions { DataFolder = _folder }, quests: Story);

    private void Relaunch()
    {
        // The old game is closed before the next one opens the same folder.
        _game.Dispose();
        _game = Launch();
    }

    /// <summary>
    /// Searches the current game at every call, so after a relaunch it returns the new task and not
    /// one held from before.
    /// </summary>
    private HandTask Task(string name) => _game.Scene.FindNamed(name)!.Require<HandTask>();

    private void Do(params string[] names) => Array.ForEach(names, name => Task(name).Do());
}
