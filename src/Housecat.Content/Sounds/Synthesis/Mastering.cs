using Housecat.Engine.Audio;

namespace Housecat.Content.Sounds.Synthesis;

/// <summary>Turns recipes into clips that all seem equally loud, so that the tables' levels alone set the balance.</summary>
internal static class Mastering
{
    /// <summary>What <see cref="Loudness"/> gives for a finished sound with an end, unless its peaks don't allow it.</summary>
    public const double Target = 0.14;

    /// <summary>What <see cref="Presence"/> gives for a finished loop: what goes on and on tires the ear sooner.</summary>
    public const double LoopTarget = 0.07;

    private const double Ceiling = 0.95;

    /// <summary>Peaks above the knee are rounded off; those of a sharp click may be driven this far past the ceiling.</summary>
    private const double Knee = 0.6,
        Overdrive = 1.5;

    private const double EarWindow = 0.1;

    /// <summary>Seconds of a loop that are judged as one, and the share of the average energy below which they count as a pause.</summary>
    private const double LoopWindow = 0.4,
        Pause = 0.1;

    private const double LowestHertz = 35;
    private const double FadeInSeconds = 0.0003,
        FadeOutSeconds = 0.01;

    public static SoundClip OneShot(Recipe recipe, int seed)
    {
        var cleaned = recipe
            .HighPass(LowestHertz)
            .Lasting(recipe.TotalSeconds + FadeOutSeconds)
            .Held(FadeInSeconds, FadeOutSeconds);
        return new SoundClip(
            (float)cleaned.Seconds,
            wave =>
            {
                cleaned.WriteTo(wave, new Random(seed));
                Level(wave, Target / Loudness(wave));
            }
        );
    }

    /// <summary>The tail is laid over the beginning, just as it would sound if the recipe were played again and again.</summary>
    public static SoundClip Loop(Recipe recipe, int seed) =>
        new(
            (float)recipe.Seconds,
            wave =>
            {
                var cleaned = recipe.HighPass(LowestHertz);
                var whole = new float[Wave.Samples(cleaned.TotalSeconds)];
                cleaned.Synthesise(whole, new Random(seed));
                for (var start = 0; start < whole.Length; start += wave.Length)
                    Wave.Add(wave, whole.AsSpan(start));
                Level(wave, LoopTarget / Presence(wave));
            }
        );

    /// <summary>Roughly as the ear has a sound with an end: its loudest tenth of a second.</summary>
    public static double Loudness(ReadOnlySpan<float> wave) => Wave.Loudness(Weighted(wave), EarWindow);

    /// <summary>Roughly as the ear has a sound that goes on: the average over time, pauses left out.</summary>
    public static double Presence(ReadOnlySpan<float> wave)
    {
        double[] energies =
        [
            .. Weighted(wave).Chunk(Wave.Samples(LoopWindow)).Select(part => part.Average(sample => sample * sample)),
        ];
        var pause = Pause * energies.Average();
        return Math.Sqrt(energies.Where(energy => energy > pause).Average());
    }

    /// <summary>With less weight on the bass and more on the treble.</summary>
    private static float[] Weighted(ReadOnlySpan<float> wave)
    {
        Filter bass = new(),
            treble = new();
        bass.Tune(hertz: 90, sharpness: 0.5);
        treble.Tune(hertz: 1700, Filter.Flat);

        var weighted = new float[wave.Length];
        for (var i = 0; i < wave.Length; i++)
        {
            var (low, band, high) = treble.Pass(bass.Pass(wave[i]).High);
            weighted[i] = (float)(low + 1.35 * band + 1.8 * high);
        }
        return weighted;
    }

    private static void Level(float[] wave, double gain)
    {
        Wave.Scale(wave, Math.Min(gain, Overdrive * Ceiling / wave.Max(MathF.Abs)));
        foreach (ref var sample in wave.AsSpan())
        {
            var excess = Math.Abs(sample) - Knee;
            if (excess > 0)
                sample = (float)Math.CopySign(Knee + (Ceiling - Knee) * Math.Tanh(excess / (Ceiling - Knee)), sample);
        }
    }
}
