/*
 * Defines the sounds of the animals other than the cat, as short takes or as loops. Small recipes
 * at the end, such as Bark, Quack and Swarm, shape a voice or a movement once, and the tables
 * above vary them by pitch, length and repetition. The helpers from Entries render each recipe and
 * set its level and reach. Random choices come from seeds made out of the sound's name, so a
 * rename also changes the takes.
 */
using Housecat.Content.Sounds.Recipes;
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using static Housecat.Content.Sounds.Recipes.Creatures;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>The dog, the ducks, the pigeons and the bees.</summary>
internal static class AnimalSounds
{
    /// <summary>
    /// OfCharacters comes last because it overrides the bus and the near distance and multiplies
    /// the far distance already set from the level: a loud bark reaches 20 * 1.3 = 26. Wildlife
    /// stays outside it, so its loops keep the bus for looped sounds.
    /// </summary>
    public static SoundDefinition[] All => [.. OfCharacters([.. DogSounds, .. DuckSounds]), .. Wildlife];

    /// <summary>
    /// A Line calls its lambda six times, each with its own Random; draws are taken in the order
    /// written, so a new one shifts those after it. Next(1, 4) excludes its upper end and gives one
    /// to three barks. In DogIdle the second breath ends at 0.16 + 0.11 = 0.27 seconds, just inside
    /// the 0.3 of a cycle.
    /// </summary>
    private static SoundDefinition[] DogSounds =>
        [
            Line(
                "DogBarking",
                Loud,
                random =>
                    Bark(random.Around(0.1)).Repeated(random.Next(1, 4), random.Between(0.27, 0.34), looseness: 0.1)
            ),
            Once(
                "DogIdle",
                Soft,
                (Panting.Say("aa", 0.14, 1) + Panting.Say("ee", 0.11, 1).At(0.16) * 0.5).Repeated(
                    9,
                    0.3,
                    looseness: 0.06
                )
            ),
            Line(
                "DogGrowl",
                Plain,
                random =>
                    (Dog with { Hertz = 85, Rasp = 0.9 })
                        .Say(
                            random.Among(["urrrorr", "orrrurr", "rruorrr"]),
                            random.Between(1.2, 1.8),
                            [0.9, 1.1, 1, random.Between(1.1, 1.4), 0.9]
                        )
                        .Pulsing(27)
            ),
            Once("DogHit", Loud, Bark(0.8) + Wood(700).Knock(1).At(0.14) + Thump(95, 0.18).At(0.14)),
            Once(
                "DogShaking",
                Plain,
                (
                    Rustle(1.2, 1500).Pulsing(9, depth: 1) + Jingle(1.2, 14, 3200) * 0.4 + Bubbles(1.2, 20, 2200) * 0.3
                ).Held(0.1, 0.4)
            ),
            Once("DogSleeping", Soft, Dog.Snore().Repeated(2, 2.3)),
            Once(
                "DogStudy",
                Soft,
                Sniff(4, 2400).Then(Swish(0.3, [1500, 700]), gap: 0.1).Repeated(3, 1.4, looseness: 0.15)
            ),
            Once(
                "DogBeesAttack",
                Loud,
                Whimper(0.22).Repeated(5, 0.27, fading: 0.92, looseness: 0.2).Then(Whimper(0.7))
            ),
            Once("DogFootsteps", Soft, Takes(12, DogPaw)),
            Once("DogFall", Loud, Whimper(0.3) + Fabric(115).FallStrong().At(0.2)),
        ];

    /// <summary>
    /// The loops need a pause before they go round. In DucksIdle the last quack starts at 2.5 + 2 *
    /// 0.25 = 3 seconds and lasts 0.19, so Lasting(4.3) leaves about 1.1 seconds of quiet. Both
    /// layers of DuckSwim run for 8 seconds, so that neither drops out before the other.
    /// </summary>
    private static SoundDefinition[] DuckSounds =>
        [
            Once("DuckFall", Plain, Flesh(230).FallLight() + Quack(1.1).At(0.04)),
            Once("DuckGrab", Loud, Quack(1.4).Repeated(3, 0.17, fading: 0.85) + Wingbeats(4) * 0.5),
            Once("DuckEat", Plain, Wood(1250).Knock().Repeated(6, 0.075, looseness: 0.3).Then(Quack(0.95), gap: 0.1)),
            Once("DuckWaterSplash", Plain, Splash(0.6, 700) + Quack(1.15).At(0.15) * 0.7),
            Drone(
                "DucksHungry",
                Loud,
                Quack(1.2).Repeated(5, 0.24, fading: 0.9, looseness: 0.2).Repeated(2, 1.5, looseness: 0.1)
            ),
            Drone(
                "DucksIdle",
                Loud,
                (
                    Quack().Repeated(2, 0.28)
                    + Quack(0.9).At(1.5) * 0.7
                    + Quack(1.1).Repeated(3, 0.25, fading: 0.8).At(2.5)
                ).Lasting(4.3)
            ),
            Drone("DuckSwim", Plain, Bubbles(8, 28, 620).Pulsing(1.3) + Noise(8, 1100).Flickering(5) * 0.25),
        ];

