/*
 * Ties a Drinkable to a liquid flow: the drinkable's event, heard only while this component is
 * enabled, stops the flow and then disables the flow component, which nothing here enables again.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Liquids.Streams;

namespace Housecat.Game.Props.Drinks;

/// <summary>Stops a drink from pouring once it has been drunk.</summary>
public sealed class ProteinCocktailLogic : Component
{
    internal ReallyFreeLiquidFlow _liquidFLow;
    internal Drinkable _drinkable;

    protected override void OnEnable() => _drinkable.OnDrinkableDrunk += RunDry;

    protected override void OnDisable() => _drinkable.OnDrinkableDrunk -= RunDry;

    private void RunDry(Drinkable drinkable)
    {
        _liquidFLow.DisableFlow();
        _liquidFLow.Enabled = false;
    }
}
