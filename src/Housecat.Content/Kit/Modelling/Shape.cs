using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>An uncoloured surface, in one place or several. It never changes: each method gives a new one.</summary>
public sealed class Shape
{
    internal Shape(Vertex[] vertices, int[] indices, Matrix4x4[]? places = null) =>
        (Vertices, Indices, Places) = (vertices, indices, places ?? [Matrix4x4.Identity]);

    public Bounds Bounds => Bounds.Around([.. Places.SelectMany(PointsAt)]);

    internal Vertex[] Vertices { get; }
    internal int[] Indices { get; }
    internal Matrix4x4[] Places { get; }

    /// <summary>Before it is moved, turned or copied.</summary>
    internal Bounds OwnBounds => Bounds.Around([.. Vertices.Select(vertex => vertex.Position)]);

    /// <summary>Moves it by that much.</summary>
    public Shape At(float x = 0, float y = 0, float z = 0) => At(new Vector3(x, y, z));

    public Shape At(Vector3 offset) => Transformed(Matrix4x4.CreateTranslation(offset));

    /// <summary>
    /// Degrees about the origin, so turn first and move after. A positive x tips the top away, to +Z.
    /// </summary>
    public Shape Turned(float x = 0, float y = 0, float z = 0) => Turned(Quaternion.Euler(x, y, z));

    public Shape Turned(Quaternion rotation) => Transformed(Matrix4x4.CreateFromQuaternion(rotation));

    public Shape Scaled(float factor) => Scaled(factor, factor, factor);

    public Shape Scaled(float x, float y, float z) => Transformed(Matrix4x4.CreateScale(x, y, z));

    /// <summary>Puts its middle at the origin.</summary>
    public Shape Centred() => At(-Bounds.Centre);

    /// <summary>Lifts or lowers it until it rests on y = 0.</summary>
    public Shape Standing() => At(y: -Bounds.Min.Y);

    /// <summary>
    /// Tips a standing shape over so that its top points at the viewer, along -Z: knobs, dials, eyes.
    /// </summary>
    public Shape Facing() => Turned(x: -90);

    public Shape Transformed(Matrix4x4 matrix) => Copied(matrix);

