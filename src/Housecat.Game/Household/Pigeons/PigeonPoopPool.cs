/*
 * Lends Poop objects through the RingPool of Core.Pools, which takes Items, not Elements.
 */
using Housecat.Game.Core.Pools;

namespace Housecat.Game.Household.Pigeons;

public sealed class PigeonPoopPool : RingPool<Poop>
{
    internal Poop[] _poops;

    protected override Poop[] Items => _poops;

    public Poop GetPoop() => Take();
}
