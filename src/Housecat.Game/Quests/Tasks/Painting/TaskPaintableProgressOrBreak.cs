/*
 * Keeps two lists built from the same tags, one of paintable surfaces and one of breakable things,
 * and counts a report from either. Each handler also strikes the matching entries from the other
 * list, which is what stops one thing from counting as both painted and broken. Init must run
 * before activation, or both lists are empty and nothing counts.
 */
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cars;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Painting;

/// <summary>Counts tagged things as they are painted or broken. Doing both to one counts only the first.</summary>
public sealed class TaskPaintableProgressOrBreak : QuestTask
{
    internal Type[] _executeTags = [];

    private List<PaintableProgressDetector> _detectors = [];
    private List<Breakable> _breakables = [];

    public override void Init()
    {
        base.Init();
        _detectors = SceneLookups.Tagged<PaintableProgressDetector>(_executeTags);
        // Looks from each active tagged object up through its parents, so the tag may sit on a
        // part of the breakable. Objects without one are dropped.
        _breakables =
        [
            .. Utilities
                .FindObjectsByTag(_executeTags, includeInactive: false)
                .Select(thing => thing.GetInParent<Breakable>())
                .OfType<Breakable>(),
        ];
    }

    [Uncalled]
    public void CheckBreak() => EndIf(SubTaskCompletedCount >= SubTaskCount);

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnPaintableCompleted += OnPainted;
        _environmentEventCollector.OnBreakableBreak += OnBroken;
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnPaintableCompleted -= OnPainted;
        _environmentEventCollector.OnBreakableBreak -= OnBroken;
    }

    private void OnPainted(PaintableProgressDetector detector)
    {
        if (!_detectors.Contains(detector))
            return;
        // Without this, breaking the thing after painting it would count as well.
        if (detector.GetInParent<Breakable>() is { } breakable)
            _breakables.Remove(breakable);
        CountOne(detector);
    }

    private void OnBroken(Breakable breakable)
    {
        // Removal is also the test: a breakable that is not listed, or was struck off when
        // painted, stops here.
        if (!_breakables.Remove(breakable))
            return;
        // Strikes off the surfaces under the broken thing, inactive ones included, so a later
        // paint report for them is ignored.
        _detectors =
        [
            .. _detectors.Except(breakable.GetAllInChildren<PaintableProgressDetector>(includeInactive: true)),
        ];
        Log.Info(breakable.SceneObject.Name);
        CountOne(breakable);
    }
}
