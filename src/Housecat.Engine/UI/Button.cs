using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.UI;

/// <summary>Raises <see cref="Clicked"/> when a pointer is pressed and released on it.</summary>
public sealed class Button : Widget
{
    private const float PressedScale = 0.96f;

    public event Action? Clicked;

    internal override float DrawnScale => IsPressed ? PressedScale : 1;

    /// <summary>Clicks it as the player would: nothing happens unless it is usable.</summary>
    public void Click()
    {
        if (IsUsable)
            Clicked?.Invoke();
    }

    public void ClearListeners() => Clicked = null;

    protected override void OnReleased(PointerEvent pointer)
    {
        if (pointer.IsClick)
            Click();
    }
}
