/*
 * Ends when the spoiler is reported sawed off. The base deals with the carried tool, so both
 * overrides must keep calling it.
 */
using Housecat.Game.Machines.Cars;

namespace Housecat.Game.Quests.Tasks.Garage;

public sealed class TaskSawOffSpoiler : CarriedToolTask<SawTag>
{
    protected override void ActivateTask()
    {
        base.ActivateTask();
        _environmentEventCollector.OnSpoilerSawedOff += ActionTaskEnd;
    }

    protected override void DeactivateTask()
    {
        base.DeactivateTask();
        _environmentEventCollector.OnSpoilerSawedOff -= ActionTaskEnd;
    }
}
