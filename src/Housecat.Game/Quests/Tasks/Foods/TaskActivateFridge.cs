namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Ends when the freezer gets its power.</summary>
public sealed class TaskActivateFridge : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnFridgeActivated += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnFridgeActivated -= ActionTaskEnd;
}
