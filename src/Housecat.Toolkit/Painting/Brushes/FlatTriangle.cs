using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>A triangle as it lies in its texture, which knows where in space each texel is.</summary>
internal readonly struct FlatTriangle
{
    /// <summary>Texels painted beyond the edges, so that filtering shows no seam.</summary>
    private const float Bleed = 1f;

    private readonly Vector3 _origin,
        _sideB,
        _sideC;
    private readonly Vector2 _a,
        _b,
        _c;

    /// <summary>How the weights of the second and third corner change from texel to texel.</summary>
    private readonly Vector2 _slopeB,
        _slopeC;
    private readonly Vector3 _leastWeights;

    public FlatTriangle(ReadOnlySpan<Vector3> corners, ReadOnlySpan<Vector2> texels)
    {
        (_origin, _sideB, _sideC) = (corners[0], corners[1] - corners[0], corners[2] - corners[0]);
        (_a, _b, _c) = (texels[0], texels[1] - texels[0], texels[2] - texels[0]);
        var area = _b.X * _c.Y - _b.Y * _c.X;
        (_slopeB, _slopeC) = (new Vector2(_c.Y, -_c.X) / area, new Vector2(-_b.Y, _b.X) / area);
        _leastWeights = -Bleed * new Vector3((_slopeB + _slopeC).Length(), _slopeB.Length(), _slopeC.Length());
    }

    /// <summary>The part of it that a box can touch, so that a dab on a wall doesn't visit the whole wall.</summary>
    public (Vector2 Min, Vector2 Max) TexelsWithin(Bounds box)
    {
        var normal = Vector3.Cross(_sideB, _sideC);
        var towardsB = Vector3.Cross(_sideC, normal) / normal.LengthSquared();
        var towardsC = Vector3.Cross(normal, _sideB) / normal.LengthSquared();
        var (across, up) = (towardsB * _b.X + towardsC * _c.X, towardsB * _b.Y + towardsC * _c.Y);
        var centre = new Vector2(Vector3.Dot(across, box.Centre - _origin), Vector3.Dot(up, box.Centre - _origin));
        var spread = new Vector2(
            Vector3.Dot(Vector3.Abs(across), box.Extents),
            Vector3.Dot(Vector3.Abs(up), box.Extents)
        );
        if (!float.IsFinite(spread.X + spread.Y + _leastWeights.X))
            return (Vector2.Zero, -Vector2.One);

        return (
            _a + Vector2.Max(Vector2.Min(Vector2.Zero, Vector2.Min(_b, _c)), centre - spread) - new Vector2(Bleed),
            _a + Vector2.Min(Vector2.Max(Vector2.Zero, Vector2.Max(_b, _c)), centre + spread) + new Vector2(Bleed)
        );
    }

    public bool TryPlace(Vector2 texel, out Vector3 point)
    {
        var (b, c) = (Vector2.Dot(texel - _a, _slopeB), Vector2.Dot(texel - _a, _slopeC));
        point = _origin + _sideB * b + _sideC * c;
        return Vector3.GreaterThanOrEqualAll(new Vector3(1 - b - c, b, c), _leastWeights);
    }
}
