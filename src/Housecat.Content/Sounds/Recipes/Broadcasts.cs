/*
 * Builds the programmes of a radio or television: a waltz, swing, rock, news, a cartoon and a
 * melodrama. A property hands Verses a length in seconds and a function that makes one passage
 * from a verse number and a Random. The number settles such things as the lead instrument or the
 * speaker, and the Random feeds the variations, moods and gags. Within a passage, + lays parts
 * over one another and * sets the gain of one part. The layers of a tune are written to equal
 * lengths, so a longer score or a new step in one needs the same in the others and in the total.
 */
using Housecat.Content.Sounds.Synthesis;
using static Housecat.Content.Sounds.Recipes.Creatures;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Instruments;
using static Housecat.Content.Sounds.Synthesis.Score;
using static Housecat.Content.Sounds.Synthesis.Sources;

namespace Housecat.Content.Sounds.Recipes;

/// <summary>
/// What radio and television send: a minute of each, in which no verse or sentence returns unchanged.
/// </summary>
internal static class Broadcasts
{
    /// <summary>
    /// The news has no score to count steps from, since its sentences draw random syllable counts,
    /// so its length is given outright.
    /// </summary>
    private const double TalkSeconds = 66;

    /// <summary>
    /// Granny and Butcher draw from these. Earnest is left out because it is the newsreader's fixed
    /// mood.
    /// </summary>
    private static readonly Mood[] Passions = [Mood.Hurt, Mood.Pleased, Mood.Startled, Mood.Furious, Mood.Friendly];

    /// <summary>
    /// Seven passes of 24 steps at 0.36 s make 60.48 s. The bass moves once a bar, so its eight
    /// notes of 1.08 s fill the same 8.64 s as the melody. Only the melody goes through Vary; the
    /// chords and bass beneath it stay put.
    /// </summary>
    public static Recipe Waltz =>
        Verses(
            7 * 24 * 0.36,
            static (verse, random) =>
                Play(
                    verse % 3 == 2 ? Piano : Reed,
                    0.36,
                    Vary(
                        "A4 - C5 | F5 - E5 | D5 - Bb4 | G4 - - | G4 A4 Bb4 | E5 - D5 | C5 - A4 | F4 - -",
                        verse,
                        random
                    )
                )
                + Play(
                    Reed,
                    0.36,
                    ". A3+C4 A3+C4 | . A3+C4 A3+C4 | . Bb3+D4 Bb3+D4 | . Bb3+D4 Bb3+D4 | . Bb3+E4 Bb3+E4 | . Bb3+E4 Bb3+E4 | . A3+C4 A3+C4 | . A3+C4 ."
                ) * 0.3
                + Play(Bass, 1.08, "F3 C3 Bb2 G2 C3 G2 C3 F3")
        );

    /// <summary>
    /// Steps of 0.17 s are thirds of a 0.51 s beat, which gives the swing. A pass is 48 steps, 16
    /// beats or 8 drum figures of 1.02 s: 8.16 s in each case.
    /// </summary>
    public static Recipe Swing =>
        Verses(
            8 * 48 * 0.17,
            static (verse, random) =>
                Play(
                    verse % 4 == 2 ? Reed : Piano,
                    0.17,
                    Vary(
                        "E5 - G5 A5 - G5 E5 - C5 . . . | F5 - A5 C6 - A5 Eb5 - D5 . . . | E5 - G5 A5 - C6 B5 - G5 E5 - D5 | F5 - D5 B4 - G4 C5 - - . . .",
                        verse,
                        random
                    )
                )
                + Play(Piano, 0.51, ". E4+A4 . E4+A4 | . Eb4+A4 . Eb4+A4 | . E4+G4 . E4+G4 | . F4+B4 E4+A4 .") * 0.4
                + Play(Bass, 0.51, Vary("C3 E3 G3 E3 | F3 A3 C4 A3 | C3 E3 A3 E3 | D3 G3 C3 G2", verse, random))
                + Play(Drums, 0.17, "C5 . . C5 . C5").Repeated(8, 1.02) * 0.6
        );

