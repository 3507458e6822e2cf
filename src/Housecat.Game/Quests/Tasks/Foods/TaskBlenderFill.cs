using Housecat.Game.Props.Blenders;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Counts every frame in which a tagged fruit blender has been filling its mug for long enough.</summary>
public sealed class TaskBlenderFill : QuestTask
{
    internal Type[] _types = [];

    /// <summary>Seconds.</summary>
    internal float MinFill = 0.5f;

    private List<FruitBlenderLogic> _tanks = [];

    public override void Init()
    {
        base.Init();
        _tanks = SceneLookups.Tagged<FruitBlenderLogic>(_types, includeInactive: true);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnBlenderFill += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnBlenderFill -= Check;

    private void Check(FruitBlenderLogic blender)
    {
        if (_tanks.Contains(blender) && blender.ButtonHoldDuration >= MinFill)
            CountOne();
    }
}
