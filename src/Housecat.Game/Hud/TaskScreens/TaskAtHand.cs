using Housecat.Engine.Timing;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>
/// Knows which of the watch's tasks the player is about. A list that is folded away still shows that one.
/// </summary>
internal sealed class TaskAtHand
{
    /// <summary>Seconds in which the player sees what he has done for a task, though another has a hint.</summary>
    private const float NewsTime = 5f;

    private readonly TaskPanel[] _lines;
    private readonly QuestSystem _questSystem;
    private readonly Clock _time;
    private TaskPanel? _inProgress;

    /// <summary>The one that the player last got on with.</summary>
    private TaskPanel? _advanced;
    private float _advancedAt;

    public TaskAtHand(TaskPanel[] lines, QuestSystem questSystem, Clock time)
    {
        (_lines, _questSystem, _time) = (lines, questSystem, time);
        foreach (var line in lines)
        {
            line.OnTaskAdvanced += Follow;
            line.OnTaskAdvanced += NoteAdvance;
            line.OnHintClick += Follow;
            line.OnTaskApplied += Forget;
        }
    }

    /// <summary>
    /// One that is being ticked off, or has just got on; else the task whose hint is shown; else the last that got on;
    /// else the story's next, though a later one may have got the first line.
    /// </summary>
    public TaskPanel? Line
    {
        get
        {
            foreach (var line in _lines)
                if (line.IsTicked)
                    return line;

            if (_advanced is { IsHaveTask: true } && _time.Now < _advancedAt + NewsTime)
                return _advanced;

            if (_inProgress is not { IsActiveHint: true })
                foreach (var line in _lines)
                    if (line is { IsActiveHint: true, IsHaveTask: true })
                        return line;

            if (_inProgress is { IsHaveTask: true })
                return _inProgress;

            if (_questSystem.InProgressPhaseTasks is [var next, ..])
                foreach (var line in _lines)
                    if (line.CurrentQuestTask == next)
                        return line;
            return null;
        }
    }

    private void Follow(TaskPanel line)
    {
        if (line.IsActiveHint || _inProgress is not { IsActiveHint: true })
            _inProgress = line;
    }

    private void NoteAdvance(TaskPanel line) => (_advanced, _advancedAt) = (line, _time.Now);

    /// <summary>Its next task is another matter.</summary>
    private void Forget(TaskPanel line)
    {
        if (_advanced == line)
            _advanced = null;
        if (_inProgress == line)
            _inProgress = null;
    }
}
