using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Rooms;

/// <summary>Darkens a wall, a floor or a ceiling towards its edges, where less light would reach.</summary>
internal readonly record struct CornerShade(Rect Face, float Depth)
{
    /// <summary>Metres.</summary>
    private const float Reach = 0.6f;

    /// <summary>Where the surface needs vertices for the shade to fade in a curve.</summary>
    public Rect[] Guides => [Face, Lattice.Grown(Face, -Reach / 3), Lattice.Grown(Face, -Reach)];

    public Colour At(Vector3 point)
    {
        var gap = Vector2.Min(point.XY - Face.Min, Face.Max - point.XY);
        var nearness = Vector2.Clamp(Vector2.One - gap / Reach, Vector2.Zero, Vector2.One);
        return Colour.White.Darker(MathF.Min(nearness.LengthSquared(), 1.5f) * Depth);
    }
}
