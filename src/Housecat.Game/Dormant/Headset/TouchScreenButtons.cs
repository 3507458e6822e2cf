/*
 * Gives two buttons types of their own and leaves their behaviour to UserInterfaceButton.
 */
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Dormant.Headset;

public sealed class CloseUniqueInteractUserInterfaceButton : UserInterfaceButton;

public sealed class InteractUniqueUserInterfaceButton : UserInterfaceButton;
