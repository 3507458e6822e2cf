using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Story;
using Housecat.Game.Tests.Quests;

namespace Housecat.Game.Tests.Hud;

/// <summary>The real cat and interface, with a story of two phases: the tasks A to D, then E.</summary>
internal sealed class HudGame(
    Action<Scene>? build = null,
    Action<QuestContainer>? story = null,
    RuntimeOptions? options = null
) : CatGame(build, options: options, quests: () => [Story(story)])
{
    public const int Money = 10;

    public CatWatchPC Watch => Scene.Require<CatWatchPC>();

    public TaskPanel[] Panels => Watch._taskPanels;

    public StatsVisualizer Stats => Scene.Require<StatsVisualizer>();

    public IEnumerable<string> ShownTasks =>
        Panels
            .Where(panel => panel.TaskPanelTransform.Transform.LocalScale.X > 0.99f)
            .OrderByDescending(panel => panel.TaskPanelTransform.Transform.Position.Y)
            .Select(panel => panel._taskNameText.Text);

    /// <summary>Those in the list whose lines are open, not folded to their names.</summary>
    public string OpenTasks =>
        string.Concat(
            Panels
                .Where(panel => panel.IsHaveTask && panel.TaskPanelTransform.Size.Y > 50)
                .Select(panel => panel.CurrentQuestTask!.TaskName)
        );

    /// <summary>The markers of hints that are in view.</summary>
    public HintTarget[] Pins =>
        [.. Scene.FindAll<HintTarget>().Where(marker => marker.Require<UiGroup>().Alpha > 0.99f)];

    /// <summary>The task B has a hint at the things with that tag.</summary>
    public static HudGame HintingAt<TTag>(Action<Scene> build, bool startsWithHint = false) => new HudGame(
            build,
            story =>
            {
                var task = story.QuestPhases[0].Tasks[1];
                task.IsStartWithHint = startsWithHint;
                task.SceneObject.Add(new TagHintAward { _hintTags = [typeof(TTag)] });
            }
        ).WithoutRating().AnswerWatch();

    /// <summary>Puts one there.</summary>
    public static void PutThing<TTag>(Scene scene, Vector3 at)
        where TTag : Component, new() =>
        scene.Spawn(new SceneObject("Thing").Add<TTag>().SceneObject, at, Quaternion.Identity);

    public HandTask Task(string name) =>
        (HandTask)Service<QuestSystem>().AllStoryTasks.Single(task => task.TaskName == name);

    public T Find<T>()
        where T : class => Scene.Require<T>(includeInactive: true);

    /// <summary>Answers the bell, hears the message out, and waits for the tasks to come in.</summary>
    public HudGame AnswerWatch()
    {
        RunUntil(() => Watch.IsNotificationPlaying, withinSeconds: 3);
        Player.Wait(0.5f).Press(Key.Tab);
        RunUntil(() => Panels[0].IsHaveTask, withinSeconds: 8);
        RunSeconds(1.5f);
        return this;
    }

    public HudGame WithoutRating()
    {
        Runtime.Settings.SetInt(RateUsPopup.AnsweredKey, 1);
        return this;
    }

    private static QuestContainer Story(Action<QuestContainer>? adjust)
    {
        var story = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: true);
        story.QuestPhases.Add(
            new("First", [Add("A", 2), Add("B"), Add("C"), Add("D")]) { TransmissionText = "Hello, cat." }
        );
        story.QuestPhases.Add(new("Second", [Add("E")]) { CatPersona = CatPersona.SweetyOrmily });
        adjust?.Invoke(story);
        return story;

        HandTask Add(string name, int count = 1) => HandTask.Under(story.StoryTasksParent, name, count, Money);
    }
}
