/*
 * Adds one to the task's count for each meal reported while the task is active, whichever duck ate
 * it.
 */
using Housecat.Game.Characters.Ducks;

namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>Counts the ducks' meals.</summary>
public sealed class TaskDuckFeed : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnDuckEat += Count;

    protected override void DeactivateTask() => _environmentEventCollector.OnDuckEat -= Count;

    private void Count(DuckStates duck) => CountOne();
}
