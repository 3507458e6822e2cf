/*
 * Counts pouring reports for tagged tanks whose fuel has reached MinFill, and shows the fullest
 * tank's fuel as progress.
 */
using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts every step of pouring into a tagged tank that holds enough.</summary>
public sealed class TaskTankFill : ListScanTask
{
    internal Type[] _types = [];

    [SetByContent]
    internal float MinFill = 0.5f;

    /// <summary>Of the fullest.</summary>
    public override float? Progress
    {
        get
        {
            var most = 0f;
            foreach (var tank in Listed)
                if (!tank.IsDestroyed && tank.TryGet<FuelTank>(out var found))
                    most = MathF.Max(most, found.Fuel);
            // Fuel of 0.25 with MinFill at 0.5 gives 0.5. MinFill is a divisor and must not be
            // zero.
            return most / MinFill;
        }
    }

    protected override Type[] Tags => _types;

    protected override void ActivateTask() => _environmentEventCollector.OnFuelTankFill += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnFuelTankFill -= Check;

    /// <summary>
    /// A tank below MinFill adds nothing, but the scan still runs and can end a task whose count is
    /// already reached.
    /// </summary>
    private void Check(FuelTank tank) => Scan(tank.SceneObject, tank.Fuel >= MinFill);
}
