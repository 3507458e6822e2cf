/*
 * Lends particle effects in turn and can take them back.
 */
using Housecat.Engine.Particles;
using Housecat.Game.Household.Pools;

namespace Housecat.Game.Household.Icicles;

public sealed class IcicleHitFxPool : RingPool<ParticleSystem>
{
    internal ParticleSystem[] _fxes;

    protected override ParticleSystem[] Elements => _fxes;

    public ParticleSystem GetFx() => Take();

    /// <summary>
    /// Hides and reparents the effect; the turn order does not change.
    /// </summary>
    public void BackFxToPoolPosition(ParticleSystem effect) => BackChainToPoolPosition(effect);
}
