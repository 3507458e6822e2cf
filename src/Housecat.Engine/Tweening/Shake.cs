using Housecat.Engine.Maths;

namespace Housecat.Engine.Tweening;

/// <summary>Random swings about a resting value.</summary>
/// <param name="Strength">The size of the first swing, on each axis.</param>
/// <param name="Vibrato">Swings a second.</param>
/// <param name="Randomness">Degrees by which a swing may stray from straight back.</param>
public readonly record struct Shake(Vector3 Strength, int Vibrato = 10, float Randomness = 90f)
{
    public Shake(float strength, int vibrato = 10, float randomness = 90f)
        : this(new Vector3(strength), vibrato, randomness) { }

    public bool FadesOut { get; init; } = true;

    /// <summary>Keeps the swings in the XY plane.</summary>
    public bool IgnoresZ { get; init; }

    /// <summary>Strays always to the same side, so that the swings circle instead of jittering.</summary>
    public bool IsHarmonic { get; init; }

    internal Swings Plan(float duration, SeededRandom random)
    {
        var offsets = new Vector3[Swings.CountFor(Vibrato, duration)];
        var heading = random.Range(0f, 360f);
        for (var i = 0; i < offsets.Length - 1; i++)
        {
            heading += 180f + random.Range(IsHarmonic ? 0f : -Randomness, Randomness);
            var tilt = IgnoresZ ? 0f : random.Range(-Randomness, Randomness);
            var fade = FadesOut ? 1f - (float)i / offsets.Length : 1f;
            offsets[i] = Quaternion.Euler(0f, tilt, heading) * Vector3.Right * Strength * fade;
        }
        return new Swings(offsets, SlowsDown: FadesOut);
    }
}
