using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Props.Computers.Keyboards;

/// <summary>A field whose last character, unless it is empty, is the cursor.</summary>
public sealed class ScreenTextInput : Component
{
    private const char Cursor = '_';

    public Label Text;

    /// <summary>With the cursor.</summary>
    public int CharCountMax = 8;

    public event Action? OnTextEntered;
    public event Action? OnEnterTextCancelled;

    /// <summary>Without the cursor.</summary>
    public string Typed => Text.Text is "" ? "" : Text.Text[..^1];

    public bool IsFull => Text.Text.Length >= CharCountMax;

    public void RaiseEntered() => OnTextEntered?.Invoke();

    public void RaiseCancelled() => OnEnterTextCancelled?.Invoke();

    public void Clear() => Text.Text = "";

    /// <summary>A hidden cursor is a blank.</summary>
    public void ShowCursor(bool isShown) => Text.Text = Typed + (isShown ? Cursor : ' ');

    public void Add(string character)
    {
        if (Text.Text is "")
            ShowCursor(true);
        if (!IsFull)
            Text.Text = Text.Text.Insert(Text.Text.Length - 1, character);
    }

    public void RemoveLast()
    {
        if (Text.Text.Length > 1)
            Text.Text = Text.Text.Remove(Text.Text.Length - 2, 1);
    }
}
