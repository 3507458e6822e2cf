using Housecat.Game.Household.Pools;

namespace Housecat.Game.Household.Pigeons;

public sealed class PigeonPoopPool : RingPool<Poop>
{
    internal Poop[] _poops;

    protected override Poop[] Elements => _poops;

    public Poop GetPoop() => Take();
}
