using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks.Cars;

/// <summary>Ends when the tyre is full. While a paw holds the tyre, its ghost shows on the pump.</summary>
public sealed class TaskInflateTire : WheelTask
{
    internal Type _tireTag;

    private TireInflator? _pump;

    public override float? Progress => _pump is { IsDestroyed: false } pump ? pump.Pressure : null;

    public override void Init()
    {
        base.Init();
        _pump = Scene.Find<TireInflator>();
        var tyre = Utilities.FindObjectByTag(_tireTag, includeInactive: false);
        Track(
            tyre?.Get<SurfaceMarker>(),
            tyre?.GetAll<AttacherHologram>().FirstOrDefault(ghost => ghost.CanBeActivated)
        );
    }

    protected override void OnInflated()
    {
        _wheelHologram?.CanBeActivated = false;
        ActionTaskEnd();
    }
}
