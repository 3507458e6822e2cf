using Housecat.Engine.Tweening;

namespace Housecat.Engine.Animation.Authoring;

/// <summary>
/// One channel's way through its keys: it flows through them without overshooting, unless a key is eased.
/// </summary>
internal sealed class KeyedCurve(KeyedCurve.Key[] keys, bool loops)
{
    public Vector4 At(float time)
    {
        var next = Array.FindIndex(keys, key => key.Time > time);
        if (next <= 0)
            return next == 0 ? keys[0].Value : keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var change = to.Value - from.Value;
        if (to.Ease is { } ease)
            return from.Value + change * ease.Evaluate(t);
        var flow = (Tangent(next - 1) * (1 - t) - Tangent(next) * t) * (t * (1 - t) * span);
        return from.Value + change * (t * t * (3 - 2 * t)) + flow;
    }

    /// <summary>The harmonic mean of the slopes on either side, and flat wherever the curve turns round.</summary>
    private Vector4 Tangent(int index)
    {
        var last = keys.Length - 1;
        if (!loops && (index == 0 || index == last))
            return Vector4.Zero;
        var (before, after) = (Slope(index == 0 ? last - 1 : index - 1), Slope(index == last ? 0 : index));
        var product = before * after;
        return Vector4.ConditionalSelect(
            Vector4.GreaterThan(product, Vector4.Zero),
            2 * product / (before + after),
            Vector4.Zero
        );
    }

    private Vector4 Slope(int index) =>
        keys[index + 1].Time - keys[index].Time is var span and > 0
            ? (keys[index + 1].Value - keys[index].Value) / span
            : Vector4.Zero;

    public readonly record struct Key(float Time, Vector4 Value, Ease? Ease);
}
