using Housecat.Game.Kitchen.Foods;

namespace Housecat.Game.Kitchen.Dishes;

/// <summary>One food that a dish asks for.</summary>
public sealed record DishElement(FoodType FoodType, FoodPart FoodPart, CookState CookState)
{
    public bool Matches(Food food) => (food.FoodType, food.FoodPart, food.CookState) == (FoodType, FoodPart, CookState);
}
