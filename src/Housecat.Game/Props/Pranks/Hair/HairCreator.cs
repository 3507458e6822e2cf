using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>Gives hair the lengths that it starts with.</summary>
public sealed class HairCreator : Behaviour
{
    internal ImageTexture? _hairMap;
    internal WorldspacePaintable _hairPaintable;

    /// <summary>Multiplies the mask by the map, which may be of any size.</summary>
    public static void InitHair(WorldspacePaintable paintable, ImageTexture hairMap)
    {
        var mask = paintable.PaintTexture;
        for (var y = 0; y < mask.Height; y++)
        for (var x = 0; x < mask.Width; x++)
        {
            var length = hairMap.GetPixel(x * hairMap.Width / mask.Width, y * hairMap.Height / mask.Height);
            mask.SetPixel(x, y, mask.GetPixel(x, y) * length);
        }
        mask.Apply();
    }

    protected override void OnStart()
    {
        if (_hairMap is not null)
            InitHair(_hairPaintable, _hairMap);
    }
}
