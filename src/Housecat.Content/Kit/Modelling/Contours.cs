/*
 * Plots two-dimensional outlines as arrays of points, which can be spread into one another to make
 * longer lines. The shapes give Plot a count and a function from index to point, mostly built on
 * Direction, which turns degrees into a unit vector. Smooth instead takes a finished line and
 * replaces its corners.
 */
namespace Housecat.Content.Kit.Modelling;

/// <summary>
/// Outlines for extrusions and profiles for lathes. They join up: <c>[(0, 0), .. Contours.Arc(...)]</c>.
/// </summary>
public static partial class Contours
{
    /// <summary>Degrees run anticlockwise from +X.</summary>
    public static (float X, float Y)[] Arc(
        float radius,
        float from,
        float to,
        int steps = 6,
        float x = 0,
        float y = 0
    ) => Plot(steps + 1, i => new Vector2(x, y) + Direction(from + (to - from) * i / steps) * radius);

    /// <summary>
    /// Stops one step short of 360 degrees, so the first point isn't repeated at the end.
    /// </summary>
    public static (float X, float Y)[] Ellipse(float width, float height, int sides = 20) =>
        Plot(sides, i => Direction(360f * i / sides) * new Vector2(width, height) / 2);

    public static (float X, float Y)[] RoundedRectangle(float width, float height, float radius, int steps = 3)
    {
        // The centre of the upper right corner's arc, mirrored for the others. A radius above half
        // a side would turn it negative and make the arcs cross.
        var (x, y) = (width / 2 - radius, height / 2 - radius);
        return
        [
            .. Arc(radius, 0, 90, steps, x, y),
            .. Arc(radius, 90, 180, steps, -x, y),
            .. Arc(radius, 180, 270, steps, -x, -y),
            .. Arc(radius, 270, 360, steps, x, -y),
        ];
    }

    /// <summary>Stands on y = 0, with a top that bows up by <paramref name="rise"/> to the full height.</summary>
    public static (float X, float Y)[] Arch(float width, float height, float rise, int steps = 10) =>
        [
            (-width / 2, 0),
            (width / 2, 0),
            .. Plot(
                steps + 1,
                i => Direction(180f * i / steps) * new Vector2(width / 2, rise) + new Vector2(0, height - rise)
            ),
        ];

    /// <summary>
    /// Tips and notches alternate: 5 points give 10 corners, 36 degrees apart, from a tip straight
    /// up.
    /// </summary>
    public static (float X, float Y)[] Star(float radius, float innerRadius, int points = 5) =>
        Plot(points * 2, i => Direction(90 + 180f * i / points) * (i % 2 == 0 ? radius : innerRadius));

    public static (float X, float Y)[] Heart(float width, int points = 20) =>
        Plot(
            points,
            i =>
            {
                // The curve spans 16 to either side, hence the division by 32. It runs clockwise
                // from the notch at the top.
                var t = 2f * i / points;
                var y = 13 * float.CosPi(t) - 5 * float.CosPi(2 * t) - 2 * float.CosPi(3 * t) - float.CosPi(4 * t);
                return new Vector2(16 * MathF.Pow(float.SinPi(t), 3), y) * width / 32;
            }
        );

    /// <summary>Cuts every corner off a line, keeping its ends, so that a few points give a flowing curve.</summary>
    public static (float X, float Y)[] Smooth(ReadOnlySpan<(float X, float Y)> line, bool isClosed = false)
    {
        var points = ToVectors(line);
        // Each edge gives points at a quarter and three quarters of its length, so an open line of
        // 3 points becomes 4. An open line needs two distinct points, or there are no ends to set
        // below.
        var cut = Plot(
            (isClosed ? points.Length : points.Length - 1) * 2,
            i => Vector2.Lerp(points[i / 2], points[(i / 2 + 1) % points.Length], i % 2 == 0 ? 0.25f : 0.75f)
        );
        if (!isClosed)
            (cut[0], cut[^1]) = (line[0], line[^1]);
        return cut;
    }

    /// <summary>
    /// CosPi and SinPi are exact at quarter turns, so points there land squarely on the axes.
    /// </summary>
    private static Vector2 Direction(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));

    private static (float X, float Y)[] Plot(int count, Func<int, Vector2> pointAt) =>
        [.. Enumerable.Range(0, count).Select(pointAt).Select(point => (point.X, point.Y))];
}
