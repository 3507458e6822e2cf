/*
 * Prepare reads the ends and radius from the properties once for each Paint, and CoverAt relies on
 * them for every texel after that.
 */
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>Paints the capsule from the previous position to the present one.</summary>
public sealed class StrokeBrush : Brush
{
    private Vector3 _from,
        _to;
    private float _radius;

    protected override Bounds Prepare()
    {
        _from = GetVector(BrushProperties.PreviousPosition).AsVector3();
        _to = GetVector(BrushProperties.Position).AsVector3();
        _radius = GetFloat(BrushProperties.Size);
        // Bounds takes a full size: from x = 0 to 4 with radius 1, 4 + 2 reaches from -1 to 5.
        return new Bounds((_from + _to) / 2, Vector3.Abs(_to - _from) + new Vector3(_radius * 2));
    }

    protected override float CoverAt(Vector3 point) => Falloff(DistanceToSegment(point, _from, _to), _radius);
}
