namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskFixGloveBox : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnGloveBoxFixed += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnGloveBoxFixed -= ActionTaskEnd;
}
