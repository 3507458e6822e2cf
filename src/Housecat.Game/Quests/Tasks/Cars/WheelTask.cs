/*
 * Holds the marker and hologram that a subclass passes to Track, and ties them together while
 * active: a grab shows the hologram, a release hides it. Inflation is passed on to the subclass
 * through OnInflated.
 */
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Cars;

/// <summary>
/// A step of the wheel's repair: it hears of the tyre being full, and shows a ghost while a paw holds the wheel.
/// </summary>
public abstract class WheelTask : QuestTask
{
    private protected AttacherHologram? _wheelHologram;
    private SurfaceMarker? _wheelSurfaceMarker;

    /// <summary>
    /// Read anew at each grab, so a change takes effect the next time the wheel is taken.
    /// </summary>
    protected virtual bool ShowsHologram => true;

    protected abstract void OnInflated();

    /// <summary>
    /// Call it from Init, before activation, because ActivateTask subscribes to the marker stored
    /// here. Either argument may be null, and that part is then skipped.
    /// </summary>
    protected void Track(SurfaceMarker? marker, AttacherHologram? hologram) =>
        (_wheelSurfaceMarker, _wheelHologram) = (marker, hologram);

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnTireInflationCompleted += OnInflated;
        _wheelSurfaceMarker?.OnSurfaceGrab += OnGrabbed;
        _wheelSurfaceMarker?.OnSurfaceRelease += OnReleased;
        _wheelHologram?.Init();
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnTireInflationCompleted -= OnInflated;
        _wheelSurfaceMarker?.OnSurfaceGrab -= OnGrabbed;
        _wheelSurfaceMarker?.OnSurfaceRelease -= OnReleased;
    }

    private void OnGrabbed(SurfaceDetector paw, SurfaceMarker wheel)
    {
        if (ShowsHologram)
            _wheelHologram?.Activate();
    }

    private void OnReleased(SurfaceDetector paw, SurfaceMarker wheel) => _wheelHologram?.Deactivate();
}
