/*
 * Works on curves given as corner points and keeps nothing between calls. Lengths and distances
 * along a curve are measured after the transform, so its scale counts. A caller that needs many
 * points carries an index and a length from one call to the next, which lets the curve be walked
 * once. Both closest-point searches share one loop and compare only the corners, not the pieces
 * between them.
 */
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Ropes;

/// <summary>Measures and walks curves made of straight pieces.</summary>
public static class Utilities
{
    public static float GetLengthOfCurve(ReadOnlySpan<Vector3> curve, Matrix4x4? transform = null, bool isLoop = false)
    {
        var (matrix, length) = (transform ?? Matrix4x4.Identity, 0f);
        // A loop takes one more round, where the remainder leads back to the first point: (0,0),
        // (3,0), (3,4) measure 7 open and 12 closed.
        for (var i = 1; i < curve.Length + (isLoop ? 1 : 0); i++)
            length += Vector3.TransformNormal(curve[i % curve.Length] - curve[i - 1], matrix).Length();
        return length;
    }

    /// <summary>Start with an index of 1 and a length of 0, and keep both for the next, further point.</summary>
    public static void GetPointAlongCurve(
        ReadOnlySpan<Vector3> curve,
        Matrix4x4 transform,
        float distance,
        out Vector3 point,
        ref int currentTargetIndex,
        ref float accumulatedLength
    )
    {
        if (curve.Length < 2)
            throw new ArgumentException("A curve has at least two points.", nameof(curve));
        if (currentTargetIndex < 1 || currentTargetIndex >= curve.Length)
            throw new ArgumentOutOfRangeException(nameof(currentTargetIndex));

        while (true)
        {
            // The accumulated length is that of the pieces before this one. On the curve (0,0),
            // (3,0), (3,4), distance 5 passes the first piece, leaving index 2 and length 3, and
            // stops halfway along the second at (3,2). There is no way back, so distances must not
            // fall between calls that share the two values.
            var (from, to) = (
                transform.MultiplyPoint(curve[currentTargetIndex - 1]),
                transform.MultiplyPoint(curve[currentTargetIndex])
            );
            var length = Vector3.Distance(from, to);
            // The last piece is never passed, which keeps the index valid for the next call.
            if (distance <= accumulatedLength + length || currentTargetIndex == curve.Length - 1)
            {
                point = Vector3.Lerp(from, to, Scalar.InverseLerp(0, length, distance - accumulatedLength));
                return;
            }
            accumulatedLength += length;
            currentTargetIndex++;
        }
    }

    public static void GetPointsAlongCurve(
        ReadOnlySpan<Vector3> curve,
        Matrix4x4 transform,
        float spacing,
        Span<Vector3> result
    )
    {
        var (index, length) = (1, 0f);
        for (var i = 0; i < result.Length; i++)
            GetPointAlongCurve(curve, transform, i * spacing, out result[i], ref index, ref length);
    }

    /// <summary>The index is -1 for an empty curve.</summary>
    public static void GetClosestPoint(ReadOnlySpan<Vector3> curve, Vector3 point, out int index, out float distance) =>
        GetClosestToLine(curve, point, Vector3.Zero, out index, out distance, out _);

    /// <summary>Points behind the ray's origin count too.</summary>
    public static void GetClosestPoint(
        ReadOnlySpan<Vector3> curve,
        Ray ray,
        out int index,
        out float distance,
        out float distanceAlongRay
    ) => GetClosestToLine(curve, ray.Origin, ray.Direction.Normalized, out index, out distance, out distanceAlongRay);

    /// <summary>Each end moves by the whole error times the stiffness, so 0.5 meets the distance exactly.</summary>
    public static void KeepAtDistance(ref Vector3 a, ref Vector3 b, float distance, float stiffness)
    {
        // Worked out once, before either end changes. Negative when the ends are too close, which
        // drives them apart. A gap of 3 with distance 2 and stiffness 0.25 becomes 2.5.
        var move = (b - a).Normalized * ((Vector3.Distance(a, b) - distance) * stiffness);
        (a, b) = (a + move, b - move);
    }

    private static void GetClosestToLine(
        ReadOnlySpan<Vector3> curve,
        Vector3 origin,
        Vector3 way,
        out int index,
        out float distance,
        out float along
    )
    {
        (index, distance, along) = (-1, 0, 0);
        for (var i = 0; i < curve.Length; i++)
        {
            // The way must be of unit length or zero. For the way (1,0,0) from the origin, the
            // point (3,4,0) is 3 ahead and 4 aside; with a zero way, ahead is 0 and aside is the
            // plain distance, 5.
            var ahead = Vector3.Dot(curve[i] - origin, way);
            var aside = Vector3.Distance(curve[i], origin + way * ahead);
            // Strictly nearer, so the first of several equal points wins.
            if (index < 0 || aside < distance)
                (index, distance, along) = (i, aside, ahead);
        }
    }
}
