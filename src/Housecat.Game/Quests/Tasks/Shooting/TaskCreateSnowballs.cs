/*
 * Adds one for each snowball reported as created while the task listens; CountOne saves the count
 * and ends the task at SubTaskCount.
 */
using Housecat.Game.Props.Snow;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts finished snowballs.</summary>
public sealed class TaskCreateSnowballs : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnSnowballCreated += Count;

    protected override void DeactivateTask() => _environmentEventCollector.OnSnowballCreated -= Count;

    private void Count(SnowBall ball) => CountOne();
}
