/*
 * Gives each TweenSystem.To overload the arithmetic for its value type, handed to ValueTween when
 * the tween is made.
 */
using Housecat.Engine.Maths;

namespace Housecat.Engine.Tweening;

/// <summary>The arithmetic that a tween needs of a kind of value.</summary>
internal sealed record Blend<T>(Func<T, T, float, T> Lerp, Func<T, T, T> Add, Func<T, T, float> Distance);

internal static class Blend
{
    public static readonly Blend<float> Floats = new(Scalar.LerpUnclamped, (a, b) => a + b, (a, b) => MathF.Abs(b - a));
    /// <summary>
    /// Written out with no clamp, because back and elastic eases leave 0..1: from 0 to 10, position
    /// 1.1 must give 11.
    /// </summary>
    public static readonly Blend<Vector2> Vector2s = new((a, b, t) => a + (b - a) * t, Vector2.Add, Vector2.Distance);
    public static readonly Blend<Vector3> Vector3s = new((a, b, t) => a + (b - a) * t, Vector3.Add, Vector3.Distance);
    public static readonly Blend<Colour> Colours = new(
        Colour.LerpUnclamped,
        (a, b) => a + b,
        (a, b) => Vector4.Distance(a, b)
    );
    /// <summary>
    /// Rotations combine by multiplication, so the order of the operands matters.
    /// </summary>
    public static readonly Blend<Quaternion> Rotations = new(
        (a, b, t) => Quaternion.Slerp(a, b, t).Normalized,
        Quaternion.Multiply,
        (a, b) => Quaternion.Angle(a, b)
    );
}
