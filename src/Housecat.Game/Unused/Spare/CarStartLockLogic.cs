using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Cars;

namespace Housecat.Game.Unused.Spare;

/// <summary>An ignition that turns its key and starts nothing.</summary>
public sealed class CarStartLockLogic : LockListener<ArticulationAttacher>
{
    internal Transform _keyVisual;

    protected override void OnKeySeated(ArticulationAttacher key) => CarLogic.TurnHome(this, _keyVisual);
}
