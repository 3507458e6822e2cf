using Housecat.Desktop.Windowing;
using Housecat.Engine.Input;
using SDL;

namespace Housecat.Desktop.Controls;

/// <summary>The window's keyboard and mouse, as the engine's input source.</summary>
internal sealed class WindowInput(GameWindow window) : IInputSource
{
    private readonly List<InputEvent> _pending = [];
    private bool _isCaptured;

    /// <summary>Takes in what has happened to the window, and keeps what the player did for the next frame.</summary>
    public void Collect()
    {
        while (window.TryTakeEvent(out var happened))
            Read(happened);
    }

    public void Poll(List<InputEvent> events)
    {
        events.AddRange(_pending);
        _pending.Clear();
    }

    public void SetPointerCaptured(bool isCaptured)
    {
        _isCaptured = isCaptured;
        window.CapturePointer(isCaptured);
    }

    private void Read(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Press(ControlTable.Translate(happened.key.scancode));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Release(ControlTable.Translate(happened.key.scancode));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                // Another window may have had the keyboard, and then gone.
                if (!window.HasFocus)
                    window.TakeFocus();
                Press(ControlTable.Translate(happened.button.Button));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Release(ControlTable.Translate(happened.button.Button));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Move(happened.motion);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // Keys are reported as released by now, but buttons are not: another window will hear of it.
                for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
                    Release(button);
                break;
        }
    }

    private void Press(Control? control)
    {
        if (control is { } pressed)
            _pending.Add(InputEvent.Down(pressed));
    }

    private void Release(Control? control)
    {
        if (control is { } released)
            _pending.Add(InputEvent.Up(released));
    }

    private void Move(in SDL_MouseMotionEvent motion)
    {
        _pending.Add(InputEvent.MouseMoved(new Vector2(motion.xrel, -motion.yrel)));
        if (!_isCaptured)
            _pending.Add(
                InputEvent.MouseAt(
                    new Vector2(0, window.Height) + new Vector2(motion.x, -motion.y) * window.PixelsPerPoint
                )
            );
    }
}
