/*
 * Parallel feedback delays read the dry wave and sum into a separate buffer, which then runs
 * through the all-pass stages in turn and is mixed back into the wave in place.
 */
namespace Housecat.Content.Sounds.Synthesis;

/// <summary>A small room: damped echoes of unrelated lengths, smeared by two all-pass stages.</summary>
internal static class Reverberation
{
    private const float Damping = 0.45f;
    private const float Diffusion = 0.6f;

    /// <summary>Samples; primes, so that the echoes never line up.</summary>
    private static ReadOnlySpan<int> EchoLengths => [809, 947, 1093, 1237, 1399, 1553];

    private static ReadOnlySpan<int> SmearLengths => [163, 401];

    /// <summary>
    /// What would ring past the end of the wave is lost, so the wave needs silence after the sound.
    /// </summary>
    public static void Add(Span<float> wave, double seconds, double wetness)
    {
        var wet = new float[wave.Length];
        // A round trip takes length / Wave.Rate seconds, so after the given seconds the feedback
        // multiplies up to 0.001, whatever the length; damping makes treble fade sooner.
        foreach (var length in EchoLengths)
            AddEcho(wave, wet, length, feedback: (float)Math.Pow(0.001, length / Wave.Rate / seconds));
        foreach (var length in SmearLengths)
            Smear(wet, length);

        // Unrelated echoes add up in power, hence the root.
        Wave.Scale(wet, wetness / Math.Sqrt(EchoLengths.Length));
        Wave.Add(wave, wet);
    }

    private static void AddEcho(ReadOnlySpan<float> dry, Span<float> wet, int length, float feedback)
    {
        var line = new float[length];
        var damped = 0f;
        for (var i = 0; i < dry.Length; i++)
        {
            ref var delayed = ref line[i % length];
            // The slot holds what was stored length samples ago, until it is overwritten below.
            wet[i] += delayed;
            damped = float.Lerp(delayed, damped, Damping);
            delayed = dry[i] + damped * feedback;
        }
    }

    private static void Smear(Span<float> wave, int length)
    {
        var line = new float[length];
        for (var i = 0; i < wave.Length; i++)
        {
            ref var delayed = ref line[i % length];
            var fed = wave[i] + Diffusion * delayed;
            // Using the same factor here as in the feedback keeps all frequencies equally loud.
            wave[i] = delayed - Diffusion * fed;
            delayed = fed;
        }
    }
}
