/*
 * Builds the background loops of the scenes, heard the same from anywhere. A recipe lays a tune or
 * scattered calls over quiet beds such as air, wind, hum or a purr; Ambience then picks the short
 * or the long kind of loop by the recipe's length and puts it on the master bus. Verses passes
 * each tune method a verse number and a Random, with which Vary alters the melody, while basses
 * and chords stay as written. All parts of a tune must fill the same 24 seconds, or they drift
 * apart. Reading All builds every definition anew.
 */
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using Housecat.Game.Sound;
using static Housecat.Content.Sounds.Recipes.Creatures;
using static Housecat.Content.Sounds.Recipes.Instruments;
using static Housecat.Content.Sounds.Recipes.Machinery;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Synthesis.Score;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>
/// What each scene sounds like when nothing happens. The loops are long and sparse, so that they don't wear.
/// </summary>
internal static class AmbientSounds
{
    /// <summary>Seconds: three verses, each of eight bars of <see cref="Bar"/>.</summary>
    private const double Round = 72;
    /// <summary>
    /// Seconds. The tunes cut it into slots of an eighth, a quarter, a sixth or a half, so a change
    /// here alters their tempo, and Round must follow to remain 24 bars.
    /// </summary>
    private const double Bar = 3;
    /// <summary>
    /// An eighth of a bar, 0.375 seconds. Melodies with four slots to the bar use it doubled.
    /// </summary>
    private const double Step = Bar / 8;

    /// <summary>Just to be heard under a conversation.</summary>
    private const float Place = 0.25f;

    /// <summary>A little above the place that follows.</summary>
    private const float Greeting = 0.37f;

    /// <summary>
    /// Where InRoom closes over the tune alone, the beds added after it stay dry. The splash loop
    /// uses no verses: 24 slots of 0.4 seconds make 9.6, the same as four purrs 2.4 seconds apart,
    /// so tune and purr come round together. Outside, the coos at 13 and 47 seconds lie 34 seconds
    /// apart, and 38 across the seam.
    /// </summary>
    public static SoundDefinition[] All =>
        [
            Ambience(
                "SplashSceneLoop",
                Greeting,
                Purr().Repeated(4, 2.4) * 0.8
                    + Play(MusicBox, 0.4, "E5 G5 C6 - G5 - | A5 G5 E5 - C5 - | D5 E5 F5 - A5 - | G5 E5 D5 C5 - -")
                        .InRoom(1.5) * 0.6
            ),
            Ambience("TutorialSceneLoop", Place, Verses(Round, FirstSteps).InRoom(1.2) + Air(Round, 300) * 0.03),
            Ambience(
                "MainSceneLoop",
                Place,
                Verses(Round, Tiptoeing).InRoom(1.2)
                    + Clockwork(1250, beat: 0.75, Round) * 0.1
                    + Birds.LowPass(2800) * 0.1
                    + Air(Round, 260) * 0.05
            ),
            Ambience(
                "GarageLoop",
                Place,
                (Verses(Round, Tinkering) + Scatter(Round, 21, size => Bubble(1500 - 500 * size)) * 0.3).InRoom(
                    1.4,
                    wetness: 0.4
                )
                    + Mains(100) * 0.07
                    + Air(Round, 700) * 0.16
            ),
            Ambience(
                "ButcherLoop",
                Place,
                Verses(Round, ShopWaltz).InRoom(1, wetness: 0.35) + Mains(120) * 0.05 + Air(Round, 500) * 0.05
            ),
            Ambience(
                "SecretRoomLoop",
                Place,
                Verses(Round, Mystery).InRoom(2.5, wetness: 0.5) + Wind(Round, 280) * 0.1
            ),
            Ambience(
                "OutsideLoop",
                Place,
                Wind(Round, 480) * 0.3
                    + Noise(Round, 4200).Flickering(0.6, depth: 0.9) * 0.06
                    + Birds.InRoom(0.9) * 0.6
                    + (Coo().At(13) + Coo().At(47)) * 0.15
            ),
        ];

    /// <summary>
    /// Two kinds of bird: in the first, a larger size means a lower voice and a longer run, so that
    /// 0.5 gives 3550 Hz and 2 + 2 = 4 notes. The second sings a single note before its closing
    /// fall, at half the gain.
    /// </summary>
    private static Recipe Birds =>
        Scatter(Round, 27, size => Birdsong(4300 - 1500 * size, 2 + (int)(4 * size)))
        + Scatter(Round, 18, size => Birdsong(2300 + 400 * size, 1)) * 0.5;

    /// <summary>
    /// Three parts of equal length: 64 melody slots of 0.375 seconds, 8 chords of 3 and 16 bass
    /// slots of 1.5 each make 24. A slot added to one part must be matched in the others.
    /// </summary>
    private static Recipe FirstSteps(int verse, Random random) =>
        Play(
            Marimba,
            Step,
            Vary(
                """
                C5 . E5 . G5 . E5 . | A5 . G5 . E5 . . . | F5 . A5 . C6 . A5 . | G5 . E5 D5 . . . .
                C5 . E5 . G5 . C6 . | A5 . E5 . C5 . . . | D5 . F5 . A5 G5 . B4 | C5 . . . . . . .
                """,
                verse,
                random
            )
        ) * 0.6
        + Play(Pad, Bar, "E4+G4 E4+A4 F4+A4 D4+G4 E4+G4 E4+A4 D4+F4 E4+G4") * 0.25
        + Play(Bass, Bar / 2, "C3 G3 A2 E3 F3 C3 G2 D3 C3 G3 A2 E3 D3 G2 C3 .") * 0.5;

