/*
 * Solves for the distance at which a ray enters a solid. Box and Capsule expect the ray in the
 * solid's own space, as Convex.Raycast prepares it, and also give the normal there. Box narrows
 * the ray between pairs of planes, Capsule tries an endless cylinder and then the balls at its
 * ends, and Triangle solves for the weights of the hit point. The out values count only when the
 * result is true.
 */
using Housecat.Engine.Maths;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>
/// Exact entry points of rays into solids at the origin. Directions have length 1; a start inside is a miss.
/// </summary>
internal static class RayTests
{
    private const float Parallel = 1e-12f;

    public static bool Box(Vector3 origin, Vector3 direction, Vector3 extents, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.NegativeInfinity, Vector3.Zero);
        var exit = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            // A ray parallel to these two faces never crosses them, so it either misses outright
            // or this axis sets no limit.
            if (MathF.Abs(direction[axis]) < Parallel)
            {
                if (MathF.Abs(origin[axis]) > extents[axis])
                    return false;
                continue;
            }

            // The face met first looks against the ray. From x = -3 along +X with an extent of 1,
            // side is -1, entry is 2 and exit is 4.
            var side = -MathF.CopySign(1f, direction[axis]);
            var entry = (side * extents[axis] - origin[axis]) / direction[axis];
            exit = MathF.Min(exit, (-side * extents[axis] - origin[axis]) / direction[axis]);
            if (entry > distance)
                (distance, normal) = (entry, Vector3.Zero.WithAxis(axis, side));
        }

        // The ray is in the box from the last entry to the first exit. A negative entry means it
        // started inside or has the box behind it.
        return distance >= 0f && distance <= exit;
    }

    /// <summary>A capsule along Y whose ends are centred <paramref name="reach"/> from the origin.</summary>
    public static bool Capsule(
        Vector3 origin,
        Vector3 direction,
        float reach,
        float radius,
        out float distance,
        out Vector3 normal
    )
    {
        var end = new Vector3(0f, reach, 0f);
        (distance, normal) = (0f, Vector3.Zero);
        // Without this, a start within the tube but outside the end balls could hit one of those
        // from the inside.
        if (Vector3.DistanceSquared(origin, Vector3.Clamp(origin, -end, end)) < radius * radius)
            return false;

        var across = new Vector3(1f, 0f, 1f);
        // Seen along Y, the endless cylinder is a ball in the XZ plane. The shortened direction is
        // left as it is, so the result is still a distance along the full ray.
        distance = EntryIntoBall(origin * across, direction * across, radius);
        // Negated so that NaN also goes on to the ends: a miss gives infinity, and infinity times
        // a level ray's zero Y is NaN.
        if (!(MathF.Abs(origin.Y + direction.Y * distance) <= reach))
            distance = MathF.Min(
                EntryIntoBall(origin - end, direction, radius),
                EntryIntoBall(origin + end, direction, radius)
            );
        if (!float.IsFinite(distance))
            return false;

        var point = origin + direction * distance;
        normal = Vector3.Normalize(point - Vector3.Clamp(point, -end, end));
        return true;
    }

    /// <summary>Only the front face counts.</summary>
    public static bool Triangle(Vector3 origin, Vector3 direction, in Triangle triangle, out float distance)
    {
        // Lets a ray along an edge shared by two triangles hit despite rounding.
        const float EdgeSlack = 1e-5f;
        var (ab, ac, from) = (triangle.B - triangle.A, triangle.C - triangle.A, origin - triangle.A);
        var side = Vector3.Cross(direction, ac);
        var determinant = Vector3.Dot(ab, side);
        distance = 0f;
        // The determinant is the area normal's dot product with the reversed direction, so it is
        // negative from behind and near zero edge-on.
        if (determinant < Parallel)
            return false;

        var up = Vector3.Cross(from, ab);
        var (u, v) = (Vector3.Dot(from, side) / determinant, Vector3.Dot(direction, up) / determinant);
        distance = Vector3.Dot(ac, up) / determinant;
        return u >= -EdgeSlack && v >= -EdgeSlack && u + v <= 1f + EdgeSlack && distance >= 0f;
    }

    /// <summary>
    /// Infinity for a miss. Measured from the closest approach, which stays exact far from a small ball.
    /// </summary>
    private static float EntryIntoBall(Vector3 origin, Vector3 direction, float radius)
    {
        var speedSquared = direction.LengthSquared();
        if (speedSquared < Parallel)
            return float.PositiveInfinity;

        var closest = -Vector3.Dot(origin, direction) / speedSquared;
        var depthSquared = radius * radius - (origin + direction * closest).LengthSquared();
        // The root of a negative number is NaN, which fails the next comparison and so becomes a
        // miss. With radius 1 and a start 5 before the centre, closest is 5 and entry 4.
        var entry = closest - MathF.Sqrt(depthSquared / speedSquared);
        return entry >= 0f ? entry : float.PositiveInfinity;
    }
}
