using Housecat.Game.Props.Paints;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Cars.Screws;

/// <summary>
/// The space round a tool's tip. It hands the tool the nearest screw of its kind there, the loose ones first.
/// </summary>
public sealed class ScrewArea : FunctionalArea
{
    internal ScrewDriver _screwDriver;
    internal ScrewType _compatibleScrewType;

    /// <summary>If set, a screw behind something solid is out of reach.</summary>
    internal YieldingTip? _tip;

    private Screw? _screwInArea;

    protected override FunctionAreaType AreaType => FunctionAreaType.None;

    public override void EnableArea() => IsActive = true;

    public override void DisableArea() => (_screwInArea, IsActive) = (null, false);

    protected override void OnFrame()
    {
        if (ObjectsInArea.Count == 0 && _screwInArea is null)
            return;

        var screw = IsActive
            ? ObjectsInArea
                .Select(ScrewOf)
                .OfType<Screw>()
                .Where(screw => _tip?.CanReach(screw.Head) != false)
                .MinBy(screw =>
                    (screw.State == Screw.ScrewState.ScrewedIn, Vector3.Distance(screw.Head, Transform.Position))
                )
            : null;
        if (screw != _screwInArea)
            _screwDriver.SetCurrentScrew(_screwInArea = screw);
    }

    // Screws are not marked as being there.
    protected override void OnObjectEntered(SurfaceMarker marker) { }

    protected override void OnObjectLeft(SurfaceMarker marker) { }

    private Screw? ScrewOf(SurfaceMarker marker) =>
        !marker.IsDestroyed
        && marker.GetInParent<Screw>() is { SceneObject.IsActiveInHierarchy: true } screw
        && screw.ScrewType == _compatibleScrewType
            ? screw
            : null;
}
