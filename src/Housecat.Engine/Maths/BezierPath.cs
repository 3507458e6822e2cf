namespace Housecat.Engine.Maths;

/// <summary>A chain of cubic curves, measured so that it can be followed at an even speed.</summary>
public sealed class BezierPath
{
    private const int DefaultResolution = 16;

    private readonly Vector3[] _vertices;
    private readonly float[] _distances;

    /// <param name="controls">An anchor, then two handles and an anchor for each curve.</param>
    /// <param name="resolution">Straight pieces to a curve.</param>
    public BezierPath(IReadOnlyList<Vector3> controls, int resolution = DefaultResolution)
    {
        if (controls.Count % 3 != 1)
            throw new ArgumentException("A path is an anchor and three more points for each curve.", nameof(controls));
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(resolution);
        _vertices = new Vector3[controls.Count / 3 * resolution + 1];
        _distances = new float[_vertices.Length];
        _vertices[0] = controls[0];
        for (var i = 1; i < _vertices.Length; i++)
        {
            var (curve, piece) = Math.DivRem(i - 1, resolution);
            var first = curve * 3;
            _vertices[i] = Spline.Bezier(
                controls[first],
                controls[first + 1],
                controls[first + 2],
                controls[first + 3],
                (piece + 1f) / resolution
            );
            _distances[i] = _distances[i - 1] + Vector3.Distance(_vertices[i - 1], _vertices[i]);
        }
    }

    public float Length => _distances[^1];

    /// <summary>The Catmull-Rom path through the points. A closed one may repeat its first point at the end.</summary>
    public static BezierPath Through(
        IReadOnlyList<Vector3> points,
        bool closed = false,
        int resolution = DefaultResolution
    )
    {
        var count = closed && points.Count > 1 && points[0] == points[^1] ? points.Count - 1 : points.Count;
        List<Vector3> controls = [points[0]];
        for (var i = 0; i < (closed ? count : count - 1); i++)
            controls.AddRange(At(i) + (At(i + 1) - At(i - 1)) / 6f, At(i + 1) - (At(i + 2) - At(i)) / 6f, At(i + 1));
        return new BezierPath(controls, resolution);

        Vector3 At(int index) => points[closed ? (index + count) % count : Math.Clamp(index, 0, count - 1)];
    }

    /// <summary>The point at a fraction of the length, stopping at the ends.</summary>
    public Vector3 PointAt(float fraction)
    {
        if (_vertices.Length == 1)
            return _vertices[0];
        var end = PieceEnd(fraction);
        return Vector3.Lerp(
            _vertices[end - 1],
            _vertices[end],
            Scalar.InverseLerp(_distances[end - 1], _distances[end], fraction * Length)
        );
    }

    public Vector3 DirectionAt(float fraction)
    {
        if (_vertices.Length == 1)
            return Vector3.Zero;
        var end = PieceEnd(fraction);
        return (_vertices[end] - _vertices[end - 1]).Normalized;
    }

    private int PieceEnd(float fraction)
    {
        var found = Array.BinarySearch(_distances, fraction * Length);
        return Math.Clamp(found < 0 ? ~found : found, 1, _vertices.Length - 1);
    }
}
