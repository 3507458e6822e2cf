using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Butcher;

/// <summary>It is time for the butcher to season his wares again.</summary>
public sealed class ButcherSweetingSensor : ReadinessSensor
{
    [SetByContent]
    internal float sweetingDelay = 30f;
    internal int isReadyToSweeting;

    protected override float Delay => sweetingDelay;

    protected override int Key => isReadyToSweeting;
}
