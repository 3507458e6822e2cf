/*
 * Hooks the base's count straight to the punch event, so each hit while active adds one.
 */
namespace Housecat.Game.Quests.Tasks.Gym;

/// <summary>Counts punches on the bag.</summary>
public sealed class TaskHitPunchingBag : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnPunchingBagHit += CountOne;

    protected override void DeactivateTask() => _environmentEventCollector.OnPunchingBagHit -= CountOne;
}
