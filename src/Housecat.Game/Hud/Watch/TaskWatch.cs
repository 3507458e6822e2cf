/*
 * Runs the watch's task menu: opens and closes it, fills and stacks the task panels, and shows the
 * finish texts. OnWake records where the panels stand; OnStart then opens the menu for WarmUpTime,
 * after which EndWarmUp by default closes it. Toggle goes through a cooldown to OpenTaskMenu or
 * CloseTaskMenu, and both use SetMenuOpen, which leaves the display of the menu to the subclass
 * through ShowMenu. IsTaskMenuOpen and IsWatchDisabled are shared with the ringing, which ends
 * once the menu opens.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.Watch;

/// <summary>What both kinds of watch share. It shows what the story tells it to, and decides nothing.</summary>
public abstract partial class TaskWatch : Behaviour
{
    // Seconds.
    private const float SwitchCooldown = 0.2f;
    private const float FinishTextDelay = 1f;
    private const float RestackTime = 0.5f;
    protected const float QuickTime = 0.2f;
    protected const float FinishTextTime = 0.3f;

    /// <summary>In slot order.</summary>
    internal TaskPanel[] _taskPanels = [];
    internal Transform _screenOn;
    internal Transform _screenOff;
    internal Transform _blackScreen;
    internal Transform _awakeScreen;
    internal Label _phaseNameText;
    internal Label _finishPhaseNameText;
    internal Label _finishLocationTasksText;
    internal Label _finishAllTasksText;

    private AudioEventSystem _audioEventSystem;
    /// <summary>
    /// The index is the slot. OnWake fills it from the panels' places in the scene, before any
    /// restacking moves them.
    /// </summary>
    private Vector3[] _panelLocalPositions = [];

    /// <summary>Until then it is nobody's doing that the menu opens and closes, and it makes no sound.</summary>
    private bool _isWarm;

    public bool IsWatchDisabled { get; private set; }
    public bool IsTaskMenuOpen { get; protected set; }
    /// <summary>
    /// False until OnStart, so OpenTaskMenu does nothing before then.
    /// </summary>
    public bool IsTaskMenuCanOpen { get; private set; }
    public bool IsTaskMenuCooldown { get; private set; }

    /// <summary>Seconds for which the menu opens at the start, so that its screens set themselves up.</summary>
    protected abstract float WarmUpTime { get; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OpenTaskMenu()
    {
        if (!IsTaskMenuCanOpen || IsWatchDisabled)
            return;

        SetMenuOpen(true);
        foreach (var panel in _taskPanels)
            if (!panel.IsHaveTask)
                panel.HideTaskPanel();
        StopNotification();
    }

    /// <summary>
    /// Unlike opening, this has no conditions, so the menu of a disabled watch can still be closed.
    /// </summary>
    public void CloseTaskMenu() => SetMenuOpen(false);

    public void EnableWatch() => SetDisabled(false);

    public void DisableWatch() => SetDisabled(true);

    public void SetPhaseNameText(string text) => _phaseNameText.Text = text;

    public abstract void ChangeParentPanel(ParentPanelType type, float animationTime);

    public void SendTaskOnPanel(QuestTask? previousTask, QuestTask? nextTask)
    {
        // With no previous task this picks the first empty panel: for panels holding A, nothing
        // and B, sending null and C puts C in the second. If no panel matches, nothing changes and
        // OnTaskSent isn't called.
        if (PanelOf(previousTask) is not { } panel)
            return;

        panel.ChangeTask(nextTask);
        OnTaskSent();
    }

    public void ChangeSubTaskCounter(QuestTask task) => PanelOf(task)?.ChangeSubTaskCount();

    /// <summary>Moves the panels that hold a task to the first slots.</summary>
    public void RepositionPanels()
    {
        // False sorts before true and OrderBy is stable, so panels with a task come first, in
        // array order. If panel 0 is empty and 1 and 2 are filled, they go to slots 2, 0 and 1.
        // The array itself keeps its order, so each call works the slots out afresh.
        foreach (var (slot, panel) in _taskPanels.OrderBy(panel => !panel.IsHaveTask).Index())
            panel.TaskPanelTransform.Transform.TweenLocalPosition(_panelLocalPositions[slot], RestackTime);
    }

    public void ShowFinishTasksText(bool allLocationsCompleted) =>
        After(
            FinishTextDelay,
            () =>
            {
                Reveal(allLocationsCompleted ? _finishAllTasksText : _finishLocationTasksText);
                if (!allLocationsCompleted)
                    OnLocationFinished();
                _phaseNameText.SceneObject.SetActive(false);
                // Reveal grows a label from its present scale, so the zero makes this one rise
                // from nothing.
                _finishPhaseNameText.Transform.LocalScale = Vector3.Zero;
                Reveal(_finishPhaseNameText);
            }
        );

    protected override void OnWake()
    {
        _panelLocalPositions = [.. _taskPanels.Select(panel => panel.TaskPanelTransform.Transform.LocalPosition)];
        RecordTransmissionLayout();
        foreach (var panel in _taskPanels)
            panel.OnTaskPanelDisabled += RepositionPanels;
    }

    protected override void OnStart()
    {
        _iconIdle.LocalScale = Vector3.One;
        _iconRing.LocalScale = Vector3.Zero;
        IsTaskMenuCanOpen = true;
        OpenTaskMenu();
        After(
            WarmUpTime,
            () =>
            {
                // The menu closes before the flag is set, which keeps the closing silent.
                EndWarmUp();
                _isWarm = true;
            }
        );
    }

    protected override void OnDestroy()
    {
        foreach (var panel in _taskPanels)
            panel.OnTaskPanelDisabled -= RepositionPanels;
    }

    protected abstract void ShowMenu(bool isOpen);

    protected virtual void EndWarmUp() => CloseTaskMenu();

    protected virtual void OnTaskSent() { }

    protected virtual void OnLocationFinished() { }

    protected void Toggle()
    {
        if (IsTaskMenuCooldown || IsWatchDisabled)
            return;

        // Further calls are ignored until SwitchCooldown has passed, so a quick double press
        // switches once.
        IsTaskMenuCooldown = true;
        if (IsTaskMenuOpen)
            CloseTaskMenu();
        else
            OpenTaskMenu();
        After(SwitchCooldown, () => IsTaskMenuCooldown = false);
    }

    private static void Reveal(Label text)
    {
        text.SceneObject.SetActive(true);
        text.Transform.TweenScale(1f, FinishTextTime);
    }

    /// <summary>For no task, the first empty panel.</summary>
    private TaskPanel? PanelOf(QuestTask? task) => Array.Find(_taskPanels, panel => panel.CurrentQuestTask == task);

    private void SetMenuOpen(bool isOpen)
    {
        ShowMenu(isOpen);
        _screenOn.SceneObject.SetActive(isOpen);
        _screenOff.SceneObject.SetActive(!isOpen);
        if (_isWarm)
            Play(isOpen ? _audioEventSystem.WatchOpen : _audioEventSystem.WatchClose);
        // Set last, so ShowMenu still finds the previous value here.
        IsTaskMenuOpen = isOpen;
    }

    /// <summary>
    /// Swaps the screens and sets the flag that makes OpenTaskMenu and Toggle return early. A menu
    /// that is already open stays open.
    /// </summary>
    private void SetDisabled(bool isDisabled)
    {
        _blackScreen.SceneObject.SetActive(isDisabled);
        _awakeScreen.SceneObject.SetActive(!isDisabled);
        IsWatchDisabled = isDisabled;
    }

    private void Play(SoundEvent sound) => _audioEventSystem.PlayOnObject(sound, SceneObject);
}
