namespace Housecat.Game.Interaction.Prompts;

// The buttons that differ only in the kind by which the game addresses them.

public sealed class ThrowUserInterfaceButton : UserInterfaceButton;

public sealed class JoystickUserInterfaceButton : UserInterfaceButton;

public sealed class HitUserInterfaceButton : UserInterfaceButton;

public sealed class JumpUserInterfaceButton : UserInterfaceButton;

public sealed class MenuUserInterfaceButton : UserInterfaceButton;
