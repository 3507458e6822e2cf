/*
 * Counts tagged props as they leave a zone, and takes them off again if they come back in.
 * Breakages are listened to as well, on top of the base class's crossing events.
 */
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

public class TaskLeaveSomeArea() : ZoneCrossingTask(countsEntries: false)
{
    internal Type[] _surfacesTypeTags = [];

    protected override List<SurfaceMarker> FindProps() => SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags);

    protected override void ActivateTask()
    {
        base.ActivateTask();
        _environmentEventCollector.OnBreakableBreak += CountBroken;
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnBreakableBreak -= CountBroken;
        base.DeactivateTask();
    }

    /// <summary>What breaks inside is gone from there, but never crosses the edge.</summary>
    private void CountBroken(Breakable broken)
    {
        // A broken thing with no marker, or one outside the zone, is ignored; the rest are counted
        // as if they had left.
        if (broken.TryGet<SurfaceMarker>(out var marker) && IsInside(marker))
            Count(marker, isTargetZone: true);
    }
}

/// <summary>
/// Adds nothing of its own, so a change to the base class changes this task too.
/// </summary>
public sealed class TaskLeaveFromAreaByTag : TaskLeaveSomeArea;
