/*
 * Lets the edible be eaten only while the food's state is Cooked, so raw and burnt both refuse.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Foods;

/// <summary>Food that the cat scorns until it is cooked.</summary>
public sealed class CookedTreat : Behaviour
{
    internal Food _food;
    internal Edible _edible;

    protected override void OnEnable()
    {
        // Read afresh on enabling, as changes made while this was disabled weren't heard.
        _edible.IsCanBeEaten = _food.CookState == CookState.Cooked;
        _food.OnCookStateChanged += Judge;
    }

    protected override void OnDisable() => _food.OnCookStateChanged -= Judge;

    private void Judge(FoodType type, FunctionalArea? area, FreezeState freeze, CookState cook) =>
        _edible.IsCanBeEaten = cook == CookState.Cooked;
}
