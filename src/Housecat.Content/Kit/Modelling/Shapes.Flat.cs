using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

public static partial class Shapes
{
    /// <summary>An upright rectangle, centred, that faces the viewer and shows a whole texture.</summary>
    public static Shape Card(float width, float height) =>
        Sheet(1, 1, (u, v) => new Vector3((u - 0.5f) * width, (v - 0.5f) * height, 0));

    /// <summary>A rectangle that faces up and shows a whole texture.</summary>
    public static Shape Patch(float width, float depth) => Card(width, depth).Turned(x: 90);

    /// <summary>A round mark lying on the front of an upright wall of that radius, centred on y = 0.</summary>
    /// <param name="flare">How much the wall widens for each metre up.</param>
    public static Shape Spot(float size, float wall, float flare = 0, int sides = 16) =>
        Disc(size, sides)
            .Warped(point =>
            {
                var (sin, cos) = MathF.SinCos(point.X / wall);
                var reach = wall + 0.0008f + point.Z * flare;
                return new Vector3(sin * reach, point.Z, -cos * reach);
            });

    /// <summary>A disc or an oval printed on a wall.</summary>
    public static Shape Print(float width, float height, float wall, int sides) =>
        Print(width, wall, sides, across => height / 2 * MathF.Sqrt(MathF.Max(1 - across * across, 0)));

    /// <summary>
    /// A picture printed on the front of an upright wall of that radius and so many sides, along which it bends.
    /// </summary>
    /// <param name="reachAt">How many metres it reaches up and down at each place from -1 to 1 across it.</param>
    public static Shape Print(float width, float wall, int sides, Func<float, float> reachAt)
    {
        const int PerCorner = 3;
        var corner = MathF.PI / SidesFor(wall, sides);
        var columns = (int)MathF.Ceiling(width / 2 / wall / corner * PerCorner);
        var builder = new ShapeBuilder();
        return builder.Grid(columns * 2, 1, Point).ToShape();

        int Point(int column, int row)
        {
            // A column ends at each of the wall's corners, or it would sink in there.
            var angle = Math.Clamp((column - columns) * corner / PerCorner, -width / 2 / wall, width / 2 / wall);
            var tall = reachAt(angle * wall / (width / 2));
            return builder.Add(OnWall(angle, row == 0 ? -tall : tall, wall, corner), OffWall(angle));
        }
    }

    /// <summary>Any outline printed there: a star, a heart, a fish.</summary>
    /// <param name="flare">How much the wall widens for each metre up.</param>
    public static Shape Print(ReadOnlySpan<(float X, float Y)> outline, float wall, int sides, float flare = 0)
    {
        var points = Contours.Anticlockwise(Contours.ToVectors(outline));
        var corner = MathF.PI / SidesFor(wall, sides);
        var facet = wall * corner * 2;
        var builder = new ShapeBuilder();
        foreach (var (a, b, c) in Contours.Triangulate(points))
        {
            Vector2[] triangle = [points[a], points[b], points[c]];
            for (
                var left = MathF.Floor(triangle.Min(point => point.X) / facet);
                left * facet < triangle.Max(point => point.X);
                left++
            )
            {
                var piece = Contours.Beside(Contours.Beside(triangle, left * facet, 1), (left + 1) * facet, -1);
                var loop = Array.ConvertAll(piece, Point);
                for (var i = 2; i < loop.Length; i++)
                    builder.Triangle(loop[0], loop[i - 1], loop[i]);
            }
        }
        return builder.ToShape();

        int Point(Vector2 at)
        {
            var angle = at.X / wall;
            return builder.Add(OnWall(angle, at.Y, wall + at.Y * flare, corner), OffWall(angle).WithY(-flare));
        }
    }

    /// <summary>A point on the flat sides of a round wall, half of one of which takes up that angle.</summary>
    private static Vector3 OnWall(float angle, float y, float radius, float corner) =>
        (
            OffWall(angle) * (radius * MathF.Cos(corner) / MathF.Cos(MathF.IEEERemainder(angle - corner, 2 * corner)))
        ).WithY(y);

    private static Vector3 OffWall(float angle) => new(MathF.Sin(angle), 0, -MathF.Cos(angle));

    /// <summary>
    /// Any surface, from its points at u and v in 0..1. It faces whoever sees u run right and v run up.
    /// </summary>
    public static Shape Sheet(int columns, int rows, Func<float, float, Vector3> pointAt)
    {
        const float Step = 0.004f;
        var builder = new ShapeBuilder();
        return builder
            .Grid(columns, rows, (column, row) => Point((float)column / columns, (float)row / rows))
            .ToShape();

        int Point(float u, float v)
        {
            // Slopes are taken just inside the edges, where a sheet that narrows to a point still has some.
            var (x, y) = (Scalar.Clamp(u, Step * 2, 1 - Step * 2), Scalar.Clamp(v, Step * 2, 1 - Step * 2));
            var right = (pointAt(x + Step, y) - pointAt(x - Step, y)) / Step;
            var up = (pointAt(x, y + Step) - pointAt(x, y - Step)) / Step;
            return builder.Add(pointAt(u, v), Vector3.Cross(up.Normalized, right.Normalized), new Vector2(u, v));
        }
    }

