using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Props.Computers.Games;

/// <summary>An endless band of tiles of one width: as one leaves on the left, it goes to the far right.</summary>
internal sealed class ScrollingStrip(Transform strip, Panel[] tiles)
{
    private readonly Vector3 _start = strip.LocalPosition;
    private readonly Vector3[] _tileStarts = Array.ConvertAll(tiles, tile => tile.Transform.LocalPosition);
    private float _travelled;
    private int _head;

    /// <summary>The tile that went to the far end last.</summary>
    public Transform Newest { get; private set; } = tiles[0].Transform;

    /// <summary>Returns whether a tile went round.</summary>
    public bool Scroll(float distance)
    {
        strip.LocalPosition -= Vector3.Right * distance;
        var width = tiles[0].Size.X;
        if ((_travelled += distance) < width)
            return false;
        _travelled -= width;
        Newest = tiles[_head].Transform;
        Newest.LocalPosition = Vector3.Right * (Newest.LocalPosition.X + width * tiles.Length);
        _head = (_head + 1) % tiles.Length;
        return true;
    }

    public void Reset()
    {
        (strip.LocalPosition, _travelled, _head, Newest) = (_start, 0f, 0, tiles[0].Transform);
        for (var i = 0; i < tiles.Length; i++)
            tiles[i].Transform.LocalPosition = _tileStarts[i];
    }
}
