/*
 * Defines the footsteps, voices and chores of three characters. Person builds the set they have in
 * common, with names that start with the character's, from a voice, a footstep recipe and a weapon
 * material; each character's table spreads that set first and then adds its own entries. Entries
 * made with Line take a function of a Random, so their moods, syllables and lengths are drawn when
 * it is called, while Once takes finished recipes or sized takes. The extension methods on Throat
 * add chewing, retching, laughing and falling to any voice. All joins the tables and passes them
 * through OfCharacters.
 */
using Housecat.Content.Sounds.Recipes;
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using static Housecat.Content.Sounds.Recipes.Creatures;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Score;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>Granny, the mechanic and the butcher, who talk in tunes and syllables but never in words.</summary>
internal static class PeopleSounds
{
    /// <summary>
    /// The joined tables go through OfCharacters as a whole, so an entry added to any of them, or
    /// to Person, is covered too. Every read builds everything again.
    /// </summary>
    public static SoundDefinition[] All => OfCharacters([.. GrannySounds, .. MechanicSounds, .. ButcherSounds]);

    /// <summary>
    /// The upper bound of Random.Next is exclusive, so the greeting has 3 or 4 syllables and
    /// GrannyTVPleasure 0 or 1. In GrannyTelephone, Then starts each phrase after the one before
    /// plus a gap, so the timing follows whatever lengths were drawn. GrannyCleaning sets 6 strokes
    /// of 0.6 s, 3.6 s in all, under 8 melody steps of 0.42, or 3.36 s; keep the two close when
    /// changing either.
    /// </summary>
    private static SoundDefinition[] GrannySounds =>
        [
            .. Person("Granny", Granny, Slipper, weapon: Fabric(130)),
            Line("GrannyGreeting", Plain, random => Granny.Speak(Mood.Friendly, random.Next(3, 5), random)),
            Line("GrannyTVLaugh", Plain, Granny.Laugh),
            Line("GrannyTVGrumble", Plain, random => Granny.Speak(Mood.Glum, random.Next(3, 6), random)),
            Line("GrannyTVPleasure", Plain, random => Granny.Speak(Mood.Pleased, random.Next(0, 2), random)),
            Once("GrannyTVSleep", Plain, Granny.Snore().Repeated(2, 2.3)),
            Line(
                "GrannyTelephone",
                Plain,
                random =>
                    Granny
                        .Speak(Mood.Friendly, random.Next(1, 4), random)
                        .Then(Granny.Speak(Mood.Glum, syllables: 0, random), gap: 0.35)
                        .Then(Granny.Speak(Mood.Pleased, random.Next(1, 3), random), gap: 0.3)
            ),
            Line(
                "GrannyCleaning",
                Soft,
                random =>
                    Scrub(2600, strokes: 6, every: 0.6) * 0.5
                    + Play(Humming(Granny), 0.42, Vary("E4 G4 E4 C4 | D4 E4 C4 -", random.Next(4), random))
            ),
        ];

