using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.NailGuns;

/// <summary>Hands out its nails in turn, wherever they are stuck.</summary>
public sealed class NailObjectPool : RingPool<Nail>
{
    internal Nail[] _nails = [];

    protected override Nail[] Items => _nails;

    public Nail GetNail() => Take();
}
