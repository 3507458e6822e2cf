namespace Housecat.Content.Characters.Mechanic;

/// <summary>The ids of the places that the mechanic walks to.</summary>
public enum MechanicSpot
{
    AtCar,
    AtWreck,
    AtPosters,
    AtCrate,
    AtBench,
    AtStool,
}
