/*
 * Keeps a list of drops in world space and paints them as one blot. Begin empties the list and Add
 * extends it; the inherited Paint then calls Prepare for a box round the drops and CoverAt for
 * each texel. The drops stay listed after painting, so the next Paint lays the whole blot on
 * again.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>Paints drops that run together to a blot.</summary>
public sealed class SplashBrush : Brush
{
    private readonly List<(Vector3 Middle, float Radius)> _drops = [];

    /// <summary>
    /// Cover is full out to 0.7 of the radius and then fades: at 0.85 of it, 0.15 / 0.3 leaves
    /// half.
    /// </summary>
    public SplashBrush() => SetFloat(BrushProperties.Hardness, 0.7f);

    public Colour Colour
    {
        set => SetColour(BrushProperties.Colour, value);
    }

    /// <summary>The share of the way between two points at which it first meets a surface from outside.</summary>
    public static float? Feel(in Geometry surface, Vector3 from, Vector3 to)
    {
        if (surface.Mesh is not { IndexCount: > 0 } mesh || !Matrix4x4.Invert(surface.Matrix, out var toMesh))
            return null;

        var positions = mesh.Read(VertexAttribute.Position);
        var (start, end) = (Vector3.Transform(from, toMesh), Vector3.Transform(to, toMesh));
        // Measured in the mesh's space, but the share also holds in the world, because a matrix
        // keeps proportions along a line.
        return SkinPoint.Between(start, end, mesh, positions) is { } met
            ? Vector3.Distance(start, met.On(mesh, positions)) / Vector3.Distance(start, end)
            : null;
    }

    /// <summary>The first drop of a new blot.</summary>
    public void Begin(Vector3 middle, float radius)
    {
        _drops.Clear();
        Add(middle, radius);
    }

    public void Add(Vector3 middle, float radius) => _drops.Add((middle, radius));

    protected override Bounds Prepare()
    {
        // Starting at a drop keeps the world's origin out of the box.
        var reach = new Bounds(_drops.Count > 0 ? _drops[0].Middle : default, Vector3.Zero);
        foreach (var (middle, radius) in _drops)
            reach.Encapsulate(new Bounds(middle, new Vector3(radius * 2)));
        return reach;
    }

    protected override float CoverAt(Vector3 point)
    {
        var cover = 0f;
        // The strongest drop counts, not the sum, so overlapping edges don't add up.
        foreach (var (middle, radius) in _drops)
            cover = MathF.Max(cover, Falloff(Vector3.Distance(point, middle), radius));
        return cover;
    }
}
