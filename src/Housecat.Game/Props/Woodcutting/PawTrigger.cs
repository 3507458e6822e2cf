/*
 * Passes a paw's squeeze on to a tool's button. Listen subscribes to touches of the tool; each
 * touching paw then has its trigger events tied to Press and Release until it lets go.
 */
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Woodcutting;

/// <summary>Lets the paw that touches a tool work the tool's button by squeezing.</summary>
/// <param name="choose">Asked at each squeeze.</param>
internal sealed class PawTrigger(SurfaceMarker tool, Func<SpringButton?> choose)
{
    /// <summary>
    /// Kept from the press, so that Release lets go of the same button even if choose would now
    /// return another.
    /// </summary>
    private SpringButton? _button;

    public PawTrigger(SurfaceMarker tool, SpringButton? button)
        : this(tool, () => button) { }

    public bool IsPressed { get; private set; }

    public void Listen()
    {
        tool.OnSurfaceTouch += ListenTo;
        tool.OnSurfaceDeTouch += StopListeningTo;
    }

    public void StopListening()
    {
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
        if (!marker.IsPawTuched)
            Release();
    }

    /// <summary>
    /// A null choice still sets IsPressed; there is just no button to move.
    /// </summary>
    private void Press()
    {
        IsPressed = true;
        _button = choose();
        _button?.SetButtonPress();
    }

    /// <summary>
    /// Also runs when the last paw leaves without squeezing, so it must cope with a null button.
    /// </summary>
    private void Release()
    {
        IsPressed = false;
        _button?.SetButtonRelease();
    }
}
