namespace Housecat.Game.Characters.Anatomy.Navigation;

/// <summary>The ids of the places in Granny's house.</summary>
public enum HouseLocationPoints
{
    AtTV,
    AtWindow,
    AtShelf,
    AtEntrance,
    AtKitchen,
}

public enum GarageLocationPoints
{
    TEMPORARY_RemoveIt,
}

public enum MeatStoreLocationPoints
{
    TEMPORARY_RemoveIt,
}

public enum StreetLocationPoints
{
    TEMPORARY_RemoveIt,
}
