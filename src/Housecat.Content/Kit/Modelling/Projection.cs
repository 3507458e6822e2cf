using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>Flattens points onto the face of a box that a normal points through.</summary>
internal static class Projection
{
    /// <summary>0 to 5.</summary>
    public static int FaceOf(Vector3 normal)
    {
        var size = Vector3.Abs(normal);
        var axis =
            size.Y >= size.MaxComponent ? 1
            : size.Z >= size.X ? 2
            : 0;
        return normal[axis] < 0 ? axis + 3 : axis;
    }

    /// <summary>To the right and up, for someone who looks at that face.</summary>
    public static Vector2 Onto(Vector3 normal, Vector3 point) =>
        FaceOf(normal) switch
        {
            0 => new(point.Z, point.Y),
            1 => new(point.X, point.Z),
            2 => new(-point.X, point.Y),
            3 => new(-point.Z, point.Y),
            4 => new(point.X, -point.Z),
            _ => new(point.X, point.Y),
        };
}
