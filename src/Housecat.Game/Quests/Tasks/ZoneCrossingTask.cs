/*
 * Turns the distance system's enter and leave events into counts. Both handlers meet in Cross,
 * which counts a crossing in the wanted direction and takes back one in the other. The constructor
 * argument sets the direction, and a subclass can refuse a prop through CanCount.
 */
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Quests.Tasks;

/// <summary>Counts at a zone's edge. A prop that crosses back is taken off the count.</summary>
public abstract class ZoneCrossingTask(bool countsEntries) : ZoneTask
{
    protected override void ActivateTask()
    {
        _distanceCheckSystem.OnAgentInArea += CheckInArea;
        _distanceCheckSystem.OnAgentLeaveArea += CheckLeaveArea;
        base.ActivateTask();
    }

    protected override void DeactivateTask()
    {
        _distanceCheckSystem.OnAgentInArea -= CheckInArea;
        _distanceCheckSystem.OnAgentLeaveArea -= CheckLeaveArea;
        base.DeactivateTask();
    }

    protected virtual bool CanCount(SurfaceMarker marker) => true;

    /// <summary>
    /// With countsEntries false, entering is the unwanted direction and takes a prop off, while
    /// leaving counts it.
    /// </summary>
    private void CheckInArea(DistanceCheckAgent agent, DistanceCheckArea area) => Cross(agent, area, countsEntries);

    private void CheckLeaveArea(DistanceCheckAgent agent, DistanceCheckArea area) => Cross(agent, area, !countsEntries);

    private void Cross(DistanceCheckAgent agent, DistanceCheckArea area, bool isWanted)
    {
        if (!agent.TryGet<SurfaceMarker>(out var marker))
            return;

        // A wanted crossing goes to Count even for another zone, with false as its second
        // argument; an unwanted one is ignored unless the zone matches.
        if (isWanted && CanCount(marker))
            Count(marker, MatchAreaType(area.AreaZoneType));
        else if (!isWanted && MatchAreaType(area.AreaZoneType))
            CountBack(marker);
    }
}
