/*
 * Compares Raylib's mouse state with what the last read left behind, and reports the differences
 * as events. Movement comes before the buttons in each read. Presses counted in PendingClicks are
 * replayed first, then the polled state settles whether a button ends up or down.
 */
using Housecat.Desktop.Windowing;
using Housecat.Engine.Input;
using Raylib_cs;
using MouseButton = Housecat.Engine.Input.MouseButton;

namespace Housecat.Desktop.Controls;

/// <summary>Turns the window's mouse state into events, and captures the pointer.</summary>
internal sealed class MouseReader(GameWindow window)
{
    private const int ButtonCount = 3;

    /// <summary>
    /// Indexed by the engine's button number, so Left to Middle must lie within 0 to 2.
    /// </summary>
    private readonly bool[] _isHeld = new bool[ButtonCount];
    private bool _isCaptured;
    /// <summary>
    /// In Raylib's coordinates. Null makes the next read record the position without reporting a
    /// movement.
    /// </summary>
    private Vector2? _lastPosition;
    private (int Width, int Height) _lastSize;

    public void SetCaptured(bool isCaptured)
    {
        _isCaptured = isCaptured;
        if (isCaptured)
            Raylib.DisableCursor();
        else
            Raylib.EnableCursor();

        // Either call moves the pointer, which is not the player's doing.
        _lastPosition = null;
    }

    public void Read(List<InputEvent> events, in PendingClicks clicks)
    {
        ReadMovement(events);
        for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
            ReadButton(events, button, clicks.Count(button));
    }

    private void ReadMovement(List<InputEvent> events)
    {
        var fromTopLeft = Raylib.GetMousePosition();
        // Flips the y axis and scales to pixels: with a height of 600 and 2 pixels per point,
        // (100, 50) becomes (200, 500). The movement below is flipped too, but not scaled.
        var position = new Vector2(0, window.Height) + fromTopLeft * new Vector2(1, -1) * window.PixelsPerPoint;

        // A window that changes its size moves the pointer within it, which is not the player's doing either.
        var size = (window.Width, window.Height);
        if (size != _lastSize)
            (_lastSize, _lastPosition) = (size, null);
        if (_lastPosition is { } last && fromTopLeft != last)
            events.Add(InputEvent.MouseMoved(new Vector2(fromTopLeft.X - last.X, last.Y - fromTopLeft.Y)));
        if (!_isCaptured)
            events.Add(InputEvent.MouseAt(position));
        _lastPosition = fromTopLeft;
    }

    private void ReadButton(List<InputEvent> events, MouseButton button, int presses)
    {
        // By reference, so that the changes below reach the array.
        ref var isHeld = ref _isHeld[(int)button];
        for (; presses > 0; presses--)
        {
            if (isHeld)
                events.Add(InputEvent.Up(button));
            events.Add(InputEvent.Down(button));
            isHeld = true;
        }

        // After a quick tap the replay leaves the button held while Raylib has it up, so the Up
        // follows here. With no counted presses, this comparison alone finds the changes. The cast
        // needs both enums to number the buttons alike.
        if (isHeld == Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)button))
            return;

        isHeld = !isHeld;
        events.Add(isHeld ? InputEvent.Down(button) : InputEvent.Up(button));
    }
}
