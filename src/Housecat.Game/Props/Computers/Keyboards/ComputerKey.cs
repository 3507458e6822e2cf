using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Computers.Keyboards;

/// <summary>Gives the button on its object a meaning.</summary>
public sealed class ComputerKey : Component
{
    /// <summary>A digit, a comma, or one of <see cref="KeyTexts"/>.</summary>
    public string KeyChar = "";

    public ButtonLinear ButtonLinear => field ??= Require<ButtonLinear>();
}
