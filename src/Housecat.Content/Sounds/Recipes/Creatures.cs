using Housecat.Content.Sounds.Synthesis;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Sources;

namespace Housecat.Content.Sounds.Recipes;

/// <summary>Everybody's voice, and the noises that bodies make.</summary>
internal static class Creatures
{
    public static readonly Throat Cat = new(Hertz: 560, Smallness: 1.75)
    {
        Rasp = 0.05,
        Breath = 0.05,
        Effort = 0,
    };
    public static readonly Throat Granny = new(Hertz: 245, Smallness: 1.2)
    {
        Rasp = 0.16,
        Breath = 0.15,
        Quaver = 0.035,
        Syllables = ["ki", "ti", "soo", "mii", "ree", "ta", "me", "hoo", "ke"],
    };
    public static readonly Throat Mechanic = new(Hertz: 128, Smallness: 1.02)
    {
        Rasp = 0.22,
        Syllables = ["ma", "ru", "bar", "mo", "ter", "ka", "muur", "a", "ro"],
    };
    public static readonly Throat Butcher = new(Hertz: 88, Smallness: 0.88)
    {
        Rasp = 0.32,
        Syllables = ["bo", "raa", "to", "rii", "mo", "kaa", "too", "ba", "roo"],
    };
    public static readonly Throat Dog = new(Hertz: 290, Smallness: 1.05) { Rasp = 0.55, Breath = 0.3 };
    public static readonly Throat Duck = new(Hertz: 240, Smallness: 1.65) { Rasp = 0.4, Breath = 0.12 };
    public static readonly Throat Pigeon = new(Hertz: 340, Smallness: 1.1) { Rasp = 0.05, Breath = 0.03 };

    /// <summary>The lips part, the jaw drops as the pitch peaks, and both close again.</summary>
    public static Recipe Meow(double seconds, double pitch, Random random) =>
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

    /// <summary>One breath out and a quieter, slower one in, each a flutter of the throat.</summary>
    public static Recipe Purr() =>
        Flutter(1.35, perSecond: 26, hertz: 260)
            .Then(Flutter(0.95, perSecond: 23, hertz: 340) * 0.6, gap: 0.04)
            .Lasting(2.4);

    public static Recipe Bark(double pitch = 1) =>
        Dog.Pitched(pitch).Say("uaaou", 0.2, [0.9, 1.6, 1.35, 0.95, 0.7]) + Thump(150, 0.1) * 0.4;

    public static Recipe Whimper(double seconds) =>
        (Dog with { Rasp = 0.06, Breath = 0.08, Smallness = 1.5 }).Say("iieu", seconds, [2.8, 3.9, 3.3, 2.4]);

    public static Recipe Quack(double pitch = 1) =>
        Duck.Pitched(pitch).Say("eaae", 0.19, [1, 1.15, 1.05, 0.8]).HighPass(700);

    public static Recipe Coo() =>
        Pigeon
            .Say("uu", 0.22, [0.9, 1.1])
            .Then(Pigeon.Say("uouu", 0.6, [1, 1.3, 1.1, 0.85]).Pulsing(24, depth: 0.7), gap: 0.04);

    /// <summary>A small bird's run of notes.</summary>
    public static Recipe Birdsong(double hertz, int notes) =>
        Sine(0.075, [hertz * 0.8, hertz * 1.2, hertz])
            .Swelling()
            .Repeated(notes, 0.11, fading: 0.9, looseness: 0.25)
            .Then(Sine(0.2, [hertz * 1.25, hertz * 0.95, hertz * 0.75]).Swelling() * 0.7, gap: 0.03);

    public static Recipe Swarm(double hertz, double agitation) =>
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

    /// <summary>A soft sole that shuffles along, and claps against the heel as it is lifted.</summary>
    public static Recipe Slipper(double size) =>
        Thump(150 + 25 * size, 0.07) * 0.6
        + Scrape(0.14 + 0.08 * size, [1500, 2300, 1100], grit: 50).Swelling().At(0.02) * 0.7
        + (Rubber(340 + 60 * size) with { Ring = 0.05 }).Knock(0.4).At(0.2 + 0.03 * size) * 0.35;

