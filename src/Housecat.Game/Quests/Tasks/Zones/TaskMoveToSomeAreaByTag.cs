/*
 * Counts tagged props as they enter a zone; inactive ones are looked up too, so they can count
 * once switched on.
 */
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

public sealed class TaskMoveToSomeAreaByTag() : ZoneCrossingTask(countsEntries: true)
{
    internal Type[] _surfacesTypeTags = [];

    protected override List<SurfaceMarker> FindProps() =>
        SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags, includeInactive: true);
}
