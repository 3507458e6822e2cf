using Housecat.Engine.Scenes;
using Housecat.Game.Props.Computers.Screens;

namespace Housecat.Game.Props.Computers;

/// <summary>On a key that fits the computer's port.</summary>
public sealed class FlashDrive : Component
{
    public SpecialsContentType SpecialContentType;
}
