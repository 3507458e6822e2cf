using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>The surface of a body or a garment round the spine, for the things that lie on it.</summary>
/// <param name="depth">Front to back, as a part of its width.</param>
/// <param name="outline">Heights and half-widths in metres, from the bottom up.</param>
public sealed class Trunk(float depth, params (float Y, float Radius)[] outline)
{
    private readonly Curve _radius = Curve.Smooth(outline);

    public float Depth => depth;

    public float Bottom => outline[0].Y;

    public float Top => outline[^1].Y;

    /// <summary>How far the front stands out at each height: a belly, a bosom.</summary>
    public Curve Bulge { get; init; } = Curve.Constant(0);

    /// <param name="degrees">From the front round to the right.</param>
    /// <param name="lift">Metres off the surface.</param>
    public Vector3 At(float degrees, float y, float lift = 0)
    {
        var (sin, cos) = float.SinCos(degrees * Scalar.DegToRad);
        var radius = _radius.Evaluate(y);
        return new Vector3(
            sin * (radius + lift),
            y,
            cos * (radius * depth + lift) + Bulge.Evaluate(y) * MathF.Max(cos, 0) * cos
        );
    }

    /// <param name="liftAt">Folds and pleats, from the degrees round and the height.</param>
    /// <param name="from">Metres up, if something else covers its bottom.</param>
    /// <param name="backwards">How many times as fine the back is as the front, which an apron may hide.</param>
    public Shape Whole(
        int columns = 24,
        int rows = 12,
        Func<float, float, float>? liftAt = null,
        float? from = null,
        float backwards = 1
    ) =>
        Sheet(
            columns,
            rows,
            (u, v) =>
            {
                var side = 1 - 2 * u;
                var spread = MathF.Pow(MathF.Abs(side), 1 / backwards);
                var (degrees, y) = (180 * MathF.CopySign(spread, side), float.Lerp(from ?? Bottom, Top, v));
                return At(degrees, y, liftAt?.Invoke(degrees, y) ?? 0);
            }
        );

    /// <summary>A piece of cloth on it, so many degrees to either side at its bottom and at its top.</summary>
    public Shape Panel(
        float degrees,
        (float Y, float Spread) bottom,
        (float Y, float Spread) top,
        float lift = 0.005f,
        int columns = 4,
        int rows = 6
    ) =>
        Sheet(
            columns,
            rows,
            (u, v) =>
                At(
                    degrees + float.Lerp(bottom.Spread, top.Spread, v) * (1 - 2 * u),
                    float.Lerp(bottom.Y, top.Y, v),
                    lift
                )
        );

    /// <summary>A hem or a belt all the way round.</summary>
    /// <param name="height">By default as high as it is thick. All are half-measures in metres.</param>
    public Shape Band(float y, float thickness, float? height = null) =>
        Sheet(
            28,
            4,
            (u, v) =>
            {
                var (sin, cos) = float.SinCosPi(2 * v);
                return At(180 - 360 * u, y, thickness * cos) + Vector3.Up * ((height ?? thickness) * sin);
            }
        );

    /// <summary>Stands a shape on the surface: a button, a spot.</summary>
    public Shape Stick(Shape shape, float degrees, float y, float lift = 0)
    {
        const float Step = 0.01f;
        var point = At(degrees, y, lift);
        var outward = Vector3.Cross(At(degrees + 1, y, lift) - point, At(degrees, y + Step, lift) - point);
        return shape.Turned(Quaternion.FromTo(Vector3.Up, outward)).At(point);
    }
}
