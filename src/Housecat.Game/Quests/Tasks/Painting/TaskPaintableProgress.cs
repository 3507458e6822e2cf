using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.Tasks.Painting;

/// <summary>Counts each time that a tagged surface is finished.</summary>
public sealed class TaskPaintableProgress : QuestTask
{
    internal Type[] _needToPaintTags = [];

    private List<PaintableProgressDetector> _detectors = [];

    public override void Init()
    {
        base.Init();
        _detectors = SceneLookups.Tagged<PaintableProgressDetector>(_needToPaintTags);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnPaintableCompleted += CountIfListed;

    protected override void DeactivateTask() => _environmentEventCollector.OnPaintableCompleted -= CountIfListed;

    private void CountIfListed(PaintableProgressDetector detector)
    {
        if (_detectors.Contains(detector))
            CountOne(detector);
    }
}
