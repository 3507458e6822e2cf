using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>A place on a mesh, which stays where it is on the cloth or skin however that bends.</summary>
/// <param name="Triangle">The first of its three indices.</param>
/// <param name="ToSecond">The weight of its second corner.</param>
/// <param name="ToThird">The weight of its third corner.</param>
internal readonly record struct SkinPoint(int Triangle, float ToSecond, float ToThird)
{
    public Vector3 On(Mesh mesh, in AttributeView positions)
    {
        var first = positions.Raw<Vector3>(mesh.GetIndex(Triangle));
        return first
            + (positions.Raw<Vector3>(mesh.GetIndex(Triangle + 1)) - first) * ToSecond
            + (positions.Raw<Vector3>(mesh.GetIndex(Triangle + 2)) - first) * ToThird;
    }

    /// <summary>Where the way from one point to another first enters the mesh. A lining doesn't count.</summary>
    public static SkinPoint? Between(Vector3 from, Vector3 to, Mesh mesh, in AttributeView positions)
    {
        var (way, nearest, found) = (to - from, 1f, (SkinPoint?)null);
        var (min, max) = (Vector3.Min(from, to), Vector3.Max(from, to));
        for (var triangle = 0; triangle + 2 < mesh.IndexCount; triangle += 3)
        {
            var a = positions.Raw<Vector3>(mesh.GetIndex(triangle));
            var b = positions.Raw<Vector3>(mesh.GetIndex(triangle + 1));
            var c = positions.Raw<Vector3>(mesh.GetIndex(triangle + 2));
            if (
                !Vector3.LessThanOrEqualAll(Vector3.Min(a, Vector3.Min(b, c)), max)
                || !Vector3.LessThanOrEqualAll(min, Vector3.Max(a, Vector3.Max(b, c)))
            )
                continue;

            var (ab, ac, start) = (b - a, c - a, from - a);
            var (side, up) = (Vector3.Cross(way, ac), Vector3.Cross(start, ab));
            var slant = Vector3.Dot(ab, side);
            var (u, v, along) = (
                Vector3.Dot(start, side) / slant,
                Vector3.Dot(way, up) / slant,
                Vector3.Dot(ac, up) / slant
            );
            if (slant > 0 && u >= 0 && v >= 0 && u + v <= 1 && along >= 0 && along < nearest)
                (nearest, found) = (along, new SkinPoint(triangle, u, v));
        }
        return found;
    }
}
