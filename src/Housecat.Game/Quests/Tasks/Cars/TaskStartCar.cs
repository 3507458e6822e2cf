/*
 * Ends on the car-started event, while the base handles the key's holograms; both overrides must
 * call the base to keep those working.
 */
using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskStartCar : CarriedToolTask<CarKeyTag>
{
    protected override void ActivateTask()
    {
        base.ActivateTask();
        _environmentEventCollector.OnCarStarted += ActionTaskEnd;
    }

    protected override void DeactivateTask()
    {
        base.DeactivateTask();
        _environmentEventCollector.OnCarStarted -= ActionTaskEnd;
    }
}
