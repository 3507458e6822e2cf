/*
 * Counts a prop in or out of its zone once it has stayed let go for CheckDelay. FollowPutDowns
 * hooks the props' events: a release starts a timed check, a grab by paw or mouth cancels it, and
 * a check that runs out ends in Count. The checks under way are kept by marker in _checks, so
 * StopFollowingPutDowns has to stop them as well as unhook the events.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

// For tasks that count a prop once the cat has let go of it.
public abstract partial class ZoneTask
{
    /// <summary>Seconds after the release: long enough to tell a put-down from a change of grip.</summary>
    private const float CheckDelay = 0.15f;

    /// <summary>
    /// Holds one check per marker; an entry stays after its check has run, until the next grab,
    /// release or StopFollowingPutDowns.
    /// </summary>
    private readonly Dictionary<SurfaceMarker, Routine> _checks = [];

    protected void FollowPutDowns()
    {
        foreach (var prop in Props)
        {
            prop.OnSurfaceGrab += CancelCheck;
            prop.OnSurfaceMouthGrab += CancelCheck;
            prop.OnSurfaceRelease += CheckForComplete;
        }
    }

    protected void StopFollowingPutDowns()
    {
        foreach (var check in _checks.Values)
            check.Stop();
        _checks.Clear();
        // Props is read afresh and covers both lists, so props counted meanwhile are unhooked too.
        // Call this before Init replaces the lists, or the old props keep their handlers.
        foreach (var prop in Props)
        {
            prop.OnSurfaceGrab -= CancelCheck;
            prop.OnSurfaceMouthGrab -= CancelCheck;
            prop.OnSurfaceRelease -= CheckForComplete;
        }
    }

    /// <summary>
    /// A null marker fails the pattern and so is not free.
    /// </summary>
    protected static bool IsFree(SurfaceMarker marker) =>
        marker is { IsDestroyed: false, IsGrabbed: false, IsMouthGrabbed: false };

    protected void CountIfInside(SurfaceMarker marker)
    {
        // Outside the zone Count still runs, with false: no prop is added, but a task whose number
        // is already reached can finish.
        if (IsListening && CanCount(marker))
            Count(marker, IsInside(marker));
    }

    private void CancelCheck(Component holder, SurfaceMarker marker)
    {
        if (_checks.Remove(marker, out var check))
            check.Stop();
    }

    private void CheckForComplete(Component holder, SurfaceMarker marker)
    {
        // Without this a second release would overwrite the entry, and the earlier check would run
        // on with nothing left to stop it.
        CancelCheck(holder, marker);
        _checks[marker] = After(CheckDelay, () => CountIfInside(marker));
    }
}
