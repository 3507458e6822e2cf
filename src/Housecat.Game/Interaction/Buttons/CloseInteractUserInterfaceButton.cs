using Housecat.Engine.UI;

namespace Housecat.Game.Interaction.Buttons;

/// <summary>The close button: one icon for dropping what is held, another for leaving a close-up.</summary>
public sealed class CloseInteractUserInterfaceButton : UserInterfaceButton
{
    internal Image iconImage;
    internal Sprite defaultIcon;
    internal Sprite uniqueIcon;
}
