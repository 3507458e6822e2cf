/*
 * Swaps its picture to match an interaction type, looking the sprite up in a table and remembering
 * the last type set so that repeats cost nothing.
 */
using Housecat.Engine.UI;

namespace Housecat.Game.Interaction.Buttons;

/// <summary>The interact button, whose icon says what a press would do.</summary>
public sealed class InteractUserInterfaceButton : UserInterfaceButton
{
    internal Image iconImage;
    internal ImageByType[] _imageByTypes = [];

    /// <summary>
    /// Starts as Default, so a first call with Default leaves the image as it was set up.
    /// </summary>
    private InteractImageType _interactImageType;

    public void ChangeUniqueState(InteractImageType type)
    {
        if (type == _interactImageType)
            return;
        // The lookup comes before the type is stored: if it throws, the button still remembers the
        // type it shows.
        iconImage.Sprite = GetIconByType(type);
        _interactImageType = type;
    }

    public Sprite GetIconByType(InteractImageType type) =>
        ImageByType.Find(_imageByTypes, type) ?? throw new InvalidOperationException($"{this} has no {type} icon.");
}
