using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>A rounded rectangle, which may be hollow, soft, or swept clockwise for a share of a turn.</summary>
internal readonly record struct Shape(Rect Rect, float CornerRadius, float RingWidth, float Blur, float Sweep)
{
    /// <summary>The share of its radius by which a round corner cuts in, each way.</summary>
    private const float CornerCut = 0.3f;

    /// <summary>A bare rectangle, whose edges are those of its quad, so that neighbours meet without a seam.</summary>
    public bool IsBare => CornerRadius <= 0 && RingWidth <= 0 && Blur <= 0 && Sweep >= 1;

    public Vector4 Style => new(IsBare ? -1 : Radius, RingWidth, Blur, Sweep);

    private float Radius => MathF.Min(CornerRadius, MathF.Min(Rect.Width, Rect.Height) / 2);

    /// <summary>A rectangle that is everywhere at least this far inside the edge.</summary>
    public Rect Inside(float depth) => FlatSpace.Grow(Rect, -depth - Radius * CornerCut);
}
