/*
 * Flattens a glyph's path into straight pieces once, in the constructor, then answers distance
 * queries one row at a time. MeasureRow first gathers the pieces near the row, and Measure then
 * scans that list for each point. The list is a field reused between rows, so one instance can't
 * measure two rows at once.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Housecat.Engine.Graphics.Text;

/// <summary>A glyph's edge as short straight pieces, with Y up, from which exact distances are measured.</summary>
internal sealed class GlyphOutline
{
    private const int PiecesInCurve = 6;

    private readonly List<(Vector2 From, Vector2 To)> _pieces = [];
    private readonly List<(Vector2 From, Vector2 To)> _nearRow = [];

    public GlyphOutline(SKPath path, float scale)
    {
        // Strokes that overlap would leave edges inside the ink.
        using var merged = path.Simplify();
        // Closing each contour matters because the inside test counts crossings, and a gap would
        // turn it wrong along a row.
        using var iterator = (merged ?? path).CreateIterator(forceClose: true);
        Span<SKPoint> points = stackalloc SKPoint[4];
        Span<Vector2> controls = stackalloc Vector2[4];
        for (var verb = iterator.Next(points); verb != SKPathVerb.Done; verb = iterator.Next(points))
        {
            for (var i = 0; i < points.Length; i++)
                controls[i] = new Vector2(points[i].X, -points[i].Y) * scale;

            if (verb == SKPathVerb.Line)
                _pieces.Add((controls[0], controls[1]));
            else if (verb is SKPathVerb.Quad or SKPathVerb.Conic or SKPathVerb.Cubic)
                AddCurve(controls[..(verb == SKPathVerb.Cubic ? 4 : 3)]);
        }
    }

    /// <summary>
    /// The distances to the edge of points one unit apart, positive inside and no more than the reach.
    /// </summary>
    public void MeasureRow(Vector2 start, float reach, Span<float> distances)
    {
        _nearRow.Clear();
        foreach (var (from, to) in _pieces)
        {
            // A piece wholly beyond the reach above or below can't lower the capped distance, nor
            // can it cross the row, so the inside test loses nothing.
            if (MathF.Min(from.Y, to.Y) < start.Y + reach && MathF.Max(from.Y, to.Y) > start.Y - reach)
                _nearRow.Add((from, to));
        }

        for (var x = 0; x < distances.Length; x++)
            distances[x] = Measure(start + new Vector2(x, 0), reach);
    }

    private static Vector2 PointOn(ReadOnlySpan<Vector2> controls, float t) =>
        controls.Length == 1 ? controls[0] : Vector2.Lerp(PointOn(controls[..^1], t), PointOn(controls[1..], t), t);

    private void AddCurve(ReadOnlySpan<Vector2> controls)
    {
        var from = controls[0];
        for (var i = 1; i <= PiecesInCurve; i++)
        {
            // The last piece ends exactly on the final control point, so rounding leaves no gap
            // before the next one.
            var to = i == PiecesInCurve ? controls[^1] : PointOn(controls, (float)i / PiecesInCurve);
            _pieces.Add((from, to));
            from = to;
        }
    }

    private float Measure(Vector2 point, float reach)
    {
        var nearest = reach * reach;
        var isInside = false;
        foreach (var (from, to) in CollectionsMarshal.AsSpan(_nearRow))
        {
            var (along, offset) = (to - from, point - from);
            // Epsilon keeps a piece of no length from dividing zero by zero; its share becomes 0.
            var share = Math.Clamp(Vector2.Dot(offset, along) / (along.LengthSquared() + float.Epsilon), 0, 1);
            nearest = MathF.Min(nearest, (offset - along * share).LengthSquared());
            // Flips at each piece crossing the row to the right of the point; odd means inside. A
            // level piece fails the first test, so along.Y is never zero in the division. From (4,
            // 0) to (4, 2), point (1, 1) gives -3 < 0 and flips.
            isInside ^= from.Y > point.Y != to.Y > point.Y && offset.X < along.X * offset.Y / along.Y;
        }

        return isInside ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }
}