    /// <summary>
    /// The drum score uses pitch to choose the drum: C2 is the kick, C3 the snare and C5 the
    /// hi-hat. Its eight steps last 1.68 s, so four repeats fill the 6.72 s of the 32-step riff.
    /// When verse % 4 is 3, a busier pattern replaces the usual one for the whole pass.
    /// </summary>
    public static Recipe Rock =>
        Verses(
            9 * 32 * 0.21,
            static (verse, random) =>
                Play(
                    Brass,
                    0.21,
                    Vary(
                        "E4+B4 - . E4+B4 G4+D5 - A4+E5 - | . A4+E5 G4+D5 - E4+B4 - . . | C4+G4 - . C4+G4 D4+A4 - . D4+A4 | E4+B4 - D5 B4 A4 G4 E4 -",
                        verse,
                        random
                    )
                ) * 0.7
                + Play(Bass, 0.42, "E3 E3 G3 A3 | A3 G3 E3 E3 | C3 C3 D3 D3 | E3 E3 B2 D3")
                + Play(Drums, 0.21, verse % 4 == 3 ? "C2+C5 C2 C3 C5 C2 C3 C3 C3" : "C2+C5 C5 C3 C5 C2 C2 C3 C5")
                    .Repeated(4, 1.68)
        );

    /// <summary>A fanfare, then a man who reads without a breath, and now and then an old lady who was there.</summary>
    public static Recipe News =>
        Verses(
            TalkSeconds,
            static (item, random) =>
                (item % 10, item % 4) switch
                {
                    (0, _) => Play(Brass, 0.16, "D4+A4 . D4+A4 D4+A4 G4+D5 - - - . .") * 0.6,
                    (_, 3) => Pausing(Granny.Speak(random.Among(Passions), random.Next(3, 7), random)),
                    _ => Pausing(Mechanic.Speak(Mood.Earnest, random.Next(6, 12), random)),
                }
        );

    /// <summary>
    /// A pass lasts 48 * 0.15 = 7.2 s. The two gags start in separate windows, 1 to 3 s and 4 to 6
    /// s, which keeps their starts at least a second apart and inside the pass.
    /// </summary>
    public static Recipe Cartoon =>
        Verses(
            9 * 48 * 0.15,
            static (verse, random) =>
                Play(
                    verse % 3 == 2 ? Pluck : Marimba,
                    0.15,
                    Vary(
                        "C5 E5 G5 E5 C6 . G5 . | A5 G5 F5 E5 D5 . . . | B4 D5 F5 D5 B5 . G5 . | A5 G5 A5 B5 C6 . . . | C6 B5 Bb5 A5 Ab5 G5 F#5 F5 | E5 . G4 . C5 . . .",
                        verse,
                        random
                    )
                )
                + Play(Bass, 0.3, "C3 G3 C3 G3 | F3 A3 D3 . | G3 D3 G3 D3 | F3 G3 C3 . | A3 F3 D3 G3 | C3 G2 C3 .")
                    * 0.8
                + Gag(random).At(random.Between(1, 3))
                + Gag(random).At(random.Between(4, 6))
        );

    /// <summary>Two who love each other, and say so in every mood there is.</summary>
    public static Recipe Melodrama =>
        Verses(
            7 * 8.8,
            static (verse, random) =>
                Play(Pad, 2.2, "A3+C4+E4 F3+A3+D4 G#3+B3+E4 A3+C4+E4") * 0.6
                + Play(Piano, 0.55, Vary("E5 - C5 B4 | A4 - F5 - | E5 D5 B4 G#4 | A4 - - -", verse, random)) * 0.5
                + Granny.Speak(random.Among(Passions), random.Next(2, 6), random).At(random.Between(0.3, 1.5))
                + Butcher.Speak(random.Among(Passions), random.Next(2, 6), random).At(random.Between(4, 5.5))
        );

    /// <summary>
    /// Adds 0.4 s to the sentence's stated length, so 2 s of speech counts as 2.4 s. The fanfare
    /// does without this because its score ends in two rests.
    /// </summary>
    private static Recipe Pausing(Recipe sentence) => sentence.Lasting(sentence.Seconds + 0.4);

    /// <summary>
    /// Next(5) gives 0 to 4, so the last arm stands for 4. Only the boing draws again from the
    /// shared Random; another draw in any arm would shift whatever is drawn after it.
    /// </summary>
    private static Recipe Gag(Random random) =>
        random.Next(5) switch
        {
            0 => Boing(random.Between(160, 260)),
            1 => Sine(0.35, [600, 1900]).Held() * 0.4,
            2 => Sine(0.6, [2100, 1300, 500]).Held() * 0.4,
            3 => Pop(500).Repeated(3, 0.13),
            _ => Substance.Tin(330).Shatter(0.5, pieces: 9) * 0.5,
        };
}
