/*
 * Lends particle effects in turn: with three, the fourth call returns the first again.
 */
using Housecat.Engine.Particles;
using Housecat.Game.Household.Pools;

namespace Housecat.Game.Household.Snow;

public sealed class SnowballFxPool : RingPool<ParticleSystem>
{
    internal ParticleSystem[] killFxes;

    protected override ParticleSystem[] Elements => killFxes;

    public ParticleSystem GetSnowBallKillFx() => Take();
}
