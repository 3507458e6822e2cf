namespace Housecat.Game.Quests.Tasks.Gym;

/// <summary>Ends when the cat has stayed on the treadmill for a whole run.</summary>
public sealed class TaskTreadmill : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnTreadmillCompleted += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnTreadmillCompleted -= ActionTaskEnd;
}
