using Housecat.Game.Props.Gym;

namespace Housecat.Game.Quests.Tasks.Gym;

/// <summary>Counts every lift of a tagged weight.</summary>
public sealed class TaskLiftObject : QuestTask
{
    internal Type[] _needToLiftTags = [];

    private List<LiftingDetector> _liftingDetectors = [];

    public override void Init()
    {
        base.Init();
        _liftingDetectors = SceneLookups.Tagged<LiftingDetector>(_needToLiftTags);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnObjectLifted += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnObjectLifted -= Check;

    private void Check(LiftingDetector weight)
    {
        if (_liftingDetectors.Contains(weight))
            CountOne();
    }
}
