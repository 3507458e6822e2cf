using System.Text;
using Housecat.Engine.Input;
using Raylib_cs;

namespace Housecat.Desktop.Controls;

/// <summary>Turns the window's keyboard state into events.</summary>
internal sealed class KeyboardReader
{
    private readonly List<KeyboardKey> _held = [];

    public void Read(List<InputEvent> events)
    {
        ReadPresses(events);
        ReadText(events);
        ReadHeldKeys(events);
    }

    // The queue of presses also has the keys that are up again by now.
    private void ReadPresses(List<InputEvent> events)
    {
        while ((KeyboardKey)Raylib.GetKeyPressed() is var pressed and not KeyboardKey.Null)
        {
            var key = KeyTable.Translate(pressed);
            if (key == Key.None)
                continue;

            if (_held.Contains(pressed))
                events.Add(InputEvent.Up(key));
            else
                _held.Add(pressed);
            events.Add(InputEvent.Down(key));
        }
    }

    private static void ReadText(List<InputEvent> events)
    {
        Span<char> units = stackalloc char[2];
        while (Raylib.GetCharPressed() is var code and not 0)
            if (Rune.TryCreate(code, out var rune))
                foreach (var unit in units[..rune.EncodeToUtf16(units)])
                    events.Add(InputEvent.Character(unit));
    }

    private void ReadHeldKeys(List<InputEvent> events)
    {
        for (var i = _held.Count - 1; i >= 0; i--)
        {
            var key = KeyTable.Translate(_held[i]);
            if (Raylib.IsKeyPressedRepeat(_held[i]))
                events.Add(InputEvent.Repeat(key));
            if (Raylib.IsKeyDown(_held[i]))
                continue;

            events.Add(InputEvent.Up(key));
            _held.RemoveAt(i);
        }
    }
}
