using Housecat.Engine.Scenes;
using Housecat.Game.Props.Garden;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts each report of a tagged plant that is all but fully grown.</summary>
public sealed class TaskPlantGrow : ListScanTask
{
    private const float Grown = 0.95f;

    internal Type[] _types = [];

    private List<SceneObject> _plants = [];

    public override void Init()
    {
        base.Init();
        _plants = Utilities.FindObjectsByTag(_types, includeInactive: true);
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnPlantGrow += CheckGrowth;
        CatchUp(_plants, plant => plant.Get<PlantGrowController>() is { IsActiveAndEnabled: true, Progress: >= Grown });
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnPlantGrow -= CheckGrowth;

    private void CheckGrowth(PlantGrowController plant)
    {
        if (plant.Progress >= Grown)
            Scan(_plants, plant.SceneObject);
    }
}
