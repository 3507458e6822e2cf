namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the computer is unlocked.</summary>
public sealed class TaskUnblockPC : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnComputerUnblock += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnComputerUnblock -= ActionTaskEnd;
}
