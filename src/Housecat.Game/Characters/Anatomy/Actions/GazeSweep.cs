using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// The way a searching gaze takes: across a point, then across below it, or beyond it if it is on the floor.
/// </summary>
public readonly record struct GazeSweep(Vector3 First, Vector3 Second, Vector3 Third, Vector3 Last)
{
    // Metres.
    private const float NarrowestSide = 0.35f;
    private const float WidestSide = 0.65f;
    private const float FloorLevel = 0.15f;
    private const float RiseBeyond = 0.35f;

    public static GazeSweep Around(Vector3 point, Transform body, SeededRandom random)
    {
        var side = body.Right * (random.Chance(0.5f) ? 1f : -1f) * random.Range(NarrowestSide, WidestSide);
        var (centre, width) =
            point.Y > FloorLevel
                ? (point.WithY(point.Y / 2f), side)
                : (point + Vector3.Up * RiseBeyond + body.Forward, side * 1.5f);
        return new(point + side, point - side, centre + width, centre - width);
    }

    /// <param name="t">0 to 1. The last leg takes half of the time.</param>
    public Vector3 At(float t)
    {
        var point = Ease(First, Second, Scalar.InverseLerp(0f, 0.25f, t));
        point = Ease(point, Third, Scalar.InverseLerp(0.25f, 0.5f, t));
        return Ease(point, Last, Scalar.InverseLerp(0.5f, 1f, t));
    }

    private static Vector3 Ease(Vector3 from, Vector3 to, float t) =>
        Vector3.Lerp(from, to, (1f - MathF.Cos(MathF.PI * t)) / 2f);
}
