/*
 * Ends when a car dent is reported fixed. Init looks up the scene's CarDentLogic so that
 * activation can switch on its hologram; with none found, the task still listens for the event.
 */
using Housecat.Game.Machines.Dents;

namespace Housecat.Game.Quests.Tasks.Garage;

public sealed class TaskCarDentFix : QuestTask
{
    private CarDentLogic? _carDentLogic;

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
