using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>A numbered place to which an award can send the cat.</summary>
public sealed class TeleportPoint : Component
{
    public int OrdinalNumber;
}
