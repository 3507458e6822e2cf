using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Paints;

/// <summary>A box of paint.</summary>
public sealed class PaintBucket : Component
{
    [Uncalled]
    public Colour Color;

    /// <summary>Metres, centred on its object.</summary>
    [Uncalled]
    public Vector3 Size;

    [Uncalled]
    public PaintBrush? Brush;
}
