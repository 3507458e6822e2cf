using Housecat.Engine.Maths;

namespace Housecat.Engine.UI;

/// <summary>Geometry on the XY plane of a transform.</summary>
internal static class FlatSpace
{
    /// <summary>
    /// False when the ray misses the plane or meets it from behind, or the plane is scaled to nothing.
    /// </summary>
    public static bool TryIntersect(in Matrix4x4 toWorld, Ray ray, out Vector2 point, out float distance)
    {
        var right = toWorld.X.AsVector3();
        var up = toWorld.Y.AsVector3();
        var facing = Vector3.Dot(Vector3.Cross(right, up), ray.Direction);
        var offset = ray.Origin - toWorld.Translation;
        point = new Vector2(Volume(offset, up, ray.Direction), Volume(right, offset, ray.Direction)) / facing;
        distance = -Volume(right, up, offset) / facing;
        return facing > 0 && distance >= 0;
    }

    /// <summary>The upright rectangle around a transformed one.</summary>
    public static Rect Enclose(Rect rect, in Matrix4x4 matrix)
    {
        var size = Vector2.Abs(matrix.X.AsVector2() * rect.Width) + Vector2.Abs(matrix.Y.AsVector2() * rect.Height);
        return new Rect(Vector2.Transform(rect.Centre, matrix) - size / 2, size);
    }

    public static Rect Grow(Rect rect, float by) => new(rect.Min - new Vector2(by), rect.Size + new Vector2(2 * by));

    private static float Volume(Vector3 a, Vector3 b, Vector3 c) => Vector3.Dot(Vector3.Cross(a, b), c);
}
