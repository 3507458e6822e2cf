using System.Runtime.CompilerServices;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

public static partial class Shapes
{
    /// <summary>A smooth pipe through the points, with rounded ends: handles, stems, cables, tails.</summary>
    /// <param name="steps">
    /// Segments from each point to the next, or more of them if those would show as corners; 1 keeps them straight.
    /// </param>
    [OverloadResolutionPriority(1)]
    public static Shape Tube(
        ReadOnlySpan<(float X, float Y, float Z)> path,
        float radius,
        float? endRadius = null,
        int steps = 3,
        int? sides = null
    ) =>
        Tube(
            Array.ConvertAll(path.ToArray(), point => new Vector3(point.X, point.Y, point.Z)),
            radius,
            endRadius,
            steps,
            sides
        );

    /// <summary>The same, through points that were worked out.</summary>
    public static Shape Tube(Vector3[] path, float radius, float? endRadius = null, int steps = 3, int? sides = null) =>
        Tube(
            path,
            along => Scalar.Lerp(radius, endRadius ?? radius, along),
            steps > 1 ? StepsFor(path, steps, radius) : 1,
            sides
        );

    /// <summary>
    /// A pipe whose radius is given for each share, 0 to 1, of the way along it. It has as many steps as asked for, so
    /// that a face can bend it.
    /// </summary>
    public static Shape Tube(Vector3[] path, Func<float, float> radiusAt, int steps = 3, int? sides = null)
    {
        var rings = RingsAlong(Curved(path, path.Length > 2 ? steps : 1), radiusAt);
        var count = SidesFor(rings.Max(ring => ring.Radius), sides);
        var builder = new ShapeBuilder();
        return builder.Grid(count, rings.Count - 1, Point).ToShape();

        int Point(int side, int row)
        {
            var (centre, frame, radius, lean) = rings[row];
            var (sin, cos) = float.SinCosPi(2f * (side % count) / count);
            var normal = frame * new Vector3(new Vector2(cos, sin) * MathF.Sqrt(1 - lean * lean), lean);
            return builder.Add(centre + normal * radius, normal, new((float)side / count, row / (rings.Count - 1f)));
        }
    }

    /// <summary>A straight bar with rounded ends; a capsule when it is thick.</summary>
    public static Shape Rod(Vector3 from, Vector3 to, float radius, float? endRadius = null, int? sides = null) =>
        Tube([from, to], along => Scalar.Lerp(radius, endRadius ?? radius, along), sides: sides);

    private static int StepsFor(Vector3[] path, int asked, float radius)
    {
        const float MostTimes = 3;
        var points = Curved(path, asked);
        // How far a curve through the points strays from the straight lines between them.
        var bulge = 0f;
        for (var i = 2; i < points.Length; i++)
            bulge = MathF.Max(bulge, (points[i] - 2 * points[i - 1] + points[i - 2]).Length() / 8);
        var times = MathF.Sqrt(bulge / (0.0005f + 0.05f * radius));
        return (int)MathF.Ceiling(asked * Math.Clamp(times, 1, MostTimes));
    }

    private static Vector3[] Curved(Vector3[] path, int steps)
    {
        var points = new Vector3[(path.Length - 1) * steps + 1];
        for (var i = 0; i < points.Length; i++)
        {
            var (span, step) = Math.DivRem(i, steps);
            points[i] = Spline.CatmullRom(At(span - 1), At(span), At(span + 1), At(span + 2), (float)step / steps);
        }
        return points;

        Vector3 At(int index) => path[Math.Clamp(index, 0, path.Length - 1)];
    }

    /// <summary>Each frame is the last one turned as little as possible, so the pipe never twists.</summary>
    private static List<Ring> RingsAlong(Vector3[] points, Func<float, float> radiusAt)
    {
        const float ThinnestDomedEnd = 0.015f;
        List<Ring> rings = [];
        var frame = Quaternion.Identity;
        for (var i = 0; i < points.Length; i++)
        {
            var ahead = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            frame = Quaternion.FromTo(frame * Vector3.Forward, ahead) * frame;
            rings.Add(new Ring(points[i], frame, radiusAt(i / (points.Length - 1f)), 0));
        }

        var isThick = rings.Exists(ring => ring.Radius >= ThinnestDomedEnd);
        foreach (var lean in isThick ? [0.7f, 1] : new[] { 1f })
        {
            rings.Insert(0, rings[0] with { Lean = -lean });
            rings.Add(rings[^1] with { Lean = lean });
        }
        return rings;
    }

    private readonly record struct Ring(Vector3 Centre, Quaternion Frame, float Radius, float Lean);
}
