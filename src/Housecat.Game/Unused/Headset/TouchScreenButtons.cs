/*
 * Gives two buttons distinct types without adding behaviour to UserInterfaceButton.
 */
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Unused.Headset;

public sealed class CloseUniqueInteractUserInterfaceButton : UserInterfaceButton;

public sealed class InteractUniqueUserInterfaceButton : UserInterfaceButton;
