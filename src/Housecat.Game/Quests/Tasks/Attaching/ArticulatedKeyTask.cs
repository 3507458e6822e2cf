/*
 * Passes the attach and detach events of articulated keys to the counting in KeyMovingTask, so a
 * subclass only has to name its keys. The base calls must stay, since they switch the hologram
 * listening on and off.
 */
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Hears articulated keys go in and come out.</summary>
public abstract class ArticulatedKeyTask : KeyMovingTask<ArticulationAttacher>
{
    protected override void ActivateTask()
    {
        _environmentEventCollector.OnArticulationAttacherAttached += CheckAttach;
        _environmentEventCollector.OnArticulationAttacherDeAttached += CheckDetach;
        base.ActivateTask();
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnArticulationAttacherAttached -= CheckAttach;
        _environmentEventCollector.OnArticulationAttacherDeAttached -= CheckDetach;
        base.DeactivateTask();
    }
}
