using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Counts a prop that a paw has put down in a zone. It stays counted.</summary>
public sealed class TaskMoveToSomeAreaUngrabbedByTag : ZoneTask
{
    /// <summary>Seconds after the release: long enough to tell a put-down from a change of grip.</summary>
    private const float CheckDelay = 0.15f;

    internal Type[] _surfacesTypeTags = [];
    internal bool findInactiveSurfaces;

    /// <summary>Whatever lies inside when the task starts needn't be picked up first.</summary>
    internal bool _countsWhatIsInside;

    private Routine? _check;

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

        // Not from inside the start of the phase, which is still handing out its tasks.
        if (_countsWhatIsInside)
            After(0, () => Props.ToList().ForEach(CountIfInside));
    }

    protected override void DeactivateTask()
    {
        _check?.Stop();
        foreach (var prop in Props)
        {
            prop.OnSurfaceGrab -= CancelCheck;
            prop.OnSurfaceMouthGrab -= CancelCheck;
            prop.OnSurfaceRelease -= CheckForComplete;
        }
        base.DeactivateTask();
    }

    private void CancelCheck(Component holder, SurfaceMarker marker) => _check?.Stop();

    private void CheckForComplete(Component holder, SurfaceMarker marker)
    {
        _check?.Stop();
        _check = After(CheckDelay, () => CountIfInside(marker));
    }

    private void CountIfInside(SurfaceMarker marker)
    {
        if (IsListening && marker is { IsDestroyed: false, IsGrabbed: false, IsMouthGrabbed: false })
            Count(marker, IsInside(marker));
    }
}
