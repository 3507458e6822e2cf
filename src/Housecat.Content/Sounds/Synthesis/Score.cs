namespace Housecat.Content.Sounds.Synthesis;

/// <summary>Makes one note.</summary>
internal delegate Recipe Instrument(double hertz, double seconds);

/// <summary>Plays tunes written as steps: a note (<c>C4</c>, <c>F#3</c>, <c>Bb5</c>), a chord (<c>C4+E4</c>), <c>-</c> to hold, <c>.</c> to rest.</summary>
internal static class Score
{
    /// <summary>The letter of each semitone from C.</summary>
    private const string Semitones = "C D EF G A B";

    /// <param name="instrument">What plays it.</param>
    /// <param name="step">Seconds for each step.</param>
    /// <param name="tune">Steps parted by spaces; bar lines (<c>|</c>) are for the reader.</param>
    public static Recipe Play(Instrument instrument, double step, string tune)
    {
        var steps = tune.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        var notes = new List<(double Time, Recipe Note)>();
        for (var i = 0; i < steps.Length; i++)
        {
            if (steps[i] is "." or "-")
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
}
