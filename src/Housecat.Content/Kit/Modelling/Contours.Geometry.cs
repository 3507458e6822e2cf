using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

public static partial class Contours
{
    /// <summary>Degrees. A line that turns more than this at a point has a crease there.</summary>
    private const float CreaseAngle = 62;

    /// <summary>Metres between a curve and a straight step of it that still passes for the curve.</summary>
    private const float LargestBulge = 0.0015f;

    /// <summary>Leaves out points that repeat the one before.</summary>
    internal static Vector2[] ToVectors(ReadOnlySpan<(float X, float Y)> line)
    {
        List<Vector2> points = [];
        foreach (var (x, y) in line)
        {
            if (points.Count == 0 || !Vector2.Approximately(points[^1], new Vector2(x, y)))
                points.Add(new Vector2(x, y));
        }
        return [.. points];
    }

    internal static Vector2[] Anticlockwise(Vector2[] loop)
    {
        loop = Vector2.Approximately(loop[0], loop[^1]) ? loop[..^1] : loop;
        var area = loop.Select((point, i) => Vector2.Cross(point, loop[(i + 1) % loop.Length])).Sum();
        return area < 0 ? [.. loop.Reverse()] : loop;
    }

    /// <summary>
    /// Normals point to the right of the way the line runs. A crease is listed twice, once for each side.
    /// </summary>
    internal static List<(Vector2 Position, Vector2 Normal, float Along)> WithNormals(Vector2[] points, bool isClosed)
    {
        var edges = isClosed ? points.Length : points.Length - 1;
        var length = Enumerable.Range(0, edges).Sum(i => Edge(points, i).Length());
        List<(Vector2, Vector2, float)> line = [];
        var along = 0f;
        for (var i = 0; i <= edges; i++)
        {
            var before = Edge(points, isClosed || i > 0 ? i - 1 : i);
            var after = Edge(points, isClosed || i < edges ? i : i - 1);
            // The longer edge has the greater say, which keeps a flat face flat beside its bevel.
            foreach (var way in Vector2.Angle(before, after) > CreaseAngle ? [before, after] : new[] { before + after })
                line.Add((points[i % points.Length], -way.Normalized.Perpendicular, along / length));
            along += after.Length();
        }
        return line;
    }

    /// <summary>
    /// Adds points where a line bends gently but in long steps, whose corners would show from near. Each such step becomes
    /// the arc that its neighbours lead into.
    /// </summary>
    /// <param name="sharpest">Degrees. Where the line turns more than this, it is meant to have a corner.</param>
    internal static Vector2[] Rounded(Vector2[] points, bool isClosed, float sharpest = CreaseAngle)
    {
        // Half of what a bevel turns by. One of those passes for a curve by its shading alone.
        const float SteepestStep = 0.35f;
        const int MostSteps = 3;
        var edges = isClosed ? points.Length : points.Length - 1;
        List<Vector2> line = [];
        for (var i = 0; i < edges; i++)
        {
            line.Add(points[i]);
            var edge = Edge(points, i);
            var (before, after) = (Turn(WayAt(i) ?? edge, edge), Turn(edge, WayAt(i + 1) ?? edge));
            if (before * after <= 0)
                continue;

            var half = MathF.Abs(before) < MathF.Abs(after) ? before : after;
            var bulge = edge.Length() / 2 * MathF.Tan(MathF.Abs(half) / 2);
            if (bulge < (MathF.Abs(half) > SteepestStep ? 3 * LargestBulge : LargestBulge))
                continue;

            var steps = Math.Clamp((int)MathF.Round(MathF.Sqrt(bulge / LargestBulge) + 0.5f), 2, MostSteps);
            var (way, radius) = (edge.Normalized, edge.Length() / 2 / MathF.Sin(half));
            for (var step = 1; step < steps; step++)
            {
                var (sin, cos) = MathF.SinCos(half * (2f * step / steps - 1));
                line.Add(points[i] + edge / 2 + (way * sin - way.Perpendicular * (cos - MathF.Cos(half))) * radius);
            }
        }
        return isClosed ? [.. line] : [.. line, points[^1]];

        // The longer edge has by far the greater say, so a long wall stays straight between its bevels.
        Vector2? WayAt(int i)
        {
            if (!isClosed && (i == 0 || i == edges))
                return null;
            var (before, after) = (Edge(points, i - 1), Edge(points, i));
            return Vector2.Angle(before, after) > sharpest ? null : before * before.Length() + after * after.Length();
        }

        static float Turn(Vector2 from, Vector2 to) => MathF.Atan2(Vector2.Cross(from, to), Vector2.Dot(from, to));
    }

    internal static Vector2[] Inset(Vector2[] loop, float distance) =>
        [
            .. loop.Select(
                (point, i) =>
                {
                    var before = Edge(loop, i - 1).Normalized.Perpendicular;
                    var after = Edge(loop, i).Normalized.Perpendicular;
                    return point + (before + after) * distance / MathF.Max(1 + Vector2.Dot(before, after), 0.3f);
                }
            ),
        ];

    /// <summary>Clips the ears of an anticlockwise loop.</summary>
    internal static List<(int A, int B, int C)> Triangulate(Vector2[] loop)
    {
        List<(int, int, int)> triangles = [];
        var left = Enumerable.Range(0, loop.Length).ToList();
        while (left.Count >= 3)
        {
            var ear = Enumerable.Range(0, left.Count).FirstOrDefault(i => IsEar(CornerAt(i)));
            triangles.Add(CornerAt(ear));
            left.RemoveAt(ear);
        }
        return triangles;

        (int A, int B, int C) CornerAt(int i) =>
            (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);

        bool IsEar((int A, int B, int C) corner)
        {
            var (a, b, c) = corner;
            return Turn(a, b, c) > 0
                && !left.Exists(p =>
                    p != a && p != b && p != c && Turn(a, b, p) >= 0 && Turn(b, c, p) >= 0 && Turn(c, a, p) >= 0
                );
        }

        float Turn(int a, int b, int c) => Vector2.Cross(loop[b] - loop[a], loop[c] - loop[a]);
    }

    /// <summary>What lies to the right of an upright line, or with side -1 to the left, of a convex loop.</summary>
    internal static Vector2[] Beside(Vector2[] loop, float x, int side)
    {
        List<Vector2> kept = [];
        for (var i = 0; i < loop.Length; i++)
        {
            var (from, to) = (loop[i], loop[(i + 1) % loop.Length]);
            var (before, after) = ((from.X - x) * side, (to.X - x) * side);
            if (before >= 0)
                kept.Add(from);
            if (before * after < 0)
                kept.Add(Vector2.Lerp(from, to, before / (before - after)));
        }
        return [.. kept];
    }

    private static Vector2 Edge(Vector2[] points, int from) =>
        points[(from + 1) % points.Length] - points[(from + points.Length) % points.Length];
}
