/*
 * Supplies the droppings that pigeons shoot, drawn from a preset array.
 */
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Pigeons;

public sealed class PigeonPoopPool : RingPool<Poop>
{
    internal Poop[] _poops;

    protected override Poop[] Items => _poops;

    public Poop GetPoop() => Take();
}
