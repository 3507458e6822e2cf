namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when the memory game gives a prize.</summary>
public sealed class TaskMemoryGame : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnMemoryGameSequenceEnd += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnMemoryGameSequenceEnd -= ActionTaskEnd;
}
