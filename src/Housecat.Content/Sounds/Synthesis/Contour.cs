/*
 * Keeps a curve of pitch or gain as evenly spaced points and reads it at any progress along
 * straight lines. A lone number becomes a single point, which reads the same everywhere. Reading
 * needs at least one point.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Housecat.Content.Sounds.Synthesis;

/// <summary>A value that glides through evenly spaced points: write <c>440</c> or <c>[400, 700, 500]</c>.</summary>
[CollectionBuilder(typeof(Contour), nameof(Through))]
internal sealed class Contour : IEnumerable<double>
{
    private readonly double[] _points;

    private Contour(double[] points) => _points = points;

    public static implicit operator Contour(double value) => new([value]);

    public static Contour operator *(Contour contour, double factor) => [.. contour.Select(point => point * factor)];

    public static Contour Through(ReadOnlySpan<double> points) => new(points.ToArray());

    /// <param name="progress">From 0 to 1; the ends hold beyond that.</param>
    public double At(double progress)
    {
        var position = Math.Clamp(progress, 0, 1) * (_points.Length - 1);
        var index = (int)position;
        // For [400, 700, 500] at 0.75, position is 1.5 and index 1, which gives 600. At progress 1
        // index is already the last, so Min stops the read past the end.
        return double.Lerp(_points[index], _points[Math.Min(index + 1, _points.Length - 1)], position - index);
    }

    public IEnumerator<double> GetEnumerator() => _points.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
