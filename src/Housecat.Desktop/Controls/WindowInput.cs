using Housecat.Desktop.Windowing;
using Housecat.Engine.Input;

namespace Housecat.Desktop.Controls;

/// <summary>The window's keyboard and mouse, as the engine's input source.</summary>
internal sealed class WindowInput(GameWindow window) : IInputSource
{
    private readonly KeyboardReader _keyboard = new();
    private readonly MouseReader _mouse = new(window);
    private readonly List<InputEvent> _pending = [];

    /// <summary>Polls the window, and keeps what it reports for the next frame.</summary>
    public void Collect()
    {
        var clicks = PendingClicks.Peek();
        window.PollEvents();
        _mouse.Read(_pending, clicks);
        _keyboard.Read(_pending);
    }

    public void Poll(List<InputEvent> events)
    {
        events.AddRange(_pending);
        _pending.Clear();
    }

    public void SetPointerCaptured(bool isCaptured) => _mouse.SetCaptured(isCaptured);
}
