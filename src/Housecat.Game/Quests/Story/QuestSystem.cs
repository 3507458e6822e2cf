/*
 * Sets up the quests of a scene when it is entered and erases their working state when it is left.
 * EnterScene picks the container that matches the scene type, copies its lists, loads progress if
 * that is still to be done, and only then prepares the phases, hands out the other tasks and
 * begins the story. LeaveScene stops the routines and lets go of the story before it tears the
 * container down. The containers of the other scenes stay in _questContainers, where the story
 * part looks for phases still open. A scene without a container leaves the lists empty.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Story;

/// <summary>Holds every scene's quests for the whole run, and runs those of the loaded scene.</summary>
public sealed partial class QuestSystem : SceneBoundService
{
    /// <summary>Seconds after a load, when physics is running again.</summary>
    private const float RealizeDelay = 1f;

    private SaveLoadProgressService _saveLoadProgressService;
    private QuestContainer[] _questContainers = [];
    private QuestContainer? _currentQuestContainer;

    public event Action? OnSideTaskCompleted;

    /// <summary>A story or side task ended by what the player did.</summary>
    public event Action<QuestTask>? OnTaskDone;

    public List<QuestPhase> SceneQuestPhases { get; private set; } = [];

    public List<QuestTask> SceneStoryTasks { get; private set; } = [];

    public List<QuestTask> SceneSideTasks { get; private set; } = [];

    public List<QuestTask> SceneRoutineTasks { get; private set; } = [];

    public List<ScenePoint> ScenePointsInScene { get; private set; } = [];

    public bool IsStoryLocationLoaded => _currentQuestContainer is { IsStoryContainer: true };

    /// <summary>
    /// Must be called before OnInitialize, which subscribes to this service.
    /// </summary>
    public void Construct(SaveLoadProgressService saveLoadProgressService) =>
        _saveLoadProgressService = saveLoadProgressService;

    public override void OnInitialize()
    {
        base.OnInitialize();
        // This link drives the story: each followed task that ends asks whether its phase is over.
        OnStoryTaskCompleted += SetNextPhaseOrFinish;
        _saveLoadProgressService.OnProgressSave += SaveQuests;
    }

    protected override void EnterScene()
    {
        _questContainers = GetAllInChildren<QuestContainer>();
        // Null when no container has this scene's type. The steps below then work on empty lists.
        _currentQuestContainer = ContainerOf(_sceneLoadingService.GetCurrentSceneType());
        if (_currentQuestContainer is { } container)
            SetUp(container);
        if (!IsProgressLoaded)
            LoadProgress();

        foreach (var task in SceneStoryTasks.Concat(SceneSideTasks))
            if (task.Icon is { } icon)
                Interface.PaintAhead(icon);

        // Needs the loaded progress, because it judges by the completed tasks which phase is
        // current.
        PreparePhases();
        StartRoutineAndSideTasks();
        // The list is read when the delay ends, not now. One point that fails does not stop the
        // rest.
        After(RealizeDelay, () => ScenePointsInScene.ForEach(point => Log.Guard(point.RealizeState, point)));

        if (_currentQuestContainer is null)
            Log.Info("[QuestSystem] CurrentQuestContainer is null.");
        BeginStory();
    }

    protected override void LeaveScene()
    {
        // Comes first, so that a phase still being announced cannot start its tasks after they are
        // torn down.
        StopAllRoutines();
        LeaveStory();
        if (_currentQuestContainer is { } container)
            TearDown(container);

        _currentQuestContainer = null;
        SceneQuestPhases.Clear();
        SceneStoryTasks.Clear();
        SceneSideTasks.Clear();
        SceneRoutineTasks.Clear();
        ScenePointsInScene.Clear();
    }

    private QuestContainer? ContainerOf(SceneType type) =>
        Array.Find(_questContainers, container => container.SceneType == type);

    // Each is guarded: one that misses its object must not keep the others from theirs.
    private void SetUp(QuestContainer container)
    {
        // These are new lists, so the clearing in LeaveScene does not empty the container's own.
        SceneQuestPhases = [.. container.QuestPhases];
        SceneStoryTasks = [.. container.StoryTasks];
        SceneSideTasks = [.. container.SideTasks];
        SceneRoutineTasks = [.. container.RoutineTasks];
        ScenePointsInScene = [.. container.ScenePoints];

        foreach (var task in container.GetAllInChildren<QuestTask>())
            Log.Guard(task.Init, task);
        foreach (var award in container.GetAllInChildren<TaskAward>())
            Log.Guard(() => award.Init(award.Get<QuestTask>()), award);
        foreach (var point in container.GetAllInChildren<ScenePoint>())
            Log.Guard(point.Init, point);
    }

    private void TearDown(QuestContainer container)
    {
        // The hub keeps its listeners, so a task left listening would count other scenes, and this one twice.
        var tasks = container.GetAllInChildren<QuestTask>();
        // Done for the whole container before any data is erased, so erasing is kept apart from
        // listening.
        foreach (var task in tasks)
            Log.Guard(task.StopListening, task);

        foreach (var task in tasks)
            Log.Guard(task.EraseData, task);
        foreach (var award in container.GetAllInChildren<TaskAward>())
            Log.Guard(award.EraseData, award);
        foreach (var point in container.GetAllInChildren<ScenePoint>())
            Log.Guard(point.EraseData, point);
    }

    private void StartRoutineAndSideTasks()
    {
        foreach (var task in SceneRoutineTasks)
            HandOut(task);

        foreach (var task in SceneSideTasks)
        {
            // Tasks outlive a visit, and one left unfinished still has its handler. Removing it
            // first keeps it to one, so an end is not reported twice; removing one that is not
            // there does nothing.
            task.OnTaskCompleted -= InitEndOfSideTask;
            task.OnTaskCompleted += InitEndOfSideTask;
            // The handler is attached before the start, unlike for story tasks, so a side task
            // that ends inside its own start is still reported.
            if (!task.IsCompleted)
                HandOut(task);
        }
    }

    private void HandOut(QuestTask task)
    {
        task.IsReceived = true;
        Log.Guard(task.ActionTaskStart, task);
    }

    private void InitEndOfSideTask(QuestTask task)
    {
        task.OnTaskCompleted -= InitEndOfSideTask;
        OnSideTaskCompleted?.Invoke();
        // A side task that ended without effort still raises OnSideTaskCompleted, but not
        // OnTaskDone.
        if (task.TookEffort)
            OnTaskDone?.Invoke(task);
    }
}
