using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Leads from the cat's root to its head.</summary>
public sealed class PlayerPartsContainer : Component
{
    internal Transform head;

    public Transform Head => head;
}
