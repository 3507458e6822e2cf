using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Quests.Tasks.Cars;

/// <summary>Ends when the tyre is full. While a paw holds the tyre, its ghost shows on the pump.</summary>
public sealed class TaskInflateTire : WheelTask
{
    internal Type _tireTag;

    public override void Init()
    {
        base.Init();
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
