using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>
/// Paints a thin line for each blade, along the points of the surface that have been nearest to its middle since the last
/// step: a blade that lies along the surface would smear. The paint's opacity tells how near a texel is to the middle of a
/// line, so that a shader can draw it thinner than a texel.
/// </summary>
public sealed class BladesBrush : Brush
{
    /// <summary>The share of a blade's length within which it finds the surface.</summary>
    private const float Grope = 0.75f;

    private readonly List<(Vector3 From, Vector3 To, float Radius)> _cuts = [];

    /// <summary>For each blade the middle before and now, each with the nearest point of the surface.</summary>
    private Contact[] _contacts = [];

    protected override bool SeeksSurface
    {
        get
        {
            Array.Resize(ref _contacts, 2 * GetFloats(BrushProperties.Size).Length);
            for (var blade = 0; blade < _contacts.Length / 2; blade++)
            {
                _contacts[2 * blade] = Middle(blade, BrushProperties.PreviousFrom, BrushProperties.PreviousTo);
                _contacts[2 * blade + 1] = Middle(blade, BrushProperties.From, BrushProperties.To);
            }
            return true;
        }
    }

    protected override void Seek(Vector3 a, Vector3 b, Vector3 c)
    {
        var (min, max) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        foreach (ref var contact in _contacts.AsSpan())
        {
            var middle = contact.Middle;
            if (Vector3.DistanceSquared(Vector3.Clamp(middle, min, max), middle) >= contact.DistanceSquared)
                continue;

            var point = Nearest(middle, a, b, c);
            if (Vector3.DistanceSquared(point, middle) is var distance && distance < contact.DistanceSquared)
                contact = contact with { Point = point, DistanceSquared = distance };
        }
    }

    protected override Bounds Prepare()
    {
        _cuts.Clear();
        var sizes = GetFloats(BrushProperties.Size);
        for (var blade = 0; blade < sizes.Length; blade++)
            if (sizes[blade] > 0 && _contacts[2 * blade].Point is { } from && _contacts[2 * blade + 1].Point is { } to)
                _cuts.Add((from, to, sizes[blade]));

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

    /// <summary>A slow claw, which passes a place many times, cuts no wider.</summary>
    protected override Vector4 Cover(Vector4 old, Vector4 colour, float cover) =>
        old.W >= cover ? old : colour with { W = cover };

    private static Vector3 Nearest(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a).Normalized;
        var flat = point - normal * Vector3.Dot(point - a, normal);
        if (IsInside(a, b) && IsInside(b, c) && IsInside(c, a))
            return flat;

        var (best, second, third) = (OnEdge(a, b), OnEdge(b, c), OnEdge(c, a));
        if (Vector3.DistanceSquared(second, point) < Vector3.DistanceSquared(best, point))
            best = second;
        return Vector3.DistanceSquared(third, point) < Vector3.DistanceSquared(best, point) ? third : best;

        bool IsInside(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, flat - from), normal) >= 0;

        Vector3 OnEdge(Vector3 from, Vector3 to)
        {
            var edge = to - from;
            var length = MathF.Max(edge.LengthSquared(), 1e-12f);
            return from + edge * Scalar.Clamp01(Vector3.Dot(point - from, edge) / length);
        }
    }

    private Contact Middle(int blade, ShaderProperty from, ShaderProperty to)
    {
        var (start, end) = (GetVectors(from)[blade].AsVector3(), GetVectors(to)[blade].AsVector3());
        return new((start + end) / 2, null, Vector3.DistanceSquared(start, end) * Grope * Grope);
    }

    private readonly record struct Contact(Vector3 Middle, Vector3? Point, float DistanceSquared);
}
