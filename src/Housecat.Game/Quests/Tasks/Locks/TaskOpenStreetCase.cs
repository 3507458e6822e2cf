namespace Housecat.Game.Quests.Tasks.Locks;

/// <summary>Ends when the street case springs open.</summary>
public sealed class TaskOpenStreetCase : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnStreetCaseOpen += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnStreetCaseOpen -= ActionTaskEnd;
}
