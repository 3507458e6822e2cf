/*
 * Maps Raylib's key codes to the engine's keys, by offset for runs such as the letters and one by
 * one for the rest. KeyboardReader asks once when a key goes down and again when it comes up, and
 * relies on the same answer both times.
 */
using Housecat.Engine.Input;
using Raylib_cs;

namespace Housecat.Desktop.Controls;

/// <summary>The engine's name for each of the window library's keys.</summary>
internal static class KeyTable
{
    /// <summary>
    /// Each run needs the engine's keys in Raylib's order without gaps. Digits start at nought
    /// here: KeyboardKey.Five lies 5 after Zero and gives Key.Digit0 + 5. Key.None tells
    /// KeyboardReader to skip the key.
    /// </summary>
    public static Key Translate(KeyboardKey key) =>
        key switch
        {
            >= KeyboardKey.A and <= KeyboardKey.Z => Key.A + (key - KeyboardKey.A),
            >= KeyboardKey.Zero and <= KeyboardKey.Nine => Key.Digit0 + (key - KeyboardKey.Zero),
            >= KeyboardKey.Kp0 and <= KeyboardKey.Kp9 => Key.Keypad0 + (key - KeyboardKey.Kp0),
            >= KeyboardKey.F1 and <= KeyboardKey.F12 => Key.F1 + (key - KeyboardKey.F1),
            KeyboardKey.Backspace => Key.Backspace,
            KeyboardKey.Tab => Key.Tab,
            KeyboardKey.Enter => Key.Enter,
            KeyboardKey.Escape => Key.Escape,
            KeyboardKey.Space => Key.Space,
            KeyboardKey.Comma => Key.Comma,
            KeyboardKey.Minus => Key.Minus,
            KeyboardKey.Period => Key.Period,
            KeyboardKey.Delete => Key.Delete,
            KeyboardKey.KpEnter => Key.KeypadEnter,
            KeyboardKey.Up => Key.UpArrow,
            KeyboardKey.Down => Key.DownArrow,
            KeyboardKey.Right => Key.RightArrow,
            KeyboardKey.Left => Key.LeftArrow,
            KeyboardKey.Home => Key.Home,
            KeyboardKey.End => Key.End,
            KeyboardKey.LeftShift => Key.LeftShift,
            KeyboardKey.RightShift => Key.RightShift,
            KeyboardKey.LeftControl => Key.LeftControl,
            KeyboardKey.RightControl => Key.RightControl,
            KeyboardKey.LeftAlt => Key.LeftAlt,
            KeyboardKey.RightAlt => Key.RightAlt,
            _ => Key.None,
        };
}
