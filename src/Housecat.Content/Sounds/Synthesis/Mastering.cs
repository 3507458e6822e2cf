using Housecat.Engine.Audio;

namespace Housecat.Content.Sounds.Synthesis;

/// <summary>
/// Turns recipes into clips that all seem equally loud, so that the tables' levels alone set the balance.
/// </summary>
internal static class Mastering
{
    /// <summary>
    /// What <see cref="Loudness"/> gives for a finished sound with an end, unless its peaks don't allow it.
    /// </summary>
    public const double Target = 0.14;

    /// <summary>
    /// What <see cref="Presence"/> gives for a finished loop: what goes on and on tires the ear sooner.
    /// </summary>
    public const double LoopTarget = 0.07;

    /// <summary>The speed for a <see cref="LongLoop"/>.</summary>
    public const float HalfSpeed = 0.5f;

    private const double HalfRateHertz = 7000;
    private const double Ceiling = 0.95;

    /// <summary>
    /// Peaks above the knee are rounded off; those of a sharp click may be driven this far past the ceiling.
    /// </summary>
    private const double Knee = 0.6,
        Overdrive = 1.5;

    private const double EarWindow = 0.1;

    /// <summary>
    /// Seconds of a loop that are judged as one, and the share of the average energy below which they count as a pause.
    /// </summary>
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

    /// <summary>
    /// The tail is laid over the beginning, just as it would sound if the recipe were played again and again.
    /// </summary>
    public static SoundClip Loop(Recipe recipe, int seed) =>
        new(
            (float)recipe.Seconds,
            wave =>
            {
                Fold(recipe.HighPass(LowestHertz), seed, wave);
                Level(wave, LoopTarget / Presence(wave));
            }
        );

    /// <summary>
    /// A loop that keeps every second sample, and so has to be played at <see cref="HalfSpeed"/>: long music has little
    /// up there.
    /// </summary>
    public static SoundClip LongLoop(Recipe recipe, int seed) =>
        new(
            (float)recipe.Seconds * HalfSpeed,
            wave =>
            {
                var whole = new float[2 * wave.Length];
                Fold(recipe.HighPass(LowestHertz).LowPass(HalfRateHertz).LowPass(HalfRateHertz), seed, whole);
                Level(whole, LoopTarget / Presence(whole));
                for (var i = 0; i < wave.Length; i++)
                    wave[i] = whole[2 * i];
            }
        );

    /// <summary>Roughly as the ear has a sound with an end: its loudest tenth of a second.</summary>
    public static double Loudness(ReadOnlySpan<float> wave) => Wave.Loudness(Weighted(wave), EarWindow);

    /// <summary>Roughly as the ear has a sound that goes on: the average over time, pauses left out.</summary>
    /// <param name="wave">One round.</param>
    /// <param name="speed">The speed at which it is played.</param>
    public static double Presence(ReadOnlySpan<float> wave, double speed = 1)
    {
        var ear = new Ear(speed);
        var window = Wave.Samples(LoopWindow * speed);
        var energies = new double[(wave.Length + window - 1) / window];
        for (var i = 0; i < wave.Length; i++)
        {
            var heard = ear.Hear(wave[i]);
            energies[i / window] += heard * heard / Math.Min(window, wave.Length - i / window * window);
        }

        var pause = Pause * energies.Average();
        return Math.Sqrt(energies.Where(energy => energy > pause).Average());
    }

    private static float[] Weighted(ReadOnlySpan<float> wave)
    {
        var ear = new Ear(speed: 1);
        var weighted = new float[wave.Length];
        for (var i = 0; i < wave.Length; i++)
            weighted[i] = (float)ear.Hear(wave[i]);
        return weighted;
    }

    private static void Fold(Recipe recipe, int seed, float[] wave)
    {
        var whole = new float[Wave.Samples(recipe.TotalSeconds)];
        recipe.Synthesise(whole, new Random(seed));
        for (var start = 0; start < whole.Length; start += wave.Length)
            Wave.Add(wave, whole.AsSpan(start));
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

    /// <summary>Gives less weight to the bass and more to the treble.</summary>
    private struct Ear
    {
        private Filter _bass;
        private Filter _treble;

        public Ear(double speed)
        {
            _bass.Tune(90 / speed, sharpness: 0.5);
            _treble.Tune(1700 / speed, Filter.Flat);
        }

        public double Hear(float sample)
        {
            var (low, band, high) = _treble.Pass(_bass.Pass(sample).High);
            return low + 1.35 * band + 1.8 * high;
        }
    }
}
