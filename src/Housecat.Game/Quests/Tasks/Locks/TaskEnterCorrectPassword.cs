namespace Housecat.Game.Quests.Tasks.Locks;

/// <summary>Ends when the password board accepts its password.</summary>
public sealed class TaskEnterCorrectPassword : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnCorrectPasswordEntered += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnCorrectPasswordEntered -= ActionTaskEnd;
}
