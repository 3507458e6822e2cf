/*
 * Listens for what the actor eats and activates itself when the food counts as poisonous. Taste
 * finds the food behind the eaten thing, and IsPoisonous judges it by its type and how far it is
 * cooked. Resetting the sensor also clears the poisoned state on the blackboard.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Pranks.Mouths;

namespace Housecat.Game.Characters.People.Recoveries;

/// <summary>The actor has eaten something that disagrees with her.</summary>
public sealed class PoisonedSensor : BaseSensorWithTimeout, IPunishReseter
{
    internal int _wasPoisonedBlackboardState;

    /// <summary>Bad however they are cooked.</summary>
    internal FoodType[] _poisonedFoodTypesAny = [];

    /// <summary>Bad unless cooked, or very nearly.</summary>
    internal FoodType[] _poisonedFoodTypesRaw = [];
    internal bool _poisonedFoodTypesBurnedAll;

    /// <summary>Cooking progress this close to 1 passes as cooked.</summary>
    internal float _approximateRange = 0.2f;

    private ActorMouthOpener _actorMouthOpener;
    private ActorBlackboard _actorBlackboard;

    public void Construct(ActorMouthOpener mouth, ActorBlackboard blackboard) =>
        (_actorMouthOpener, _actorBlackboard) = (mouth, blackboard);

    /// <summary>
    /// Any one of the three rules is enough. Burned food of an unlisted type is bad only when the
    /// flag is set, and food of the raw list is let off if it passes as cooked.
    /// </summary>
    internal bool IsPoisonous(Food food) =>
        _poisonedFoodTypesBurnedAll && food.CookState == CookState.Burned
        || _poisonedFoodTypesAny.Contains(food.FoodType)
        || _poisonedFoodTypesRaw.Contains(food.FoodType) && !PassesAsCooked(food);

    protected override void OnStart() => _actorMouthOpener.OnEat += Taste;

    protected override void OnDestroy() => _actorMouthOpener.OnEat -= Taste;

    protected override void OnResetSensor() => _actorBlackboard.SetValue(_wasPoisonedBlackboardState, false);

    /// <summary>
    /// With the default range of 0.2, progress of 0.85 or 1.1 passes and 0.75 does not, unless the
    /// cook state is already Cooked.
    /// </summary>
    private bool PassesAsCooked(Food food) =>
        food.CookState == CookState.Cooked || MathF.Abs(food.CookDonennes - 1f) < _approximateRange;

    private void Taste(Edible edible)
    {
        // Eaten things without a surface marker or without food on it are ignored.
        if (edible.SurfaceMarker?.Get<Food>() is { } food && IsPoisonous(food))
            ActivateSensor();
    }
}
