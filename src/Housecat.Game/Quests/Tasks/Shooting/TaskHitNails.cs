/*
 * Runs CountOne at each dart-in-target event while the task listens, and so ends at SubTaskCount.
 */
namespace Housecat.Game.Quests.Tasks.Shooting;

public sealed class TaskHitNails : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnDartInTarget += CountOne;

    protected override void DeactivateTask() => _environmentEventCollector.OnDartInTarget -= CountOne;
}
