using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Pigeons;

/// <summary>The garage pigeon: the only kind whose chases count for a task.</summary>
public sealed class PigeonLogic : Pigeon
{
    protected override Tween EaseFlight(Tween flight) => flight.Eased(Ease.InOutSine);
}
