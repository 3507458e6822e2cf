namespace Housecat.Engine.Input;

internal enum InputEventKind
{
    Down,
    Up,
    MouseAt,
    MouseMoved,
    TouchAt,
    TouchEnded,
}

/// <summary>One thing the player did. Positions and movements are in pixels, from the bottom left.</summary>
public readonly struct InputEvent
{
    private InputEvent(InputEventKind kind, int code, Vector2 vector = default) =>
        (Kind, Code, Vector) = (kind, code, vector);

    internal InputEventKind Kind { get; }

    /// <summary>A control's index or a touch's id.</summary>
    internal int Code { get; }

    internal Vector2 Vector { get; }

    public static InputEvent Down(Control control) => new(InputEventKind.Down, control.Index);

    public static InputEvent Up(Control control) => new(InputEventKind.Up, control.Index);

    /// <summary>Where the pointer is. It does not count as movement.</summary>
    public static InputEvent MouseAt(Vector2 position) => new(InputEventKind.MouseAt, 0, position);

    /// <summary>How far the mouse moved, which a captured pointer does not follow.</summary>
    public static InputEvent MouseMoved(Vector2 delta) => new(InputEventKind.MouseMoved, 0, delta);

    /// <summary>A finger came down or moved.</summary>
    public static InputEvent TouchAt(int id, Vector2 position) => new(InputEventKind.TouchAt, id, position);

    public static InputEvent TouchEnded(int id) => new(InputEventKind.TouchEnded, id);
}
