/*
 * Supplies the delay and the state key to ReadinessSensor; DrinkSideAction resets it when the
 * drink ends, successful or not.
 */
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Mechanic.Senses;

/// <summary>The mechanic is thirsty again.</summary>
public sealed class DrinkSensor : ReadinessSensor, IResetableSensor
{
    [SetByContent]
    internal float _drinkDelay = 30f;
    internal int _readyToDrinkState;

    protected override float Delay => _drinkDelay;
    protected override int Key => _readyToDrinkState;

    [Uncalled]
    public void ForceDrink() => SkipTheWait();
}
