using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Counts a prop that the cat has put down, dropped or thrown into a zone. It stays counted.</summary>
public sealed class TaskMoveToSomeAreaUngrabbedByTag : ZoneTask
{
    internal Type[] _surfacesTypeTags = [];
    internal bool findInactiveSurfaces;

    /// <summary>Whatever lies inside when the task starts needn't be picked up first.</summary>
    internal bool _countsWhatIsInside;

    protected override List<SurfaceMarker> FindProps() =>
        SceneLookups.Tagged<SurfaceMarker>(_surfacesTypeTags, findInactiveSurfaces);

    protected override void ActivateTask()
    {
        FollowPutDowns();
        base.ActivateTask();

        // Not from inside the start of the phase, which is still handing out its tasks.
        if (_countsWhatIsInside)
            After(0, () => Props.ToList().ForEach(CountIfInside));
    }

    protected override void DeactivateTask()
    {
        StopFollowingPutDowns();
        base.DeactivateTask();
    }

    protected override bool CanCount(SurfaceMarker marker) => IsFree(marker);
}