    /// <summary>
    /// A Drone has one rendering, detuned by up to half a semitone, where a single recipe given to
    /// Once is rendered four times. The angry bees differ from the idle ones in a higher pitch and
    /// a wider wander.
    /// </summary>
    private static SoundDefinition[] Wildlife =>
        [
            Drone("PigeonIdleLoop", Soft, Coo().Repeated(2, 1.15, looseness: 0.1).Lasting(4)),
            Drone(
                "PigeonSqueezeLoop",
                Plain,
                (Pigeon with { Rasp = 0.3, Smallness = 1.5 })
                    .Say("uoeu", 0.34, [1.3, 2, 1.6])
                    .Pulsing(26)
                    .Repeated(4, 0.4, looseness: 0.15)
            ),
            Once("PigeonFlyAway", Plain, Wingbeats(12) + Coo() * 0.3),
            Drone("BeeIdleLoop", Soft, Swarm(195, agitation: 0.025)),
            Drone("BeeAngryLoop", Plain, Swarm(280, agitation: 0.09)),
            Once("BeeHit", Plain, Buzz(0.25, [280, 380, 620]).BandPass(1800).Swelling() * 2 + Pop(900).At(0.2)),
        ];

    /// <summary>
    /// A copy of the dog's throat with two settings replaced; other changes to Dog carry over to
    /// the panting.
    /// </summary>
    private static Throat Panting => Dog with { Breath = 0.95, Smallness = 1.2 };

    /// <summary>
    /// The tick falls at 0.04 seconds, the middle of each 0.08 second stroke, and strokes start 0.1
    /// apart, so they don't overlap.
    /// </summary>
    private static Recipe Wingbeats(int beats) =>
        (Swish(0.08, [600, 1500]) + Tick(1300).At(0.04) * 0.4).Repeated(beats, 0.1, fading: 0.87);

    /// <summary>
    /// The pitch rises early and then sinks below where it began. The argument moves only the
    /// voice: the thump stays at 150 Hz for large and small barks.
    /// </summary>
    private static Recipe Bark(double pitch = 1) =>
        Dog.Pitched(pitch).Say("uaaou", 0.2, [0.9, 1.6, 1.35, 0.95, 0.7]) + Thump(150, 0.1) * 0.4;

    /// <summary>
    /// The contour stays at 2.4 times the dog's pitch or more, which makes a whine of the same
    /// throat. Only the length is left to the caller; at 0.22 seconds it fits the 0.27 second
    /// spacing of DogBeesAttack.
    /// </summary>
    private static Recipe Whimper(double seconds) =>
        (Dog with { Rasp = 0.06, Breath = 0.08, Smallness = 1.5 }).Say("iieu", seconds, [2.8, 3.9, 3.3, 2.4]);

    /// <summary>
    /// The filter acts on the finished voice, so its 700 Hz limit stays put whatever the pitch.
    /// </summary>
    private static Recipe Quack(double pitch = 1) =>
        Duck.Pitched(pitch).Say("eaae", 0.19, [1, 1.15, 1.05, 0.8]).HighPass(700);

    /// <summary>
    /// Sums four hums, each 6% of the base above the last: from 195 Hz they centre on 195, 206.7,
    /// 218.4 and 230.1. Agitation is the largest share by which each strays, along its own path
    /// because bee is in the sine. With i % 8 the ninth point equals the first, so the pitch meets
    /// itself at the loop's seam. The filter at 1.5 times the base lies above all four fundamentals
    /// and leaves mostly their overtones.
    /// </summary>
    private static Recipe Swarm(double hertz, double agitation) =>
        Enumerable
            .Range(0, 4)
            .Select(bee =>
                Machinery
                    .Hum(
                        [
                            .. Enumerable
                                .Range(0, 9)
                                .Select(i => hertz * (1 + 0.06 * bee + agitation * Math.Sin(i % 8 * (bee + 2.3)))),
                        ],
                        hertz * 11
                    )
                    .Flickering(4)
            )
            .Aggregate((swarm, bee) => swarm + bee)
            .HighPass(hertz * 1.5);

    /// <summary>A pad and its claws.</summary>
    private static Recipe DogPaw(double size) =>
        Thump(150 + 30 * size, 0.06) + Rattle(0.035 + 0.02 * size, 4, 2900 + 900 * size).At(0.01) * 0.8;

    /// <summary>
    /// Each sniff rises to 1.6 times its starting frequency, 2400 to 3840 Hz in DogStudy, and lasts
    /// 0.1 of the 0.15 seconds between starts.
    /// </summary>
    private static Recipe Sniff(int times, double hertz) =>
        Swish(0.1, [hertz, hertz * 1.6]).Repeated(times, 0.15, looseness: 0.2);
}
