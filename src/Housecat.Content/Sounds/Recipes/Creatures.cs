/*
 * Defines the throats that people and animals sound through, and the purr, coo and snore made with
 * them or from plain sources. The throats are shared instances, so a sound that needs a different
 * one takes a changed copy by means of with. Noises are put together from short phrases joined by
 * Then, with a gap in seconds between them.
 */
using Housecat.Content.Sounds.Synthesis;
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

    /// <summary>One breath out and a quieter, slower one in, each a flutter of the throat.</summary>
    public static Recipe Purr() =>
        Flutter(1.35, perSecond: 26, hertz: 260)
            .Then(Flutter(0.95, perSecond: 23, hertz: 340) * 0.6, gap: 0.04)
            .Lasting(2.4);

    /// <summary>
    /// A short call, then a longer one that climbs and sinks. Pulsing at depth 0.7 swings the
    /// second call's gain between 0.3 and 1, which makes the warble.
    /// </summary>
    public static Recipe Coo() =>
        Pigeon
            .Say("uu", 0.22, [0.9, 1.1])
            .Then(Pigeon.Say("uouu", 0.6, [1, 1.3, 1.1, 0.85]).Pulsing(24, depth: 0.7), gap: 0.04);

    extension(Throat throat)
    {
        // Pitch, rasp and breath are replaced on a copy, so those of the given throat don't count
        // here. Its Smallness still does: the breath in glides from 2975 to 1575 Hz for Cat, but
        // from 1496 to 792 Hz for Butcher.
        public Recipe Snore() =>
            (throat with { Hertz = 34, Rasp = 0.7, Breath = 0.25 })
                .Say("uooa", 1, [0.9, 1.2, 1])
                .Swelling()
                .Then(
                    Noise(0.9, [1700 * throat.Smallness, 900 * throat.Smallness], sharpness: 7).Swelling() * 0.25,
                    gap: 0.15
                );
    }

    /// <summary>
    /// Pulses of 0.05 s overlap at purring rates, as 26 a second start about 0.038 s apart. The
    /// count is cut to a whole number: 1.35 s at 26 gives 35 pulses. Shaped comes last, so one
    /// swell covers the whole run and not each pulse.
    /// </summary>
    private static Recipe Flutter(double seconds, double perSecond, double hertz) =>
        (Rumble(0.05, hertz * 1.8).Decaying(0.004) + Sine(0.05, hertz / 2.4).Decaying(0.004) * 0.7)
            .Repeated((int)(seconds * perSecond), 1 / perSecond, looseness: 0.06)
            .Shaped([0.1, 0.9, 1, 0.9, 0.6, 0.05]);
}
