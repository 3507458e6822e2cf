using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

/// <summary>A number that each particle draws for itself. A single number or a pair converts to it.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) pair) => new(pair.Min, pair.Max);

    public float Draw(SeededRandom random) => Min == Max ? Min : random.Range(Min, Max);
}
