using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using Housecat.Game.Sound;
using static Housecat.Content.Sounds.Recipes.Creatures;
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
    private const int PianoKeys = 48;

    /// <summary>Keys that share one clip, retuned.</summary>
    private const int KeysPerClip = 6;

    public static SoundDefinition[] All =>
        [
            Loop("RadioFirstProgram", Plain, Waltz.Tinny()),
            Loop("RadioSecondProgram", Plain, Swing.Tinny()),
            Loop("RadioThirdProgram", Plain, Rock.Tinny()),
            Loop("RadioWhiteNoice", Soft, Hiss(3, 2400) + Crackle(3, 25, 2400) * 0.6),
            Loop(
                "RadioSwitchNoise",
                Soft,
                Sine(Turn, Seamless(Turn, [900, 2400, 500, 1700, 3000, 700, 900])).Flickering(12) * 0.5
                    + Hiss(Turn, 1800).Flickering(9)
            ),
            Loop("PartyTuneLoop", Plain, Swing),
            Loop("TVFirstChannelLoop", Plain, News.Tinny()),
            Loop("TVSecondChannelLoop", Plain, Cartoon.Tinny()),
            Loop("TVThirdChannelLoop", Plain, Melodrama.Tinny()),
            Loop("ActiveGamesMusicMolesLoop", Plain, MoleMarch),
            Tuned(
                "ActiveGamesMusicMolesEnd",
                Plain,
                Play(Chip, 0.11, "G5 E5 G5 C6 . G5 C6+E5 - - -") + Play(Bass, 0.33, "C3 G2 C3")
            ),
            Loop("ActiveGamesMusicMousesLoop", Plain, MouseChase),
            Tuned(
                "ActiveGamesMusicMousesEnd",
                Plain,
                Play(Chip, 0.12, "E5 D#5 D5 C5 B4 . A4+E4 - - -") + Play(Bass, 0.36, "A2 E2 A2")
            ),
            PianoNotes(),
            Once("PianoOff", Faint, Fabric(190).Knock(0.3) + Wood(420).Knock(0.1) * 0.4),
        ];

    private static Recipe Waltz =>
        Play(Reed, 0.36, "A4 - C5 | F5 - E5 | D5 - Bb4 | G4 - - | G4 A4 Bb4 | E5 - D5 | C5 - A4 | F4 - -")
        + Play(
            Reed,
            0.36,
            ". A3+C4 A3+C4 | . A3+C4 A3+C4 | . Bb3+D4 Bb3+D4 | . Bb3+D4 Bb3+D4 | . Bb3+E4 Bb3+E4 | . Bb3+E4 Bb3+E4 | . A3+C4 A3+C4 | . A3+C4 ."
        ) * 0.3
        + Play(Bass, 1.08, "F3 C3 Bb2 G2 C3 G2 C3 F3");

    private static Recipe Swing =>
        Play(
            Piano,
            0.17,
            "E5 - G5 A5 - G5 E5 - C5 . . . | F5 - A5 C6 - A5 Eb5 - D5 . . . | E5 - G5 A5 - C6 B5 - G5 E5 - D5 | F5 - D5 B4 - G4 C5 - - . . ."
        )
        + Play(Piano, 0.51, ". E4+A4 . E4+A4 | . Eb4+A4 . Eb4+A4 | . E4+G4 . E4+G4 | . F4+B4 E4+A4 .") * 0.4
        + Play(Bass, 0.51, "C3 E3 G3 E3 | F3 A3 C4 A3 | C3 E3 A3 E3 | D3 G3 C3 G2")
        + Play(Drums, 0.17, "C5 . . C5 . C5").Repeated(8, 1.02) * 0.6;

    private static Recipe Rock =>
        Play(
            Brass,
            0.21,
            "E4+B4 - . E4+B4 G4+D5 - A4+E5 - | . A4+E5 G4+D5 - E4+B4 - . . | C4+G4 - . C4+G4 D4+A4 - . D4+A4 | E4+B4 - D5 B4 A4 G4 E4 -"
        ) * 0.7
        + Play(Bass, 0.42, "E3 E3 G3 A3 | A3 G3 E3 E3 | C3 C3 D3 D3 | E3 E3 B2 D3")
        + Play(Drums, 0.21, "C2+C5 C5 C3 C5 C2 C2 C3 C5").Repeated(4, 1.68);

    private static Recipe News =>
        (Play(Brass, 0.16, "D4+A4 . D4+A4 D4+A4 G4+D5 - - -") * 0.6)
            .Then(
                Mechanic.Talk(
                    "ta me ro ki sa tee . mo ba re ti ka so muu . . se ta mi ro ba kee . a mo te ri saa",
                    0.14,
                    [1.2, 1, 1.15, 0.85, 1.3, 1, 1.1, 0.8]
                ),
                gap: 0.2
            )
            .Then(Granny.Talk("so ma ti ke roo . ba mi te sa mo rii", 0.14, [0.95, 0.8, 1, 0.7]), gap: 0.4)
            .Then(Play(Marimba, 0.2, ". D5 A4 .") * 0.6);

    private static Recipe Cartoon =>
        Play(
            Marimba,
            0.15,
            "C5 E5 G5 E5 C6 . G5 . | A5 G5 F5 E5 D5 . . . | B4 D5 F5 D5 B5 . G5 . | A5 G5 A5 B5 C6 . . . | C6 B5 Bb5 A5 Ab5 G5 F#5 F5 | E5 . G4 . C5 . . ."
        )
        + Play(Bass, 0.3, "C3 G3 C3 G3 | F3 A3 D3 . | G3 D3 G3 D3 | F3 G3 C3 . | A3 F3 D3 G3 | C3 G2 C3 .") * 0.8
        + Boing(200).At(1.95)
        + Sine(0.35, [600, 1900]).Held().At(4.4) * 0.4
        + Pop(500).At(6.95);

    private static Recipe Melodrama =>
        Play(Pad, 2.2, "A3+C4+E4 F3+A3+D4 G#3+B3+E4 A3+C4+E4") * 0.6
        + Play(Piano, 0.55, "E5 - C5 B4 | A4 - F5 - | E5 D5 B4 G#4 | A4 - - -") * 0.5
        + Granny.Talk("oo . ro ber too", 0.22, [1.2, 1.5, 1.3, 1]).At(0.9)
        + Butcher.Talk("ma rii aa . mi a moor", 0.22, [1.3, 1.7, 1.3, 1.5, 1.1]).At(4.6);

    private static Recipe MoleMarch =>
        Play(Chip, 0.2, "C5 . E5 G5 E5 . C5 . | D5 . F5 A5 G5 - . . | E5 . G5 C6 A5 . F5 . | G5 F5 E5 D5 C5 - . .")
            * 0.6
        + Play(Bass, 0.4, "C3 G3 C3 G3 | D3 A3 G3 B2 | C3 G3 F3 A3 | G3 G2 C3 G2")
        + Play(Drums, 0.2, "C2 C5 C3 C5").Repeated(8, 0.8) * 0.6;

    private static Recipe MouseChase =>
        Play(
            Chip,
            0.14,
            "A4 C5 E5 C5 A5 . E5 . | F5 E5 D5 C5 B4 . E5 . | G#4 B4 E5 B4 G#5 . E5 . | A5 E5 C5 B4 A4 . . . | D5 F5 A5 F5 C5 E5 A5 E5 | B4 D5 F5 D5 E5 D5 C5 B4"
        ) * 0.6
        + Play(Bass, 0.28, "A2 E3 A2 E3 | D3 F3 E3 B2 | E3 B2 E3 B2 | A2 E3 A2 C3 | D3 A3 A2 E3 | B2 F3 E3 G#2")
        + Play(Drums, 0.14, "C2 C5 C3 C5").Repeated(12, 0.56) * 0.6;

    private static SoundDefinition PianoNotes()
    {
        const string name = "PianoLoudly";
        var variants = Enumerable
            .Range(0, PianoKeys)
            .Chunk(KeysPerClip)
            .SelectMany(keys =>
            {
                var middle = keys[KeysPerClip / 2];
                var shared = Tuned(name, Loud, Note(middle)).Variants[0];
                return keys.Select(key => shared with { Pitch = (float)Interval(key - middle) });
            });
        return Tuned(name, Loud, Note(0)).By(SoundParameters.Piano, [.. variants]);

        static Recipe Note(int key) => Piano(Hertz("C4") * Interval(key), seconds: 3 - key / 24.0);
        static double Interval(int semitones) => Math.Pow(2, semitones / 12.0);
    }
}
