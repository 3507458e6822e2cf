using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Wants the cat, or a number of props, in or out of certain zones.</summary>
public abstract class ZoneTask : QuestTask
{
    internal AreaZoneType[] _areaTypes = [];
    internal CheckerObjectType _checkerObjectType;

    /// <summary>Shows where a prop belongs while it is carried.</summary>
    internal bool showHologramOnGrab;

    private readonly GrabHolograms _holograms = new();
    private readonly List<SurfaceMarker> _checkedSurfaceMarkers = [];
    private List<SurfaceMarker> _surfaceMarkers = [];

    /// <summary>Counted or not.</summary>
    protected IEnumerable<SurfaceMarker> Props => _surfaceMarkers.Concat(_checkedSurfaceMarkers);

    public bool MatchAreaType(AreaZoneType zone) => _areaTypes.Contains(zone);

    public override void Init()
    {
        base.Init();
        _surfaceMarkers = FindProps();
        _checkedSurfaceMarkers.Clear();
        _holograms.Track(showHologramOnGrab ? _surfaceMarkers : []);
    }

    protected abstract List<SurfaceMarker> FindProps();

    protected override void ActivateTask() => _holograms.Listen();

    protected override void DeactivateTask() => _holograms.StopListening();

    /// <summary>The cat or a prop has done what is wanted, at a zone of this task or at another.</summary>
    protected void Count(SurfaceMarker marker, bool isTargetZone)
    {
        if (_checkerObjectType == CheckerObjectType.Player)
        {
            if (isTargetZone && marker.InteractionObject == InteractionObject.CatWatch)
                Finish();
            return;
        }

        if (isTargetZone && _surfaceMarkers.Remove(marker))
        {
            _checkedSurfaceMarkers.Add(marker);
            Settle(marker.SceneObject);
            ActionSubTaskIncrement();
        }

        if (SubTaskCompletedCount >= SubTaskCount)
            Finish();
    }

    protected void Finish()
    {
        ActionTaskEnd();
        _holograms.DeactivateHolograms();
    }

    protected bool IsInside(SurfaceMarker marker) =>
        marker.TryGet<DistanceCheckAgent>(out var agent) && agent.Areas.Any(area => MatchAreaType(area.AreaZoneType));

    protected void CountBack(SurfaceMarker marker)
    {
        if (!_checkedSurfaceMarkers.Remove(marker))
            return;

        _surfaceMarkers.Add(marker);
        Unsettle(marker.SceneObject);
        ActionSubTaskDecrement();
    }
}
