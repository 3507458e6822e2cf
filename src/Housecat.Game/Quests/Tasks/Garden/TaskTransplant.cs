/*
 * Remembers which pot each plant came out of, and ends when a plant is attached to a different
 * one. Both events are needed, and EraseData forgets the plants that are out.
 */
using Housecat.Game.Props.FlowerPots;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Ends when a plant that came out of one pot is seated in another.</summary>
public sealed class TaskTransplant : QuestTask
{
    private readonly Dictionary<Plant, FlowerPot> _detachedPlants = [];

    public override void EraseData() => _detachedPlants.Clear();

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnPlantAttached += PlantAttached;
        _environmentEventCollector.OnPlantDeAttached += PlantDeAttached;
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnPlantAttached -= PlantAttached;
        _environmentEventCollector.OnPlantDeAttached -= PlantDeAttached;
    }

    private void PlantDeAttached(Plant plant, FlowerPot pot) => _detachedPlants[plant] = pot;

    /// <summary>
    /// Out of pot A and into B ends the task. Back into A does not, and also drops the record, so
    /// the plant must be taken out again. A plant with no record does nothing.
    /// </summary>
    private void PlantAttached(Plant plant, FlowerPot pot) =>
        EndIf(_detachedPlants.Remove(plant, out var left) && left != pot);
}
