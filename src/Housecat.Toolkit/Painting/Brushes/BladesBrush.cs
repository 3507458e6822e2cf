using System.Runtime.CompilerServices;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>
/// Draws a thin line for each blade, through the places where it has stuck in the surface. The paint's opacity tells
/// how near a texel is to the middle of a line, so that a shader can draw it thinner than a texel.
/// </summary>
public sealed class BladesBrush : Brush
{
    private readonly ConditionalWeakTable<ImageTexture, ScratchLines> _scratched = [];
    private readonly List<(Vector3 From, Vector3 To)> _seen = [];
    private readonly List<(Vector3 From, Vector3 To, float Radius)> _cuts = [];
    private ScratchLines.Blade[] _blades = [];
    private ScratchLines? _lines;

    /// <summary>Takes the blades off the surface, so that what they draw next begins anew.</summary>
    public void Lift()
    {
        foreach (ref var blade in _blades.AsSpan())
            _lines?.Lift(ref blade);
    }

    protected override void Study(ImageTexture texture, in Geometry geometry)
    {
        var lines = _scratched.GetValue(texture, static _ => new ScratchLines());
        if (lines != _lines)
            Lift();
        _lines = lines;

        var (mesh, toWorld) = (geometry.Mesh!, geometry.Matrix);
        Matrix4x4.Invert(toWorld, out var toMesh);
        var positions = mesh.Read(VertexAttribute.Position);
        lines.Follow(mesh, positions);

        var sizes = GetFloats(BrushProperties.Size);
        var from = GetVectors(BrushProperties.From);
        var to = GetVectors(BrushProperties.To);
        Array.Resize(ref _blades, sizes.Length);
        _cuts.Clear();
        for (var i = 0; i < sizes.Length; i++)
        {
            if (sizes[i] <= 0)
                continue;

            _seen.Clear();
            lines.Draw(
                ref _blades[i],
                Vector3.Transform(from[i].AsVector3(), toMesh),
                Vector3.Transform(to[i].AsVector3(), toMesh),
                mesh,
                positions,
                _seen
            );
            foreach (var cut in _seen)
                _cuts.Add((Vector3.Transform(cut.From, toWorld), Vector3.Transform(cut.To, toWorld), sizes[i]));
        }
    }

    protected override Bounds Prepare()
    {
        var reach = new Bounds(_cuts.Count > 0 ? _cuts[0].From : default, Vector3.Zero);
        foreach (var (from, to, radius) in _cuts)
            reach.Encapsulate(new Bounds((from + to) / 2, Vector3.Abs(to - from) + new Vector3(radius * 2)));
        return reach;
    }

    protected override float CoverAt(Vector3 point)
    {
        var cover = 0f;
        foreach (var (from, to, radius) in _cuts)
            cover = MathF.Max(cover, Falloff(DistanceToSegment(point, from, to), radius));
        return cover;
    }

    /// <summary>Where lines cross, neither grows wider.</summary>
    protected override Vector4 Cover(Vector4 old, Vector4 colour, float cover) =>
        old.W >= cover ? old : colour with { W = cover };
}
