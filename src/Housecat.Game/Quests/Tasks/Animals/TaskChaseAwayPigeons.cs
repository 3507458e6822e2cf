namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>Counts each time that a garage pigeon is scared or caught.</summary>
public sealed class TaskChaseAwayPigeons : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnPigeonChasedAway += CountOne;

    protected override void DeactivateTask() => _environmentEventCollector.OnPigeonChasedAway -= CountOne;
}
