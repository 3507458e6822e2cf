using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.NailGuns;

/// <summary>Hands out its nails in turn, wherever they are stuck.</summary>
public sealed class NailObjectPool : Component
{
    internal Nail[] _nails = [];

    private int _next;

    public Nail GetNail()
    {
        var nail = _nails[_next];
        _next = (_next + 1) % _nails.Length;
        nail.SceneObject.SetActive(true);
        return nail;
    }
}
