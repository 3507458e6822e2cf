/*
 * Ends the task on the first catch reported while it is active, without looking at which fish it
 * was.
 */
using Housecat.Game.Props.Aquariums;

namespace Housecat.Game.Quests.Tasks.Animals;

/// <summary>Ends when any fish leaves the aquarium.</summary>
public sealed class TaskFishCaught : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnFishCaught += CheckFish;

    protected override void DeactivateTask() => _environmentEventCollector.OnFishCaught -= CheckFish;

    private void CheckFish(AquariumFish fish) => ActionTaskEnd();
}
