/*
 * Fills a square from y = 0 upwards with shelves, each filled from x = 0; rectangles are never
 * moved or removed.
 */
namespace Housecat.Engine.UI.Drawing;

/// <summary>Finds room for rectangles in a square, on shelves of similar height.</summary>
internal sealed class ShelfPacker(int size)
{
    private readonly List<(int Y, int Height, int Used)> _shelves = [];
    private int _top;

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        for (var i = 0; i < _shelves.Count; i++)
        {
            var shelf = _shelves[i];
            // A shelf 40 high takes heights 21 to 40, so low rectangles do not waste tall shelves.
            if (height > shelf.Height || height * 2 <= shelf.Height || shelf.Used + width > size)
                continue;

            _shelves[i] = shelf with { Used = shelf.Used + width };
            (x, y) = (shelf.Used, shelf.Y);
            return true;
        }

        (x, y) = (0, _top);
        // A failure changes nothing, so smaller rectangles may still fit.
        if (width > size || _top + height > size)
            return false;

        _shelves.Add((_top, height, width));
        _top += height;
        return true;
    }
}
