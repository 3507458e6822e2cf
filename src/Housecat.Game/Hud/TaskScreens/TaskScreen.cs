using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>The watch's list of tasks. It fits the tasks in progress, and folds away when the cat sets off.</summary>
public sealed class TaskScreen : Behaviour
{
    // Seconds.
    private const float ChangeTime = 0.3f;
    private const float RefreshDelay = 0.55f;
    private const int MostTasks = 3;

    /// <summary>Canvas units a second.</summary>
    private const float PageSpeed = 200f;

    /// <summary>Canvas units.</summary>
    private const float MostSpare = 10f;

    internal CatWatchPC _catWatch;
    internal Button expandButton;
    internal Image expandButtonImage;
    internal Panel taskBackgroundRT;

    /// <summary>Holds all that is written on the card.</summary>
    internal Panel _page;

    /// <summary>Moves up as far as it doesn't fit, over the advice that is between it and the chapter's name.</summary>
    internal Panel _lineList;
    internal UiGroup _advice;
    internal float _adviceHeight;

    /// <summary>Above and below the lines.</summary>
    internal float _borderHeight;
    internal Vector2 hidedTaskBackgroundSizeDelta;
    internal Vector2 hidedTaskBackgroundAnchorPos;

    private QuestSystem _questSystem;
    private PlayerMovement _playerMovement;
    private bool wasMoving;
    private Vector2 expandedtaskBackgroundSizeDelta;
    private Vector2 expandedtaskBackgroundAnchorPos;
    private UiGroup _canvasGroup;
    private float _risen;
    private bool isExpanded = true;
    private Routine? refreshCor;
    private int countOfTasks = MostTasks;
    private FoldingLine[] _lines;
    private Vector2 _arrowPosition;
    private Vector2 _lineListPosition;
    private TaskAtHand _atHand;

    [Uncalled]
    public bool IsShowing { get; private set; }

    public void Construct(QuestSystem questSystem, PlayerMovement playerMovement) =>
        (_questSystem, _playerMovement) = (questSystem, playerMovement);

    /// <summary>Always takes the same time, whatever is asked for.</summary>
    public void Show(float duration) => Fade(isShown: true, ChangeTime);

    public void Hide(float duration) => Fade(isShown: false, duration);

    /// <summary>Expands a collapsed screen, and collapses an expanded one.</summary>
    public void Expand()
    {
        isExpanded = !isExpanded;
        Resize();
        TurnArrow();
    }

    public void ForceExpand()
    {
        if (!isExpanded)
            Expand();
    }

    public void ForceHideExpand()
    {
        if (isExpanded)
            Expand();
    }

    public void RefreshExpandedTasksPanel()
    {
        refreshCor?.Stop();
        refreshCor = After(RefreshDelay, Refresh);
    }

    protected override void OnWake()
    {
        _canvasGroup = Require<UiGroup>();
        _canvasGroup.SetShown(false);
    }

    protected override void OnStart()
    {
        expandButton.Clicked += Expand;
        expandedtaskBackgroundSizeDelta = taskBackgroundRT.SizeDelta;
        expandedtaskBackgroundAnchorPos = taskBackgroundRT.AnchoredPosition;
        TurnArrow();
        _catWatch.OnNewTaskAdded += RefreshExpandedTasksPanel;
        _lines = [.. _catWatch._taskPanels.Select(line => line.TaskPanelTransform.Require<FoldingLine>())];
        _arrowPosition = expandButton.Require<Panel>().AnchoredPosition;
        _lineListPosition = _lineList.AnchoredPosition;
        _atHand = new(_catWatch._taskPanels, _questSystem, Time);
    }

    protected override void OnFrame()
    {
        if (_playerMovement.IsMoving && !wasMoving)
            ForceHideExpand();
        wasMoving = _playerMovement.IsMoving;

        FoldLines();
    }

    protected override void OnDestroy() => _catWatch.OnNewTaskAdded -= RefreshExpandedTasksPanel;

    /// <summary>All tasks stay in view, or one that makes way for another would seem to be over.</summary>
    private void FoldLines()
    {
        var open = isExpanded ? null : _atHand.Line;
        var (height, room) = (_borderHeight, taskBackgroundRT.Size.Y);
        for (var i = 0; i < _lines.Length; i++)
        {
            var line = _catWatch._taskPanels[i];
            _lines[i].FoldTowards(open is null || open == line ? 1f : 0f);
            if (line.IsHaveTask || line.IsTicked)
                height += _lines[i].Pitch;
        }
        foreach (var line in _lines)
            line.CloseUp(_lines);

        // What little is to spare lies as much above as below.
        var rise = MathF.Max(height - room, MathF.Max((height - room) / 2f, -MostSpare));
        if (rise == _risen)
            return;

        _risen = Scalar.MoveTowards(_risen, rise, PageSpeed * Time.DeltaTime);
        _page.AnchoredPosition = new(0f, MathF.Min(_risen, 0f));
        _lineList.AnchoredPosition = _lineListPosition + new Vector2(0f, MathF.Max(_risen, 0f));
        _advice.Alpha = 1f - Scalar.Clamp01(2f * _risen / _adviceHeight);
        // It stays in the middle of what is left of the headings.
        expandButton.Require<Panel>().AnchoredPosition = _arrowPosition + new Vector2(0f, _risen / 2f);
    }

    private void Fade(bool isShown, float seconds)
    {
        IsShowing = isShown;
        _canvasGroup.FadeTo(isShown ? 1f : 0f, seconds).OnComplete(() => _canvasGroup.SetShown(isShown));
    }

    private void Refresh()
    {
        countOfTasks = _questSystem.InProgressPhaseTasks.Count;
        if (isExpanded)
            Resize();
    }

    private void Resize()
    {
        var share = isExpanded ? Scalar.InverseLerp(1, MostTasks, countOfTasks) : 0f;
        Tweens.Kill(taskBackgroundRT);
        taskBackgroundRT.TweenAnchoredPosition(
            Vector2.Lerp(hidedTaskBackgroundAnchorPos, expandedtaskBackgroundAnchorPos, share),
            ChangeTime
        );
        taskBackgroundRT.TweenSizeDelta(
            Vector2.Lerp(hidedTaskBackgroundSizeDelta, expandedtaskBackgroundSizeDelta, share),
            ChangeTime
        );
    }

    private void TurnArrow() => expandButtonImage.Transform.LocalEulerAngles = new(0f, 0f, isExpanded ? 180f : 0f);
}
