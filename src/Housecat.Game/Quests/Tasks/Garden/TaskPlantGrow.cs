/*
 * Scans for a plant on each growth report that finds it grown, and looks once at activation for
 * plants that were grown before.
 */
using Housecat.Game.Props.Garden;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts each report of a tagged plant that is all but fully grown.</summary>
public sealed class TaskPlantGrow : ListScanTask
{
    internal Type[] _types = [];

    protected override Type[] Tags => _types;

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnPlantGrow += CheckGrowth;
        // Adds one at most, however many listed plants are grown already, since the base only asks
        // whether any is.
        CatchUp(plant => plant.Get<PlantGrowController>() is { IsActiveAndEnabled: true, IsGrown: true });
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnPlantGrow -= CheckGrowth;

    private void CheckGrowth(PlantGrowController plant)
    {
        if (plant.IsGrown)
            Scan(plant.SceneObject);
    }
}