    /// <summary>
    /// Changes made using with apply to a copy: in MechanicCarRepaired the raised Effort colours
    /// the shout only, and the laugh that follows starts from the plain voice. MechanicCarBook
    /// delays the grumble to 0.5, after the 0.4 s rustle of pages. MechanicPosters is two whistles
    /// with drawn lengths and peaks; at their longest they take 0.3 + 0.1 + 0.75 = 1.15 s.
    /// </summary>
    private static SoundDefinition[] MechanicSounds =>
        [
            .. Person("Mechanic", Mechanic, Boot, weapon: Steel(520)),
            Line("MechanicGreeting", Plain, random => Mechanic.Speak(Mood.Friendly, random.Next(1, 4), random)),
            Once(
                "MechanicBeatNails",
                Plain,
                (Steel(1500) with { Ring = 0.18, Innards = Wood(240).Knock(1) })
                    .FallLight()
                    .Repeated(6, 0.55, looseness: 0.08)
            ),
            Line(
                "MechanicCarBook",
                Plain,
                random => Rustle(0.4).Swelling() * 0.5 + Mechanic.Speak(Mood.Glum, random.Next(1, 4), random).At(0.5)
            ),
            Line(
                "MechanicCarCrashed",
                Loud,
                random =>
                    Mechanic
                        .Speak(Mood.Hurt, syllables: 1, random)
                        .Then(Mechanic.Speak(Mood.Furious, random.Next(2, 5), random), gap: 0.15)
            ),
            Line(
                "MechanicCarRepaired",
                Loud,
                random =>
                    (Mechanic with { Effort = 0.9 })
                        .Talk(random.Among(["ie . huuu", "ia . hooo", "oo . hiii"]), 0.24, [1.4, 1.7, 2.5, 1.8])
                        .Then(Mechanic.Laugh(random), gap: 0.15)
            ),
            Once(
                "MechanicDrink",
                Plain,
                Glug(4, 0.38, 170).Then((Mechanic with { Breath = 0.6 }).Say("aaa", 0.7, [1.3, 1, 0.8]), gap: 0.2)
            ),
            Line(
                "MechanicCrate",
                Plain,
                random =>
                    Jingle(1.8, 14, 1200) * 0.6
                    + Wood(220).Knock().Repeated(3, 0.6, looseness: 0.5) * 0.6
                    + Mechanic.Speak(Mood.Glum, random.Next(0, 3), random).At(1.4)
            ),
            Line(
                "MechanicPosters",
                Plain,
                random =>
                    Sine(random.Between(0.2, 0.3), [1100, 1500, random.Between(2200, 2700)])
                        .Held(0.03)
                        .Then(
                            Sine(random.Between(0.5, 0.75), [1200, random.Between(2000, 2500), 1700, 1000])
                                .Held(0.03, 0.2),
                            gap: 0.1
                        )
            ),
        ];

    /// <summary>
    /// ButcherTableCleaning matches 7 strokes of 0.5 s with 8 melody steps of 0.44, so scrubbing
    /// and humming both end near 3.5 s. In ButcherSweetingFood six shakes spaced by 0.24 take about
    /// 1.44 s, and the pleased sound waits until 1.5. ButcherSharpingKnife hands Whet itself to
    /// Takes, which supplies the size that makes each stroke longer and higher as it grows.
    /// </summary>
    private static SoundDefinition[] ButcherSounds =>
        [
            .. Person("Butcher", Butcher, Clog, weapon: Flesh(110)),
            Line("ButcherGreeting", Plain, random => Butcher.Speak(Mood.Friendly, random.Next(2, 4), random)),
            Line(
                "ButcherTableCleaning",
                Soft,
                random =>
                    Scrub(1700, strokes: 7, every: 0.5) * 0.6
                    + Play(Humming(Butcher), 0.44, Vary("G2 C3 C3 E3 | D3 B2 C3 -", random.Next(4), random))
            ),
            Once("ButcherEating", Plain, Butcher.Chew().Then(Butcher.Say("mmm", 0.7, [1, 1.5, 0.9]))),
            Once("ButcherSharpingKnife", Plain, Takes(6, Whet)),
            Line(
                "ButcherSharpingKnifeFinish",
                Plain,
                random => Steel(2500).Knock(1) * 0.6 + Butcher.Speak(Mood.Pleased, syllables: 0, random).At(0.35)
            ),
            Line(
                "ButcherSharpingKnifeGroan",
                Soft,
                random =>
                    (Butcher with { Rasp = 0.7 }).Say(
                        random.Among(["urrraar", "orraar", "uuraao", "aurrro"]),
                        random.Between(0.8, 1.1),
                        [1, random.Between(1.25, 1.5), 1.1, 0.8]
                    )
            ),
            Line("ButcherStudyingPicture", Plain, random => Butcher.Speak(Mood.Pleased, random.Next(1, 3), random)),
            Line(
                "ButcherSweetingFood",
                Plain,
                random =>
                    Rattle(0.14, 22, 6000).Repeated(6, 0.24) * 0.5
                    + Butcher.Speak(Mood.Pleased, syllables: 0, random).At(1.5)
            ),
        ];

