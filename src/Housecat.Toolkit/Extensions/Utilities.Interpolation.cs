using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    public enum QuaternionAxis
    {
        x,
        y,
        z,
    }

    /// <summary>How far along from a to b the value lies, in 0..1; 0 when they are the same point.</summary>
    public static float InverseLerpVector(Vector3 a, Vector3 b, Vector3 value) => Vector3.InverseLerp(a, b, value);

    /// <summary>
    /// How far round from a to b the value lies, in 0..1. Outside that arc it counts as the nearer end.
    /// </summary>
    public static float InverseLerp(Quaternion a, Quaternion b, Quaternion value)
    {
        var (arc, fromA, fromB) = (Quaternion.Angle(a, b), Quaternion.Angle(a, value), Quaternion.Angle(b, value));
        if (fromA >= arc || fromB >= arc)
            return fromA > fromB ? 1f : 0f;
        return fromA / arc;
    }

    /// <summary>Not a Bezier curve: the blend of the first two points is blended with the third itself.</summary>
    public static Vector3 Lerp3P(Vector3 pointA, Vector3 pointB, Vector3 pointC, float t) =>
        Vector3.LerpClamped(Vector3.LerpClamped(pointA, pointB, t), pointC, t);

    public static Vector3 GetMiddleVector(Vector3 a, Vector3 b) => a + (b - a) * 0.5f;

    public static Vector3 VectorAbs(Vector3 value) => Vector3.Abs(value);

    public static Vector3 CalculateBezier(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) =>
        Spline.Bezier(p0, p1, p2, p3, Scalar.Clamp01(t));

    public static float CatmullRomInternal(float value1, float value2, float value3, float value4, float amount) =>
        CatmullRom(new(value1), new(value2), new(value3), new(value4), amount).X;

    public static Vector3 CatmullRom(Vector3 value1, Vector3 value2, Vector3 value3, Vector3 value4, float amount) =>
        Spline.CatmullRom(value1, value2, value3, value4, amount);

    /// <summary>Swings round the centre, blending the distance from it.</summary>
    public static Vector3 LerpAroundPoint(Vector3 start, Vector3 end, Vector3 center, float t) =>
        center + Vector3.Slerp(start - center, end - center, t);

    /// <summary>Swings round the vertical through the centre, blending the height.</summary>
    public static Vector3 LerpAroundPointXZ(Vector3 start, Vector3 end, Vector3 center, float t)
    {
        // Turned about the vertical explicitly: between opposite points a free swing could pass overhead.
        var (from, to) = ((start - center).ToXZPlane(), (end - center).ToXZPlane());
        var turn = Quaternion.AngleAxis(Vector3.SignedAngle(from, to, Vector3.Up) * Scalar.Clamp01(t), Vector3.Up);
        var direction = turn * (from == Vector3.Zero ? to : from).Normalized;
        return (center + direction * Scalar.Lerp(from.Length(), to.Length(), t)).WithY(Scalar.Lerp(start.Y, end.Y, t));
    }

    /// <summary>The yaw alone; the identity for a rotation that points straight up or down.</summary>
    public static Quaternion GetYAxis(this Quaternion original) =>
        Quaternion.LookRotation((original * Vector3.Forward).ToXZPlane());

    /// <summary>From a to b, leaning on the way towards looking along the direction.</summary>
    public static Quaternion SlerpDirected(Quaternion a, Quaternion b, Vector3 direction, float t) =>
        Quaternion.SlerpClamped(Quaternion.SlerpClamped(a, Quaternion.LookRotation(direction), t), b, t);

    /// <summary>
    /// Limits the size of one component to those of two Euler rotations. The result is not normalised.
    /// </summary>
    public static Quaternion ClampRotation(Quaternion rotation, float min, float max, QuaternionAxis axis)
    {
        var index = (int)axis;
        var (low, high) = (Quaternion.Euler(min, min, min)[index], Quaternion.Euler(max, max, max)[index]);
        var size = MathF.Abs(rotation[index]);
        if (size >= MathF.Abs(high))
            rotation[index] = high;
        else if (size <= MathF.Abs(low))
            rotation[index] = low;
        return rotation;
    }
}
