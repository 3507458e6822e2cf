using Housecat.Engine.Audio;

namespace Housecat.Content.Sounds.Synthesis;

/// <summary>Arithmetic on buffers of samples.</summary>
internal static class Wave
{
    public const double Rate = SoundClip.SampleRate;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Whatever runs past the end of the target is dropped.</summary>
    public static void Add(Span<float> target, ReadOnlySpan<float> source)
    {
        for (var i = Math.Min(target.Length, source.Length) - 1; i >= 0; i--)
            target[i] += source[i];
    }

    public static void Scale(Span<float> wave, double gain)
    {
        foreach (ref var sample in wave)
            sample *= (float)gain;
    }

    /// <summary>The root mean square of the loudest stretch of the given length.</summary>
    public static double Loudness(ReadOnlySpan<float> wave, double windowSeconds)
    {
        var window = Samples(windowSeconds);
        double energy = 0,
            most = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            energy += wave[i] * wave[i] - (i >= window ? wave[i - window] * wave[i - window] : 0);
            most = Math.Max(most, energy);
        }
        return Math.Sqrt(most / window);
    }

    public static double Between(this Random random, double least, double most) =>
        double.Lerp(least, most, random.NextDouble());

    /// <summary>A factor within the given share of 1.</summary>
    public static double Around(this Random random, double spread) => random.Between(1 - spread, 1 + spread);

    public static T Among<T>(this Random random, T[] choices) => choices[random.Next(choices.Length)];
}
