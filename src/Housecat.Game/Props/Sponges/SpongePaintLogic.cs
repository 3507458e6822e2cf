/*
 * Decides when a sponge wipes and what its tip draws on. Grabbing any marker sets the flag behind
 * IsPainting at once, while a release only schedules a check that asks all markers again. The
 * markers are gathered in OnWake, and the subscriptions last only while the component is enabled.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Paints;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Sponges;

/// <summary>Wipes the first paintable thing at its tip, while a paw holds it and for a moment after.</summary>
public sealed class SpongePaintLogic : PaintingTip
{
    private const float SecondsAfterRelease = 0.2f;

    private SurfaceMarker[] _surfaceMarkers = [];
    private Routine? _releaseCheck;
    private bool _isGrabbed;

    protected override bool IsPainting => _isGrabbed;

    protected override bool Paint(Collider touched)
    {
        // True means that neither the touched object nor a parent of it has a PaintableContainer.
        var container = touched.GetInParent<PaintableContainer>();
        _painter.Draw(container, _tip.Position);
        return container is null;
    }

    protected override void OnWake() => _surfaceMarkers = GetAllInChildren<SurfaceMarker>();

    protected override void OnEnable()
    {
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab += OnGrabbed;
            marker.OnSurfaceRelease += OnReleased;
        }
    }

    protected override void OnDisable()
    {
        // Once unsubscribed it hears of no release, so the flag is cleared here.
        _isGrabbed = false;
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab -= OnGrabbed;
            marker.OnSurfaceRelease -= OnReleased;
        }
    }

    private void OnGrabbed(SurfaceDetector paw, SurfaceMarker marker)
    {
        // Let go at 0 s and caught again at 0.1 s, the check due at 0.2 s is dropped and wiping
        // goes on without a gap.
        _releaseCheck?.Stop();
        _isGrabbed = true;
    }

    private void OnReleased(SurfaceDetector paw, SurfaceMarker marker) =>
        _releaseCheck = After(SecondsAfterRelease, () => _isGrabbed = _surfaceMarkers.Any(part => part.IsGrabbed));
}
