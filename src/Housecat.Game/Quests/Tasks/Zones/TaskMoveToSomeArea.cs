/*
 * Counts props, looked up by name, as they enter a zone, and takes off those that leave.
 */
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

public sealed class TaskMoveToSomeArea() : ZoneCrossingTask(countsEntries: true)
{
    internal string[] _dynamicObjectNames = [];

    protected override List<SurfaceMarker> FindProps() => SceneLookups.Named<SurfaceMarker>(_dynamicObjectNames);
}