    /// <summary>Itself and its mirror image across x = 0: arms, ears, handles.</summary>
    public Shape Paired() => Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(-1, 1, 1));

    /// <summary>Four of it, at plus and minus x and z: legs, feet, wheels.</summary>
    public Shape AtCorners(float x, float z) =>
        At(x, 0, z).Paired().Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, 1, -1));

    /// <summary>A row, centred on where it is, with that step from each to the next.</summary>
    public Shape Row(int count, float x = 0, float y = 0, float z = 0) =>
        Copied(count, i => Matrix4x4.CreateTranslation(new Vector3(x, y, z) * (i - (count - 1) / 2f)));

    /// <summary>A ring of copies about the Y axis: petals, spokes.</summary>
    public Shape Around(int count) => Copied(count, i => Matrix4x4.CreateRotationY(MathF.Tau * i / count));

    /// <summary>A sheet's back alone, for one that is not like its front.</summary>
    public Shape Back() =>
        new([.. Vertices.Select(vertex => vertex with { Normal = -vertex.Normal })], [.. Indices.Reverse()], Places);

    /// <summary>Gives a sheet a back.</summary>
    public Shape TwoSided() =>
        new(
            [.. Vertices, .. Vertices.Select(vertex => vertex with { Normal = -vertex.Normal })],
            [.. Indices, .. Indices.Reverse().Select(index => index + Vertices.Length)],
            Places
        );

    /// <summary>
    /// Leaves out what faces those ways, as made: the sides that stand against something, where nobody looks.
    /// </summary>
    public Shape Without(params ReadOnlySpan<Vector3> sides)
    {
        const float Towards = 0.55f;
        List<int> seen = [];
        for (var i = 0; i < Indices.Length; i += 3)
        {
            var (a, b, c) = (Vertices[Indices[i]], Vertices[Indices[i + 1]], Vertices[Indices[i + 2]]);
            var facing = (a.Normal + b.Normal + c.Normal).Normalized;
            var isHidden = false;
            foreach (var side in sides)
                isHidden |= Vector3.Dot(facing, side) > Towards;
            if (!isHidden)
                seen.AddRange(Indices.AsSpan(i, 3));
        }
        return new Shape(Vertices, [.. seen], Places);
    }

    /// <summary>
    /// Moves every point, to bend, taper or dent it. It acts on the shape as made, before any placing.
    /// </summary>
    public Shape Warped(Func<Vector3, Vector3> move) =>
        new(Array.ConvertAll(Vertices, vertex => Warp(vertex, move)), Indices, Places);

    /// <summary>Lays its texture anew. It shows only in a finish that does not repeat by itself.</summary>
    public Shape Mapped(Func<Vector2, Vector2> move) =>
        new(Array.ConvertAll(Vertices, vertex => vertex with { Uv = move(vertex.Uv) }), Indices, Places);

    /// <summary>Shades it as if its surface faced other ways, from each point as made and its normal.</summary>
    public Shape Shaded(Func<Vector3, Vector3, Vector3> normalAt) =>
        new(
            Array.ConvertAll(Vertices, vertex => vertex with { Normal = normalAt(vertex.Position, vertex.Normal) }),
            Indices,
            Places
        );

    /// <summary>Lays a whole texture onto it from above, its top edge towards the back.</summary>
    public Shape MappedFromAbove()
    {
        var (centre, size) = OwnBounds;
        return new(
            Array.ConvertAll(
                Vertices,
                vertex => vertex with { Uv = (vertex.Position - centre).XZ / size.XZ + new Vector2(0.5f) }
            ),
            Indices,
            Places
        );
    }

    /// <summary>Roughens a blob or a sphere by a share of its size: bushes, stones, dough.</summary>
    public Shape Lumpy(float amount = 0.15f, int seed = 0)
    {
        var (centre, size) = OwnBounds;
        return Warped(point =>
        {
            var at = (point - centre) / size * 3.5f;
            var noise = Noise.Perlin(at.X + at.Z * 0.6f + seed * 7.3f, at.Y - at.Z * 0.8f + 11.5f);
            return centre + (point - centre) * (1 + (noise - 0.5f) * 2 * amount);
        });
    }

    /// <summary>One of its copies.</summary>
    internal Shape AtOnly(Matrix4x4 place) => new(Vertices, Indices, [place]);

    /// <summary>Moves a vertex, and turns its normal with the surface about it.</summary>
    internal static Vertex Warp(in Vertex vertex, Func<Vector3, Vector3> move)
    {
        const float Step = 0.001f;
        var across = vertex.Normal.Perpendicular.Normalized;
        var along = Vector3.Cross(vertex.Normal, across);
        var moved = move(vertex.Position);
        var normal = Vector3.Cross(
            (move(vertex.Position + across * Step) - moved) / Step,
            (move(vertex.Position + along * Step) - moved) / Step
        );
        return vertex with { Position = moved, Normal = normal.Normalized };
    }

    private IEnumerable<Vector3> PointsAt(Matrix4x4 place) =>
        Vertices.Select(vertex => place.MultiplyPoint(vertex.Position));

    private Shape Copied(int count, Func<int, Matrix4x4> move) => Copied([.. Enumerable.Range(0, count).Select(move)]);

    /// <summary>One copy for each of the moves.</summary>
    public Shape Copied(params ReadOnlySpan<Matrix4x4> moves)
    {
        var places = new Matrix4x4[moves.Length * Places.Length];
        for (var i = 0; i < places.Length; i++)
            places[i] = Places[i % Places.Length] * moves[i / Places.Length];
        return new Shape(Vertices, Indices, places);
    }
}
