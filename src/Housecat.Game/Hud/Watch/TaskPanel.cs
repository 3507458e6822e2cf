using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Hud.Watch;

/// <summary>
/// One task line of the watch. Its changes wait for the menu to be open, so keep its own object active.
/// </summary>
public sealed class TaskPanel : Behaviour
{
    // Seconds.
    private const float ChangeDelay = 0.5f;
    private const float ScaleTime = 0.2f;

    public Panel TaskPanelTransform;
    public HintTaskLineInfo HintTaskLineInfo;

    internal TaskWatch _catWatch;
    internal Label _taskNameText;
    internal Label _taskDescriptionText;
    internal Label _subTaskCountText;
    internal Label _moneyAwardText;
    internal Image _icon;

    /// <summary>Covers the icon of a task that is done, until its line goes.</summary>
    internal Image _tick;
    internal Button _hintButton;
    internal Image _hintRewardImage;

    /// <summary>Made once, as a mug fills by one in every few frames.</summary>
    private static readonly string[] Percents = [.. Enumerable.Range(0, 101).Select(percent => $"{percent}%")];

    private Routine? _changeTaskCoroutine;
    private Routine? _changeSubTaskCountCoroutine;
    private Vector3 defaultScale = Vector3.One;

    /// <summary>The task whose texts the line has, which changes only while the menu is open.</summary>
    private QuestTask? _shownTask;

    /// <summary>How far its task was in the last frame, for one that fills or wears something away.</summary>
    private int? _percent;

    /// <summary>The icon that it was made with, for a task that has none.</summary>
    private Sprite? _plainIcon;

    public event Action<TaskPanel>? OnHintClick;

    /// <summary>It was given a task, or none.</summary>
    public event Action<TaskPanel>? OnTaskApplied;

    public event Action? OnTaskPanelDisabled;

    /// <summary>The player got on with its task, without ending it.</summary>
    public event Action<TaskPanel>? OnTaskAdvanced;

    public event Action<TaskPanel, QuestTask>? OnQuestCompleted;

    public QuestTask? CurrentQuestTask { get; private set; }
    public bool IsHaveTask => CurrentQuestTask is not null;
    public bool IsActiveHint { get; set; }

    /// <summary>It still has the texts of a task that is done.</summary>
    public bool IsTicked { get; private set; }
    public Button HintButton => _hintButton;

    [Uncalled]
    public Image HintRewardImage => _hintRewardImage;

    private Wait MenuOpen => Wait.Until(() => _catWatch.IsTaskMenuOpen);

    public void ChangeTask(QuestTask? task)
    {
        Follow(task);
        if (task is { HintAwards.Count: > 0 })
            _hintButton.Interactable = true;

        _changeTaskCoroutine?.Stop();
        _changeSubTaskCountCoroutine?.Stop();
        IsTicked = false;
        _changeTaskCoroutine = StartRoutine(ShowChange(task));

        HintTaskLineInfo.HideLine();
        IsActiveHint = false;
        OnTaskApplied?.Invoke(this);
    }

    public void ChangeSubTaskCount()
    {
        _changeSubTaskCountCoroutine?.Stop();
        if (CurrentQuestTask is not { } task)
            return;

        _changeSubTaskCountCoroutine = StartRoutine(ShowCount(task));
        OnTaskAdvanced?.Invoke(this);
    }

    public void HideTaskPanel() => TaskPanelTransform.Transform.TweenScale(0f, ScaleTime);

    public void ShowTaskPanel() => TaskPanelTransform.Transform.TweenScale(defaultScale, ScaleTime);

    protected override void OnWake()
    {
        defaultScale = TaskPanelTransform.Transform.LocalScale;
        _hintButton.Interactable = false;
        _plainIcon = _icon.Sprite;
    }

    protected override void OnStart() => _hintButton.Clicked += AskForHint;

    protected override void OnFrame()
    {
        if (CurrentQuestTask is not { } task)
            return;

        if (task.Progress is not { } progress)
        {
            ForgetPercent(task);
            return;
        }

        var percent = (int)(Scalar.Clamp01(progress) * 100f);

        // The first percent only says where the task stands.
        var isAdvance = _percent is { } before && before != percent;
        _percent = percent;
        if (task == _shownTask)
            _subTaskCountText.Text = Percents[percent];
        if (isAdvance)
            OnTaskAdvanced?.Invoke(this);
    }

    protected override void OnDestroy()
    {
        _hintButton.Clicked -= AskForHint;
        // Tasks outlive the scene.
        Follow(null);
    }

    private static string CountOf(QuestTask task) => $"{task.SubTaskCompletedCount}/{task.SubTaskCount}";

    /// <summary>Empty for a task that is done at one stroke.</summary>
    private static string FirstCountOf(QuestTask task) => task.SubTaskCount > 1 ? CountOf(task) : "";

    /// <summary>The mug was put down: what another holds is yet to be seen.</summary>
    private void ForgetPercent(QuestTask task)
    {
        if (_percent is null)
            return;

        _percent = null;
        if (task == _shownTask)
            _subTaskCountText.Text = FirstCountOf(task);
    }

    private void Follow(QuestTask? task)
    {
        CurrentQuestTask?.OnTaskCompleted -= EndTask;
        CurrentQuestTask = task;
        _percent = null;
        task?.OnTaskCompleted += EndTask;
    }

    private void AskForHint() => OnHintClick?.Invoke(this);

    private void EndTask(QuestTask task)
    {
        task.DeactivateHint();
        OnQuestCompleted?.Invoke(this, task);
    }

    private IEnumerator<Wait> ShowChange(QuestTask? task)
    {
        yield return MenuOpen;
        if (task is { IsCompleted: true })
            yield break;

        if (_shownTask is { IsCompleted: true } finished)
            TickOff(finished);
        yield return Wait.Seconds(ChangeDelay);
        HideTaskPanel();
        IsTicked = false;
        if (task is null)
        {
            OnTaskPanelDisabled?.Invoke();
            yield break;
        }

        yield return Wait.Seconds(ScaleTime);
        Fill(task);
        ShowTaskPanel();
    }

    private void TickOff(QuestTask task)
    {
        // The change has cut short the count of what ended it.
        if (task.Progress is null)
            _subTaskCountText.Text = FirstCountOf(task);
        IsTicked = true;
        _tick.SceneObject.SetActive(true);
        _tick.Punch();
    }

    private void Fill(QuestTask task)
    {
        _shownTask = task;
        _taskNameText.Text = task.TaskName;
        _taskDescriptionText.Text = task.TaskDescription;
        _taskDescriptionText.Colour = Colour.White;
        _moneyAwardText.Text = $"{task.MoneyAward}";
        _subTaskCountText.Text = FirstCountOf(task);
        _icon.Sprite = task.Icon ?? _plainIcon;
        _icon.Transform.LocalScale = Vector3.One;
        _tick.SceneObject.SetActive(false);
    }

    private IEnumerator<Wait> ShowCount(QuestTask task)
    {
        yield return MenuOpen;
        yield return Wait.Seconds(ChangeDelay);
        _subTaskCountText.Text = CountOf(task);
        _subTaskCountText.Punch();
    }
}
