using Housecat.Engine.Scenes;
using Housecat.Game.Props.Mowers;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts every step of pouring into a tagged tank that holds enough.</summary>
public sealed class TaskTankFill : ListScanTask
{
    internal Type[] _types = [];
    internal float MinFill = 0.5f;

    private List<SceneObject> _tanks = [];

    public override void Init()
    {
        base.Init();
        _tanks = Utilities.FindObjectsByTag(_types, includeInactive: true);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnFuelTankFill += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnFuelTankFill -= Check;

    private void Check(FuelTank tank) => Scan(_tanks, tank.SceneObject, tank.Fuel >= MinFill);
}
