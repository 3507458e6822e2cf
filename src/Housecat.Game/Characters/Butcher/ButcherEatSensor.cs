/*
 * Gives the readiness base its delay and its state key; EatingMeat calls ResetSensor when a meal
 * has run its full time.
 */
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Butcher;

/// <summary>The butcher is peckish again.</summary>
public sealed class ButcherEatSensor : ReadinessSensor, IResetableSensor
{
    internal float eatDelay = 30f;
    internal int isReadyToEat;

    protected override float Delay => eatDelay;

    protected override int Key => isReadyToEat;
}