    /// <summary>Heel, then toe, under a heavy man with tools on his belt.</summary>
    public static Recipe Boot(double size) =>
        Thump(82 + 12 * size, 0.12)
        + Rubber(190 + 30 * size).Knock(0.8) * 0.5
        + Tick(1700) * 0.3
        + (Thump(120 + 15 * size, 0.07) + Tick(1100) * 0.4).At(0.085 + 0.02 * size) * 0.55
        + Jingle(0.12, 3, 3300 + 500 * size).At(0.05) * (0.1 + 0.15 * size);

    /// <summary>Hollow wood: clip, clop.</summary>
    public static Recipe Clog(double size) =>
        (Wood(300 + 70 * size) with { Ring = 0.13 }).Knock(0.9)
        + Thump(70 + 10 * size, 0.13) * 0.8
        + (Wood(390 + 90 * size) with { Ring = 0.1 }).Knock(0.6).At(0.07 + 0.02 * size) * 0.6;

    /// <summary>A pad and its claws.</summary>
    public static Recipe DogPaw(double size) =>
        Thump(150 + 30 * size, 0.06) + Rattle(0.035 + 0.02 * size, 4, 2900 + 900 * size).At(0.01) * 0.8;

    public static Recipe Sniff(int times, double hertz) =>
        Swish(0.1, [hertz, hertz * 1.6]).Repeated(times, 0.15, looseness: 0.2);

    extension(Throat throat)
    {
        public Recipe Chew() =>
            (
                Crunch(0.16, 1500 * throat.Smallness)
                + Squelch(0.12, 900).At(0.1) * 0.4
                + throat.Say("mm", 0.22, [1, 0.9]).At(0.08) * 0.7
            ).Repeated(5, 0.36, fading: 0.9, looseness: 0.15);

        public Recipe Retch() =>
            (throat with { Rasp = 0.8, Breath = 0.3 }).Talk("hu . bureeaar", 0.2, [1.1, 0.9, 1.2, 0.65])
            + Squelch(0.5, 700).At(0.7) * 0.7
            + Nature.Splash(0.4, 500).At(1.05) * 0.5;

        /// <summary>A run of one vowel, which slides into another.</summary>
        public Recipe Laugh(Random random)
        {
            var (first, last) = (random.Among(["ha", "he", "hea"]), random.Among(["ha", "ho", "hae"]));
            var times = random.Next(5, 8);
            var syllables = Enumerable.Range(0, times).Select(i => i < random.Next(2, times) ? first : last);
            return (throat with { Effort = 0.7, Breath = throat.Breath + 0.08 })
                .Talk(
                    string.Join(' ', syllables),
                    random.Between(0.11, 0.15),
                    [random.Between(1.2, 1.5), random.Between(1.5, 1.9), 1.4, 1.2, 1]
                )
                .Shaped([1, 1, 0.5]);
        }

        public Recipe Snore() =>
            (throat with { Hertz = 34, Rasp = 0.7, Breath = 0.25 })
                .Say("uooa", 1, [0.9, 1.2, 1])
                .Swelling()
                .Then(
                    Noise(0.9, [1700 * throat.Smallness, 900 * throat.Smallness], sharpness: 7).Swelling() * 0.25,
                    gap: 0.15
                );

        /// <summary>A cry, a body meeting the floor, and a groan.</summary>
        public Recipe Tumble(Random random) =>
            throat
                .Feeling(Mood.Startled)
                .Say(random.Among(["uoaaao", "iaaau", "aeaao", "oiaaa"]), 0.5, [1.2, 2, 1.7, 1.1])
            + (Thump(75, 0.25) * 1.5 + Substance.Fabric(110).FallStrong()).At(0.45)
            + throat.Speak(Mood.Hurt, syllables: 0, random).At(0.75) * 0.7;
    }

    private static Recipe Flutter(double seconds, double perSecond, double hertz) =>
        (Rumble(0.05, hertz * 1.8).Decaying(0.004) + Sine(0.05, hertz / 2.4).Decaying(0.004) * 0.7)
            .Repeated((int)(seconds * perSecond), 1 / perSecond, looseness: 0.06)
            .Shaped([0.1, 0.9, 1, 0.9, 0.6, 0.05]);
}
