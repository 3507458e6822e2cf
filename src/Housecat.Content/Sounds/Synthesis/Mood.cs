namespace Housecat.Content.Sounds.Synthesis;

/// <summary>How somebody feels, which is heard in a line whatever its syllables.</summary>
/// <param name="Pace">Seconds for a short syllable.</param>
/// <param name="Tune">The pitch over the line, as multiples of the resting pitch.</param>
/// <param name="Openings">One of these begins the line.</param>
/// <param name="Endings">One of these ends it.</param>
internal sealed record Mood(double Pace, Contour Tune, string[] Openings, string[] Endings)
{
    /// <summary>See <see cref="Throat.Effort"/>.</summary>
    public double Effort { get; init; } = 0.4;

    /// <summary>Added to the voice's own.</summary>
    public double Rasp { get; init; }

    /// <summary>Added to the voice's own.</summary>
    public double Breath { get; init; }

    /// <summary>Added to the voice's own.</summary>
    public double Quaver { get; init; }

    /// <summary>Fast, high and hoarse, and every syllable struck.</summary>
    public static Mood Furious { get; } =
        new(0.115, [1.5, 2, 1.6, 2.15, 1.7, 2.2, 1.25], ["ba", "ka", "taa", "e"], ["kaaar", "taaa", "baaar", "keeer"])
        {
            Effort = 1,
            Rasp = 0.28,
        };

    /// <summary>A gasp that leaps up.</summary>
    public static Mood Startled { get; } =
        new(0.15, [1.1, 2.5, 2.3, 1.7, 1.4], ["haaa", "hooo", "heee", "aaa"], ["ta", "ka", "too"])
        {
            Effort = 0.8,
            Breath = 0.12,
        };

    /// <summary>Slow arcs on soft sounds.</summary>
    public static Mood Pleased { get; } =
        new(0.2, [1, 1.4, 1.15, 1.45, 0.95], ["mmm", "ooo", "aoo", "uoo"], ["maaa", "mooo", "moee"])
        {
            Effort = 0.15,
            Breath = 0.08,
            Rasp = -0.06,
        };

    /// <summary>A wail that sinks and shakes.</summary>
    public static Mood Hurt { get; } =
        new(0.2, [1.9, 2, 1.5, 1.6, 1.1, 0.9], ["aau", "oii", "auoo", "uii"], ["oouu", "aauu", "iuu"])
        {
            Effort = 0.6,
            Breath = 0.15,
            Quaver = 0.05,
        };

    /// <summary>Low and level, under the breath.</summary>
    public static Mood Glum { get; } =
        new(0.16, [0.95, 0.85, 0.95, 0.85, 0.7], ["hmm", "hmmm", "mmr"], ["muu", "ruum", "moo"]) { Effort = 0 };

    /// <summary>A lilt.</summary>
    public static Mood Friendly { get; } =
        new(0.15, [1.15, 1.6, 1.25, 1.55, 1.1], ["ooo", "hee", "haa", "aoo"], ["tii", "koo", "tee", "saa"]);

    /// <summary>Reads the news: quick and even, falling at the end.</summary>
    public static Mood Earnest { get; } =
        new(0.125, [1.2, 1.05, 1.2, 1, 1.15, 0.95, 0.85], ["ta", "se", "mo", "i"], ["ta", "saa", "ro", "mu"]);
}
