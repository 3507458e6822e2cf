/*
 * Adds one to the task's count for each balloon-destroyed event raised while the task is active,
 * whichever balloon it was.
 */
using Housecat.Game.Props.Toys;

namespace Housecat.Game.Quests.Tasks.Breaking;

/// <summary>Counts popped balloons.</summary>
public sealed class TaskDestroyBalloons : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnBalloonDestroyed += CheckBalloons;

    protected override void DeactivateTask() => _environmentEventCollector.OnBalloonDestroyed -= CheckBalloons;

    private void CheckBalloons(Balloon balloon) => CountOne();
}
