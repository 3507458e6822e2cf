/*
 * Maps SDL mouse buttons and key scancodes to the engine's controls through two stateless
 * overloads. WindowInput looks up the key or button of an SDL event here and queues an input event
 * only for a result that isn't null, so whatever has no arm is dropped without an error.
 */
using Housecat.Engine.Input;
using SDL;

namespace Housecat.Desktop.Controls;

/// <summary>
/// The engine's names for the window library's keys and buttons. Null for those that it doesn't know.
/// </summary>
internal static class ControlTable
{
    /// <summary>
    /// Side buttons give null, so no press is queued for them. WindowInput may still take the focus
    /// for such a click, since it does that before it asks here.
    /// </summary>
    public static Control? Translate(SDLButton button) =>
        button switch
        {
            SDLButton.SDL_BUTTON_LEFT => MouseButton.Left,
            SDLButton.SDL_BUTTON_RIGHT => MouseButton.Right,
            SDLButton.SDL_BUTTON_MIDDLE => MouseButton.Middle,
            _ => null,
        };

    /// <summary>
    /// Scancodes name a key's place on the keyboard, not the character it types. Each range adds
    /// the key's distance from the start of its SDL range to the engine's first key of that run:
    /// SDL_SCANCODE_C lies 2 after SDL_SCANCODE_A, so it gives Key.A + 2. That holds only while the
    /// engine numbers each run without gaps and in the same order.
    /// </summary>
    public static Control? Translate(SDL_Scancode key) =>
        key switch
        {
            >= SDL_Scancode.SDL_SCANCODE_A and <= SDL_Scancode.SDL_SCANCODE_Z => Key.A
                + (key - SDL_Scancode.SDL_SCANCODE_A),
            // Nought comes after nine on a keyboard.
            SDL_Scancode.SDL_SCANCODE_0 => Key.Digit0,
            >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_9 => Key.Digit1
                + (key - SDL_Scancode.SDL_SCANCODE_1),
            SDL_Scancode.SDL_SCANCODE_KP_0 => Key.Keypad0,
            >= SDL_Scancode.SDL_SCANCODE_KP_1 and <= SDL_Scancode.SDL_SCANCODE_KP_9 => Key.Keypad1
                + (key - SDL_Scancode.SDL_SCANCODE_KP_1),
            >= SDL_Scancode.SDL_SCANCODE_F1 and <= SDL_Scancode.SDL_SCANCODE_F12 => Key.F1
                + (key - SDL_Scancode.SDL_SCANCODE_F1),
            SDL_Scancode.SDL_SCANCODE_BACKSPACE => Key.Backspace,
            SDL_Scancode.SDL_SCANCODE_TAB => Key.Tab,
            SDL_Scancode.SDL_SCANCODE_RETURN => Key.Enter,
            SDL_Scancode.SDL_SCANCODE_ESCAPE => Key.Escape,
            SDL_Scancode.SDL_SCANCODE_SPACE => Key.Space,
            SDL_Scancode.SDL_SCANCODE_COMMA => Key.Comma,
            SDL_Scancode.SDL_SCANCODE_MINUS => Key.Minus,
            SDL_Scancode.SDL_SCANCODE_PERIOD => Key.Period,
            SDL_Scancode.SDL_SCANCODE_DELETE => Key.Delete,
            SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.KeypadEnter,
            SDL_Scancode.SDL_SCANCODE_UP => Key.UpArrow,
            SDL_Scancode.SDL_SCANCODE_DOWN => Key.DownArrow,
            SDL_Scancode.SDL_SCANCODE_RIGHT => Key.RightArrow,
            SDL_Scancode.SDL_SCANCODE_LEFT => Key.LeftArrow,
            SDL_Scancode.SDL_SCANCODE_HOME => Key.Home,
            SDL_Scancode.SDL_SCANCODE_END => Key.End,
            SDL_Scancode.SDL_SCANCODE_LSHIFT => Key.LeftShift,
            SDL_Scancode.SDL_SCANCODE_RSHIFT => Key.RightShift,
            SDL_Scancode.SDL_SCANCODE_LCTRL => Key.LeftControl,
            SDL_Scancode.SDL_SCANCODE_RCTRL => Key.RightControl,
            SDL_Scancode.SDL_SCANCODE_LALT => Key.LeftAlt,
            SDL_Scancode.SDL_SCANCODE_RALT => Key.RightAlt,
            _ => null,
        };
}
