namespace Housecat.Toolkit.Painting;

/// <summary>Paints one category of a character's masks.</summary>
public sealed class WorldspacePainter : PointPainter
{
    public PaintableCategory Category { get; set; }

    protected override bool Paints(BasePaintable paintable) => (paintable as ITrackablePaintable)?.Category == Category;
}
