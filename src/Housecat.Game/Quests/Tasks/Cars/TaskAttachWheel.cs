using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Cars;

/// <summary>Ends when the wheel is on its axle. Its ghost shows there only once this task has heard of the tyre being full.</summary>
public sealed class TaskAttachWheel : WheelTask
{
    internal Type _wheelTag;

    private bool _isTireInflated;

    protected override bool ShowsHologram => _isTireInflated;

    public override void Init()
    {
        base.Init();
        var wheel = Utilities.FindObjectByTag(_wheelTag, includeInactive: false);
        Track(wheel?.GetInParent<SurfaceMarker>(), wheel?.Get<AttacherHologram>());
    }

    public override void StartOver() => _isTireInflated = false;

    protected override void ActivateTask()
    {
        base.ActivateTask();
        _environmentEventCollector.OnWheelAttached += ActionTaskEnd;
    }

    protected override void DeactivateTask()
    {
        base.DeactivateTask();
        _environmentEventCollector.OnWheelAttached -= ActionTaskEnd;
    }

    protected override void OnInflated()
    {
        _isTireInflated = true;
        _wheelHologram?.CanBeActivated = true;
    }
}
