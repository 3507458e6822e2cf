using Housecat.Game.Props.Gym;

namespace Housecat.Game.Quests.Tasks.Gym;

/// <summary>Lets the strength machine be beaten, and ends when it is.</summary>
public sealed class TaskPowerChecker : QuestTask
{
    protected override void ActivateTask()
    {
        Scene.Find<PowerCheckerLogic>()?.CanBeCompleted = true;
        _environmentEventCollector.OnPowerCheckerCompleted += ActionTaskEnd;
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnPowerCheckerCompleted -= ActionTaskEnd;
}
