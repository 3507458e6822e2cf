namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>Ends when an octopus is pulled out of its ice.</summary>
public sealed class TaskUnfreezeOctopus : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnOctopusUnfreezed += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnOctopusUnfreezed -= ActionTaskEnd;
}
