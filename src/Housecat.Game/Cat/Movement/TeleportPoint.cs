using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>A numbered place to which an award can send the cat.</summary>
public sealed class TeleportPoint : Component
{
    public int OrdinalNumber;

    /// <summary>
    /// The cat arrives looking straight ahead and stands still a moment: for something the player must see.
    /// </summary>
    public bool SetsView;
}
