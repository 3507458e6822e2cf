using Housecat.Engine.Maths;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Walking;

/// <summary>
/// Finds where to steer on a path of two or more points, from where a circle round the walker crosses it.
/// </summary>
internal readonly struct PathLookAhead(
    IReadOnlyList<Vector3> points,
    float length,
    float radius,
    float finishDistance,
    float projectionThreshold,
    float height
)
{
    private const float Tangent = 1e-6f;

    /// <summary>Keeps a walker that stands square to the path from dithering between the crossings.</summary>
    private const float AlignmentBias = 0.03f;

    /// <summary>In radii: how near the end a lone crossing behind the walker is passed over.</summary>
    private const float NearEnd = 1.25f;

    /// <summary>Null when there is no direction to take.</summary>
    public Aim? From(Vector3 position)
    {
        var (walker, end) = (position.WithY(height), points[^1]);
        if (length < 2 * radius || Vector3.Distance(walker, end) <= finishDistance)
            return new Aim((end - walker).Normalized, end, null);

        Vector3? far = null;
        Span<Vector3> crossings = stackalloc Vector3[2];
        for (var i = points.Count - 2; i >= 0; i--)
        {
            var projection = Utilities.GetClosestPointOnFiniteLine(position, points[i], points[i + 1]);
            var centre = Vector3.Distance(position, projection) < projectionThreshold ? projection : position;
            foreach (var crossing in crossings[..Cross(points[i], points[i + 1], centre, crossings)])
            {
                // Two segments both report a crossing at the point that they share.
                if (far is { } first && !Vector3.Approximately(first, crossing))
                    return Towards(Choose(i, centre, first, crossing), centre, isSingle: false);
                far = crossing;
            }
        }

        return Towards(far is { } only ? BeyondLoneCrossing(walker, only) : Nearest(position), walker, isSingle: true);
    }

    private static Aim? Towards(Vector3 point, Vector3 from, bool isSingle) =>
        (point - from).Normalized.ToXZPlane() is var direction && direction != Vector3.Zero
            ? new Aim(direction, point, isSingle)
            : null;

    private Vector3 Choose(int segment, Vector3 centre, Vector3 far, Vector3 near)
    {
        if (segment == points.Count - 2)
            return points[^1];

        var along = (points[segment + 1] - points[segment]).Normalized;
        return Behindness(far) > Behindness(near) ? near : far;

        float Behindness(Vector3 point) =>
            MathF.Round(Vector3.Dot(along, (centre - point).Normalized) + AlignmentBias, 2);
    }

    private Vector3 BeyondLoneCrossing(Vector3 walker, Vector3 crossing)
    {
        var end = points[^1];
        var toEnd = end - Utilities.GetClosestPointOnFiniteLine(walker, end, crossing);
        var isBehind = Vector3.Dot(toEnd, crossing - walker) < 0;
        return isBehind && toEnd.Length() <= NearEnd * radius ? end : crossing;
    }

    private Vector3 Nearest(Vector3 position)
    {
        var nearest = points[0];
        for (var i = 0; i < points.Count - 1; i++)
        {
            var projection = Utilities.GetClosestPointOnFiniteLine(position, points[i], points[i + 1]);
            if (Vector3.DistanceSquared(projection, position) < Vector3.DistanceSquared(nearest, position))
                nearest = projection;
        }
        return nearest;
    }

    /// <summary>Writes the crossings, the further one first, and returns their number.</summary>
    private int Cross(Vector3 start, Vector3 end, Vector3 centre, Span<Vector3> crossings)
    {
        var (from, along) = ((start - centre).XZ, (end - start).XZ);
        var (a, b) = (along.LengthSquared(), 2 * Vector2.Dot(from, along));
        var discriminant = b * b - 4 * a * (from.LengthSquared() - radius * radius);
        if (a == 0 || discriminant < -Tangent)
            return 0;

        var spread = discriminant > Tangent ? MathF.Sqrt(discriminant) : 0;
        var count = 0;
        if ((-b + spread) / (2 * a) is var further and >= 0 and <= 1)
            crossings[count++] = Vector3.Lerp(start, end, further);
        if (spread > 0 && (-b - spread) / (2 * a) is var nearer and >= 0 and <= 1)
            crossings[count++] = Vector3.Lerp(start, end, nearer);
        return count;
    }

    /// <param name="IsSingleIntersection">Null when the circle was not needed.</param>
    public readonly record struct Aim(Vector3 Direction, Vector3 Point, bool? IsSingleIntersection);
}
