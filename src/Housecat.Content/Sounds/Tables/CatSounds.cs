/*
 * Defines what the cat's voice, paws and claws sound like, and the yowls of other cats. Voices are
 * spoken lines with random syllables, lengths and pitch contours; movements are layered from
 * thumps, noise and scrapes. Where a sound depends on the surface or on the state of the claws, By
 * replaces the variants of the basic sound with one for each state. Those variants carry no label,
 * so their order is what ties them to the parameter's values and must not change.
 */
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using Housecat.Game.Sound;
using static Housecat.Content.Sounds.Recipes.Creatures;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>The cat's voice and paws.</summary>
internal static class CatSounds
{
    /// <summary>
    /// CatEat passes three recipes, so each is rendered once; with one or two, Variant renders four
    /// takes. CatPurr is a Loop and not a Drone, so it has no pitch spread. For surfaces the second
    /// variant is fabric, as in Impact. For the claws, the first variant sweeps up from 3000 to
    /// 7500 Hz and the second down from 5500 to 2500. The strokes given to Scratching last 0.2
    /// seconds, to fit its spacing of 0.23: the second ends at 0.43 of 0.48.
    /// </summary>
    public static SoundDefinition[] All =>
        [
            // A message comes up on the watch.
            Line("CatMeow", Plain, random => Meow(0.6, pitch: 1.1, random)).Everywhere(),
            // The player meows, with a tap of the right button.
            Line("CatMeowOnTrigger", Loud, random => Meow(0.8, pitch: 1, random)),
            Line(
                    "MeowHit",
                    Loud,
                    random =>
                        (Cat with { Rasp = 0.35, Breath = 0.15 }).Say(
                            random.Among(["ieaaaaou", "eaaaaeu", "uieaaaou"]),
                            random.Between(0.65, 0.95),
                            [1.2, random.Between(1.7, 2.1), 2, 1.7, random.Between(1.3, 1.6), 0.95]
                        )
                )
                .Everywhere(),
            .. Friends,
            Once("CatEat", Plain, Nibble(1), Nibble(1.12), Nibble(0.9)),
            Loop("CatPurr", Soft, Purr().Repeated(4, 2.4)) with
            {
                FadeOutSeconds = 0.5f,
            },
            Once("JumpStart", Soft, Leap(0.95), Leap(1.1), Whoosh(1100) + PawPad(150)),
            Once("JumpLanding", Soft, PawPad(115) + PawPad(140).At(0.045) * 0.7),
            Once("PawSwipe", Plain, Takes(6, Swipe)),
            Once("PawTouch", Faint, PawPad(190))
                .By(
                    SoundParameters.SurfaceType,
                    Steps(size => PawPad(170 + 40 * size) + Wood(380 + 90 * size).Knock(0.1) * 0.3),
                    Steps(size => Fabric(130 + 40 * size).Knock(0.2) + Swish(0.1, [500, 900 + 300 * size]) * 0.3),
                    Steps(size => PawPad(170 + 40 * size) + Tin(360 + 120 * size).Knock(0.1) * 0.5),
                    Steps(size => PawPad(210 + 50 * size) + Rattle(0.05, 3, 4200 + 900 * size).At(0.012) * 0.5),
                    Steps(size => PawPad(120 + 20 * size) * 0.5 + Rustle(0.13 + 0.05 * size, 4300).Swelling())
                ),
            OnSurfaces(
                "ClimbAttach",
                Soft,
                PawPad(170) + Rattle(0.06, 5, 3200),
                PawPad(150) + Tear(0.1),
                PawPad(170) + Jingle(0.05, 3, 3200)
            ),
            OnSurfaces(
                "ClimbDetach",
                Faint,
                Scrape(0.1, [2200, 3400]).Swelling(),
                Tear(0.14),
                Scrape(0.1, [4200, 6000]).Swelling()
            ),
            Once("Claws", Soft, ClawsOut)
                .By(
                    SoundParameters.ClawsState,
                    Variant("Claws", ClawsOut),
                    Variant("Claws", Swish(0.12, [5500, 2500]) + Tick(2200).At(0.09) * 0.5)
                ),
            Drone("ClawsScratch", Plain, Scratching(Scrape(0.2, [1900, 3100], grit: 160)))
                .By(
                    SoundParameters.SurfaceType,
                    LoopVariant("ClawsScratch", Scratching(Scrape(0.2, [1900, 3100], grit: 160))),
                    LoopVariant("ClawsScratch", Scratching(Tear(0.2))),
                    LoopVariant("ClawsScratch", Scratching(Scrape(0.2, 5000) + Creak(0.2, [700, 950], 3300) * 0.7))
                ),
        ];

