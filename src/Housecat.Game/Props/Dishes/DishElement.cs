using Housecat.Game.Props.Foods;

namespace Housecat.Game.Props.Dishes;

/// <summary>One food that a dish asks for.</summary>
public sealed record DishElement(FoodType FoodType, FoodPart FoodPart, CookState CookState)
{
    public bool Matches(Food food) => (food.FoodType, food.FoodPart, food.CookState) == (FoodType, FoodPart, CookState);
}
