namespace Housecat.Content.Sounds.Synthesis;

/// <summary>The ringing of a struck thing: sine waves that each die away at their own rate.</summary>
internal static class Modes
{
    private const double DieAway = 6.5;
    private const double HighestHertz = 0.45 * Wave.Rate;
    private const double AttackSeconds = 0.0005;

    /// <param name="hertz">The lowest mode.</param>
    /// <param name="seconds">How long it rings; higher modes die sooner.</param>
    /// <param name="ratios">Each mode's frequency over the lowest.</param>
    /// <param name="brightness">Each mode is this much as loud as the one below.</param>
    /// <param name="unevenness">How much the modes vary with where the blow lands, from 0 to 1.</param>
    public static Recipe Ring(
        double hertz,
        double seconds,
        double[] ratios,
        double brightness,
        double unevenness = 0
    ) => new Recipe(
            seconds,
            Tail: 0,
            (wave, random) =>
            {
                for (var mode = 0; mode < ratios.Length && hertz * ratios[mode] < HighestHertz; mode++)
                {
                    var level = Math.Pow(brightness, mode) * random.Around(unevenness);
                    var ring = seconds / Math.Sqrt(ratios[mode]) * random.Around(unevenness / 2);
                    AddMode(wave, hertz * ratios[mode], ring, level);
                }
            }
        ).Held(AttackSeconds, release: seconds / 10).Levelled();

    private static void AddMode(Span<float> wave, double hertz, double seconds, double level)
    {
        var turn = Complex.FromPolarCoordinates(
            Math.Exp(-DieAway / (seconds * Wave.Rate)),
            Math.Tau * hertz / Wave.Rate
        );
        Complex phasor = level;
        foreach (ref var sample in wave)
        {
            sample += (float)phasor.Imaginary;
            phasor *= turn;
        }
    }
}
