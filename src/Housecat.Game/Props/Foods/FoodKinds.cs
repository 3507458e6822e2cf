/*
 * Sorts food by type, part, cooking and freezing; the numbers are explicit, so reordering members
 * changes no value, and a field left unset reads as None, Full, Raw or Freezing.
 */
namespace Housecat.Game.Props.Foods;

public enum FoodType
{
    None = 0,
    Bread = 1,
    Carrot = 2,
    Cucumber = 3,
    Potato = 4,
    Tomato = 5,
    ChickenLeg = 6,
    Eggplant = 7,
    Chili = 8,
    Sausage = 9,
    Fish = 10,
    CatFood = 11,
    Poop = 12,
    BlueFish = 13,
    Chease = 100,
    Meat = 101,
    Cookie = 102,
    Banana = 103,
    Cake = 300,
}

public enum FoodPart
{
    Full = 0,
    Piece = 1,
    Bone = 2,
}

public enum CookState
{
    Raw = 0,
    Cooked = 1,
    Burned = 2,
}

/// <summary><see cref="Freezing"/> means frozen.</summary>
public enum FreezeState
{
    Freezing = 0,
    Unfreezing = 1,
}
