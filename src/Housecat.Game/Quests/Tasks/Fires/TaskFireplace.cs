using Housecat.Game.Props.Fires;

namespace Housecat.Game.Quests.Tasks.Fires;

/// <summary>Counts heaps that are lit, or else those that are put out.</summary>
public sealed class TaskFireplace : QuestTask
{
    public bool IsStartFire = true;

    protected override void ActivateTask() => _environmentEventCollector.OnFireplaceFire += CheckFire;

    protected override void DeactivateTask() => _environmentEventCollector.OnFireplaceFire -= CheckFire;

    private void CheckFire(Fireplace heap, bool isFire)
    {
        if (isFire == IsStartFire)
            CountOne();
    }
}
