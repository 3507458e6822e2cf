/*
 * Adds the end condition to the base's saw holograms: the task ends on the sawn-off event, and the
 * spoiler is read only for progress.
 */
using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskSawOffSpoiler : CarriedToolTask<SawTag>
{
    private SpoilerLogic? _spoiler;

    public override float? Progress => _spoiler is { IsDestroyed: false } spoiler ? spoiler.Progress : null;

    public override void Init()
    {
        base.Init();
        _spoiler = Scene.Find<SpoilerLogic>();
    }

    protected override void ActivateTask()
    {
        // The base call starts the hologram listening; without it the saw would show no target.
        base.ActivateTask();
        _environmentEventCollector.OnSpoilerSawedOff += ActionTaskEnd;
    }

    protected override void DeactivateTask()
    {
        base.DeactivateTask();
        _environmentEventCollector.OnSpoilerSawedOff -= ActionTaskEnd;
    }
}
