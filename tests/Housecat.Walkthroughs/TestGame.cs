using Housecat.Content;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs;

/// <summary>The whole game, headless, for a test to play through keys and mouse.</summary>
public class TestGame : TestRuntime
{
    private readonly ShaderWatch? _screen;

    /// <summary>Plays on a runtime that somebody else made, and that has no game yet.</summary>
    protected TestGame(Runtime runtime, SceneType scene)
        : base(runtime)
    {
        Player = new TestPlayer(this);
        Start(scene);
    }

    private TestGame(SceneType scene, string? dataFolder, ShaderWatch? screen = null)
        : base(new RuntimeOptions { DataFolder = dataFolder, GraphicsDevice = screen })
    {
        _screen = screen;
        Player = new TestPlayer(this);
        Start(scene);
    }

    public TestPlayer Player { get; }

    /// <summary>Those that would have held up a picture which the player saw.</summary>
    public IReadOnlyList<string> LateShaders => _screen?.Late ?? [];

    public SceneType SceneType => Service<SceneLoadingService>().CurrentSceneType;

    public QuestSystem Quests => Service<QuestSystem>();

    /// <summary>
    /// Starts in that scene, with physics running. Without a folder the save is new and kept in memory.
    /// </summary>
    /// <param name="isDrawn">Does all the work for pictures too, except the drawing itself.</param>
    public static TestGame In(SceneType scene, string? dataFolder = null, bool isDrawn = false)
    {
        TestGame? game = null;
        var screen = isDrawn ? new ShaderWatch(() => game?.IsDark == false) : null;
        game = new TestGame(scene, dataFolder, screen);
        game.Player.Ready().Land();
        return game;
    }

    /// <summary>As the pause menu's switch does.</summary>
    public TestGame DrawnAt(int frameRate)
    {
        (Runtime.Time.TargetFrameRate, Runtime.Time.MaximumDeltaTime) = (frameRate, 1f / frameRate);
        return this;
    }

    /// <summary>Starts as a player does, and waits out the splash.</summary>
    public static TestGame Launch(string dataFolder)
    {
        var game = new TestGame(SceneType.SplashScene, dataFolder);
        game.AwaitNextScene(withinSeconds: 20);
        return game;
    }

    public T Service<T>()
        where T : class => Scene.Container.Resolve<T>();

    public T Find<T>(string name)
        where T : Component => Scene.FindAll<T>().First(found => found.SceneObject.Name == name);

    public QuestTask Task(string name) => Quests.GetAllInChildren<QuestTask>().Single(task => task.TaskName == name);

    public void AwaitNextScene(float withinSeconds = 10)
    {
        var left = Scene;
        RunUntil(() => Scene != left, withinSeconds);
        Player.Ready().Land();
    }

    /// <summary>Answers the watch if it rings, and waits for the phase's tasks to begin.</summary>
    public void AnswerWatch()
    {
        var watch = Scene.Require<CatWatchPC>();
        RunUntil(() => watch.IsNotificationPlaying || Quests.InProgressPhaseTasks.Count > 0, withinSeconds: 10);
        if (watch.IsNotificationPlaying)
            Player.Wait(0.5f).Press(Key.Tab);
        RunUntil(() => Quests.InProgressPhaseTasks.Count > 0, withinSeconds: 20);
    }

    /// <summary>Fails unless the task is done by then.</summary>
    public void Expect(string task, float withinSeconds = 3) =>
        RunUntil(() => Task(task).IsCompleted, withinSeconds, task);

    private bool IsDark => Scene.FindAll<Fader>().All(fader => fader.IsCovering);

    private void Start(SceneType scene)
    {
        HousecatGame.Start(Runtime, scene);
        RunFrames();
    }
}
