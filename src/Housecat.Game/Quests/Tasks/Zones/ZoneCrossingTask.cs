using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Counts at a zone's edge. A prop that crosses back is taken off the count.</summary>
public abstract class ZoneCrossingTask(bool countsEntries) : ZoneTask
{
    /// <summary>Whatever is inside when the task starts counts as entering, and needn't go out and in again.</summary>
    internal bool _countsWhatIsInside;

    protected override void ActivateTask()
    {
        _distanceCheckSystem.OnAgentInArea += CheckInArea;
        _distanceCheckSystem.OnAgentLeaveArea += CheckLeaveArea;
        base.ActivateTask();

        // Not from inside the start of the phase, which is still handing out its tasks.
        if (_countsWhatIsInside)
            After(0, CountWhatIsInside);
    }

    protected override void DeactivateTask()
    {
        _distanceCheckSystem.OnAgentInArea -= CheckInArea;
        _distanceCheckSystem.OnAgentLeaveArea -= CheckLeaveArea;
        base.DeactivateTask();
    }

    protected virtual bool CanCount(SurfaceMarker marker) => true;

    private void CountWhatIsInside()
    {
        foreach (var agent in Scene.FindAll<DistanceCheckAgent>())
        {
            if (IsListening && agent.Areas.FirstOrDefault(area => MatchAreaType(area.AreaZoneType)) is { } zone)
                CheckInArea(agent, zone);
        }
    }

    private void CheckInArea(DistanceCheckAgent agent, DistanceCheckArea area) => Cross(agent, area, countsEntries);

    private void CheckLeaveArea(DistanceCheckAgent agent, DistanceCheckArea area) => Cross(agent, area, !countsEntries);

    private void Cross(DistanceCheckAgent agent, DistanceCheckArea area, bool isWanted)
    {
        if (!agent.TryGet<SurfaceMarker>(out var marker))
            return;

        if (isWanted && CanCount(marker))
            Count(marker, MatchAreaType(area.AreaZoneType));
        else if (!isWanted && MatchAreaType(area.AreaZoneType))
            CountBack(marker);
    }
}