    /// <summary>What everybody does, each in their own voice.</summary>
    private static SoundDefinition[] Person(
        string name,
        Throat voice,
        Func<double, Recipe> footstep,
        Substance weapon
    ) =>
        [
            // They are heard from further off than other soft sounds.
            Once(name + "Footstep", Soft, Takes(12, footstep)) with
            {
                FarDistance = 14,
            },
            Once(name + "Chew", Plain, voice.Chew()),
            Once(name + "Vomit", Loud, voice.Retch()),
            Line(
                name + "AngryCatFinding",
                Loud * 1.3f,
                random =>
                    voice
                        .Speak(Mood.Startled, syllables: 0, random)
                        .Then(voice.Speak(Mood.Furious, random.Next(1, 3), random), gap: 0.05)
            ),
            Line(name + "FistTalk", Loud, random => voice.Speak(Mood.Furious, random.Next(6, 9), random)),
            Line(
                name + "HitWoosh",
                Loud,
                random =>
                    Whoosh(900 * voice.Smallness)
                    + voice.Feeling(Mood.Furious).Talk(random.Among(["hu", "ha", "he", "ho"]), 0.18, [1.5, 1.3]) * 0.4
            ),
            Once(name + "HitImpact", Loud, weapon.Knock(1) + Thump(90, 0.2) + Noise(0.06, 1800).Decaying()),
            Line(name + "Fall", Loud, voice.Tumble),
        ];

    /// <summary>One stroke along the steel.</summary>
    private static Recipe Whet(double size) =>
        Scrape(0.28 + 0.08 * size, [2900 + 500 * size, 5600 + 900 * size], grit: 200).Swelling()
        + Steel(2300 + 300 * size).Knock(0.3).At(0.18) * 0.3;

    /// <summary>
    /// Turns a voice into an instrument for Play: for each note it copies the voice, sets Hertz to
    /// the note and sings "mum" for the note's length. The contour is relative to that pitch and
    /// starts at 0.97, so a note slides up from 3% flat and then stays level; a note of 200 starts
    /// at 194. The voice passed in keeps its own Hertz.
    /// </summary>
    private static Instrument Humming(Throat voice) =>
        (hertz, seconds) => (voice with { Hertz = hertz }).Say("mum", seconds, [0.97, 1, 1, 1]) * 1.5;

    /// <summary>A soft sole that shuffles along, and claps against the heel as it is lifted.</summary>
    private static Recipe Slipper(double size) =>
        Thump(150 + 25 * size, 0.07) * 0.6
        + Scrape(0.14 + 0.08 * size, [1500, 2300, 1100], grit: 50).Swelling().At(0.02) * 0.7
        + (Rubber(340 + 60 * size) with { Ring = 0.05 }).Knock(0.4).At(0.2 + 0.03 * size) * 0.35;

    /// <summary>Heel, then toe, under a heavy man with tools on his belt.</summary>
    private static Recipe Boot(double size) =>
        Thump(82 + 12 * size, 0.12)
        + Rubber(190 + 30 * size).Knock(0.8) * 0.5
        + Tick(1700) * 0.3
        + (Thump(120 + 15 * size, 0.07) + Tick(1100) * 0.4).At(0.085 + 0.02 * size) * 0.55
        + Jingle(0.12, 3, 3300 + 500 * size).At(0.05) * (0.1 + 0.15 * size);

    /// <summary>Hollow wood: clip, clop.</summary>
    private static Recipe Clog(double size) =>
        (Wood(300 + 70 * size) with { Ring = 0.13 }).Knock(0.9)
        + Thump(70 + 10 * size, 0.13) * 0.8
        + (Wood(390 + 90 * size) with { Ring = 0.1 }).Knock(0.6).At(0.07 + 0.02 * size) * 0.6;

