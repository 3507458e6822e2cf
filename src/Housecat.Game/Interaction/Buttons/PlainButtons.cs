namespace Housecat.Game.Interaction.Buttons;

// The buttons that differ only in the kind by which the game addresses them.

public sealed class ThrowUserInterfaceButton : UserInterfaceButton;

public sealed class JoystickUserInterfaceButton : UserInterfaceButton;

public sealed class HitUserInterfaceButton : UserInterfaceButton;

public sealed class JumpUserInterfaceButton : UserInterfaceButton;

public sealed class MenuUserInterfaceButton : UserInterfaceButton;

public sealed class CloseUniqueInteractUserInterfaceButton : UserInterfaceButton;

public sealed class InteractUniqueUserInterfaceButton : UserInterfaceButton;
