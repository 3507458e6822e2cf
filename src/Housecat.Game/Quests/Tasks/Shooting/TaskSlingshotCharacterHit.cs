/*
 * Compares the personality of each character hit by a slingshot with the one set for this task,
 * and adds one if they are equal. The slingshot, projectile and hit point play no part.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Slingshots;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts slingshot hits on one character.</summary>
public sealed class TaskSlingshotCharacterHit : QuestTask
{
    internal ActorPersonality ActorPersonality;

    protected override void ActivateTask() => _environmentEventCollector.OnSlingshotRagdollHit += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnSlingshotRagdollHit -= Check;

    private void Check(ActorAI actor, Slingshot slingshot, SlingshotProjectile projectile, RaycastHit hit)
    {
        if (actor.Personality == ActorPersonality)
            ActionSubTaskIncrement();
        // Runs after a hit on any character, so a restored count of 3 out of 3 ends the task even
        // when this hit adds nothing.
        EndIf(SubTaskCompletedCount >= SubTaskCount);
    }
}
