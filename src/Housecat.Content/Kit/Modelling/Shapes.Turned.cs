using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

public static partial class Shapes
{
    /// <summary>
    /// Spins a profile of (radius, height) about the Y axis. Go from the bottom up the outside; start or end at
    /// radius 0 to close it. Gentle bends come out smooth and sharp ones creased.
    /// </summary>
    public static Shape Lathe(ReadOnlySpan<(float Radius, float Y)> profile, int? sides = null)
    {
        var line = RoundedProfile(Contours.ToVectors(profile));
        var radius = line.Max(point => point.X);
        return Spun(line, sides <= MostCorners ? sides.Value : SidesFor(radius, sides));
    }

    private static Shape Spun(Vector2[] profile, int count)
    {
        var line = Contours.WithNormals(profile, isClosed: false);
        var builder = new ShapeBuilder();
        return builder.Grid(count, line.Count - 1, Point).ToShape();

        int Point(int side, int row)
        {
            // The seam is at the back, so the middle of a label faces the viewer.
            var (sin, cos) = float.SinCosPi(2f * (side % count) / count);
            var (position, normal, along) = line[row];
            normal = position.X == 0 && MathF.Abs(normal.Y) > 0.8f ? normal.WithX(0) : normal;
            return builder.Add(Spin(position), Spin(normal), new Vector2((float)side / count, along));

            Vector3 Spin(Vector2 flat) => new(-sin * flat.X, flat.Y, cos * flat.X);
        }
    }

    private static Vector2[] RoundedProfile(Vector2[] profile)
    {
        if (profile.Max(point => point.X) >= SmallestMould)
            return profile;

        // On the axis the surface goes on, down the other side.
        var (hasFoot, hasTop) = (profile[0].X == 0, profile[^1].X == 0);
        Vector2[] whole =
        [
            .. hasFoot ? [Across(profile[1])] : Array.Empty<Vector2>(),
            .. profile,
            .. hasTop ? [Across(profile[^2])] : Array.Empty<Vector2>(),
        ];
        var line = Contours.Rounded(whole, isClosed: false);
        var (first, last) = (Array.IndexOf(line, profile[0]), Array.LastIndexOf(line, profile[^1]));
        return line[first..(last + 1)];

        static Vector2 Across(Vector2 point) => new(-point.X, point.Y);
    }

    /// <summary>A hollow lathe, given only its outside from the foot to the lip: cups, pots, vases, bowls.</summary>
    public static Shape Vessel(ReadOnlySpan<(float Radius, float Y)> outside, float wall = 0.006f, int? sides = null)
    {
        var floor = outside[0].Y + wall * 1.5f;
        List<(float, float)> profile = [(0, outside[0].Y), .. outside];
        profile.Add((outside[^1].Radius - wall / 2, outside[^1].Y + wall * 0.35f));
        for (var i = outside.Length - 1; i >= 0; i--)
            profile.Add((MathF.Max(outside[i].Radius - wall, 0), MathF.Max(outside[i].Y, floor)));
        return Lathe([.. profile, (0, floor)], sides);
    }

    /// <summary>With <paramref name="round"/> its rims are softened, for twice the triangles.</summary>
    public static Shape Cylinder(float radius, float height, float round = 0, int? sides = null)
    {
        round = MathF.Min(round, MathF.Min(radius, height / 2));
        var inner = radius - round;
        return Lathe(
            [(0, 0), (inner, 0), (radius, round), (radius, height - round), (inner, height), (0, height)],
            sides
        );
    }

    public static Shape Cone(float radius, float height, float topRadius = 0, int? sides = null) =>
        Lathe([(0, 0), (radius, 0), (topRadius, height), (0, height)], sides);

    /// <summary>A flat circle that faces up.</summary>
    public static Shape Disc(float radius, int? sides = null) => Lathe([(radius, 0), (0, 0)], sides);

    public static Shape Sphere(float radius, int? sides = null)
    {
        var count = SidesFor(radius, sides);
        return Spun(Contours.ToVectors(Contours.Arc(radius, -90, 90, Math.Max(count / 2, 4))), count);
    }

    /// <summary>The top half of a sphere, open below.</summary>
    public static Shape Dome(float radius, int? sides = null)
    {
        var count = SidesFor(radius, sides);
        return Spun(Contours.ToVectors(Contours.Arc(radius, 0, 90, Math.Max(count / 4, 2))), count);
    }

    /// <summary>A ring lying flat. <paramref name="thickness"/> is the radius of its section.</summary>
    public static Shape Torus(float radius, float thickness, int? sides = null)
    {
        var (around, section) = (SidesFor(radius + thickness, sides), Math.Max(SidesFor(thickness) * 2 / 3, 5));
        return Sheet(
            around,
            section,
            (u, v) =>
            {
                var (turn, roll) = (float.SinCosPi(2 * u), float.SinCosPi(2 * v));
                var reach = radius + roll.CosPi * thickness;
                return new Vector3(-turn.SinPi * reach, roll.SinPi * thickness, turn.CosPi * reach);
            }
        );
    }

    /// <summary>A soft lump of that size: an egg shape at squareness 0, nearly a box at 1.</summary>
    public static Shape Blob(float width, float height, float depth, float squareness = 0, int? sides = null)
    {
        var half = new Vector3(width, height, depth) / 2;
        var power = 2 + squareness * 4;
        // Flat sides need fewer points than the bends between them.
        var gather = (1 + 2 / power) / 2;
        return Sphere(1, sides ?? SidesFor((half.X + half.Y + half.Z) / 4))
            .Warped(point =>
            {
                var way = new Vector3(Gathered(point.X), Gathered(point.Y), Gathered(point.Z));
                return way * half / MathF.Pow(Raised(way.X) + Raised(way.Y) + Raised(way.Z), 1 / power);
            });

        float Gathered(float value) => MathF.CopySign(MathF.Pow(MathF.Abs(value), gather), value);

        float Raised(float value) => MathF.Pow(MathF.Abs(value), power);
    }
}
