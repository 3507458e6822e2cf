namespace Housecat.Content.Characters.Butcher;

/// <summary>The ids of the places that the butcher walks to.</summary>
public enum ButcherSpot
{
    AtBlock,
    AtCounter,
    AtPicture,
}