    /// <summary>
    /// The tune's 64 slots and the bass's 16 both make 24 seconds. The main scene's clockwork, with
    /// a beat of 0.75, ticks on every second slot of this melody, so the two must keep a common
    /// tempo.
    /// </summary>
    private static Recipe Tiptoeing(int verse, Random random) =>
        Play(
            Pluck,
            Step,
            Vary(
                """
                F4 . A4 . C5 . . B4 | C5 . . . . . . . | D5 . Bb4 . G4 . . F#4 | G4 . . . . . . .
                A4 . C5 . F5 . E5 . | D5 . . . Bb4 . . . | . . C5 Bb4 A4 . G4 . | F4 . . . . . . .
                """,
                verse,
                random
            )
        ) * 0.6
        + Play(Bass, Bar / 2, "F3 C3 F3 . Bb2 D3 C3 . F3 A2 Bb2 G2 C3 C3 F3 .") * 0.5;

    /// <summary>
    /// Both parts have 32 slots of 0.75 seconds. The plucked answer has notes only in bars 4, 7 and
    /// 8, and its empty bars must stay, since they hold those notes in place. It doesn't pass
    /// through Vary, so it is the same in each verse.
    /// </summary>
    private static Recipe Tinkering(int verse, Random random) =>
        Play(
            Spanner,
            Step * 2,
            Vary(
                "E3 . G3 A3 | B3 . A3 G3 | E3 . G3 E3 | D3 . . . | A2 . C3 D3 | E3 . D3 C3 | B2 . D3 B2 | E3 . . .",
                verse,
                random
            )
        ) * 0.7
        + Play(Pluck, Step * 2, ". . . . | . . . . | . . . . | B4 D5 E5 . | . . . . | . . . . | . . A4 G4 | E4 . . .")
            * 0.45;

    /// <summary>A bass that small loudspeakers can play too.</summary>
    private static Recipe Spanner(double hertz, double seconds) =>
        Bass(hertz, seconds) + Marimba(4 * hertz, seconds) * 0.5;

    /// <summary>
    /// Six slots of half a second to the bar, where the other tunes have eight or four; 48 of them
    /// make the 24 seconds that the 16 bass slots also fill.
    /// </summary>
    private static Recipe ShopWaltz(int verse, Random random) =>
        Play(
            Reed,
            Bar / 6,
            Vary(
                "D5 - F5 A5 - F5 | E5 - C#5 A4 - - | G4 - Bb4 D5 - Bb4 | A4 - - . . . | F5 - E5 D5 - A4 | Bb4 - D5 G5 - - | F5 - D5 E5 - C#5 | D5 - - . . .",
                verse,
                random
            )
        ) * 0.35
        + Play(Bass, Bar / 2, "D3 A2 A2 E3 G2 D3 A2 C#3 D3 F3 G3 G2 A2 A2 D3 .") * 0.6;

    /// <summary>
    /// Each chord lasts two bars, so four of them, 6 seconds each, carry the 32 melody slots of
    /// 0.75.
    /// </summary>
    private static Recipe Mystery(int verse, Random random) =>
        Play(Pad, Bar * 2, "A2+E3+C4 F2+C3+A3 D3+A3+F4 E3+B3+G#4") * 0.45
        + Play(
            MusicBox,
            Step * 2,
            Vary(
                "E5 . A5 . | B5 C6 . . | A5 . E5 . | F5 . . . | D5 . F5 . | A5 B5 . . | G#5 . E5 . | B4 . . .",
                verse,
                random
            )
        ) * 0.5;

    /// <summary>
    /// Lays copies of a short hum end to end instead of making one of 72 seconds. The cast rounds
    /// down, so Turn must divide Round evenly, or the hum would stop before the loop does.
    /// </summary>
    private static Recipe Mains(double hertz) => Hum(hertz, 500).Repeated((int)(Round / Turn), Turn);

    /// <summary>On the master bus, so that it plays on under the pause screen.</summary>
    private static SoundDefinition Ambience(string name, float level, Recipe recipe) =>
        (recipe.Seconds < Round ? Loop(name, level, recipe) : Music(name, level, recipe)).Everywhere() with
        {
            Bus = SoundBuses.Master,
        };

    /// <summary>A small bird's run of notes.</summary>
    private static Recipe Birdsong(double hertz, int notes) =>
        Sine(0.075, [hertz * 0.8, hertz * 1.2, hertz])
            .Swelling()
            .Repeated(notes, 0.11, fading: 0.9, looseness: 0.25)
            .Then(Sine(0.2, [hertz * 1.25, hertz * 0.95, hertz * 0.75]).Swelling() * 0.7, gap: 0.03);

    /// <summary>
    /// The first and last frequencies are equal, so that the wind doesn't jump in pitch when the
    /// loop goes round. At 480 Hz it wanders between 336 and 816.
    /// </summary>
    private static Recipe Wind(double seconds, double hertz) =>
        Noise(seconds, [hertz, hertz * 1.4, hertz * 0.8, hertz * 1.7, hertz * 1.1, hertz * 0.7, hertz])
            .Flickering(0.5, depth: 0.7);

    /// <summary>The still air of a room.</summary>
    private static Recipe Air(double seconds, double hertz) => Rumble(seconds, hertz).Flickering(0.4, depth: 0.25);
}
