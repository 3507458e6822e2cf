namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Ends when every plug is in its own socket.</summary>
public sealed class TaskButcherElectroPlugsCorrect : QuestTask
{
    protected override void ActivateTask() =>
        _environmentEventCollector.OnAllElectroPlugsCorrectlyPlugged += ActionTaskEnd;

    protected override void DeactivateTask() =>
        _environmentEventCollector.OnAllElectroPlugsCorrectlyPlugged -= ActionTaskEnd;
}
