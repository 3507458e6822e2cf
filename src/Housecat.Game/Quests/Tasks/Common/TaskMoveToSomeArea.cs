/*
 * A zone-crossing task that counts entries, over the surfaces found by the listed names.
 */
using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Quests.Tasks.Common;

public sealed class TaskMoveToSomeArea() : ZoneCrossingTask(countsEntries: true)
{
    internal string[] _dynamicObjectNames = [];

    protected override List<SurfaceMarker> FindProps() => SceneLookups.Named<SurfaceMarker>(_dynamicObjectNames);
}
