/*
 * Hands SnowLogic the particle effect for a bursting ball, drawn from the array killFxes by way of
 * the base pool.
 */
using Housecat.Engine.Particles;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Snow;

public sealed class SnowballFxPool : RingPool<ParticleSystem>
{
    internal ParticleSystem[] killFxes;

    protected override ParticleSystem[] Items => killFxes;

    public ParticleSystem GetSnowBallKillFx() => Take();

    [Uncalled]
    public void BackChainToPoolPosition(ParticleSystem effect) => PutBack(effect);
}
