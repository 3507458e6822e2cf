/*
 * Ends when the car is reported started. The base deals with the carried key, so both overrides
 * must keep calling it.
 */
using Housecat.Game.Machines.Cars;

namespace Housecat.Game.Quests.Tasks.Garage;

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
