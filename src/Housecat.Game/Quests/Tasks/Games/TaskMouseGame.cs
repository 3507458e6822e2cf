namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when all the toy mice are brought home in time.</summary>
public sealed class TaskMouseGame : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnMousesCatch += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnMousesCatch -= ActionTaskEnd;
}
