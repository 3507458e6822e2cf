using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Services;
using Housecat.Game.Events;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Quests.Tasks;

/// <summary>
/// Something for the cat to do. A kind says only what it listens to and what counts; starting, counting, awards and
/// saving happen here. Tasks live for the whole run, so they look scene objects up anew in <see cref="Init"/>.
/// </summary>
public abstract class QuestTask : Behaviour
{
    /// <summary>Shown on the watch, and the task's key in the save.</summary>
    public string TaskName = "";
    public string TaskDescription = "";
    public Sprite? Icon;
    public int SubTaskCount;
    public int XpAward;
    public int MoneyAward;

    /// <summary>Grants its awards every time it ends, and never completes.</summary>
    public bool IsCycled;
    public bool IsStartWithHint;

    protected SaveLoadProgressService _saveLoadProgressService;
    protected EnvironmentEventCollector _environmentEventCollector;
    protected DistanceCheckSystem _distanceCheckSystem;

    /// <summary>Seconds. One that ends sooner was done before it was asked for.</summary>
    private const float LeastEffort = 1f;

    private readonly List<SceneObject> hintObjects = [];

    /// <summary>What has counted in this visit to the scene, and needs nothing more.</summary>
    private readonly List<SceneObject> _settled = [];
    private TaskAward[] _awards = [];
    private QuestHintAward[] _hintAwards = [];
    private bool _isAwarding;
    private double _startedAt;

    public event Action<QuestTask>? OnTaskCompleted;

    /// <summary>Raised before the count changes.</summary>
    public event Action<QuestTask>? OnSubTaskCompleted;

    /// <summary>Raised before the count changes.</summary>
    public event Action<QuestTask>? OnSubTaskReverted;

    /// <summary>Started at some time in this run.</summary>
    public bool IsActivated { get; private set; }

    /// <summary>Started in this visit to its scene, and not completed since.</summary>
    public bool IsListening { get; private set; }

    public bool IsCompleted { get; internal set; }

    /// <summary>The player ended it, and not its own start.</summary>
    public bool TookEffort { get; private set; }

    /// <summary>Handed to the player; for a story task, put on the watch.</summary>
    public bool IsReceived { get; internal set; }

    public bool IsDoubleRewarded { get; internal set; }

    public int SubTaskCompletedCount { get; internal set; }

    /// <summary>From 1; only a story task has one.</summary>
    public int PhaseNumber { get; internal set; }

    /// <summary>From 0 to 1, for a task that fills or wears something away. Null for one that only counts.</summary>
    public virtual float? Progress => null;

    public bool IsStoryTask => PhaseNumber > 0;

    /// <summary>What the news of its end calls it.</summary>
    public virtual string NewsTitle => TaskName;

    /// <summary>
    /// The line below that. Nobody has heard of a side task before, nor of one that the watch had no room for yet.
    /// </summary>
    public virtual string NewsText =>
        !IsStoryTask ? (TaskDescription.Length > 0 ? TaskDescription : "A secret extra!")
        : IsReceived ? "Done!"
        : "Done before we asked!";

    public IReadOnlyList<SceneObject> HintObjects => hintObjects;

    public IReadOnlyList<QuestHintAward> HintAwards => _hintAwards;

    public void Construct(
        SaveLoadProgressService saveLoadProgressService,
        EnvironmentEventCollector environmentEventCollector,
        DistanceCheckSystem distanceCheckSystem
    )
    {
        _saveLoadProgressService = saveLoadProgressService;
        _environmentEventCollector = environmentEventCollector;
        _distanceCheckSystem = distanceCheckSystem;
    }

    /// <summary>Its scene has loaded.</summary>
    public virtual void Init()
    {
        _awards = GetAllInChildren<TaskAward>();
        _hintAwards = GetAllInChildren<QuestHintAward>();
        _settled.Clear();
    }

    /// <summary>Its scene is about to go.</summary>
    public virtual void EraseData() { }

    /// <summary>The whole story starts over: forget what this kind remembers from one visit to the next.</summary>
    public virtual void StartOver() { }

    /// <summary>A restored count goes on from where it was.</summary>
    public void ActionTaskStart()
    {
        StopListening();
        IsActivated = IsListening = true;
        IsCompleted = false;
        _startedAt = Time.Now;
        ActivateTask();
        foreach (var award in _awards)
            award.OnTaskActivated(this);
        if (IsStoryTask)
            Analytics.TaskStart(PhaseNumber, TaskName);
    }

    public virtual void ActionTaskEnd()
    {
        if (!IsActivated || IsCompleted || _isAwarding)
            return;

        GrantAwards();
        if (!IsCycled)
        {
            IsCompleted = true;
            TookEffort = Time.Now - _startedAt >= LeastEffort;
            StopListening();
        }

        // The listeners move the story on, so that the one save below holds that too.
        OnTaskCompleted?.Invoke(this);
        if (!IsCycled)
            _saveLoadProgressService.SaveProgress();
        if (IsStoryTask)
            Analytics.TaskEnd(PhaseNumber, TaskName);
    }

    public virtual void ActionSubTaskIncrement() => Count(OnSubTaskCompleted, +1);

    public virtual void ActionSubTaskDecrement() => Count(OnSubTaskReverted, -1);

    public virtual void ActivateHint()
    {
        hintObjects.Clear();
        foreach (var hint in _hintAwards)
        {
            hint.Activate();
            hintObjects.AddRange(hint.HintObjects);
        }
    }

    /// <summary>Whether the hint should go on pointing at it.</summary>
    public virtual bool IsMissing(SceneObject hinted)
    {
        foreach (var thing in _settled)
            if (hinted.Transform.IsWithin(thing.Transform))
                return false;
        return true;
    }

    public virtual void DeactivateHint()
    {
        foreach (var hint in _hintAwards)
            hint.Deactivate();
    }

    [Uncalled]
    public void CheckIfContainsInPhase()
    {
        var phase = GetInParent<QuestContainer>()?.QuestPhases.Find(phase => phase.Tasks.Contains(this));
        Log.Info(
            phase is null
                ? $"Task '{TaskName}' not found in any phase"
                : $"Task '{TaskName}' contains in phase '{phase.Name}'"
        );
    }

    internal void StopListening()
    {
        if (!IsListening)
            return;

        IsListening = false;
        DeactivateTask();
    }

    /// <summary>Subscribe to whatever this kind counts.</summary>
    protected abstract void ActivateTask();

    /// <summary>Remove exactly those subscriptions.</summary>
    protected abstract void DeactivateTask();

    /// <summary>Counts one sub-task, and ends the task if that was the last.</summary>
    protected void CountOne()
    {
        ActionSubTaskIncrement();
        EndIf(SubTaskCompletedCount >= SubTaskCount);
    }

    protected void CountOne(Component settled)
    {
        Settle(settled.SceneObject);
        CountOne();
    }

    /// <summary>The hint leaves it out from now on.</summary>
    protected void Settle(SceneObject thing) => _settled.Add(thing);

    protected void Unsettle(SceneObject thing) => _settled.Remove(thing);

    protected void EndIf(bool isDone)
    {
        if (isDone)
            ActionTaskEnd();
    }

    private void Count(Action<QuestTask>? listeners, int change)
    {
        listeners?.Invoke(this);
        SubTaskCompletedCount += change;
        _saveLoadProgressService.SaveProgress();
    }

    // An award may change the world in a way that this very task counts.
    private void GrantAwards()
    {
        _isAwarding = true;
        foreach (var award in _awards)
            Log.Guard(award.GetAward, award);
        _isAwarding = false;
    }
}
