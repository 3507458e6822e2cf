using Housecat.Game.Props.Foods;

namespace Housecat.Game.Props.Dishes;

public enum DishCheckerType
{
    PlateDeep = 0,
    PlateFlat = 1,
    Pan = 2,
    Toast = 3,
    Bowl = 4,
}

/// <summary>A recipe: foods in the order in which they go on a kind of holder.</summary>
public sealed record Dish(string DishName, DishCheckerType DishCheckerType, params DishElement[] DishChain)
{
    public bool IsMadeBy(DishChecker checker, List<Food> foods) =>
        checker.DishCheckerType == DishCheckerType
        && DishChain.Length > 0
        && DishChain.Length == foods.Count
        && DishChain.Zip(foods).All(step => step.First.Matches(step.Second));
}
