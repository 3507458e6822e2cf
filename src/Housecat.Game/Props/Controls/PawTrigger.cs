using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Controls;

/// <summary>Tells a tool when the paw on it squeezes, and when that lets go.</summary>
internal sealed class PawTrigger(SurfaceMarker tool, Action press, Action? release = null)
{
    /// <summary>A squeeze pushes the tool's button.</summary>
    public PawTrigger(SurfaceMarker tool, SpringButton? button)
        : this(tool, () => button?.SetButtonPress(), () => button?.SetButtonRelease()) { }

    /// <summary>A paw that only touches the tool doesn't work it.</summary>
    public bool NeedsGrab { get; init; }

    /// <summary>A tool that is dropped while squeezed goes on until the next squeeze ends.</summary>
    public bool OutlastsTouch { get; init; }

    public bool IsPressed { get; private set; }

    public void Listen()
    {
        if (NeedsGrab)
        {
            tool.OnSurfaceGrab += ListenTo;
            tool.OnSurfaceRelease += StopListeningTo;
            return;
        }

        tool.OnSurfaceTouch += ListenTo;
        tool.OnSurfaceDeTouch += StopListeningTo;
    }

    public void StopListening()
    {
        tool.OnSurfaceGrab -= ListenTo;
        tool.OnSurfaceRelease -= StopListeningTo;
        tool.OnSurfaceTouch -= ListenTo;
        tool.OnSurfaceDeTouch -= StopListeningTo;
    }

    private void ListenTo(SurfaceDetector paw, SurfaceMarker marker)
    {
        paw.PawStatePoser.OnTriggerPressed += Press;
        paw.PawStatePoser.OnTriggerUnpressed += Release;
    }

    private void StopListeningTo(SurfaceDetector paw, SurfaceMarker marker)
    {
        paw.PawStatePoser.OnTriggerPressed -= Press;
        paw.PawStatePoser.OnTriggerUnpressed -= Release;

        // Dropped while squeezed, it would never hear the release.
        if (!OutlastsTouch && !(NeedsGrab ? marker.IsGrabbed : marker.IsPawTuched))
            Release();
    }

    private void Press()
    {
        IsPressed = true;
        press();
    }

    private void Release()
    {
        IsPressed = false;
        release?.Invoke();
    }
}
