/*
 * Lends out the bagels in _bages through the ring pool's Take and accepts them again through
 * PutBack.
 */
using Housecat.Game.Props.Cookers;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Unused.Spare;

public sealed class StoveHotAreaBagesPool : RingPool<BagelUI>
{
    internal BagelUI[] _bages = [];

    protected override BagelUI[] Items => _bages;

    public BagelUI GetBage() => Take();

    public void BackBageToPoolPosition(BagelUI bagel) => PutBack(bagel);
}
