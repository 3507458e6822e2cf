/*
 * Deals waiting items out to its places and keeps at most one of its buttons down. Places report a
 * successful press through OnButtonPressed, and ChangeEquipedButton then releases the row and
 * presses that one button.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>A row of places, of whose buttons only the worn item's is down.</summary>
public sealed class StuffShelf : Component
{
    private ButtonLinear? _currentEquipedButton;

    public StuffPlace[] StuffPlaces => field ??= GetAllInChildren<StuffPlace>();

    public void ChangeEquipedButton(ButtonLinear pressed)
    {
        // A button that is current but has come up still goes through, to be pressed again.
        if (pressed == _currentEquipedButton && pressed.IsPressed)
            return;
        foreach (var place in StuffPlaces)
            place.Button.SetButtonReleaseWithCompletion();
        // Recorded before the press, so that a repeated call while the button is down ends at the
        // check above.
        _currentEquipedButton = pressed;
        pressed.SetButtonPress();
    }

    /// <summary>Takes as many of the items as it has places for.</summary>
    internal void FillFrom(Queue<Stuff> items)
    {
        foreach (var place in StuffPlaces)
        {
            // Places left over are not emptied here; they rely on an earlier Hide of the category.
            if (!items.TryDequeue(out var item))
                return;
            place.Take(item);
            if (item.IsEquiped)
            {
                _currentEquipedButton = place.Button;
                place.SetButtonPressed(isQuiet: true);
            }
            else
                place.Button.SetButtonRelease();
        }
    }

    protected override void OnEnable()
    {
        foreach (var place in StuffPlaces)
            place.OnButtonPressed += ChangeEquipedButton;
    }

    protected override void OnDisable()
    {
        foreach (var place in StuffPlaces)
            place.OnButtonPressed -= ChangeEquipedButton;
    }
}
