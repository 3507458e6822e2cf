/*
 * Combines Raylib's queue of presses with its current key state, and remembers between reads which
 * keys it has reported as down, so that each later gets its release.
 */
using Housecat.Engine.Input;
using Raylib_cs;

namespace Housecat.Desktop.Controls;

/// <summary>Turns the window's keyboard state into events.</summary>
internal sealed class KeyboardReader
{
    /// <summary>
    /// Raylib's own codes, since IsKeyDown needs them. Only keys that the engine has a name for get
    /// in.
    /// </summary>
    private readonly List<KeyboardKey> _held = [];

    public void Read(List<InputEvent> events)
    {
        // Presses go first, so a key tapped between two reads gets its Down and its Up in the same
        // read.
        ReadPresses(events);
        ReadReleases(events);
    }

    // The queue of presses also has the keys that are up again by now.
    private void ReadPresses(List<InputEvent> events)
    {
        while ((KeyboardKey)Raylib.GetKeyPressed() is var pressed and not KeyboardKey.Null)
        {
            var key = KeyTable.Translate(pressed);
            if (key == Key.None)
                continue;

            // Held already, yet pressed anew: it came up in between, so that release is reported
            // first.
            if (_held.Contains(pressed))
                events.Add(InputEvent.Up(key));
            else
                _held.Add(pressed);
            events.Add(InputEvent.Down(key));
        }
    }

    private void ReadReleases(List<InputEvent> events)
    {
        // Backwards, so that a removal doesn't shift the keys still to be checked.
        for (var i = _held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown(_held[i]))
                continue;

            events.Add(InputEvent.Up(KeyTable.Translate(_held[i])));
            _held.RemoveAt(i);
        }
    }
}