    /// <summary>A plump pillow lying flat, centred, with pinched corners.</summary>
    public static Shape Pillow(float width, float height, float depth, int cells = 6)
    {
        var top = Sheet(
            cells,
            cells,
            (u, v) =>
            {
                var (x, z) = (-float.CosPi(u), -float.CosPi(v));
                var plump = MathF.Pow(MathF.Max((1 - x * x) * (1 - z * z), 0), 0.42f);
                return new Vector3(
                    x * width * (0.45f + 0.05f * z * z),
                    plump * height / 2,
                    z * depth * (0.45f + 0.05f * x * x)
                );
            }
        );
        return new Shape(top.Vertices, top.Indices, [Matrix4x4.Identity, Matrix4x4.CreateRotationZ(MathF.PI)]);
    }

    /// <summary>
    /// A leaf, petal or feather that grows up from the origin and curls over towards -Z by that many degrees.
    /// </summary>
    public static Shape Leaf(float length, float width, float curl = 40)
    {
        var bend = MathF.Max(curl, 1) * Scalar.DegToRad;
        return Sheet(
                2,
                5,
                (u, along) =>
                {
                    var v = (along + Scalar.SmoothStep(0, 1, along)) / 2;
                    var across = (u - 0.5f) * width * MathF.Pow(MathF.Abs(float.SinPi(MathF.Pow(v, 0.9f))), 0.65f);
                    var (sin, cos) = MathF.SinCos(bend * v);
                    var radius = length / bend + MathF.Abs(across) * 0.35f;
                    return new Vector3(across, sin * radius, cos * radius - length / bend);
                }
            )
            .TwoSided();
    }

    /// <summary>
    /// An outline, as seen from the front, made thick about z = 0. It may be concave but has no holes.
    /// </summary>
    public static Shape Extrusion(ReadOnlySpan<(float X, float Y)> outline, float depth, float bevel = 0)
    {
        // An octagon is one.
        const float SharpestBend = 40;
        var points = Contours.Anticlockwise(Contours.ToVectors(outline));
        points = Contours.Rounded(points, isClosed: true, SharpestBend);
        var inset = Contours.Inset(points, bevel);
        var bounds = Bounds.Around([.. points.Select(point => point.WithZ(0))]);
        var rim = Contours.WithNormals(points, isClosed: true);
        var builder = new ShapeBuilder();
        var triangles = Contours.Triangulate(points);

        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var face = Array.ConvertAll(inset, point => Add(point, side * depth / 2, Vector3.Forward * side));
            foreach (var (a, b, c) in triangles)
                builder.Triangle(face[a], face[b], face[c]);
        }
        return builder.Grid(rim.Count - 1, bevel > 0 ? 3 : 1, RimPoint).ToShape();

        int RimPoint(int column, int row)
        {
            var (position, normal, _) = rim[column];
            var side = row < (bevel > 0 ? 2 : 1) ? -1 : 1;
            return bevel > 0 && row is 0 or 3
                ? Add(inset[Array.IndexOf(points, position)], side * depth / 2, Vector3.Forward * side)
                : Add(position, side * (depth / 2 - bevel), normal.WithZ(0));
        }

        int Add(Vector2 point, float z, Vector3 normal) =>
            builder.Add(point.WithZ(z), normal, (point - bounds.Min.XY) / bounds.Size.XY);
    }

    /// <summary>
    /// A moulding round an upright opening, mitred at the corners. Its profile, of (distance from the opening, towards
    /// the viewer), runs from the outside in. Its texture runs along each side, in metres.
    /// </summary>
    public static Shape Moulding(float width, float height, ReadOnlySpan<(float Out, float Forward)> profile)
    {
        var line = Contours.WithNormals(Contours.ToVectors(profile), isClosed: false);
        var length = 0f;
        for (var i = 1; i < profile.Length; i++)
            length += (
                new Vector2(profile[i].Out, profile[i].Forward)
                - new Vector2(profile[i - 1].Out, profile[i - 1].Forward)
            ).Length();
        var builder = new ShapeBuilder();
        for (var side = 0; side < 4; side++)
        {
            var turn = Quaternion.Euler(0, 0, 90 * side);
            var half = (side % 2 == 0 ? new Vector2(width, height) : new Vector2(height, width)) / 2;
            builder.Grid(1, line.Count - 1, Point);

            int Point(int column, int row)
            {
                var (position, normal, along) = line[row];
                var corner = new Vector3((half.X + position.X) * (column * 2 - 1), half.Y + position.X, -position.Y);
                return builder.Add(
                    turn * corner,
                    turn * new Vector3(0, normal.X, -normal.Y),
                    new(corner.X + side, along * length)
                );
            }
        }
        return builder.ToShape();
    }

    /// <summary>A pad and four toes, upright, and centred on the pad.</summary>
    public static Shape Pawprint(float width, float thickness, int sides = 12)
    {
        return Extrusion(Contours.Ellipse(width, width, sides), thickness)
            .Copied(
                Part(0, -0.08f, 0.6f, 0.48f),
                Part(0.14f, 0.39f, 0.23f, 0.32f),
                Part(-0.14f, 0.39f, 0.23f, 0.32f),
                Part(0.38f, 0.18f, 0.22f, 0.3f),
                Part(-0.38f, 0.18f, 0.22f, 0.3f)
            );

        Matrix4x4 Part(float x, float y, float wide, float high) =>
            Matrix4x4.CreateScale(wide, high, 1) * Matrix4x4.CreateTranslation(x * width, y * width, 0);
    }

    /// <summary>An outline of (x, z), as seen from above, standing on the origin: table tops, trays, mats.</summary>
    public static Shape Slab(ReadOnlySpan<(float X, float Z)> outline, float height, float bevel = 0) =>
        Extrusion(outline, height, bevel).Turned(x: 90).At(y: height / 2);
}
