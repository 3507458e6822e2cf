using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts every step of pouring into a tagged tank that holds enough.</summary>
public sealed class TaskTankFill : ListScanTask
{
    internal Type[] _types = [];
    internal float MinFill = 0.5f;

    protected override Type[] Tags => _types;

    protected override void ActivateTask() => _environmentEventCollector.OnFuelTankFill += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnFuelTankFill -= Check;

    private void Check(FuelTank tank) => Scan(tank.SceneObject, tank.Fuel >= MinFill);
}
