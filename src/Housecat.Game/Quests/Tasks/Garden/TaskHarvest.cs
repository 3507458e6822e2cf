using Housecat.Engine.Scenes;
using Housecat.Game.Props.Garden;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts the fruits pulled off the tagged plants.</summary>
public sealed class TaskHarvest : ListScanTask
{
    internal Type[] _types = [];

    private List<SceneObject> _plants = [];

    public override void Init()
    {
        base.Init();
        _plants = Utilities.FindObjectsByTag(_types, includeInactive: true);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnPlantHarvest += CountFruit;

    protected override void DeactivateTask() => _environmentEventCollector.OnPlantHarvest -= CountFruit;

    private void CountFruit(PlantGrowController plant) => Scan(_plants, plant.SceneObject);
}
