/*
 * Carries the loaded scene's story from phase to phase and mirrors it on the watch. PreparePhases
 * finds the watch and picks the current phase, so it must run before BeginStory, whose routine
 * announces or resumes that phase and then calls StartTasksOf. Started tasks wait in
 * UnfinishedPhaseTasks, move to InProgressPhaseTasks up to three at a time, and end in
 * FinishedStoryTasks. When a followed task ends, OnStoryTaskCompleted leads to
 * SetNextPhaseOrFinish, which does nothing until the whole phase is done and then starts the
 * routine again for the next one.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Application.Services;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Story;

// The story of the loaded scene: phase after phase, told through the cat's watch if there is one.
public sealed partial class QuestSystem
{
    private const int TasksOnWatch = 3;

    // Seconds.
    private const float PanelChangeTime = 0.3f;
    private const float LeastNotificationDelay = 1f;
    private const float ResumeDelay = 2f;

    private IStoryWatch? _catWatch;

    public event Action? OnStoryTaskCompleted;

    public event Action<QuestPhase>? OnPhaseStarted;

    /// <summary>Null where there is no story, and where it was finished before this visit.</summary>
    public QuestPhase? CurrentActivePhase { get; private set; }

    /// <summary>Started, and waiting for a place on the watch.</summary>
    public List<QuestTask> UnfinishedPhaseTasks { get; } = [];

    /// <summary>On the watch.</summary>
    public List<QuestTask> InProgressPhaseTasks { get; } = [];

    /// <summary>Ended in this visit.</summary>
    public List<QuestTask> FinishedStoryTasks { get; } = [];

    /// <summary>In every location.</summary>
    public bool IsAllPhasesCompleted()
    {
        foreach (var container in _questContainers.Where(container => container.IsStoryContainer))
        {
            if (container.QuestPhases.Find(phase => !phase.IsPhaseCompleted) is not { } open)
                continue;

            Log.Info(
                $"[QuestSystem] Phase '{open.Name}' in container '{container.SceneObject.Name}' is not completed."
            );
            open.LogTasks(Log);
            return false;
        }

        Log.Info("[QuestSystem] All phases in all locations are completed.");
        return true;
    }

    public void SetNextPhaseOrFinish()
    {
        // Called as each followed task ends, so it must stop here while the phase still has an
        // open task. It also stops when there is no current phase.
        if (CurrentActivePhase is not { AreAllTasksCompleted: true } ended || !SceneQuestPhases.Contains(ended))
            return;

        // Must come before the search below, which takes the first phase not completed and would
        // otherwise pick this one again.
        ended.Complete();
        if (BeginFirstOpenPhase())
            StartRoutine(ActivateCurrentQuestPhaseRoutine());
        else
            ShowStoryFinished();
        // Uses the ended phase, because CurrentActivePhase may already be the next one.
        Analytics.LevelComplete(ended.PhaseNumber);
    }

    /// <summary>Ends the first task on the watch.</summary>
    public void DebugFinishTask() => InProgressPhaseTasks.FirstOrDefault()?.ActionTaskEnd();

    private void PreparePhases()
    {
        _catWatch = Scene.Find<IStoryWatch>();
        Scene.Find<CatDeathAnimator>()?.OnCatHitted += ReportFailure;
        foreach (var (index, phase) in SceneQuestPhases.Index())
        {
            // Closes a phase whose tasks are all done but which is still open, before a current
            // phase is chosen from the list.
            if (!phase.IsPhaseCompleted && phase.AreAllTasksCompleted)
                phase.Complete();
            // Numbers start at 1 and follow the order of the list, so the phase at index 0 is
            // phase 1.
            phase.PhaseNumber = index + 1;
            phase.Tasks.ForEach(task => task.PhaseNumber = phase.PhaseNumber);
        }

        SortTasksAndPhases();
    }

    private void ReportFailure()
    {
        if (CurrentActivePhase is { } phase)
            Analytics.LevelFailed(phase.PhaseNumber);
    }

    private void SortTasksAndPhases()
    {
        // If several phases are marked as in progress, the last of them wins.
        CurrentActivePhase = SceneQuestPhases.FindLast(phase => phase.IsPhaseInProgress);
        // True for an empty list as well, so a scene without a container comes through here, and
        // BeginStory then disables its watch.
        if (SceneQuestPhases.TrueForAll(phase => phase.IsPhaseCompleted))
            ShowStoryFinished();
        else if (CurrentActivePhase is null)
            BeginFirstOpenPhase();
    }

    /// <summary>
    /// Returns false when no phase is open, and CurrentActivePhase then stays as it was.
    /// </summary>
    private bool BeginFirstOpenPhase()
    {
        if (SceneQuestPhases.Find(phase => !phase.IsPhaseCompleted) is not { } next)
            return false;

        next.IsPhaseInProgress = true;
        CurrentActivePhase = next;
        return true;
    }

    private void BeginStory()
    {
        if (IsStoryLocationLoaded)
            StartRoutine(ActivateCurrentQuestPhaseRoutine());
        else
            _catWatch?.DisableWatch();
    }

    /// <summary>
    /// Both waiting and shown tasks were followed, so both lists are let go before they are
    /// emptied. A task that ended has already unfollowed itself.
    /// </summary>
    private void LeaveStory()
    {
        foreach (var task in UnfinishedPhaseTasks.Concat(InProgressPhaseTasks))
            Unfollow(task);

        UnfinishedPhaseTasks.Clear();
        InProgressPhaseTasks.Clear();
        FinishedStoryTasks.Clear();
        CurrentActivePhase = null;
        _catWatch = null;
    }

    private IEnumerator<Wait> ActivateCurrentQuestPhaseRoutine()
    {
        if (CurrentActivePhase is not { } phase)
            yield break;

        if (_catWatch is { } watch)
        {
            // Waits for the whole inner routine before the tasks start. Without a watch this is
            // skipped: the tasks start at once and the phase is not marked as shown.
            yield return Wait.For(phase.IsTransmissionShown ? Resume(watch) : Announce(phase, watch));
            watch.SetPhaseNameText(phase.Name);
            watch.ChangeParentPanel(ParentPanelType.Tasks, PanelChangeTime);
            watch.EnableWatch();
        }

        StartTasksOf(phase);
    }

    private static IEnumerator<Wait> Resume(IStoryWatch watch)
    {
        yield return Wait.Seconds(ResumeDelay);
        watch.OpenTaskMenu();
    }

    private IEnumerator<Wait> Announce(QuestPhase phase, IStoryWatch watch)
    {
        watch.SetAsReadyForNewPhase();
        watch.ChangeParentPanel(ParentPanelType.StandBy, PanelChangeTime);
        if (phase.IsWatchBlockBeforeNotification)
            watch.DisableWatch();
        else
            watch.EnableWatch();

        // The phase's own delay counts only above the minimum: 0 gives 1 second, 4 gives 4.
        yield return Wait.Seconds(MathF.Max(LeastNotificationDelay, phase.DelayBeforeNotification));
        watch.WaitAttention(0f);
        yield return Wait.Until(() => watch.IsTaskMenuOpen);
        watch.PlayTransmission(phase);
        yield return Wait.While(() => watch.IsTransmissionPlaying);

        // Set and saved only once the transmission has ended. If the scene is left earlier, the
        // phase is announced again on the next visit instead of resumed.
        phase.IsTransmissionShown = true;
        _saveLoadProgressService.SaveProgress();
        Analytics.LevelStart(phase.PhaseNumber);
    }

    private void StartTasksOf(QuestPhase phase)
    {
        var open = phase.Tasks.FindAll(task => !task.IsCompleted);
        foreach (var task in open)
            Log.Guard(task.ActionTaskStart, task);

        // Some kinds end inside their own start. They must neither hold a panel nor hold up the story.
        var endedAtOnce = open.FindAll(task => task.IsCompleted);
        FinishedStoryTasks.AddRange(endedAtOnce);
        UnfinishedPhaseTasks.AddRange(open.Except(endedAtOnce));
        // Followed only after their start, so a task that ended inside it does not reach
        // InitEndOfStoryTask. The last step of this method answers for those.
        UnfinishedPhaseTasks.ForEach(Follow);

        // The number is fixed before the loop, because each call takes one task off the list. Of 5
        // tasks, 3 go on the watch and 2 wait; of 2, both go.
        for (var toShow = Math.Min(TasksOnWatch, UnfinishedPhaseTasks.Count); toShow > 0; toShow--)
            SendNextTaskOnWatch(previous: null);
        OnPhaseStarted?.Invoke(phase);

        // No handler heard the tasks that ended at once, and a phase with nothing open has no task
        // left to end, so the move to the next phase must be tried here. It does nothing if other
        // tasks are still open.
        if (endedAtOnce.Count > 0 || open.Count == 0)
        {
            SetNextPhaseOrFinish();
            _saveLoadProgressService.SaveProgress();
        }
    }

    private void SendNextTaskOnWatch(QuestTask? previous)
    {
        var next = UnfinishedPhaseTasks.FirstOrDefault();
        // The watch is called even when nothing waits, so that it still hears which task is over.
        _catWatch?.SendTaskOnPanel(previous, next);
        if (next is null)
            return;

        InProgressPhaseTasks.Add(next);
        next.IsReceived = true;
        UnfinishedPhaseTasks.Remove(next);
    }

    private void Follow(QuestTask task)
    {
        task.OnTaskCompleted += InitEndOfStoryTask;
        task.OnSubTaskCompleted += InitEndOfSubStoryTask;
        task.OnSubTaskReverted += InitEndOfSubStoryTask;
    }

    private void Unfollow(QuestTask task)
    {
        task.OnTaskCompleted -= InitEndOfStoryTask;
        task.OnSubTaskCompleted -= InitEndOfSubStoryTask;
        task.OnSubTaskReverted -= InitEndOfSubStoryTask;
    }

    private void InitEndOfStoryTask(QuestTask task)
    {
        Unfollow(task);
        FinishedStoryTasks.Add(task);
        // A task can end while it is still waiting. It held no panel then, so only a task that was
        // not in this list makes room for the next.
        if (!UnfinishedPhaseTasks.Remove(task))
        {
            InProgressPhaseTasks.Remove(task);
            SendNextTaskOnWatch(task);
        }

        // Raised first, so the story may already be in its next phase when OnTaskDone is heard.
        OnStoryTaskCompleted?.Invoke();
        OnTaskDone?.Invoke(task);
    }

    private void InitEndOfSubStoryTask(QuestTask task) => _catWatch?.ChangeSubTaskCounter(task);

    private void ShowStoryFinished()
    {
        _catWatch?.ChangeParentPanel(ParentPanelType.Tasks, PanelChangeTime);
        _catWatch?.ShowFinishTasksText(IsAllPhasesCompleted());
    }
}
