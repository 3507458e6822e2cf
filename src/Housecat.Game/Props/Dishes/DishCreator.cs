/*
 * Listens to the food count of each DishChecker found at the start, and on a change has that
 * checker show the first fitting recipe's name or erase it.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Props.Dishes;

/// <summary>Names what is on each plate of the scene by the first recipe that fits.</summary>
public sealed class DishCreator : Behaviour
{
    internal List<Dish> _dishRecipes = [];

    private DishChecker[]? _allDishCheckers;

    public event Action<Dish>? OnDishCreated;

    public void CheckDish(DishChecker checker, List<Food> foods)
    {
        // Order in the list decides: when two recipes fit, the earlier one wins.
        if (_dishRecipes.Find(recipe => recipe.IsMadeBy(checker, foods)) is not { } dish)
        {
            checker.EraseName();
            return;
        }
        checker.ShowName(dish.DishName);
        OnDishCreated?.Invoke(dish);
    }

    protected override void OnStart()
    {
        _allDishCheckers = Scene.FindAll<DishChecker>(includeInactive: true);
        // An enabling before this point found no checkers and subscribed to nothing, so the
        // subscription is made here.
        OnEnable();
    }

    protected override void OnEnable()
    {
        foreach (var checker in _allDishCheckers ?? [])
            checker.OnFoodCountChanged += CheckDish;
    }

    protected override void OnDisable()
    {
        foreach (var checker in _allDishCheckers ?? [])
            checker.OnFoodCountChanged -= CheckDish;
    }
}
