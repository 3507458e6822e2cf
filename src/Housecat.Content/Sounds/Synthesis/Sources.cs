namespace Housecat.Content.Sounds.Synthesis;

/// <summary>The raw stuff of every recipe: noise, tones and showers of grains, all about equally loud.</summary>
internal static class Sources
{
    /// <summary>Noise around a frequency; the sharper, the nearer to a whistle.</summary>
    public static Recipe Noise(double seconds, Contour hertz, double sharpness = 1) =>
        WhiteNoise(seconds).BandPass(hertz, sharpness).LowPass(hertz * 2.5).Levelled();

    /// <summary>Noise below a frequency.</summary>
    public static Recipe Rumble(double seconds, Contour hertz) => WhiteNoise(seconds).LowPass(hertz).Levelled();

    public static Recipe Sine(double seconds, Contour hertz) =>
        Oscillator(seconds, hertz, static (phase, _) => Math.Sqrt(2) * Math.Sin(Math.Tau * phase));

    /// <summary>A sawtooth: every harmonic.</summary>
    public static Recipe Buzz(double seconds, Contour hertz) =>
        Oscillator(seconds, hertz, static (phase, step) => Math.Sqrt(3) * Saw(phase, step));

    /// <summary>A square wave: the odd harmonics.</summary>
    public static Recipe Square(double seconds, Contour hertz) =>
        Oscillator(seconds, hertz, static (phase, step) => Saw(phase, step) - Saw((phase + 0.5) % 1, step));

    /// <summary>
    /// The contour, retuned by a hair so that a whole number of cycles fit and a loop of it has no seam.
    /// </summary>
    public static Contour Seamless(double seconds, Contour hertz)
    {
        var length = Wave.Samples(seconds);
        double[] points = [.. hertz];
        var mean = points.Length == 1 ? points[0] : (points.Sum() - (points[0] + points[^1]) / 2) / (points.Length - 1);
        var cycles = mean * length / Wave.Rate;
        return hertz * (Math.Round(cycles) / cycles);
    }

    /// <summary>Grains at random times and levels.</summary>
    /// <param name="seconds">The time over which they start.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="grain">Makes one from a size between 0 and 1; the size 1 must last longest.</param>
    /// <param name="isDwindling">Whether they thin out and fade, like debris.</param>
    public static Recipe Scatter(double seconds, int count, Func<double, Recipe> grain, bool isDwindling = false) =>
        new Recipe(
            seconds,
            grain(1).TotalSeconds,
            (wave, random) =>
            {
                for (var i = 0; i < count; i++)
                {
                    var progress = (i + random.NextDouble()) / count;
                    var gain = random.Between(0.3, 1) * (isDwindling ? 1 - 0.85 * progress : 1);
                    var time = seconds * (isDwindling ? progress * progress : progress);
                    (grain(random.NextDouble()) * gain).AddTo(wave, random, time);
                }
            }
        ).Levelled();

    /// <summary>One sample of a falling ramp with its jump rounded off, which would otherwise alias.</summary>
    public static double Saw(double phase, double step)
    {
        var ramp = 1 - 2 * phase;
        if (phase < step)
            return ramp - Math.Pow(1 - phase / step, 2);
        return phase > 1 - step ? ramp + Math.Pow(1 - (1 - phase) / step, 2) : ramp;
    }

    private static Recipe WhiteNoise(double seconds) =>
        new(
            seconds,
            Tail: 0,
            static (wave, random) =>
            {
                foreach (ref var sample in wave)
                    sample = 2 * random.NextSingle() - 1;
            }
        );

    private static Recipe Oscillator(double seconds, Contour hertz, Func<double, double, double> shape) =>
        new(
            seconds,
            Tail: 0,
            (wave, _) =>
            {
                var phase = 0.0;
                for (var i = 0; i < wave.Length; i++)
                {
                    var step = hertz.At((i + 0.5) / wave.Length) / Wave.Rate;
                    wave[i] = (float)shape(phase, step);
                    phase += step;
                    phase -= Math.Floor(phase);
                }
            }
        );
}
