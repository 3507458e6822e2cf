using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Animations;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Mincers;

/// <summary>Marks a body of a strand.</summary>
public sealed class BlenderProductTag : Component, ITag;

/// <summary>The bodies that strands are made of. There must be more than the longest strand has.</summary>
public sealed class BlenderProductsPool : RingPool<BlenderProductTag>
{
    internal BlenderProductTag[] _tags = [];

    protected override BlenderProductTag[] Items => _tags;

    public BlenderProductTag GetChain() => Take();

    public void BackChainToPoolPosition(BlenderProductTag tag) => PutBack(tag);
}

public sealed class ExtruderTubePool : RingPool<ExtrudedTube>
{
    internal ExtrudedTube[] tubes = [];

    protected override ExtrudedTube[] Items => tubes;

    public ExtrudedTube GetTube() => Take();

    [Uncalled]
    public void BackTubeToPoolPosition(ExtrudedTube tube) => PutBack(tube);
}

/// <summary>Smoke for food that is made during play.</summary>
public sealed class CookSmokeFxPool : RingPool<ParticleSystem>
{
    internal ParticleSystem[] smokeFxes = [];

    protected override ParticleSystem[] Items => smokeFxes;

    public ParticleSystem GetFx() => Take();

    public void BackChainToPoolPosition(ParticleSystem effect) => PutBack(effect);
}
