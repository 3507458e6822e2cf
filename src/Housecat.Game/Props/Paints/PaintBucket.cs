using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Paints;

/// <summary>A box of paint that knows whether its brush's tip is in it.</summary>
public sealed class PaintBucket : Component
{
    public Colour Color;

    /// <summary>Metres, centred on its object.</summary>
    public Vector3 Size;
    public PaintBrush? Brush;

    public bool HasBrushInside =>
        Brush is not null && new Bounds(Transform.Position, Size).Contains(Brush.Tip.Position);
}
