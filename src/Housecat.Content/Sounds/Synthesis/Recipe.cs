using System.Buffers;

namespace Housecat.Content.Sounds.Synthesis;

/// <summary>Writes a sound into a silent buffer.</summary>
internal delegate void Synthesiser(Span<float> wave, Random random);

/// <summary>
/// How to make a sound. Recipes are mixed with <c>+</c> and scaled with <c>*</c>; no sample is made until one is
/// rendered.
/// </summary>
/// <param name="Seconds">The length that counts for timing, and the period when it is looped.</param>
/// <param name="Tail">Seconds that it rings on after that.</param>
internal sealed record Recipe(double Seconds, double Tail, Synthesiser Synthesise)
{
    /// <summary>
    /// How far the parts of a sound may stray from one take to the next: in level, and in time (at most so many
    /// seconds).
    /// </summary>
    private const double Stray = 0.15,
        LongestStray = 0.025;

    /// <summary>Keeps buffers of up to eight seconds. Those of music are large, and seldom needed again.</summary>
    private static readonly ArrayPool<float> Scratch = ArrayPool<float>.Create(
        maxArrayLength: 1 << 18,
        maxArraysPerBucket: 16
    );

    public double TotalSeconds => Seconds + Tail;

    public static Recipe operator +(Recipe first, Recipe second)
    {
        var seconds = Math.Max(first.Seconds, second.Seconds);
        var tail = Math.Max(first.TotalSeconds, second.TotalSeconds) - seconds;
        return new(
            seconds,
            tail,
            (wave, random) =>
            {
                first.WriteTo(wave, random);
                (second * random.Around(Stray)).AddTo(wave, random);
            }
        );
    }

    public static Recipe operator *(Recipe recipe, double gain) => recipe.Processed(wave => Wave.Scale(wave, gain));

    /// <summary>Mixes the sound into a buffer, starting at a time.</summary>
    public void AddTo(Span<float> target, Random random, double atSeconds = 0)
    {
        var length = Wave.Samples(TotalSeconds);
        var scratch = Scratch.Rent(length);
        var wave = scratch.AsSpan(0, length);
        wave.Clear();
        Synthesise(wave, random);
        Wave.Add(target[Math.Min(Wave.Samples(atSeconds), target.Length)..], wave);
        Scratch.Return(scratch);
    }

    /// <summary>Writes the sound at the start of a silent buffer that may be longer than it needs.</summary>
    public void WriteTo(Span<float> silence, Random random) =>
        Synthesise(silence[..Math.Min(Wave.Samples(TotalSeconds), silence.Length)], random);

    public Recipe Processed(Action<Span<float>> process) =>
        this with
        {
            Synthesise = (wave, random) =>
            {
                Synthesise(wave, random);
                process(wave);
            },
        };

    /// <summary>Starts after a silence, a little sooner in one take than in the next.</summary>
    public Recipe At(double seconds) =>
        new(
            seconds + Seconds,
            Tail,
            (wave, random) =>
            {
                var early = random.Between(0, Math.Min(Stray * seconds, LongestStray));
                WriteTo(wave[Wave.Samples(seconds - early)..], random);
            }
        );

    public Recipe Then(Recipe next, double gap = 0) => this + next.At(Seconds + gap);

    /// <summary>Sets the length that counts; what sounds beyond it becomes tail.</summary>
    public Recipe Lasting(double seconds) => new(seconds, Math.Max(TotalSeconds - seconds, 0), WriteTo);

    /// <summary>Plays the sound several times, each made afresh.</summary>
    /// <param name="times">How often it plays.</param>
    /// <param name="every">Seconds from one start to the next.</param>
    /// <param name="fading">Each is this much as loud as the one before.</param>
    /// <param name="looseness">Each comes late by up to this share of the interval.</param>
    public Recipe Repeated(int times, double every, double fading = 1, double looseness = 0) =>
        new(
            times * every,
            Math.Max(TotalSeconds - every * (1 - looseness), 0),
            (wave, random) =>
            {
                for (var i = 0; i < times; i++)
                    (this * Math.Pow(fading, i)).AddTo(
                        wave,
                        random,
                        every * (i + (i == 0 ? 0 : random.Between(0, looseness)))
                    );
            }
        );
}
