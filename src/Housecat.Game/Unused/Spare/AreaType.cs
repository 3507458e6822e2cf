namespace Housecat.Game.Unused.Spare;

/// <summary>
/// What an <see cref="Area"/> or an <see cref="AreaTrigger"/> covers. Only a label: presence goes by zone types.
/// </summary>
public enum AreaType
{
    None,
    Kitchen,
    LivingRoom,
    HobbyRoom,
    SecretRoom,
    Hall,
    Dormer,
    Stairs,
    SleepingCot,
    HighestPoint,
    Aquarium,
    Garage,
    Yard,
    Street,
    ButcherShop,
}
