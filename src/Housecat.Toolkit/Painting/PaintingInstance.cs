using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Toolkit.Painting;

/// <summary>One painter at work on one paintable. The painter owns the brush.</summary>
public sealed class PaintingInstance(Painter painter, BasePaintable paintable, Brush paintMaterial)
{
    public PaintId Id { get; } = new(paintable.Id, painter.Id);

    public Brush PaintMaterial => paintMaterial;

    public BasePaintable Paintable => paintable;
}
