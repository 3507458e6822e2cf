/*
 * Adds one for each snowball reported to have hit a target, whichever ball it is, until CountOne
 * finds SubTaskCount reached.
 */
using Housecat.Game.Props.Snow;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts snowballs that hit a target.</summary>
public sealed class TaskSnowballsHitAim : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnSnowballAimHitted += Count;

    protected override void DeactivateTask() => _environmentEventCollector.OnSnowballAimHitted -= Count;

    private void Count(SnowBall ball) => CountOne();
}
