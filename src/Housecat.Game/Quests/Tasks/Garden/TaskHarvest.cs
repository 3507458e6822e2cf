/*
 * Sends each harvest report to the base's scan, which adds one if the plant's object is on the
 * tagged list. The same plant can count again with a later report.
 */
using Housecat.Game.Props.Garden;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts the fruits pulled off the tagged plants.</summary>
public sealed class TaskHarvest : ListScanTask
{
    internal Type[] _types = [];

    protected override Type[] Tags => _types;

    protected override void ActivateTask() => _environmentEventCollector.OnPlantHarvest += CountFruit;

    protected override void DeactivateTask() => _environmentEventCollector.OnPlantHarvest -= CountFruit;

    private void CountFruit(PlantGrowController plant) => Scan(plant.SceneObject);
}
