/*
 * Relays food, drink and kitchen machines to the hub. The wiring is spread over all four groups:
 * machines go with the butcher shop; dishes, hobs, cooking and eating with the house; drinks with
 * the garage; fruit blenders with the outside. Cutting one group therefore silences only its own
 * share. A prop's event reaches listeners only while its group is uncut and the scene is not
 * settling.
 */
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Mincers;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<ExtrudedTube>? OnBlenderTubeCreated;
    public event Action? OnFridgeActivated;
    public event Action<float>? OnFridgeTemperatureUpdated;
    public event Action<FoodConnector>? OnFoodConnectionCreated;
    /// <summary>
    /// The hub hands on the list without copying it, so all listeners get the same instance and a
    /// change made by one is seen by the next.
    /// </summary>
    public event Action<List<Food>>? OnFryingStopped;
    public event Action<DishChecker, List<Food>>? OnFoodCountChanged;

    [Uncalled]
    public event Action<Dish>? OnDishCreated;
    public event Action<Hob>? OnHobOn;
    public event Action<Hob>? OnHobOff;
    /// <summary>
    /// The area can be null, so a listener has to check it before use.
    /// </summary>
    public event Action<FoodType, FunctionalArea?, FreezeState, CookState>? OnFoodCookStateChanged;
    public event Action<FoodType>? OnFoodCut;
    public event Action<Edible>? OnEdibleEaten;
    public event Action<Drinkable>? OnDrinkableDrunk;
    public event Action<FruitBlenderLogic>? OnBlenderFill;

    private void WireFoodMachines(PropWiring wire)
    {
        wire.One<BlenderLogic>(prop => prop.OnTubeCreated += tube => wire.To(OnBlenderTubeCreated)?.Invoke(tube));
        // One search serves both handlers, so activation and temperature come from the same
        // fridge.
        wire.One<FridgeLogic>(prop =>
        {
            prop.OnActivateFridge += () => wire.To(OnFridgeActivated)?.Invoke();
            prop.OnUpdateFridgeTemperature += degrees => wire.To(OnFridgeTemperatureUpdated)?.Invoke(degrees);
        });
        wire.All<FoodConnector>(
            prop => prop.OnConnectionCreated += piece => wire.To(OnFoodConnectionCreated)?.Invoke(piece),
            inactiveToo: true
        );
        wire.One<FryerLogic>(prop => prop.OnStopFryingFood += foods => wire.To(OnFryingStopped)?.Invoke(foods));
    }

    private void WireDishesAndHobs(PropWiring wire)
    {
        // A checker has to be in play when the scene is entered: enabled, and either active or a
        // piece of a Breakable. One that is switched on afterwards is not wired.
        wire.All<DishChecker>(prop =>
            prop.OnFoodCountChanged += (dish, foods) => wire.To(OnFoodCountChanged)?.Invoke(dish, foods)
        );
        wire.One<DishCreator>(prop => prop.OnDishCreated += dish => wire.To(OnDishCreated)?.Invoke(dish));
        wire.All<Hob>(prop =>
        {
            prop.OnHobOn += hob => wire.To(OnHobOn)?.Invoke(hob);
            prop.OnHobOff += hob => wire.To(OnHobOff)?.Invoke(hob);
        });
    }

    private void WireCooking(PropWiring wire)
    {
        // Slices are hidden until their food is cut.
        wire.All<Food>(
            prop =>
            {
                prop.OnCookStateChanged += (type, area, freeze, cook) =>
                    wire.To(OnFoodCookStateChanged)?.Invoke(type, area, freeze, cook);
                prop.OnFoodCut += type => wire.To(OnFoodCut)?.Invoke(type);
            },
            inactiveToo: true
        );
    }

    /// <summary>
    /// Edible is searched for separately from Food, so an object that carries both components gets
    /// both sets of handlers.
    /// </summary>
    private void WireEating(PropWiring wire) =>
        wire.All<Edible>(
            prop => prop.OnEdibleEaten += eaten => wire.To(OnEdibleEaten)?.Invoke(eaten),
            inactiveToo: true
        );

    /// <summary>
    /// Unlike edibles, drinkables that are hidden on entry are left out, unless they are pieces of
    /// a Breakable.
    /// </summary>
    private void WireDrinks(PropWiring wire) =>
        wire.All<Drinkable>(prop => prop.OnDrinkableDrunk += drink => wire.To(OnDrinkableDrunk)?.Invoke(drink));

    private void WireFruitBlenders(PropWiring wire) =>
        wire.All<FruitBlenderLogic>(
            prop => prop.OnBlenderFill += blender => wire.To(OnBlenderFill)?.Invoke(blender),
            inactiveToo: true
        );
}
