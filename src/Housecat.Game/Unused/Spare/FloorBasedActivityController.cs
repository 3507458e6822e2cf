using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Unused.Spare;

/// <summary>Keeps a prop on the upper floor awake while the cat is up there.</summary>
public sealed class FloorBasedActivityController : CatAreaListener
{
    protected override void OnCatEntered(DistanceCheckArea area)
    {
        var prop = Require<ObjectActivityController>();
        if (area.IsGameZone(AreaZoneType.Floor2nd) && !prop.IsActive)
            prop.ActivateObject();
        else if (area.IsGameZone(AreaZoneType.Floor1st) && prop.IsActive)
            prop.DeactivateObject(isFirstRun: false, force: true);
    }
}
