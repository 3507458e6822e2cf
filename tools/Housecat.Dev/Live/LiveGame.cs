using System.Diagnostics;
using System.Runtime.InteropServices;
using Housecat.Content;
using Housecat.Content.Kit;
using Housecat.Desktop;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Verbs;
using Housecat.Engine;
using Housecat.Engine.Logging;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.Story;

namespace Housecat.Dev.Live;

/// <summary>
/// A game whose scene and story are built anew when their code changes, around a cat that stays where it is. A change
/// that a running process can't take ends this one, and the next goes on from the folder that both are given.
/// </summary>
internal sealed class LiveGame : IDisposable
{
    /// <summary>
    /// Names that folder. <c>dev.sh</c> sets it, and ends when <see cref="LeftMark"/> turns up in there.
    /// </summary>
    private const string FolderVariable = "HOUSECAT_LIVE";
    private const string LeftMark = "left";

    private const string PlaceKey = "Live place";

    /// <summary>By then any scene has come out of the dark.</summary>
    private const int MostUnseenFrames = 600;

    private readonly GameHost _host;
    private CatPlace? _place;

    /// <summary>The next scene to load is the one that the cat was in.</summary>
    private bool _isReturning;

    private LiveGame(string folder, ILogSink log)
    {
        var options = new RuntimeOptions
        {
            LogSink = log,
            IsRealTime = true,
            DataFolder = folder,
        };
        _host = new GameHost(new WindowOptions(), options);
    }

    private Runtime Runtime => _host.Runtime;

    /// <summary>Until the player leaves, or this process has to make way for the next.</summary>
    public static void Play(ILogSink log, SceneType scene, string? task)
    {
        var folder =
            Environment.GetEnvironmentVariable(FolderVariable)
            ?? throw new HostException("Only ./dev.sh can play a scene live.");

        // dotnet watch ends a game only to start the next.
        var makesWay = false;
        using var signal = PosixSignalRegistration.Create(PosixSignal.SIGTERM, _ => makesWay = true);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (!makesWay)
                File.WriteAllText(Path.Combine(folder, LeftMark), "");
        };

        using var game = new LiveGame(folder, log);
        game.Begin(scene, task);
        game.Run();
    }

    public void Dispose() => _host.Dispose();

    private void Begin(SceneType scene, string? task)
    {
        _place = CatPlace.Parse(Runtime.Settings.GetString(PlaceKey));
        var goesOn = _isReturning = _place is not null;
        HousecatGame.Start(Runtime, _place?.Scene ?? scene);

        // After the game's own services, whose part is to put the cat at the scene's beginning.
        Runtime.Scenes.OnBeforeFirstScene += () => Runtime.Scenes.OnSceneLoaded += PutCatBack;
        _host.Step();
        Runtime.Scenes.OnSceneUnloaded += RewriteStory;
        if (goesOn)
            SkipDark();
        else if (task is not null)
            TaskOption.SkipTo(Runtime, scene, task);
    }

    private void Run()
    {
        while (true)
        {
            _host.Run(until: () => CodeChanges.HaveArrived);
            Keep();
            if (_host.ShouldStop)
                return;

            Rebuild();
        }
    }

    private void Keep()
    {
        Runtime.Container.Resolve<SaveLoadProgressService>().SaveProgress();

        // A scene that could not be built has no cat. The next one puts it where it was before.
        _place = CatPlace.Of(Runtime) ?? _place;
        Runtime.Settings.SetString(PlaceKey, _place?.ToString() ?? "");
    }

    private void Rebuild()
    {
        var clock = Stopwatch.StartNew();
        CodeChanges.Take();
        Shared.ForgetAll();
        _isReturning = true;
        Runtime.Container.Resolve<SceneLoadingService>().LoadScene(SceneType.VoidScene);
        while (_isReturning && !_host.ShouldStop)
            Runtime.RunFrame(Clock.FrameLength, draw: false);
        SkipDark();
        Console.WriteLine($"Built the scene anew in {clock.Elapsed.TotalSeconds:0.0} s.");
    }

    /// <summary>The story outlives its scenes, and so would its old texts.</summary>
    private void RewriteStory()
    {
        if (!_isReturning)
            return;

        var quests = Runtime.Container.Resolve<QuestSystem>();
        foreach (var old in quests.GetAllInChildren<QuestContainer>())
            old.SceneObject.DestroyNow();
        quests.AllQuestPhases.Clear();
        quests.AllStoryTasks.Clear();
        quests.AllSideTasks.Clear();
        quests.AllRoutineTasks.Clear();
        quests.AllScenePoints.Clear();
        foreach (var container in SceneCatalogue.Quests())
        {
            container.Transform.SetParent(quests.Transform);
            quests.AllQuestPhases.AddRange(container.QuestPhases);
            quests.AllStoryTasks.AddRange(container.StoryTasks);
            quests.AllSideTasks.AddRange(container.SideTasks);
            quests.AllRoutineTasks.AddRange(container.RoutineTasks);
            quests.AllScenePoints.AddRange(container.ScenePoints);
        }

        quests.LoadProgress();
    }

    private void PutCatBack(Scene scene)
    {
        if (_isReturning)
            _place?.PutCat(scene);
        _isReturning = false;
    }

    /// <summary>Runs what the player would spend in the dark, as fast as it goes.</summary>
    private void SkipDark()
    {
        var fader = Runtime.Scene.Find<Fader>();
        for (var frame = 0; frame < MostUnseenFrames && !_host.ShouldStop; frame++)
        {
            Runtime.RunFrame(Clock.FrameLength, draw: false);
            if (fader is not ({ IsCovering: true } or { IsInProgress: true }))
                return;
        }
    }
}
