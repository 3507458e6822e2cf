using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

public class TaskLeaveSomeArea() : ZoneCrossingTask(countsEntries: false)
{
    internal Type[] _surfacesTypeTags = [];

    protected override List<SurfaceMarker> FindProps() => SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags);
}

public sealed class TaskLeaveFromAreaByTag : TaskLeaveSomeArea;
