/*
 * Shows the sprite that belongs to the current interaction type and skips the table lookup when
 * the type has not changed.
 */
using Housecat.Engine.UI;

namespace Housecat.Game.Interaction.Prompts;

/// <summary>The interact button, whose icon says what a press would do.</summary>
public sealed class InteractUserInterfaceButton : UserInterfaceButton
{
    internal Image iconImage;
    internal ImageByType[] _imageByTypes = [];

    /// <summary>
    /// Begins as Default, so the image must already carry the default icon: setting Default first
    /// assigns nothing.
    /// </summary>
    private InteractImageType interactImageType;

    public void ChangeUniqueState(InteractImageType type)
    {
        if (type == interactImageType)
            return;
        iconImage.Sprite = GetIconByType(type);
        interactImageType = type;
    }

    /// <summary>
    /// A type without a row throws, unlike in the floating prompt, which ignores it.
    /// </summary>
    public Sprite GetIconByType(InteractImageType type) =>
        ImageByType.Find(_imageByTypes, type) ?? throw new InvalidOperationException($"{this} has no {type} icon.");
}