    /// <summary>What each has to say to a paw in the face.</summary>
    private static SoundDefinition[] Friends =>
        OfCharacters(
            // Woken, and deeply disappointed.
            Line(
                "TamselYowl",
                Plain,
                random =>
                    (Cat with { Hertz = 330, Smallness = 1.5, Breath = 0.16, Rasp = 0.1 }).Say(
                        random.Among(["muoaaaoouu", "mroaaaooou", "muaaoooouu"]),
                        random.Between(1, 1.3),
                        [0.9, random.Between(1.15, 1.3), 1.25, 1.1, random.Between(0.9, 1), 0.7]
                    )
            ),
            // An alley cat's, which dares the other to do that again.
            Line(
                "BrenviaYowl",
                Plain,
                random =>
                    (Cat with { Hertz = 430, Smallness = 1.6, Breath = 0.2, Rasp = 0.6, Effort = 0.5 }).Say(
                        random.Among(["reaaaaaeu", "mreaaaeaau", "rieaaaao"]),
                        random.Between(0.6, 0.8),
                        [0.8, 1.1, random.Between(1.4, 1.7), random.Between(1.5, 1.8), 1.5, 0.8]
                    )
            ),
            // Two squeaks, the second more alarmed.
            Line(
                "HarbeckYowl",
                Plain,
                random =>
                {
                    // One copy of the throat serves both squeaks, so that they are heard as the
                    // same cat; Cat itself is unchanged.
                    var reedy = Cat with { Hertz = 760, Smallness = 2, Quaver = 0.05 };
                    // The draws for the first squeak come before those for the second, so another
                    // draw up here would change both. With the gap of 0.04 the line lasts between
                    // 0.52 and 0.72 seconds.
                    return reedy
                        .Say("iei", random.Between(0.13, 0.18), [1, 1.5, 1.3])
                        .Then(
                            reedy.Say("mieiiu", random.Between(0.35, 0.5), [1.1, 1.8, random.Between(1.6, 2), 1.2]),
                            0.04
                        );
                }
            ),
            // Sure that it was meant as a game.
            Line(
                "OrmilyYowl",
                Plain,
                random =>
                    Cat.Pitched(1.15)
                        .Say("mr", 0.14, [0.9, 1.2])
                        .Pulsing(28, depth: 0.5)
                        .Then(
                            Cat.Pitched(1.15)
                                .Say(
                                    random.Among(["ieaaiu", "ueaaiou", "ieaaou"]),
                                    random.Between(0.45, 0.6),
                                    [1.1, 1.5, random.Between(1.2, 1.35), random.Between(1.5, 1.8)]
                                )
                        )
            )
        );

    /// <summary>
    /// The steel knock falls at 0.07 seconds, while the 0.13 second sweep is still rising, and the
    /// gain of 0.4 applies to the knock alone. The shortened Ring belongs to a copy of the steel.
    /// </summary>
    private static Recipe ClawsOut =>
        Swish(0.13, [3000, 7500]) + (Steel(4300) with { Ring = 0.25 }).Knock(0.3).At(0.07) * 0.4;

    /// <summary>
    /// Size divides the frequencies, so a larger bite is deeper: 1.12 gives about 2054 and 982 Hz,
    /// and 0.9 gives about 2556 and 1222. The squelch starts at 0.09 seconds, before the 0.13
    /// second crunch is over, so that the two make one bite. Three such bites follow 0.33 seconds
    /// apart.
    /// </summary>
    private static Recipe Nibble(double size) =>
        (Crunch(0.13, 2300 / size) + Squelch(0.09, 1100 / size).At(0.09) * 0.35).Repeated(
            3,
            0.33,
            fading: 0.9,
            looseness: 0.1
        );

