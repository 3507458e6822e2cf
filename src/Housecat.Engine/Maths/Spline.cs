namespace Housecat.Engine.Maths;

/// <summary>Points on cubic curves, for t in 0..1.</summary>
public static class Spline
{
    public static Vector3 Bezier(Vector3 start, Vector3 startHandle, Vector3 endHandle, Vector3 end, float t)
    {
        var u = 1f - t;
        return start * (u * u * u) + startHandle * (3f * u * u * t) + endHandle * (3f * u * t * t) + end * (t * t * t);
    }

    /// <summary>Between the middle two of four points.</summary>
    public static Vector3 CatmullRom(Vector3 before, Vector3 start, Vector3 end, Vector3 after, float t) =>
        Bezier(start, start + (end - before) / 6f, end - (after - start) / 6f, end, t);
}
