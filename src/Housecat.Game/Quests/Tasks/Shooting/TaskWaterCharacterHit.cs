using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Quests.Tasks.Shooting;

/// <summary>Counts the physics steps in which a stream of water, or of juice, hits a character.</summary>
public sealed class TaskWaterCharacterHit : QuestTask
{
    internal ActorPersonality ActorPersonality;
    internal bool IsJuice;

    protected override void ActivateTask() => _environmentEventCollector.OnDogSplash += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnDogSplash -= Check;

    private void Check(ActorAI actor, RaycastHit hit, bool isJuice)
    {
        if (actor.Personality == ActorPersonality && isJuice == IsJuice)
            ActionSubTaskIncrement();
        EndIf(SubTaskCompletedCount >= SubTaskCount);
    }
}
