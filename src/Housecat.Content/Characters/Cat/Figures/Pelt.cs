using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>
/// A surface that hair grows on. Shares run round it from its underside, and along it the way that the hair lies.
/// </summary>
/// <param name="pointAt">The skin at both shares.</param>
/// <param name="girth">Metres round it, on the whole.</param>
/// <param name="length">Metres along it.</param>
internal sealed class Pelt(Func<float, float, Vector3> pointAt, float girth, float length)
{
    /// <summary>Metres. What is drawn on a coat repeats in parts of it, and so has no seam.</summary>
    private const float Repeat = 0.025f;

    private readonly float _girth = MathF.Max(MathF.Round(girth / Repeat), 1) * Repeat;

    /// <summary>A limb or a trunk whose bends lie in one upright plane, from before to behind.</summary>
    /// <param name="radiusAt">For each share of the way along it.</param>
    /// <param name="widthAt">How much wider than high it is there. Round, if left out.</param>
    public static Pelt Along(Vector3[] path, Func<float, float> radiusAt, Func<float, float>? widthAt = null)
    {
        var length = path.Zip(path.Skip(1), Vector3.Distance).Sum();
        return new Pelt(PointAt, MathF.Tau * radiusAt(0.5f), length);

        Vector3 PointAt(float round, float along)
        {
            // Rings that turned as sharply as the path does would cut one another on the inside of a bend.
            const float Step = 0.13f;
            var ahead = Vector3.Normalize(Spline(MathF.Min(along + Step, 1)) - Spline(MathF.Max(along - Step, 0)));
            var (sin, cos) = float.SinCosPi(2 * round);
            var up = Vector3.Cross(Vector3.Right, ahead);
            return Spline(along) + (Vector3.Right * (sin * (widthAt?.Invoke(along) ?? 1)) - up * cos) * radiusAt(along);
        }

        Vector3 Spline(float along)
        {
            var at = along * (path.Length - 1);
            var span = Math.Min((int)at, path.Length - 2);
            return Engine.Maths.Spline.CatmullRom(
                Knot(span - 1),
                Knot(span),
                Knot(span + 1),
                Knot(span + 2),
                at - span
            );
        }

        Vector3 Knot(int index) => path[Math.Clamp(index, 0, path.Length - 1)];
    }

    public Shape Skin(int columns, int rows) =>
        Shapes.Sheet(columns, rows, pointAt).Mapped(uv => uv * new Vector2(_girth, length));

    /// <summary>
    /// Locks that stand off it and break up its outline. They are shaded as the skin, so that only their outlines show.
    /// </summary>
    /// <param name="places">Where each grows, in shares.</param>
    /// <param name="rise">Degrees between the skin and a lock's root.</param>
    /// <param name="curl">Degrees by which it lies back again towards its tip.</param>
    public Shape Locks(
        IEnumerable<(float Round, float Along)> places,
        float size,
        float width,
        float rise = 15,
        float curl = 0
    )
    {
        const int Segments = 2;
        const float Step = 0.01f;
        const float Stray = 0.6f;
        var builder = new ShapeBuilder();
        foreach (var ((round, along), i) in places.Select((place, i) => (place, i)))
        {
            var flow = Vector3.Normalize(pointAt(round, MathF.Min(along + Step, 1)) - pointAt(round, along - Step));
            var aside = Vector3.Normalize(pointAt(round + Step, along) - pointAt(round - Step, along));
            var skin = Vector3.Normalize(Vector3.Cross(flow, aside));
            flow = Vector3.Normalize(flow + aside * (Stray * (Scatter(i + 7) - 0.5f)));
            aside = Vector3.Cross(skin, flow);
            var reach = size * (0.75f + 0.5f * Scatter(i));
            var middle = pointAt(round, along) - skin * (width * 0.15f);
            var first = 0;
            for (var ring = 0; ring <= Segments; ring++)
            {
                var share = (float)ring / Segments;
                var (sin, cos) = MathF.SinCos((rise - curl * share) * Scalar.DegToRad);
                var top = skin * cos - flow * sin;
                if (ring > 0)
                    middle += (flow * cos + skin * sin) * (reach / Segments);
                var half = width / 2 * (1 - share) * (1 + 0.4f * share);
                var uv = new Vector2(round * _girth, along * length + reach * share);
                var left = builder.Add(middle - aside * half, skin, uv - new Vector2(half, 0));
                builder.Add(middle + top * (half * 0.5f), skin, uv);
                builder.Add(middle + aside * half, skin, uv + new Vector2(half, 0));
                if (ring > 0)
                {
                    builder.Quad(first, first + 1, left + 1, left);
                    builder.Quad(first + 1, first + 2, left + 2, left + 1);
                }
                first = left;
            }
        }
        return builder.ToShape();
    }

    /// <summary>Places strewn evenly over a part of it.</summary>
    public static IEnumerable<(float Round, float Along)> Strewn(
        int count,
        (float From, float To) round,
        (float From, float To) along
    )
    {
        const float GoldenShare = 0.618034f;
        for (var i = 0; i < count; i++)
            yield return (
                float.Lerp(round.From, round.To, (i + 0.5f) * GoldenShare % 1),
                float.Lerp(along.From, along.To, (i + 0.5f) / count)
            );
    }

    private static float Scatter(int seed) => MathF.Abs(MathF.Sin(seed * 127.1f) * 43758.5453f) % 1;
}
