namespace Housecat.Content.Characters.Dog;

/// <summary>The ids of the places that the dog walks to. They keep clear of other characters' ids.</summary>
public enum DogSpot
{
    AtKennel = 100,
    AtLookout,
    AtBone,
    AtBowl,
}
