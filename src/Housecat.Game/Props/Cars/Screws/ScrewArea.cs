using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Cars.Screws;

/// <summary>The space round a tool's tip. It hands the tool the screws of its kind that come into it.</summary>
public sealed class ScrewArea : FunctionalArea
{
    internal ScrewDriver _screwDriver;
    internal ScrewType _compatibleScrewType;

    private Screw? _screwInArea;

    protected override FunctionAreaType AreaType => FunctionAreaType.None;

    public override void EnableArea() => IsActive = true;

    public override void DisableArea() => (_screwInArea, IsActive) = (null, false);

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        if (ScrewOf(marker) is { } screw)
            _screwDriver.SetCurrentScrew(_screwInArea = screw);
    }

    // The tip can reach the next screw before it has left the last, and must keep that one.
    protected override void OnObjectLeft(SurfaceMarker marker)
    {
        if (ScrewOf(marker) is not { } screw || (_screwInArea ?? screw) != screw)
            return;
        _screwInArea = IsActive
            ? ObjectsInArea.Select(ScrewOf).LastOrDefault(other => other is not null && other != screw)
            : null;
        _screwDriver.SetCurrentScrew(_screwInArea);
    }

    private Screw? ScrewOf(SurfaceMarker marker) =>
        !marker.IsDestroyed
        && marker.GetInParent<Screw>() is { SceneObject.IsActiveInHierarchy: true } screw
        && screw.ScrewType == _compatibleScrewType
            ? screw
            : null;
}
