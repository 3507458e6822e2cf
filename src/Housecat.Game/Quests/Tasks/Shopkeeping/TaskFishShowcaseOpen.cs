namespace Housecat.Game.Quests.Tasks.Shopkeeping;

/// <summary>Ends when a showcase has been unlocked and its glass has slid open.</summary>
public sealed class TaskFishShowcaseOpen : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnFishShowcaseOpened += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnFishShowcaseOpened -= ActionTaskEnd;
}
