using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat is playing with certain foods near the actor.</summary>
public sealed class CatTouchingFoodSensor : CatTouchSensor
{
    internal FoodType[] foodTypes = [];
    internal int catTouchingSweetFoodState;

    protected override int Key => catTouchingSweetFoodState;

    protected override bool IsOfInterest(SurfaceMarker prop) =>
        prop.Get<Food>() is { } food && foodTypes.Contains(food.FoodType);
}
