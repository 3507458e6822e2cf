using Housecat.Content.Sounds;
using Housecat.Engine.Audio;

namespace Housecat.Content.Tests.Sounds;

/// <summary>Measures what an ear would notice.</summary>
internal static class Listening
{
    private const int Rate = SoundClip.SampleRate;

    public static float[] Samples(SoundClip clip) =>
        [.. clip.Prepare().Select(sample => (float)sample / short.MaxValue)];

    public static SoundVariant Variant(string name, int index = 0) =>
        GameSounds.Bank.Find(new SoundEvent(name))!.Variants[index];

    public static float[] Samples(string name, int variant = 0) => Samples(Variant(name, variant).Takes[0]);

    /// <summary>40 ms from the given share of the way through.</summary>
    public static float[] Moment(this float[] wave, double progress) =>
        wave.AsSpan((int)(progress * wave.Length), Rate / 25).ToArray();

    /// <summary>Hertz, from the first shift at which the wave matches itself.</summary>
    public static double Pitch(this float[] wave)
    {
        const int shortestPeriod = 12;
        var matches = Enumerable
            .Range(0, 200)
            .Select(lag => Enumerable.Range(0, wave.Length - 200).Sum(i => wave[i] * wave[i + lag]))
            .ToArray();
        var best = matches[shortestPeriod..].Max();
        var period = Enumerable
            .Range(shortestPeriod, 187)
            .First(lag => matches[lag] > 0.85 * best && matches[lag] > matches[lag + 1]);
        return (double)Rate / period;
    }

    /// <summary>Hertz: the root mean square frequency.</summary>
    public static double Brightness(this float[] wave)
    {
        var slope = wave.Zip(wave.Skip(1), (a, b) => (b - a) * (b - a)).Sum();
        return Math.Sqrt(slope / wave.Sum(sample => sample * sample)) * Rate / Math.Tau;
    }
}
