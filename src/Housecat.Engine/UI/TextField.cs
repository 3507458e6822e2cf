using System.Text;
using Housecat.Engine.Input;
using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.UI;

/// <summary>One line that takes what is typed from when it is pressed until something else is.</summary>
public sealed class TextField : Widget
{
    private const float BlinkSeconds = 1;

    public event Action<string>? TextChanged;

    /// <summary>Raised by Enter.</summary>
    public event Action<string>? Submitted;

    /// <summary>Shows the text.</summary>
    public Label? Label { get; init; }

    /// <summary>Shown while there is no text.</summary>
    public Label? Placeholder { get; init; }

    /// <summary>A child of the label, anchored at its left edge.</summary>
    public Image? Caret { get; init; }

    /// <summary>How many characters can be typed.</summary>
    public int MaxLength { get; set; } = 32;

    public string Text
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Label?.Text = value;
            Placeholder?.Enabled = value.Length == 0;
            TextChanged?.Invoke(value);
        }
    } = "";

    public bool IsFocused => Interface.Focused == this && IsUsable;

    public void Focus() => Interface.Focused = this;

    protected override void OnPressed(PointerEvent pointer) => Focus();

    protected override void OnDisable()
    {
        base.OnDisable();
        if (Interface.Focused == this)
            Interface.Focused = null;
    }

    protected override void OnFrame()
    {
        Caret?.Enabled = IsFocused && Time.RealTime % BlinkSeconds < BlinkSeconds / 2;
        if (!IsFocused)
            return;

        ReadKeys();
        if (Label is not null)
            Caret?.Panel.AnchoredPosition = new Vector2(MathF.Min(Label.Measure().X, Label.Panel.Size.X), 0);
    }

    private void ReadKeys()
    {
        if (Input.WasTyped(Key.Backspace) && Text.Length > 0)
            Text = Text[..^(Text.Length > 1 && char.IsLowSurrogate(Text[^1]) ? 2 : 1)];

        foreach (var rune in Input.TypedText.EnumerateRunes())
        {
            if (!Rune.IsControl(rune) && Text.Length + rune.Utf16SequenceLength <= MaxLength)
                Text += rune.ToString();
        }

        if (Input.WasPressed(Key.Enter) || Input.WasPressed(Key.KeypadEnter))
            Submitted?.Invoke(Text);
    }
}
