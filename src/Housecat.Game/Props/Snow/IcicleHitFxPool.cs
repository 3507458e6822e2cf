/*
 * Hands out effects from a fixed array through its ring pool base; the caller places and plays
 * them.
 */
using Housecat.Engine.Particles;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Snow;

public sealed class IcicleHitFxPool : RingPool<ParticleSystem>
{
    internal ParticleSystem[] _fxes;

    protected override ParticleSystem[] Items => _fxes;

    public ParticleSystem GetFx() => Take();

    [Uncalled]
    public void BackFxToPoolPosition(ParticleSystem effect) => PutBack(effect);
}
