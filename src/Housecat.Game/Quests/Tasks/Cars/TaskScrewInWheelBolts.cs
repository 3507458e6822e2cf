namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskScrewInWheelBolts : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnWheelBoltsScrewedIn += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnWheelBoltsScrewedIn -= ActionTaskEnd;
}
