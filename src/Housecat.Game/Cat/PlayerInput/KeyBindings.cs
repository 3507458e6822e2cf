using Housecat.Engine.Input;

namespace Housecat.Game.Cat.PlayerInput;

/// <summary>Which key and button does what.</summary>
public static class KeyBindings
{
    public static readonly DirectionKeys Walk = new(Key.W, Key.S, Key.A, Key.D);
    public static readonly Control Jump = Key.Space;
    public static readonly Control Swipe = MouseButton.Left;
    public static readonly Control Use = Key.E;
    public static readonly Control Claws = MouseButton.Right;
    public static readonly Control FreePointer = Key.LeftControl;
    public static readonly Control StartOver = Key.F5;

    /// <summary>
    /// Throw (F), drop or leave (Q), the watch (Tab), and what menus and typing need. <see cref="PCInputListener"/>
    /// tells of them by these names.
    /// </summary>
    public static InputActionMap Actions() =>
        new(
            "Player",
            [
                new("F", Key.F),
                new("Quit", Key.Q),
                new("Task", Key.Tab),
                new("Enter", Key.Enter, Key.KeypadEnter),
                new("Escape", Key.Escape),
                new("ArrowUp", Key.UpArrow),
                new("ArrowDown", Key.DownArrow),
                new("ArrowLeft", Key.LeftArrow),
                new("ArrowRight", Key.RightArrow),
                new("Comma", Key.Comma),
                new("Backspace", Key.Backspace),
                .. Enumerable
                    .Range(0, 10)
                    .Select(digit => new InputAction($"{digit}", Key.Digit0 + digit, Key.Keypad0 + digit)),
            ]
        );
}
