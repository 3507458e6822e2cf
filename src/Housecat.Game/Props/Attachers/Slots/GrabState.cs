using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>
/// Follows how the cat holds one part, and shows the part's ghost until both paw and mouth have let go.
/// </summary>
public sealed class GrabState(SurfaceMarker marker, Hologram hologram)
{
    public Hologram Hologram => hologram;

    public void Listen()
    {
        marker.OnSurfaceGrab += Refresh;
        marker.OnSurfaceRelease += Refresh;
        marker.OnSurfaceMouthGrab += Refresh;
        marker.OnSurfaceMouthRelease += Refresh;
    }

    /// <summary>Leaves the ghost as it is.</summary>
    public void StopListening()
    {
        marker.OnSurfaceGrab -= Refresh;
        marker.OnSurfaceRelease -= Refresh;
        marker.OnSurfaceMouthGrab -= Refresh;
        marker.OnSurfaceMouthRelease -= Refresh;
    }

    private void Refresh(Component holder, SurfaceMarker part)
    {
        if (part.IsGrabbed || part.IsMouthGrabbed)
            hologram.Activate();
        else
            hologram.Deactivate();
    }
}
