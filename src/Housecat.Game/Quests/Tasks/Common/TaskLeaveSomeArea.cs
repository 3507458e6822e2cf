/*
 * A zone-crossing task told not to count entries, over surfaces found by tag; the subclass changes
 * nothing.
 */
using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Quests.Tasks.Common;

public class TaskLeaveSomeArea() : ZoneCrossingTask(countsEntries: false)
{
    internal Type[] _surfacesTypeTags = [];

    protected override List<SurfaceMarker> FindProps() => SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags);
}

public sealed class TaskLeaveFromAreaByTag : TaskLeaveSomeArea;
