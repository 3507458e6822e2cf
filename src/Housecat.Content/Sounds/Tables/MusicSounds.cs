/*
 * Defines the music and noise of the radio and television, the party tune, two arcade games and
 * the piano. Longer pieces come from Broadcasts or from the verse recipes below, which layer
 * melody, bass and drums of equal length. PianoNotes makes one definition whose variants cover the
 * keyboard by retuning a few clips.
 */
using Housecat.Content.Sounds.Recipes;
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using Housecat.Game.Sound;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Instruments;
using static Housecat.Content.Sounds.Recipes.Machinery;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Score;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>The radio, the television, the last party, the arcade games and the piano.</summary>
internal static class MusicSounds
{
    /// <summary>
    /// Should stay a multiple of KeysPerClip: 48 / 6 gives 8 full groups, while 50 would leave a
    /// group of two and make the lookup of its middle key throw.
    /// </summary>
    private const int PianoKeys = 48;

    /// <summary>Keys that share one clip, retuned.</summary>
    private const int KeysPerClip = 6;

    /// <summary>
    /// PartyTuneLoop is the same Swing as the second radio program, without Tinny. In the two end
    /// tunes a bass note lasts three chip steps, so the third one lands on the closing chord.
    /// </summary>
    public static SoundDefinition[] All =>
        [
            Music("RadioFirstProgram", Plain, Broadcasts.Waltz.Tinny()),
            Music("RadioSecondProgram", Plain, Broadcasts.Swing.Tinny()),
            Music("RadioThirdProgram", Plain, Broadcasts.Rock.Tinny()),
            Loop("RadioWhiteNoice", Soft, Hiss(8, 2400) + Crackle(8, 25, 2400) * 0.6),
            Loop(
                "RadioSwitchNoise",
                Soft,
                Sine(Turn, Seamless(Turn, [900, 2400, 500, 1700, 3000, 700, 900])).Flickering(12) * 0.5
                    + Hiss(Turn, 1800).Flickering(9)
            ),
            Music("PartyTuneLoop", Plain, Broadcasts.Swing),
            Music("TVFirstChannelLoop", Plain, Broadcasts.News.Tinny()),
            Music("TVSecondChannelLoop", Plain, Broadcasts.Cartoon.Tinny()),
            Music("TVThirdChannelLoop", Plain, Broadcasts.Melodrama.Tinny()),
            Music("ActiveGamesMusicMolesLoop", Plain, MoleMarch),
            Tuned(
                "ActiveGamesMusicMolesEnd",
                Plain,
                Play(Chip, 0.11, "G5 E5 G5 C6 . G5 C6+E5 - - -") + Play(Bass, 0.33, "C3 G2 C3")
            ),
            Music("ActiveGamesMusicMousesLoop", Plain, MouseChase),
            Tuned(
                "ActiveGamesMusicMousesEnd",
                Plain,
                Play(Chip, 0.12, "E5 D#5 D5 C5 B4 . A4+E4 - - -") + Play(Bass, 0.36, "A2 E2 A2")
            ),
            PianoNotes(),
            Once("PianoOff", Faint, Fabric(190).Knock(0.3) + Wood(420).Knock(0.1) * 0.4),
        ];

    /// <summary>
    /// Six verses of 32 steps at 0.2 s, 38.4 s in total. The layers must each fill 6.4 s: 32 melody
    /// steps, 16 bass notes of 0.4 and 8 drum patterns of 0.8. The bars "|" take no step.
    /// </summary>
    private static Recipe MoleMarch =>
        Verses(
            6 * 32 * 0.2,
            static (verse, random) =>
                Play(
                    Chip,
                    0.2,
                    Vary(
                        "C5 . E5 G5 E5 . C5 . | D5 . F5 A5 G5 - . . | E5 . G5 C6 A5 . F5 . | G5 F5 E5 D5 C5 - . .",
                        verse,
                        random
                    )
                ) * 0.6
                + Play(Bass, 0.4, "C3 G3 C3 G3 | D3 A3 G3 B2 | C3 G3 F3 A3 | G3 G2 C3 G2")
                + Play(Drums, 0.2, "C2 C5 C3 C5").Repeated(8, 0.8) * 0.6
        );

    /// <summary>
    /// Built like MoleMarch, with 48 steps of 0.14: 24 bass notes of 0.28 and 12 drum patterns of
    /// 0.56 also make 6.72 s.
    /// </summary>
    private static Recipe MouseChase =>
        Verses(
            6 * 48 * 0.14,
            static (verse, random) =>
                Play(
                    Chip,
                    0.14,
                    Vary(
                        "A4 C5 E5 C5 A5 . E5 . | F5 E5 D5 C5 B4 . E5 . | G#4 B4 E5 B4 G#5 . E5 . | A5 E5 C5 B4 A4 . . . | D5 F5 A5 F5 C5 E5 A5 E5 | B4 D5 F5 D5 E5 D5 C5 B4",
                        verse,
                        random
                    )
                ) * 0.6
                + Play(Bass, 0.28, "A2 E3 A2 E3 | D3 F3 E3 B2 | E3 B2 E3 B2 | A2 E3 A2 C3 | D3 A3 A2 E3 | B2 F3 E3 G#2")
                + Play(Drums, 0.14, "C2 C5 C3 C5").Repeated(12, 0.56) * 0.6
        );

    private static SoundDefinition PianoNotes()
    {
        const string name = "PianoLoudly";
        // Chunk and SelectMany keep the order, so variant i belongs to key i.
        var variants = Enumerable
            .Range(0, PianoKeys)
            .Chunk(KeysPerClip)
            .SelectMany(keys =>
            {
                // Index 3 of six, so a clip is shifted by -3 to +2 semitones at most.
                var middle = keys[KeysPerClip / 2];
                // Made once per group, outside the Select, so six keys reuse one clip and differ
                // only in Pitch. In keys 6 to 11 the clip is key 9, and key 6 plays it at
                // 2^(-3/12), about 0.84.
                var shared = Tuned(name, Loud, Note(middle)).Variants[0];
                return keys.Select(key => shared with { Pitch = (float)Interval(key - middle) });
            });
        return Tuned(name, Loud, Note(0)).By(SoundParameters.Piano, [.. variants]);

        // Higher keys ring shorter: 3 s at key 0, 1.125 s at key 45. The length would reach zero
        // at key 72.
        static Recipe Note(int key) => Piano(Hertz("C4") * Interval(key), seconds: 3 - key / 24.0);
        // Frequency ratio of equal temperament: 12 semitones give 2. The 12.0 prevents integer
        // division.
        static double Interval(int semitones) => Math.Pow(2, semitones / 12.0);
    }
}
