/*
 * Gathers the surface markers of the scene's foods as candidates for the zone-crossing base, which
 * is told to count entries. A marker counts only while it is active and enabled and its object has
 * a Food.
 */
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Wants a number of foods, any at all, in certain zones.</summary>
public sealed class TaskMoveFoodToSomeArea : ZoneCrossingTask
{
    public TaskMoveFoodToSomeArea()
        : base(countsEntries: true) => _checkerObjectType = CheckerObjectType.DynamicObject;

    protected override List<SurfaceMarker> FindProps() => [.. Scene.FindAll<Food>().Select(food => food.SurfaceMarker)];

    protected override bool CanCount(SurfaceMarker marker) =>
        marker.IsActiveAndEnabled && marker.Get<Food>() is not null;
}
