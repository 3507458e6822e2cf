namespace Housecat.Toolkit.Painting;

/// <summary>Paints one category of an object's masks.</summary>
public sealed class SimpleWorldspacePainter : PointPainter
{
    public SimplePaintableCategory Category { get; set; }

    protected override bool Paints(BasePaintable paintable) =>
        (paintable as ISimpleTrackablePaintable)?.Category == Category;
}