    /// <summary>
    /// Lets these recipes be called on a voice like its own methods, as in voice.Chew() or
    /// Granny.Laugh. They are private, so only this class can use them.
    /// </summary>
    extension(Throat throat)
    {
        // One bite is a crunch with a wet squelch and a muffled "mm" overlapping it. The last of
        // these ends at 0.08 + 0.22 = 0.30, which fits in the spacing of 0.36 and leaves a small
        // pause between the five bites. Scaling the crunch by Smallness ties its pitch to the
        // character.
        private Recipe Chew() =>
            (
                Crunch(0.16, 1500 * throat.Smallness)
                + Squelch(0.12, 900).At(0.1) * 0.4
                + throat.Say("mm", 0.22, [1, 0.9]).At(0.08) * 0.7
            ).Repeated(5, 0.36, fading: 0.9, looseness: 0.15);

        // The squelch starts at 0.7, under the long second syllable, and the splash follows at
        // 1.05 while the squelch still sounds, until 1.2. These offsets are fixed, so a change to
        // the text or its 0.2 pace needs them moved as well.
        private Recipe Retch() =>
            (throat with { Rasp = 0.8, Breath = 0.3 }).Talk("hu . bureeaar", 0.2, [1.1, 0.9, 1.2, 0.65])
            + Squelch(0.5, 700).At(0.7) * 0.7
            + Nature.Splash(0.4, 500).At(1.05) * 0.5;

        /// <summary>A run of one vowel, which slides into another.</summary>
        private Recipe Laugh(Random random)
        {
            // The two draws are independent, so both can give "ha", and the laugh then keeps a
            // single vowel.
            var (first, last) = (random.Among(["ha", "he", "hea"]), random.Among(["ha", "ho", "hae"]));
            // Gives 5 to 7 syllables. The next draw needs times to be above 2, or its range would
            // be empty.
            var times = random.Next(5, 8);
            // The limit is drawn anew for each syllable. The first two are always first and the
            // final one always last; between them the chance of first falls. With 5 syllables,
            // index 2 gets first for limits 3 and 4 but not 2, and index 3 only for limit 4. The
            // query is lazy and draws as it is enumerated, so enumerate it just once.
            var syllables = Enumerable.Range(0, times).Select(i => i < random.Next(2, times) ? first : last);
            // Breath is raised from the voice's own level, while Effort is replaced outright. Join
            // runs the query before the pace and pitches are drawn, so reordering these arguments
            // changes the laugh that a given seed produces. The shape lets the end sink to half
            // strength.
            return (throat with { Effort = 0.7, Breath = throat.Breath + 0.08 })
                .Talk(
                    string.Join(' ', syllables),
                    random.Between(0.11, 0.15),
                    [random.Between(1.2, 1.5), random.Between(1.5, 1.9), 1.4, 1.2, 1]
                )
                .Shaped([1, 1, 0.5]);
        }

        /// <summary>A cry, a body meeting the floor, and a groan.</summary>
        private Recipe Tumble(Random random) =>
            throat
                .Feeling(Mood.Startled)
                .Say(random.Among(["uoaaao", "iaaau", "aeaao", "oiaaa"]), 0.5, [1.2, 2, 1.7, 1.1])
            + (Thump(75, 0.25) * 1.5 + Substance.Fabric(110).FallStrong()).At(0.45)
            + throat.Speak(Mood.Hurt, syllables: 0, random).At(0.75) * 0.7;
    }

    /// <summary>To and fro.</summary>
    private static Recipe Scrub(double hertz, int strokes, double every) =>
        (
            Scrape(every * 0.55, [hertz * 0.8, hertz * 1.2]).Swelling()
            + Scrape(every * 0.5, [hertz, hertz * 0.7]).Swelling().At(every / 2) * 0.7
        ).Repeated(strokes, every);
}
