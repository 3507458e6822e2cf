using Housecat.Engine.Audio;

namespace Housecat.Content.Sounds.Synthesis;

/// <summary>Turns recipes into clips that all seem equally loud, so that the tables' levels alone set the balance.</summary>
internal static class Mastering
{
    /// <summary>What <see cref="Loudness"/> gives for a finished clip, unless its peaks don't allow it.</summary>
    public const double Target = 0.14;

    private const double Ceiling = 0.95;

    /// <summary>Peaks above the knee are rounded off; those of a sharp click may be driven this far past the ceiling.</summary>
    private const double Knee = 0.6,
        Overdrive = 1.5;

    private const double EarWindow = 0.1;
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
                Level(wave);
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
                Level(wave);
            }
        );

    /// <summary>Roughly as the ear has it: the loudest tenth of a second, with less weight on the bass and more on the treble.</summary>
    public static double Loudness(ReadOnlySpan<float> wave)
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
        return Wave.Loudness(weighted, EarWindow);
    }

    private static void Level(float[] wave)
    {
        Wave.Scale(wave, Math.Min(Target / Loudness(wave), Overdrive * Ceiling / wave.Max(MathF.Abs)));
        foreach (ref var sample in wave.AsSpan())
        {
            var excess = Math.Abs(sample) - Knee;
            if (excess > 0)
                sample = (float)Math.CopySign(Knee + (Ceiling - Knee) * Math.Tanh(excess / (Ceiling - Knee)), sample);
        }
    }
}
