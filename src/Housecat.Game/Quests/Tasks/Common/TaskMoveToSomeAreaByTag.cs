/*
 * A zone-crossing task that counts entries, over surfaces found by tag, inactive ones included.
 */
using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Quests.Tasks.Common;

public sealed class TaskMoveToSomeAreaByTag() : ZoneCrossingTask(countsEntries: true)
{
    internal Type[] _surfacesTypeTags = [];

    protected override List<SurfaceMarker> FindProps() =>
        SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags, includeInactive: true);
}
