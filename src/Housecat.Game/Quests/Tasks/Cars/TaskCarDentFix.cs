/*
 * Shows the dent's hologram on activation and ends on the collector's dent-fixed event; the dent
 * object itself is used only for the hologram and for progress.
 */
using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskCarDentFix : QuestTask
{
    private CarDentLogic? _carDentLogic;

    /// <summary>
    /// Null, not 0, when no dent was found or it has been destroyed.
    /// </summary>
    public override float? Progress => _carDentLogic is { IsDestroyed: false } dent ? dent.Mended : null;

    public override void Init()
    {
        base.Init();
        _carDentLogic = Scene.Find<CarDentLogic>();
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnCarDentFixed += ActionTaskEnd;
        _carDentLogic?.ActivateHologram();
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnCarDentFixed -= ActionTaskEnd;
}
