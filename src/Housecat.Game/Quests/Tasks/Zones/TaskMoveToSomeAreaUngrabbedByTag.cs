using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Counts a prop that the cat has put down, dropped or thrown into a zone. It stays counted.</summary>
public sealed class TaskMoveToSomeAreaUngrabbedByTag : ZoneTask
{
    /// <summary>Seconds after the release: long enough to tell a put-down from a change of grip.</summary>
    private const float CheckDelay = 0.15f;

    internal Type[] _surfacesTypeTags = [];
    internal bool findInactiveSurfaces;

    /// <summary>Whatever lies inside when the task starts needn't be picked up first.</summary>
    internal bool _countsWhatIsInside;

    private readonly Dictionary<SurfaceMarker, Routine> _checks = [];

    protected override List<SurfaceMarker> FindProps() =>
        SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags, findInactiveSurfaces);

    protected override void ActivateTask()
    {
        foreach (var prop in Props)
        {
            prop.OnSurfaceGrab += CancelCheck;
            prop.OnSurfaceMouthGrab += CancelCheck;
            prop.OnSurfaceRelease += CheckForComplete;
            prop.OnSurfaceMouthRelease += CheckForComplete;
        }

        base.ActivateTask();

        // Not from inside the start of the phase, which is still handing out its tasks.
        if (_countsWhatIsInside)
            After(0, () => Props.ToList().ForEach(CountIfInside));
    }

    protected override void DeactivateTask()
    {
        foreach (var check in _checks.Values)
            check.Stop();
        _checks.Clear();
        foreach (var prop in Props)
        {
            prop.OnSurfaceGrab -= CancelCheck;
            prop.OnSurfaceMouthGrab -= CancelCheck;
            prop.OnSurfaceRelease -= CheckForComplete;
            prop.OnSurfaceMouthRelease -= CheckForComplete;
        }

        base.DeactivateTask();
    }

    private static bool IsFree(SurfaceMarker marker) =>
        marker is { IsDestroyed: false, IsGrabbed: false, IsMouthGrabbed: false };

    private void CancelCheck(Component holder, SurfaceMarker marker)
    {
        if (_checks.Remove(marker, out var check))
            check.Stop();
    }

    private void CheckForComplete(Component holder, SurfaceMarker marker)
    {
        CancelCheck(holder, marker);
        _checks[marker] = StartRoutine(FollowToRest(marker));
    }

    /// <summary>What is thrown or dropped from above gets there a little later.</summary>
    private IEnumerator<Wait> FollowToRest(SurfaceMarker marker)
    {
        yield return Wait.Seconds(CheckDelay);

        while (IsFree(marker) && !IsInside(marker) && Array.Exists(marker.Bodies, static body => !body.IsSleeping))
            yield return Wait.Frame;
        CountIfInside(marker);
    }

    private void CountIfInside(SurfaceMarker marker)
    {
        if (IsListening && IsFree(marker))
            Count(marker, IsInside(marker));
    }
}
