using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>
/// Knows which of the watch's tasks the player is about. A list that is folded away still shows that one.
/// </summary>
internal sealed class TaskAtHand
{
    private readonly TaskPanel[] _lines;
    private readonly QuestSystem _questSystem;
    private readonly NearbyTasks _nearby;
    private TaskPanel? _inProgress;

    public TaskAtHand(TaskPanel[] lines, QuestSystem questSystem)
    {
        (_lines, _questSystem, _nearby) = (lines, questSystem, new(lines));
        foreach (var line in lines)
        {
            line.OnTaskAdvanced += Follow;
            line.OnHintClick += Follow;
            line.OnTaskApplied += Forget;
        }
    }

    /// <summary>
    /// One that is being ticked off; else the task whose hint is shown; else the one that the cat is at; else the
    /// story's next, though a later one may have got the first line.
    /// </summary>
    public TaskPanel? Line
    {
        get
        {
            foreach (var line in _lines)
                if (line.IsTicked)
                    return line;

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

    /// <inheritdoc cref="NearbyTasks.Refresh"/>
    public void LookAround() => _nearby.Refresh();

    public void NoteWhere(Vector3 cat)
    {
        if (_nearby.At(cat, Line) is { } line)
            Follow(line);
    }

    /// <summary>Whoever is shown the way to one task is not at another, though he passes its things.</summary>
    private void Follow(TaskPanel line)
    {
        if (line.IsActiveHint || _inProgress is not { IsActiveHint: true })
            _inProgress = line;
    }

    /// <summary>Its next task is another matter.</summary>
    private void Forget(TaskPanel line)
    {
        if (_inProgress == line)
            _inProgress = null;
    }
}
