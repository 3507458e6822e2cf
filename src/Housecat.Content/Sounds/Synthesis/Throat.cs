namespace Housecat.Content.Sounds.Synthesis;

/// <summary>A voice: buzzing vocal folds heard through the formants of a moving mouth.</summary>
/// <param name="Hertz">The resting pitch.</param>
/// <param name="Smallness">Scales the formants: 1 is a man, about 1.7 a cat.</param>
internal sealed record Throat(double Hertz, double Smallness)
{
    private const double QuaverHertz = 6;
    private const double FourthFormant = 3500;
    private const double FifthFormant = 4400;
    private static readonly double[] FormantSharpness = [5, 7, 3, 2, 2];

    /// <summary>
    /// How much of what lies above each formant still gets out, for the sake of all the formants above the fifth.
    /// </summary>
    private static readonly double[] Openings = [0.12, 0.25, 1, 1, 1];

    /// <summary>
    /// How much of the pressure's change from sample to sample a man's lips add to the pressure itself.
    /// </summary>
    private const double Radiance = 1.3;

    /// <summary>How unevenly the folds beat, from 0 to 1.</summary>
    public double Rasp { get; init; } = 0.1;

    /// <summary>How much air is heard, from 0 to 1 for a whisper.</summary>
    public double Breath { get; init; } = 0.08;

    /// <summary>The depth of the vibrato, as a share of the pitch.</summary>
    public double Quaver { get; init; } = 0.008;

    /// <summary>What the voice's lines are drawn from.</summary>
    public string[] Syllables { get; init; } = ["ba", "mo", "ti", "ra"];

    /// <summary>How hard the voice is driven, from 0 for a murmur to 1 for a shout, which is brighter.</summary>
    public double Effort { get; init; } = 0.4;

    public Throat Pitched(double factor) => this with { Hertz = Hertz * factor };

    /// <summary>One unbroken call.</summary>
    /// <param name="mouth">The shapes the mouth glides through, of <c>a e i o u r m</c>.</param>
    /// <param name="seconds">How long it lasts.</param>
    /// <param name="tune">The pitch, as multiples of the resting pitch.</param>
    public Recipe Say(string mouth, double seconds, Contour tune)
    {
        var shapes = mouth.Select(MouthShape.Of).ToArray();
        return new Recipe(
            seconds,
            Tail: 0,
            (wave, random) =>
            {
                Vibrate(wave, tune * (Hertz * random.Around(0.03)), random);
                Resonate(wave, shapes);
                Radiate(wave);
            }
        ).Levelled().Shaped([.. shapes.Select(shape => shape.Openness)]).Held(attack: Math.Min(0.04, seconds / 7), release: seconds / 3);
    }

    /// <summary>A line of so many syllables, drawn from the voice's own.</summary>
    public Recipe Speak(Mood mood, int syllables, Random random)
    {
        var words = Enumerable.Range(0, syllables).Select(_ => random.Among(Syllables));
        var line = string.Join(' ', [random.Among(mood.Openings), .. words, random.Among(mood.Endings)]);
        return Feeling(mood)
            .Talk(line, mood.Pace * random.Around(0.12), [.. mood.Tune.Select(pitch => pitch * random.Around(0.1))]);
    }

    public Throat Feeling(Mood mood) =>
        this with
        {
            Effort = mood.Effort,
            Rasp = Math.Max(Rasp + mood.Rasp, 0.03),
            Breath = Breath + mood.Breath,
            Quaver = Quaver + mood.Quaver,
        };

    /// <summary>
    /// Wordless speech: syllables parted by spaces, with a dot for a pause. A leading h, s, t, k or b is heard.
    /// </summary>
    /// <param name="syllables">For example <c>"ta ke . hmm"</c>.</param>
    /// <param name="pace">Seconds for a syllable of one vowel; each further letter draws it out.</param>
    /// <param name="tune">The pitch over the whole line.</param>
    public Recipe Talk(string syllables, double pace, Contour tune)
    {
        var words = syllables.Split(' ');
        return words
            .Select(
                (word, i) => Syllable(word, pace, tune.At((double)i / words.Length), tune.At((i + 1.0) / words.Length))
            )
            .Aggregate((line, next) => line.Then(next));
    }

    private Recipe Syllable(string word, double pace, double from, double to)
    {
        if (word == ".")
            return new Recipe(pace, Tail: 0, static (_, _) => { });

        var consonant = Consonant(word[0]);
        var mouth = consonant is null ? word : word[1..];
        var vowel = Say(mouth, pace * (0.45 + 0.4 * mouth.Length), [from * 0.96, (from + to) * 0.53, to * 0.95]);
        return consonant is null ? vowel : consonant + vowel.At(consonant.Seconds * 0.7);
    }

    private Recipe? Consonant(char letter) =>
        letter switch
        {
            'h' => Sources.Noise(0.06, 1300 * Smallness).Swelling() * 0.25,
            's' => Sources.Noise(0.08, 5500, sharpness: 2).Swelling() * 0.2,
            't' => Sources.Noise(0.04, 3800, sharpness: 2).Decaying() * 0.5,
            'k' => Sources.Noise(0.05, 1900, sharpness: 3).Decaying() * 0.6,
            'b' => Sources.Rumble(0.04, 400).Decaying() * 0.7,
            _ => null,
        };

    private void Vibrate(Span<float> wave, Contour pitch, Random random)
    {
        double phase = 0,
            jitter = 1,
            shimmer = 1;
        for (var i = 0; i < wave.Length; i++)
        {
            var quaver = 1 + Quaver * Math.Sin(Math.Tau * QuaverHertz * i / Wave.Rate);
            var step = pitch.At((double)i / wave.Length) * quaver * jitter / Wave.Rate;
            var air = random.Between(-1, 1) * (1 - 0.6 * phase);
            wave[i] = (float)double.Lerp(Sources.Saw(phase, step) * shimmer, air, Breath);
            phase += step;
            if (phase < 1)
                continue;

            phase -= 1;
            jitter = random.Around(0.12 * Rasp);
            shimmer = random.Around(0.8 * Rasp);
        }
    }

    /// <summary>
    /// Resonant low-pass filters in a row, as in a real throat, which keeps the formants in their natural balance.
    /// </summary>
    private void Resonate(Span<float> wave, MouthShape[] shapes)
    {
        Contour[] formants =
        [
            [.. shapes.Select(shape => shape.First)],
            [.. shapes.Select(shape => shape.Second)],
            [.. shapes.Select(shape => shape.Third)],
            FourthFormant,
            FifthFormant,
        ];
        for (var order = 0; order < formants.Length; order++)
        {
            var filter = new Filter();
            for (var i = 0; i < wave.Length; i++)
            {
                if (i % Filter.TuningInterval == 0)
                    filter.Tune(Smallness * formants[order].At((double)i / wave.Length), FormantSharpness[order]);
                var (low, _, high) = filter.Pass(wave[i]);
                wave[i] = (float)(low - Openings[order] * high);
            }
        }
    }

    /// <summary>Lips let out treble far better than bass.</summary>
    private void Radiate(Span<float> wave)
    {
        var radiance = (float)(Radiance * (0.6 + Effort) / Smallness);
        var last = 0f;
        foreach (ref var sample in wave)
        {
            var change = sample - last;
            last = sample;
            sample += radiance * change;
        }
    }
}
