using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.UI;

namespace Housecat.Content.Hud.Icons;

/// <summary>Makes sprites of sketches on a page of 100 by 100 units.</summary>
public static class Icon
{
    private const float Size = 72;
    private const float OutlineWidth = 3.2f;

    /// <summary>Flat shapes that get an outline all round, like a sticker. Keep 6 units clear of the edges.</summary>
    public static Sprite Sticker(Action<Sketch> draw, float size = Size) =>
        Plain(page => page.Outlined(Palette.Ink, OutlineWidth, draw), size);

    public static Sprite Plain(Action<Sketch> draw, float size = Size) => Sketch.ToSprite(size, size, draw);
}
