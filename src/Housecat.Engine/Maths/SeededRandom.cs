/*
 * Every draw goes through one method that steps a shared 64-bit state and scrambles the result. A
 * seed therefore repeats only while callers make the same draws in the same order.
 */
namespace Housecat.Engine.Maths;

/// <summary>Random numbers that repeat for a seed, on any machine (SplitMix64). For one thread at a time.</summary>
public sealed class SeededRandom(int seed)
{
    /// <summary>
    /// A float holds 24 significant bits, so the division is exact and can't round up to 1.
    /// </summary>
    private const int FloatBits = 24;

    private ulong _state = (ulong)seed;

    /// <summary>At least 0 and below 1.</summary>
    public float Value => (Next() >> (64 - FloatBits)) / (float)(1 << FloatBits);

    public Vector2 OnUnitCircle
    {
        get
        {
            var (sine, cosine) = MathF.SinCos(Value * MathF.Tau);
            return new Vector2(cosine, sine);
        }
    }

    /// <summary>
    /// Area grows with the radius squared; without the root, points would crowd the centre.
    /// </summary>
    public Vector2 InsideUnitCircle => OnUnitCircle * MathF.Sqrt(Value);

    public Vector3 OnUnitSphere
    {
        get
        {
            // Equal bands of height cover equal areas of a sphere, so an even height spreads
            // points evenly.
            var height = Range(-1f, 1f);
            return (OnUnitCircle * MathF.Sqrt(1f - height * height)).ToXZ(height);
        }
    }

    public Vector3 InsideUnitSphere => OnUnitSphere * MathF.Cbrt(Value);

    public float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>Never gives <paramref name="maxExclusive"/>, unless the two limits are equal.</summary>
    public int Range(int min, int maxExclusive) =>
        (int)(min + ((long)maxExclusive - min) * (long)(Next() >> 33) / (1L << 31));

    /// <summary>
    /// 0 never succeeds and 1 always does, since the draw stays below 1.
    /// </summary>
    public bool Chance(float probability) => Value < probability;

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    public void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            // The range includes i itself, so an item may stay put; every order needs that to be
            // equally likely.
            var other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    private ulong Next()
    {
        // The sum wraps on overflow, and the odd step visits all 2^64 states before repeating.
        var bits = _state += 0x9E3779B97F4A7C15;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return bits ^ (bits >> 31);
    }
}