    /// <summary>
    /// The soft touch under nearly all of the paw sounds. Only the thump follows the argument,
    /// which callers keep between 115 and 260 Hz; the short burst of noise is the same each time
    /// and gives the touch its edge.
    /// </summary>
    private static Recipe PawPad(double hertz) => Thump(hertz, 0.08) + Noise(0.06, 1100).Decaying(0.005) * 0.5;

    /// <summary>A small whoosh that passes: brightest where the paw is fastest.</summary>
    private static Recipe Swipe(double size)
    {
        // Size is between 0 and 1. The six takes of PawSwipe get 0.5, 0.118, 0.736, 0.354, 0.972
        // and 0.59, and so pitches of 1150, 959, 1268, 1077, 1386 and 1195 Hz: neighbouring takes
        // differ clearly.
        var hertz = 900 + 500 * size;
        // Higher swipes are also longer, from 0.2 to just under 0.27 seconds; a size of 0.5 gives
        // 0.235.
        var seconds = 0.2 + 0.07 * size;
        // The third of five points is the highest and falls in the middle, at 1955 Hz for a size
        // of 0.5. The hiss above it starts at a fifth of the length and lasts three fifths, so it
        // is centred on that same peak; change either share and the other must follow. The last
        // factor scales the hiss alone, by 0.2 for that size.
        return Swish(seconds, [hertz * 0.5, hertz, hertz * 1.7, hertz * 0.8, hertz * 0.4])
            + Noise(seconds * 0.6, hertz * 3.2, sharpness: 0.8).Swelling().At(seconds * 0.2) * (0.15 + 0.1 * size);
    }

    /// <summary>
    /// Twelve takes, because steps are heard so often in a row. The name is fixed and seeds the
    /// rendering, so a given take has the same size and seed on each surface, and only the recipe
    /// differs. On the first surface the first take, of size 0.5, is PawPad(190) with a wooden
    /// knock at 425 Hz.
    /// </summary>
    private static SoundVariant Steps(Func<double, Recipe> step) => Variant("PawTouch", Takes(12, step));

    /// <summary>
    /// What claws sound like in fabric. Callers set only the length, 0.1 seconds to attach, 0.14 to
    /// detach and 0.2 for a scratching stroke, so that climbing and scratching share one material.
    /// </summary>
    private static Recipe Tear(double seconds) => Crackle(seconds, 320, 1900).Swelling();

    /// <summary>The little trill of effort.</summary>
    private static Recipe Leap(double pitch) =>
        Cat.Pitched(pitch).Say("mru", 0.17, [0.8, 1.15]).Pulsing(30, depth: 0.5) * 0.7
        + Whoosh(1100) * 0.5
        + PawPad(150) * 0.6;

    /// <summary>Two strokes with silence at the seam, so that one round also serves as a single swipe.</summary>
    private static Recipe Scratching(Recipe stroke) => stroke.Swelling().Repeated(2, 0.23, fading: 0.8).Lasting(0.48);

    /// <summary>
    /// Every surface gets four takes, since Variant goes round the recipes it is given when there
    /// are fewer than three, with a new seed each time. Once supplies the level, the reach and the
    /// pitch spread, which By keeps while it swaps the variants. The order here must match that of
    /// the parameter: ordinary, fabric, metal.
    /// </summary>
    private static SoundDefinition OnSurfaces(string name, float level, Recipe ordinary, Recipe fabric, Recipe metal) =>
        Once(name, level, ordinary)
            .By(
                SoundParameters.SurfaceType,
                Variant(name, ordinary, ordinary),
                Variant(name, fabric),
                Variant(name, metal)
            );

    /// <summary>The lips part, the jaw drops as the pitch peaks, and both close again.</summary>
    private static Recipe Meow(double seconds, double pitch, Random random) =>
        Cat.Pitched(pitch * random.Around(0.08))
            .Say(
                random.Among(["mueaaaou", "moeaaou", "mreaaaoou", "mueaaou"]),
                seconds * random.Around(0.2),
                [
                    0.85,
                    1.2 * random.Around(0.06),
                    1.38,
                    1.36 * random.Around(0.08),
                    1.2,
                    1.02,
                    random.Between(0.75, 0.95),
                ]
            );
}
