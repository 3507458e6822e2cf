namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat is playing with a prop near the actor.</summary>
public sealed class CatTouchingSomethingSensor : CatTouchSensor
{
    internal int catTouchingSomethingState;

    protected override int Key => catTouchingSomethingState;
}
