using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.Tasks.Cars;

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
