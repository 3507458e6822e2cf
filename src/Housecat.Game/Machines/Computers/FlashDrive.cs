using Housecat.Engine.Scenes;
using Housecat.Game.Machines.Computers.Screens;

namespace Housecat.Game.Machines.Computers;

/// <summary>On a key that fits the computer's port.</summary>
public sealed class FlashDrive : Component
{
    public SpecialsContentType SpecialContentType;
}
