/*
 * Ties a part's hologram to the grab events of its surface marker. Listen subscribes four
 * handlers, which go through Take or LetGo to update a paw flag and a mouth flag. The hologram is
 * switched on by any grab, and off only when a release leaves both flags false.
 */
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Mechanisms.Holograms;

/// <summary>Follows how the cat holds one part, and shows the part's ghost until both paw and mouth have let go.</summary>
public sealed class GrabState(SurfaceMarker marker, Hologram hologram)
{
    private bool isPawGrabbed;
    private bool isMouthGrabbed;

    public Hologram Hologram => hologram;

    /// <summary>
    /// Pair each call with one StopListening, which removes a single subscription per event.
    /// </summary>
    public void Listen()
    {
        marker.OnSurfaceGrab += OnPawGrab;
        marker.OnSurfaceRelease += OnPawRelease;
        marker.OnSurfaceMouthGrab += OnMouthGrab;
        marker.OnSurfaceMouthRelease += OnMouthRelease;
    }

    /// <summary>Leaves the ghost as it is.</summary>
    public void StopListening()
    {
        marker.OnSurfaceGrab -= OnPawGrab;
        marker.OnSurfaceRelease -= OnPawRelease;
        marker.OnSurfaceMouthGrab -= OnMouthGrab;
        marker.OnSurfaceMouthRelease -= OnMouthRelease;
    }

    private void OnPawGrab(SurfaceDetector paw, SurfaceMarker part) => Take(out isPawGrabbed);

    private void OnPawRelease(SurfaceDetector paw, SurfaceMarker part) => LetGo(out isPawGrabbed);

    private void OnMouthGrab(MouthAttach mouth, SurfaceMarker part) => Take(out isMouthGrabbed);

    private void OnMouthRelease(MouthAttach mouth, SurfaceMarker part) => LetGo(out isMouthGrabbed);

    private void Take(out bool hold)
    {
        hold = true;
        hologram.Activate();
    }

    private void LetGo(out bool hold)
    {
        // The out parameter is the caller's field itself, so the check below already sees this
        // release. With paw and mouth both holding, the paw's release leaves isMouthGrabbed true
        // and the ghost stays until the mouth lets go.
        hold = false;
        if (!isPawGrabbed && !isMouthGrabbed)
            hologram.Deactivate();
    }
}
