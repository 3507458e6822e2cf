namespace Housecat.Content.Sounds.Synthesis;

/// <summary>Makes one note.</summary>
internal delegate Recipe Instrument(double hertz, double seconds);

/// <summary>
/// Plays tunes written as steps: a note (<c>C4</c>, <c>F#3</c>, <c>Bb5</c>), a chord (<c>C4+E4</c>), <c>-</c> to hold,
/// <c>.</c> to rest.
/// </summary>
internal static class Score
{
    /// <summary>The letter of each semitone from C.</summary>
    private const string Semitones = "C D EF G A B";

    /// <summary>Seconds for which the last verse may ring on.</summary>
    private const double RingOut = 3;

    /// <param name="instrument">What plays it.</param>
    /// <param name="step">Seconds for each step.</param>
    /// <param name="tune">Steps parted by spaces; bar lines (<c>|</c>) are for the reader.</param>
    public static Recipe Play(Instrument instrument, double step, string tune)
    {
        var steps = tune.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        var notes = new List<(double Time, Recipe Note)>();
        for (var i = 0; i < steps.Length; i++)
        {
            if (!IsNote(steps[i]))
                continue;

            var length = 1;
            while (i + length < steps.Length && steps[i + length] == "-")
                length++;
            foreach (var name in steps[i].Split('+'))
                notes.Add((i * step, instrument(Hertz(name), length * step)));
        }

        var seconds = steps.Length * step;
        var end = notes.Max(note => note.Time + note.Note.TotalSeconds);
        return new Recipe(
            seconds,
            Math.Max(end - seconds, 0),
            (wave, random) =>
            {
                foreach (var (time, note) in notes)
                    (note * random.Around(0.12)).AddTo(wave, random, time);
            }
        );
    }

    /// <summary>Parts one after another, each drawn when it is needed, for as long as whole ones fit.</summary>
    /// <param name="seconds">The time they fill.</param>
    /// <param name="part">Makes the part with a number, counted from 0.</param>
    public static Recipe Verses(double seconds, Func<int, Random, Recipe> part) =>
        new(
            seconds,
            RingOut,
            (wave, random) =>
            {
                var time = 0.0;
                for (var number = 0; part(number, random) is var next && time + next.Seconds < seconds + 0.01; number++)
                {
                    next.AddTo(wave, random, time);
                    time += next.Seconds;
                }
            }
        );

    /// <summary>The tune itself in every fourth verse; in the others, another melody over the same harmony.</summary>
    public static string Vary(string tune, int verse, Random random)
    {
        if (verse % 4 == 0)
            return tune;

        string[][] bars =
        [
            .. tune.Split('|', '\n').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries)),
        ];
        var varied = bars.Select(
            (bar, i) =>
                i == bars.Length - 1
                    ? bar
                    : Vary(bar, random.Among([.. bars.Where(other => other.Length == bar.Length)]), random)
        );
        return string.Join(" | ", varied.Select(bar => string.Join(' ', bar)));
    }

    public static double Hertz(string note)
    {
        var accidental = note[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        var aboveConcertA = Semitones.IndexOf(note[0]) + accidental - Semitones.IndexOf('A') + 12 * (note[^1] - '4');
        return 440 * Math.Pow(2, aboveConcertA / 12.0);
    }

    /// <summary>Walks up and down the notes of a bar in the rhythm of another.</summary>
    private static string[] Vary(string[] bar, string[] rhythm, Random random)
    {
        string[] notes = [.. bar.Where(IsNote).Distinct().OrderBy(chord => Hertz(chord.Split('+')[0]))];
        if (notes.Length == 0)
            return bar;

        var at = random.Next(notes.Length);
        return
        [
            .. rhythm.Select(step =>
            {
                if (!IsNote(step))
                    return step;

                at = Math.Clamp(at + random.Next(-1, 2), 0, notes.Length - 1);
                return notes[at];
            }),
        ];
    }

    private static bool IsNote(string step) => step is not ("." or "-");
}
