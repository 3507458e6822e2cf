using Housecat.Game.Props.Paints;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Cars;

/// <summary>Paints whatever its tip touches, for as long as it is awake.</summary>
public sealed class CarBrushLogic : PaintingTip, IActivationHandler
{
    // Props begin awake, and one that is near the cat from the start is never told so.
    private bool _isAwake = true;

    protected override bool IsPainting => _isAwake;

    public void OnActivateObject() => _isAwake = true;

    public void OnDeactivateObject() => _isAwake = false;
}
