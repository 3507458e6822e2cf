/*
 * Init finds the pump and the tagged wheel, and hands the wheel's surface and hologram to the
 * base, which shows the hologram on a grab if ShowsHologram allows it.
 */
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Cars;

/// <summary>Ends when the wheel is on its axle. Its ghost shows there only once the tyre is full.</summary>
public sealed class TaskAttachWheel : WheelTask
{
    internal Type _wheelTag;

    private TireInflator? _pump;

    /// <summary>
    /// False when there is no pump, and at 0.99 as well: only a pressure of exactly 1 matches.
    /// </summary>
    protected override bool ShowsHologram => _pump is { Pressure: 1f };

    public override void Init()
    {
        base.Init();
        _pump = Scene.Find<TireInflator>();
        var wheel = Utilities.FindObjectByTag(_wheelTag, includeInactive: false);
        Track(wheel?.GetInParent<SurfaceMarker>(), wheel?.Get<AttacherHologram>());
    }

    protected override void ActivateTask()
    {
        base.ActivateTask();
        _environmentEventCollector.OnWheelAttached += ActionTaskEnd;
        // The pump may already stand at 1 on activation, so the hologram is enabled here without
        // waiting for the inflation event.
        if (ShowsHologram)
            OnInflated();
    }

    protected override void DeactivateTask()
    {
        base.DeactivateTask();
        _environmentEventCollector.OnWheelAttached -= ActionTaskEnd;
    }

    protected override void OnInflated() => _wheelHologram?.CanBeActivated = true;
}
