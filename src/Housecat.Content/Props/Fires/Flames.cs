using Housecat.Content.Kit.Modelling;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Shapes that <see cref="FireMaterials.Flames"/> sets licking.</summary>
internal static class Flames
{
    /// <summary>A shape for Flame.glsl, which reads from its colours how far up each point is, and its pace.</summary>
    public static Model Tongue(float radius, float height, Vector3 at = default, float pace = 0)
    {
        // It narrows to its foot, or it would stand there like an egg, and bends as the next one doesn't.
        var (sin, cos) = MathF.SinCos(pace * 40);
        var shape = Lathe(
                [
                    (0, 0),
                    (radius * 0.5f, height * 0.02f),
                    (radius * 0.8f, height * 0.07f),
                    (radius * 0.96f, height * 0.15f),
                    (radius, height * 0.23f),
                    (radius * 0.92f, height * 0.34f),
                    (radius * 0.74f, height * 0.48f),
                    (radius * 0.5f, height * 0.65f),
                    (radius * 0.25f, height * 0.84f),
                    (0, height),
                ],
                sides: 16
            )
            .Warped(point =>
            {
                var up = point.Y / height;
                var bend = radius * 0.42f * MathF.Sin(up * 4);
                var flat = 1 + 0.1f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 2 + pace * 30 + up * 2);
                return new(point.X * flat + cos * bend, point.Y, point.Z * flat + sin * bend);
            });
        return new Model().Add(shape.At(at), place => new(place.Y / height, pace, 0)).Floating();
    }
}
