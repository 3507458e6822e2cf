using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>
/// A shape in space that colours the texels of whatever surface runs through it. Tasks depend on paint, so it is laid
/// on by the processor: the result is then the same on any graphics card, and without one.
/// </summary>
public abstract class Brush : PropertyBlock
{
    public const int EverySubMesh = -1;

    private Vector4 _colour;
    private float _opacity;
    private float _hardness;

    /// <summary>Only texels whose red is within this range take paint.</summary>
    private (float Least, float Most) _window;

    protected Brush()
    {
        SetFloat(BrushProperties.Opacity, 1);
        SetFloat(BrushProperties.LessThan, 1);
    }

    /// <summary>Lays the present stroke on a mesh whose faces each have their own place in the texture.</summary>
    public void Paint(ImageTexture texture, in Geometry geometry, int subMesh)
    {
        if (geometry.Mesh is not { IndexCount: > 0 } mesh || !mesh.Has(VertexAttribute.TexCoord0))
            return;

        _colour = GetVector(BrushProperties.Colour);
        (_opacity, _hardness) = (GetFloat(BrushProperties.Opacity), GetFloat(BrushProperties.Hardness));
        _window = (GetFloat(BrushProperties.GreaterThan), GetFloat(BrushProperties.LessThan));
        Study(texture, geometry);
        var reach = Prepare();
        var previous = GetTexture(BrushProperties.PreviousMap) as ImageTexture ?? texture;
        var positions = mesh.Read(VertexAttribute.Position);
        var uvs = mesh.Read(VertexAttribute.TexCoord0);
        var size = new Vector2(texture.Width, texture.Height);
        var (start, count) = subMesh == EverySubMesh ? new SubMesh(0, mesh.IndexCount) : mesh.SubMeshes[subMesh];
        var isChanged = false;
        Span<Vector3> corners = stackalloc Vector3[3];
        Span<Vector2> texels = stackalloc Vector2[3];
        var (least, most) = InMesh(reach, geometry.Matrix);
        for (var first = start; first + 2 < start + count; first += 3)
        {
            for (var i = 0; i < 3; i++)
                corners[i] = positions.Raw<Vector3>(mesh.GetIndex(first + i));

            // Nearly all are out of reach, and are passed over without being moved into the world.
            if (
                !Vector3.LessThanOrEqualAll(Vector3.Min(corners[0], Vector3.Min(corners[1], corners[2])), most)
                || !Vector3.LessThanOrEqualAll(least, Vector3.Max(corners[0], Vector3.Max(corners[1], corners[2])))
            )
                continue;
            for (var i = 0; i < 3; i++)
                corners[i] = Vector3.Transform(corners[i], geometry.Matrix);
            if (!Bounds.Around(corners).Intersects(reach))
                continue;

            for (var i = 0; i < 3; i++)
                texels[i] = uvs[mesh.GetIndex(first + i)].AsVector2() * size;
            isChanged |= Paint(new FlatTriangle(corners, texels), reach, texture, previous);
        }
        if (isChanged)
            texture.Apply();
    }

    protected internal static float DistanceToSegment(Vector3 point, Vector3 from, Vector3 to) =>
        Vector3.Distance(point, Vector3.Lerp(from, to, Vector3.InverseLerp(from, to, point)));

    /// <summary>Full out to the hard share of the radius, and nothing at the radius.</summary>
    protected float Falloff(float distance, float radius) =>
        distance >= radius ? 0 : Scalar.Clamp01((1 - distance / radius) / MathF.Max(1 - _hardness, float.Epsilon));

    /// <summary>Sees the surface as it is now, before it prepares a stroke.</summary>
    protected virtual void Study(ImageTexture texture, in Geometry geometry) { }

    /// <summary>Reads the stroke from the properties, and returns the box that it stays within.</summary>
    protected abstract Bounds Prepare();

    /// <summary>From 0 to 1.</summary>
    protected abstract float CoverAt(Vector3 point);

    /// <summary>The colour of a texel that is covered once more.</summary>
    protected virtual Vector4 Cover(Vector4 old, Vector4 colour, float cover) => Vector4.Lerp(old, colour, cover);

    /// <summary>A box in the mesh's own space that holds one in the world.</summary>
    private static (Vector3 Least, Vector3 Most) InMesh(Bounds box, Matrix4x4 toWorld)
    {
        if (!Matrix4x4.Invert(toWorld, out var toMesh))
            return (new(float.NegativeInfinity), new(float.PositiveInfinity));

        var (least, most) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
            var at = Vector3.Transform(box.Centre + box.Extents * side, toMesh);
            (least, most) = (Vector3.Min(least, at), Vector3.Max(most, at));
        }
        return (least, most);
    }

    private bool Paint(in FlatTriangle triangle, Bounds reach, ImageTexture texture, ImageTexture previous)
    {
        var (min, max) = triangle.TexelsWithin(reach);
        var pixels = texture.Pixels;
        var before = previous.Pixels;
        var isChanged = false;
        for (var y = Math.Max((int)min.Y, 0); y <= MathF.Min(max.Y, texture.Height - 1); y++)
        for (var x = Math.Max((int)min.X, 0); x <= MathF.Min(max.X, texture.Width - 1); x++)
        {
            if (!triangle.TryPlace(new Vector2(x + 0.5f, y + 0.5f), out var point))
                continue;

            var (cover, index) = (CoverAt(point) * _opacity, y * texture.Width + x);
            Vector4 old = (Colour)before[index];
            if (cover <= 0 || old.X < _window.Least || old.X > _window.Most)
                continue;

            pixels[index] = (Colour)Cover(old, _colour, cover);
            isChanged = true;
        }
        return isChanged;
    }
}
