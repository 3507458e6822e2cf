/*
 * Runs the hints of the task panels from request to completion. A request comes from a click or,
 * for tasks that start with a hint, shortly after the task is applied; it takes a colour index
 * from a queue, has the targeter make markers, and files both under the task. Each frame the
 * markers are judged again, since distances and unfinished objects change. Completion removes the
 * markers and gives the colour back. The queue is filled in OnStart, so a request before that
 * finds no colour.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Hud.Hints;

/// <summary>Gives each task whose hint is asked for a colour and markers, and shows only the nearest of them.</summary>
public sealed class TasksHintLogic : Behaviour
{
    /// <summary>Seconds from a task's arrival to the hint that it starts with.</summary>
    private const float AutomaticHintDelay = 0.5f;

    internal TaskPanel[] _taskPanels = [];

    /// <summary>At least one for each panel.</summary>
    internal Colour[] _hintColors = [];

    /// <summary>The most markers that one task shows.</summary>
    internal int closestCalculateThreshold = 3;

    /// <summary>
    /// Keyed by task, because completion reports the task and must find the colour and markers that
    /// its hint was given.
    /// </summary>
    private readonly Dictionary<QuestTask, (int ColourIndex, List<HintTarget> Markers)> _hints = [];
    /// <summary>
    /// Indices into _hintColors that no hint holds. A returned index goes to the back: with colours
    /// 0, 1 and 2, taking and returning 0 leaves 1, 2, 0, so a colour just used is the last to come
    /// up again.
    /// </summary>
    private readonly Queue<int> useableIds = [];
    private HintWaypoint[] _waypoints = [];
    private HintTargeter _hintTargeter;
    private ObjectInteractor _objectInteractor;
    private UniqueObjectsInteractor? _uniqueObjectsInteractor;

    public void Construct(HintTargeter hintTargeter, ObjectInteractor objectInteractor) =>
        (_hintTargeter, _objectInteractor) = (hintTargeter, objectInteractor);

    /// <summary>With no colour free, the request is ignored.</summary>
    public void OnClickHintButton(TaskPanel panel)
    {
        // The panel is tested first because TryDequeue removes an index; the other way round, a
        // refused click would use up a colour.
        if (
            panel is not { CurrentQuestTask: { } task, IsActiveHint: false }
            || !useableIds.TryDequeue(out var colourIndex)
        )
            return;

        // Set at once, so that a click followed by the automatic request, or the reverse, doesn't
        // start a second hint.
        panel.IsActiveHint = true;
        task.ActivateHint();
        panel.HintButton.Interactable = false;

        var colour = _hintColors[colourIndex];
        // Doorways are added only if the task has objects to lead to; otherwise the list is empty.
        _hintTargeter.ActivateHintTargets(
            [
                .. task.HintObjects.Select(found => found.Transform),
                .. task.HintObjects.Count > 0 ? _waypoints.Select(place => place.Transform) : [],
            ],
            out var markers,
            colour
        );
        markers.ForEach(marker => marker.ShowIcon(task.Icon));
        panel.HintTaskLineInfo.ActivateLine(colour);
        _hints[task] = (colourIndex, markers);
        Choose(task, markers);
    }

    public void OnTaskApplied(TaskPanel panel) =>
        After(
            AutomaticHintDelay,
            () =>
            {
                // The task is read after the delay, not captured before it, so the hint goes to
                // whatever the panel holds by then, and to nothing if it holds none.
                if (panel.CurrentQuestTask is { IsStartWithHint: true })
                    OnClickHintButton(panel);
            }
        );

    public void OnQuestCompleted(TaskPanel panel, QuestTask task)
    {
        // A task finished without a hint has no entry. Removing the entry here also keeps a
        // repeated call from queuing the same colour twice.
        if (!_hints.Remove(task, out var hint))
            return;

        hint.Markers.ForEach(marker => marker.UnTarget());
        useableIds.Enqueue(hint.ColourIndex);
    }

    public void UniqueObjectsStartInteraction() => _hintTargeter.HideTargets();

    public void UniqueObjectsExitInteraction() => _hintTargeter.ShowTargets();

    protected override void OnEnable()
    {
        foreach (var panel in _taskPanels)
        {
            panel.OnHintClick += OnClickHintButton;
            panel.OnQuestCompleted += OnQuestCompleted;
            panel.OnTaskApplied += OnTaskApplied;
        }
    }

    protected override void OnStart()
    {
        for (var index = 0; index < _hintColors.Length; index++)
            useableIds.Enqueue(index);

        _waypoints = Scene.FindAll<HintWaypoint>();
        _uniqueObjectsInteractor = _objectInteractor.GetInteractor<UniqueObjectsInteractor>();
        // These two subscriptions last until OnDestroy, while the panels' follow enabling and
        // disabling.
        _uniqueObjectsInteractor?.OnStartInteraction += UniqueObjectsStartInteraction;
        _uniqueObjectsInteractor?.OnExitInteraction += UniqueObjectsExitInteraction;
    }

    protected override void OnFrame()
    {
        // Choose changes the markers but must not add to _hints, which would break this
        // enumeration.
        foreach (var (task, (_, markers)) in _hints)
            Choose(task, markers);
    }

    protected override void OnDisable()
    {
        foreach (var panel in _taskPanels)
        {
            panel.OnHintClick -= OnClickHintButton;
            panel.OnQuestCompleted -= OnQuestCompleted;
            panel.OnTaskApplied -= OnTaskApplied;
        }
    }

    protected override void OnDestroy()
    {
        _uniqueObjectsInteractor?.OnStartInteraction -= UniqueObjectsStartInteraction;
        _uniqueObjectsInteractor?.OnExitInteraction -= UniqueObjectsExitInteraction;
    }

    /// <summary>Shows the nearest things that are still to be done, and whichever doorway leads there.</summary>
    private void Choose(QuestTask task, List<HintTarget> markers)
    {
        // Things come before doorways: PointTheWay reads the IsNeeded of things set here, then
        // replaces the value for doorways.
        foreach (var marker in markers)
            marker.IsNeeded =
                marker.TargetTransform is { SceneObject: { IsDestroyed: false } hinted } && task.IsMissing(hinted);
        if (_waypoints.Length > 0 && Graphics.MainCamera is { } camera)
            PointTheWay(markers, camera.Transform.Position);

        // Doorways are exempt from the limit and don't count towards it. With a threshold of 3 and
        // things at distances 2, 5, 5 and 9, the counts are 0, 1, 2 and 3, so only the last is out
        // of distance.
        for (var index = 0; index < markers.Count; index++)
            markers[index]
                .ChangeOutOfDistanceState(
                    markers[index].Waypoint is null && CountNearer(markers, index) >= closestCalculateThreshold
                );
    }

    /// <summary>A doorway beyond another gives way to it.</summary>
    private static void PointTheWay(List<HintTarget> markers, Vector3 cat)
    {
        // Every doorway gets the cat's position before the next loop, since judging one doorway
        // also reads IsPassed of the others.
        foreach (var marker in markers)
            marker.Waypoint?.Guide(cat);
        // Take a thing behind doorway B, and B behind A. While A isn't passed it leads to B, so
        // only A is needed; once A is passed, B takes over.
        foreach (var marker in markers)
            if (marker.Waypoint is { } way)
                marker.IsNeeded = !way.IsPassed && LeadsToAny(way, markers) && !IsBeyond(marker, markers);
    }

    private static bool LeadsToAny(HintWaypoint way, List<HintTarget> markers)
    {
        foreach (var marker in markers)
            if (marker is { IsNeeded: true, Waypoint: null, TargetTransform: { } thing } && way.LeadsTo(thing.Position))
                return true;
        return false;
    }

    /// <summary>Whether the cat has yet to pass a doorway that leads to it.</summary>
    private static bool IsBeyond(HintTarget marker, List<HintTarget> markers)
    {
        foreach (var other in markers)
            if (
                other.Waypoint is { } way
                && other != marker
                && !way.IsPassed
                && marker.TargetTransform is { } thing
                && way.LeadsTo(thing.Position)
            )
                return true;
        return false;
    }

    /// <summary>Of two at the same distance, the earlier in the list counts as the nearer.</summary>
    private static int CountNearer(List<HintTarget> markers, int index)
    {
        // Breaking ties by index gives each thing its own rank. With a strict comparison alone,
        // four things at equal distance would all count 0 and all pass a threshold of 3.
        var (own, nearer) = (markers[index].DistanceToTarget, 0);
        for (var other = 0; other < markers.Count; other++)
            if (
                markers[other].Waypoint is null
                && (markers[other].DistanceToTarget < own || (markers[other].DistanceToTarget == own && other < index))
            )
                nearer++;
        return nearer;
    }
}
