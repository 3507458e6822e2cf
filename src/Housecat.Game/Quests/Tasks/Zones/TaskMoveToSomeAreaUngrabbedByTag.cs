using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Counts a prop that a paw has put down in a zone. It stays counted.</summary>
public sealed class TaskMoveToSomeAreaUngrabbedByTag : ZoneTask
{
    /// <summary>Seconds after the release: long enough to tell a put-down from a change of grip.</summary>
    private const float CheckDelay = 0.15f;

    internal Type[] _surfacesTypeTags = [];
    internal bool findInactiveSurfaces;

    private Routine? checkCor;

    protected override List<SurfaceMarker> FindProps() =>
        SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags, findInactiveSurfaces);

    protected override void ActivateTask()
    {
        foreach (var prop in Props)
        {
            prop.OnSurfaceGrab += CancelCheck;
            prop.OnSurfaceMouthGrab += CancelCheck;
            prop.OnSurfaceRelease += CheckForComplete;
        }

        base.ActivateTask();
    }

    protected override void DeactivateTask()
    {
        checkCor?.Stop();
        foreach (var prop in Props)
        {
            prop.OnSurfaceGrab -= CancelCheck;
            prop.OnSurfaceMouthGrab -= CancelCheck;
            prop.OnSurfaceRelease -= CheckForComplete;
        }

        base.DeactivateTask();
    }

    private void CancelCheck(Component holder, SurfaceMarker marker) => checkCor?.Stop();

    private void CheckForComplete(SurfaceDetector paw, SurfaceMarker marker)
    {
        checkCor?.Stop();
        checkCor = After(CheckDelay, () => CheckInArea(marker));
    }

    private void CheckInArea(SurfaceMarker marker)
    {
        if (!marker.IsGrabbed && !marker.IsMouthGrabbed && marker.TryGet<DistanceCheckAgent>(out var agent))
            Count(marker, agent.Areas.Any(area => MatchAreaType(area.AreaZoneType)));
    }
}
