/*
 * Matched for equality between element and group, so both must carry the same value. The numbers
 * have gaps, such as 4 to 7, and can't serve as array indexes.
 */
namespace Housecat.Game.Batching;

/// <summary>Which of an area's groups an element belongs in.</summary>
public enum BatchGroupMaterial
{
    InteractiveGlance = 0,
    InteractiveMatte = 1,
    InteractiveGlass = 2,
    CatFood = 4,
    Dishes = 7,
    InteractiveGlanceButcher = 101,
    InteractiveMatteButcher = 102,
    DishesButcher = 103,
    Food = 104,
    Puzzles = 105,
    Glass = 106,
    GarageInteractiveGlance = 200,
    GarageInteractiveMatte = 201,
    GarageInteractiveGlass = 202,
    GarageInteractiveMetal = 203,
    StreetDefault = 301,
    StreetTextured = 302,
    StreetPaintings = 303,
}
