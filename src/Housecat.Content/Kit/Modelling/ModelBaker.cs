using System.IO.Hashing;
using System.Runtime.InteropServices;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>Turns a model's parts into one mesh, with a sub-mesh for each material.</summary>
internal static class ModelBaker
{
    /// <summary>Metres above the lowest point at which the darkening has faded out.</summary>
    internal const float FootReach = 0.22f;
    private const float FootShade = 0.26f;
    private const float UndersideShade = 0.16f;

    public static Mesh Bake(List<ModelPart> parts, Material[] materials, bool darkensFoot, bool unwraps)
    {
        var builder = new MeshBuilder();
        builder.Expect(
            parts.Sum(part => part.Shape.Vertices.Length * part.Shape.Places.Length),
            parts.Sum(part => part.Shape.Indices.Length * part.Shape.Places.Length)
        );
        var atlas = unwraps ? new PaintAtlas(builder) : null;
        foreach (var material in materials)
        {
            if (material != materials[0])
                builder.NextSubMesh();
            foreach (var part in parts.Where(part => part.Finish.Material == material))
            foreach (var place in part.Shape.Places)
                Append(builder, part, place, atlas);
        }

        atlas?.Pack();
        if (darkensFoot)
            DarkenFoot(builder.Vertices);
        var layout = string.Join(' ', parts.Select(part => Array.IndexOf(materials, part.Finish.Material)));
        return Shared<Mesh>.Get(
            (Digest(builder.Vertices), Digest(builder.Indices), layout),
            () => builder.ToMesh("Model")
        );
    }

    /// <summary>
    /// For a mesh with a material of its own: the shape keeps the texture coordinates that it came with.
    /// </summary>
    public static void Append(MeshBuilder builder, Shape shape, Func<Vector3, Colour> colourAt)
    {
        foreach (var place in shape.Places)
        {
            var (vertices, indices) = Placed(shape, place, colourAt);
            AppendPlain(builder, vertices, indices);
        }
    }

    private static void Append(MeshBuilder builder, ModelPart part, Matrix4x4 place, PaintAtlas? atlas)
    {
        var (vertices, indices) = Placed(part.Shape, place, ColourAt);
        if (atlas is not null)
            atlas.Add(vertices, indices);
        else if (part.Finish.Repeat > 0)
            AppendPatterned(
                builder,
                vertices,
                part.Finish.IsLengthwise ? LaidAlong(part.Shape, place) : vertices,
                indices,
                part.Finish.Repeat
            );
        else if (part.Finish.Material == Materials.Matte || part.Finish.Material == Materials.Glossy)
            AppendPlain(builder, Worn(vertices, LaidAlong(part.Shape, place)), indices);
        else
            AppendPlain(builder, vertices, indices);

        Colour ColourAt(Vector3 at) => part.Finish.Colour * (part.ColourAt?.Invoke(at) ?? Colour.White);
    }

    /// <summary>
    /// Lays brush marks and scuffs along the part. They are too faint for the seams between its sides to show, so it
    /// gets no more vertices.
    /// </summary>
    private static Vertex[] Worn(Vertex[] vertices, Vertex[] laid)
    {
        for (var i = 0; i < vertices.Length; i++)
            vertices[i].Uv = Projection.Onto(laid[i].Normal, laid[i].Position) / Patterns.WearSize;
        return vertices;
    }

    private static (Vertex[], int[]) Placed(Shape shape, Matrix4x4 place, Func<Vector3, Colour> colourAt)
    {
        var normalMatrix = Matrix4x4.Transpose(place.Inverted);
        return (
            Array.ConvertAll(shape.Vertices, Place),
            place.GetDeterminant() < 0 ? [.. shape.Indices.Reverse()] : shape.Indices
        );

        Vertex Place(Vertex vertex)
        {
            var position = place.MultiplyPoint(vertex.Position);
            var normal = Vector3.Normalize(normalMatrix.MultiplyVector(vertex.Normal));
            return new(position, normal.AllFinite ? normal : Vector3.Up, colourAt(position), vertex.Uv);
        }
    }

    private static void AppendPlain(MeshBuilder builder, Vertex[] vertices, int[] indices)
    {
        var first = builder.VertexCount;
        foreach (var vertex in vertices)
            builder.AddVertex(vertex);
        for (var i = 0; i < indices.Length; i += 3)
            builder.AddTriangle(first + indices[i], first + indices[i + 1], first + indices[i + 2]);
    }

    /// <summary>The shape as it was made, with its longest side along X and a corner at the origin.</summary>
    private static Vertex[] LaidAlong(Shape shape, in Matrix4x4 place)
    {
        var (centre, size) = shape.OwnBounds;
        var corner = centre - size / 2;
        var longest =
            size.X >= size.MaxComponent ? 0
            : size.Y >= size.Z ? 1
            : 2;

        // Or all boards of a row would be cut from the same one.
        var along = Vector3.Dot(place.Translation, new Vector3(0.73f, 0.57f, 0.91f)) * Vector3.UnitX;
        return Array.ConvertAll(
            shape.Vertices,
            vertex => vertex with { Position = Laid(vertex.Position - corner) + along, Normal = Laid(vertex.Normal) }
        );

        Vector3 Laid(Vector3 v) => new(v[longest], v[(longest + 1) % 3], v[(longest + 2) % 3]);
    }

    /// <summary>
    /// Projects the pattern onto each triangle from the nearest side, so it is the same size everywhere.
    /// </summary>
    /// <param name="laid">The vertices as the pattern lies on them.</param>
    private static void AppendPatterned(
        MeshBuilder builder,
        Vertex[] vertices,
        Vertex[] laid,
        int[] indices,
        float repeat
    )
    {
        var added = new Dictionary<(int Vertex, int Face), int>();
        for (var i = 0; i < indices.Length; i += 3)
        {
            var normal = laid[indices[i]].Normal + laid[indices[i + 1]].Normal + laid[indices[i + 2]].Normal;
            builder.AddTriangle(
                Corner(indices[i], normal),
                Corner(indices[i + 1], normal),
                Corner(indices[i + 2], normal)
            );
        }

        int Corner(int index, Vector3 normal)
        {
            var key = (index, Projection.FaceOf(normal));
            var uv = Projection.Onto(normal, laid[index].Position) / repeat;
            return added.TryGetValue(key, out var known)
                ? known
                : added[key] = builder.AddVertex(vertices[index] with { Uv = uv });
        }
    }

    private static void DarkenFoot(Span<Vertex> vertices)
    {
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var vertex in vertices)
            (low, high) = (MathF.Min(low, vertex.Position.Y), MathF.Max(high, vertex.Position.Y));

        var reach = MathF.Min(FootReach, (high - low) * 0.45f);
        foreach (ref var vertex in vertices)
        {
            var lowness = Scalar.InverseLerp(low + reach, low, vertex.Position.Y) * (1 - MathF.Max(vertex.Normal.Y, 0));
            var shade = lowness * FootShade + MathF.Max(-vertex.Normal.Y, 0) * UndersideShade;
            vertex.Colour = ((Colour)vertex.Colour).Darker(shade);
        }
    }

    /// <summary>Not one from the cryptography library, which ends the game on a Linux without OpenSSL.</summary>
    private static UInt128 Digest<T>(Span<T> values)
        where T : unmanaged => XxHash128.HashToUInt128(MemoryMarshal.AsBytes(values));
}
