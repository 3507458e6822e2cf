using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    private const float RimTolerance = 1e-6f;

    /// <summary>The angle is in radians from the X axis.</summary>
    public static Vector2 FindPointOnCircle(float radius, float angle) =>
        new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;

    /// <summary>For a point that is known to lie on the segment's line.</summary>
    public static bool IsPointOnSegmentXZ(Vector3 point, Vector3 start, Vector3 end)
    {
        var margin = new Vector2(RimTolerance);
        return Vector2.GreaterThanOrEqualAll(point.XZ, Vector2.Min(start.XZ, end.XZ) - margin)
            && Vector2.LessThanOrEqualAll(point.XZ, Vector2.Max(start.XZ, end.XZ) + margin);
    }

    /// <summary>Whether the segment crosses the rim; one that lies wholly inside does not.</summary>
    public static bool IsCircleLineIntersectiongXZ(
        Vector3 segmentStart,
        Vector3 segmentEnd,
        Vector3 circleCenter,
        float radius
    )
    {
        var (discriminant, first, second) = CrossCircle(segmentStart, segmentEnd, circleCenter, radius);
        return discriminant >= 0f
            && (
                IsPointOnSegmentXZ(first, segmentStart, segmentEnd)
                || IsPointOnSegmentXZ(second, segmentStart, segmentEnd)
            );
    }

    /// <summary>
    /// Where the segment meets the rim: its own ends first, as they are, then other points at height 0.
    /// </summary>
    public static List<Vector3> FindCircleLineIntersectionsXZ(
        Vector3 segmentStart,
        Vector3 segmentEnd,
        Vector3 circleCenter,
        float radius
    )
    {
        List<Vector3> points = [];
        AddIf(IsOnRim(segmentStart), segmentStart);
        AddIf(IsOnRim(segmentEnd), segmentEnd);
        var (discriminant, first, second) = CrossCircle(segmentStart, segmentEnd, circleCenter, radius);
        if (discriminant >= -RimTolerance)
        {
            if (discriminant <= RimTolerance)
                first = second = GetMiddleVector(first, second);
            AddIf(IsPointOnSegmentXZ(first, segmentStart, segmentEnd), first);
            AddIf(IsPointOnSegmentXZ(second, segmentStart, segmentEnd), second);
        }
        return points;

        bool IsOnRim(Vector3 point) => Approximately(Vector2.Distance(point.XZ, circleCenter.XZ), radius, RimTolerance);

        void AddIf(bool condition, Vector3 point)
        {
            if (condition && !points.Contains(point))
                points.Add(point);
        }
    }

    /// <summary>
    /// Where the segment's whole line meets the rim, which it does unless the discriminant is negative.
    /// </summary>
    private static (float Discriminant, Vector3 First, Vector3 Second) CrossCircle(
        Vector3 start,
        Vector3 end,
        Vector3 centre,
        float radius
    )
    {
        var (from, along) = ((start - centre).XZ, (end - start).XZ);
        var lengthSquared = along.LengthSquared();
        var cross = Vector2.Cross(from, along);
        var discriminant = radius * radius * lengthSquared - cross * cross;

        // Measured along the segment, so that rounding cannot push a point off one that runs along an axis.
        var nearest = -Vector2.Dot(from, along) / lengthSquared;
        var spread = Scalar.Sign(along.Y) * MathF.Sqrt(MathF.Max(0f, discriminant)) / lengthSquared;
        return (
            discriminant,
            (start.XZ + along * (nearest + spread)).ToXZ(),
            (start.XZ + along * (nearest - spread)).ToXZ()
        );
    }
}
