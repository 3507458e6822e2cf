namespace Housecat.Game.Props.Wardrobe;

/// <summary>Where an item is worn.</summary>
public enum StuffType
{
    Bundles = 0,
    Hats = 1,
    Glasses = 2,
    Fur = 3,
    Watches = 4,
    Claws = 5,
}

/// <summary>Where one copy of an item lives.</summary>
public enum StuffRole
{
    InStore = 0,
    InSharedPlayer = 1,
    InLocalPlayer = 2,
    InTransactionRepo = 3,
}
