/*
 * Reduces a mesh's vertices to a support map, which tells the point furthest in a direction, and
 * weighs the solid they span. The constructor drops duplicates, takes the bounds and, above the
 * limit, queries the full map to choose fewer points for a second one. Convex builds its own
 * support mapping on Furthest, while MassShape.Of calls Weigh, which wraps this hull in a Convex
 * again to integrate it. After construction, the last weighing is all that changes.
 */
using Housecat.Engine.Maths;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>The convex hull of a mesh's vertices, in the mesh's own space.</summary>
internal sealed class Hull
{
    private const int MostPoints = 200;

    private readonly VertexSupportMap _points;
    private (Vector3 Scale, MassShape Mass)? _lastWeighed;

    public Hull(ReadOnlySpan<Vector3> vertices)
    {
        var points = vertices.ToArray().Distinct().ToArray();
        Bounds = Bounds.Around(points);
        _points = MapOf(points);
        // Outermost reads Bounds and queries the full map through Furthest, so both must be set
        // before this.
        if (points.Length > MostPoints)
            _points = MapOf(points = Outermost());
        Middle = points.Aggregate(Vector3.Add) / points.Length;
    }

    public Bounds Bounds { get; }

    /// <summary>Some point well inside.</summary>
    public Vector3 Middle { get; }

    public Vector3 Furthest(Vector3 direction)
    {
        _points.SupportMap(direction, out var point);
        return point;
    }

    public MassShape Weigh(Vector3 scale)
    {
        if (_lastWeighed is var (lastScale, known) && Vector3.Approximately(lastScale, scale))
            return known;

        var box = Convex.Box(new(Bounds.Centre * scale, Quaternion.Identity), Bounds.Extents * scale);
        // The box is both fallback and yardstick: a tetrahedron filling a sixth of it passes the
        // 1% test below and uses its own figures.
        var mass = MassShape.Of(box);
        var solid = Convex.OfHull(Frame.Identity, this, scale);
        ShapeHelper.CalculateMassInertia(solid, out var inertia, out var centre, out var volume, subdivisions: 3);

        // A flat hull has no volume to speak of, and keeps that of its box.
        if (volume > mass.Volume * 0.01f)
            mass = new(volume, (Vector3)centre * volume, inertia);
        _lastWeighed = (scale, mass);
        return mass;
    }

    private static VertexSupportMap MapOf(Vector3[] points) => new(points.Select(point => (JVector)point));

    /// <summary>
    /// The six extremes, and the furthest point in directions spread evenly over the stretched sphere.
    /// </summary>
    private Vector3[] Outermost()
    {
        var stretch = Vector3.Max(Bounds.Size, new(1e-4f));
        var spread = Enumerable
            .Range(0, MostPoints)
            .Select(i =>
            {
                // Equal steps in height cut a sphere into bands of equal area. They run from 0.995
                // to -0.995 for 200 points, so the ring never shrinks to zero.
                var y = 1f - (i + 0.5f) * 2f / MostPoints;
                var ring = MathF.Sqrt(1f - y * y);
                var (sin, cos) = MathF.SinCos(i * (Scalar.GoldenAngle * Scalar.DegToRad));
                // Dividing by the size gives the normal of the stretched sphere at that point, so
                // a long, thin mesh still gets points along its whole length.
                return new Vector3(ring * cos, y, ring * sin) / stretch;
            });
        Vector3[] axes = [Vector3.Right, Vector3.Left, Vector3.Up, Vector3.Down, Vector3.Forward, Vector3.Back];
        return [.. axes.Concat(spread).Select(Furthest).Distinct()];
    }
}
