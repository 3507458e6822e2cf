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
    public static SoundDefinition[] All => OfCharacters([.. GrannySounds, .. MechanicSounds, .. ButcherSounds]);

    private static SoundDefinition[] GrannySounds =>
        [
            .. Person("Granny", Granny, Slipper, weapon: Fabric(130)),
            Once("GrannyGreeting", Plain, Granny.Talk("ooo . ki ti ki tii", 0.15, [1.2, 1.7, 1.3, 1.6, 1.2])),
            Once("GrannyTVLaugh", Plain, Granny.Laugh("hi", 7), Granny.Laugh("ho", 5)),
            Once("GrannyTVGrumble", Plain, Granny.Talk("hmm . ba mu ru ma tuu", 0.15, [1, 0.85, 1, 0.9, 0.7])),
            Once("GrannyTVPleasure", Plain, Granny.Talk("uoooo . mmaaa", 0.3, [1.1, 1.6, 1.3, 1.4, 0.95])),
            Once("GrannyTVSleep", Plain, Granny.Snore().Repeated(2, 2.3)),
            Once(
                "GrannyTelephone",
                Plain,
                Granny.Talk(
                    "he roo . . mm hmm . . ta ke mi so ba ree . . oo moo",
                    0.16,
                    [1.2, 1.6, 1, 1.2, 1.1, 1.5, 1.1, 1.7, 1]
                )
            ),
            Once(
                "GrannyCleaning",
                Soft,
                Scrub(2600, strokes: 6, every: 0.6) * 0.5 + Play(Humming(Granny), 0.42, "E4 G4 E4 C4 D4 E4 C4 -")
            ),
        ];

    private static SoundDefinition[] MechanicSounds =>
        [
            .. Person("Mechanic", Mechanic, Boot, weapon: Steel(520)),
            Once("MechanicGreeting", Plain, Mechanic.Talk("heei . ba tii", 0.18, [1.2, 1.5, 1.2, 1])),
            Once(
                "MechanicBeatNails",
                Plain,
                (Steel(1500) with { Ring = 0.18, Innards = Wood(240).Knock(1) })
                    .FallLight()
                    .Repeated(6, 0.55, looseness: 0.08)
            ),
            Once(
                "MechanicCarBook",
                Plain,
                Rustle(0.4).Swelling() * 0.5 + Mechanic.Talk("hmmm . . a haa", 0.22, [1, 0.85, 1, 1.5, 1.2]).At(0.5)
            ),
            Once(
                "MechanicCarCrashed",
                Loud,
                Mechanic.Talk("mooo . mo mo . mai kaaar", 0.2, [1.9, 1.4, 1.7, 1.6, 2.1, 1.1])
            ),
            Once(
                "MechanicCarRepaired",
                Loud,
                Mechanic.Talk("ie . huuu", 0.24, [1.4, 1.7, 2.5, 1.8]).Then(Mechanic.Laugh("ha", 4), gap: 0.15)
            ),
            Once(
                "MechanicDrink",
                Plain,
                Glug(4, 0.38, 170).Then((Mechanic with { Breath = 0.6 }).Say("aaa", 0.7, [1.3, 1, 0.8]), gap: 0.2)
            ),
            Once(
                "MechanicCrate",
                Plain,
                Jingle(1.8, 14, 1200) * 0.6
                    + Wood(220).Knock().Repeated(3, 0.6, looseness: 0.5) * 0.6
                    + Mechanic.Talk("hmm . hu", 0.25, [0.9, 1.2]).At(1.4)
            ),
            Once(
                "MechanicPosters",
                Plain,
                Sine(0.25, [1100, 1500, 2500])
                    .Held(0.03)
                    .Then(Sine(0.6, [1200, 2300, 1700, 1000]).Held(0.03, 0.2), gap: 0.1)
            ),
        ];

    private static SoundDefinition[] ButcherSounds =>
        [
            .. Person("Butcher", Butcher, Clog, weapon: Flesh(110)),
            Once("ButcherGreeting", Plain, Butcher.Talk("ho hoo . ka too", 0.2, [1.3, 1.5, 1.3, 1])),
            Once(
                "ButcherTableCleaning",
                Soft,
                Scrub(1700, strokes: 7, every: 0.5) * 0.6 + Play(Humming(Butcher), 0.44, "G2 C3 C3 E3 D3 B2 C3 -")
            ),
            Once("ButcherEating", Plain, Butcher.Chew().Then(Butcher.Say("mmm", 0.7, [1, 1.5, 0.9]))),
            Once(
                "ButcherSharpingKnife",
                Plain,
                (Scrape(0.32, [3200, 6200], grit: 200).Swelling() + Steel(2500).Knock(0.3).At(0.2) * 0.3).Repeated(
                    7,
                    0.48
                )
            ),
            Once(
                "ButcherSharpingKnifeFinish",
                Plain,
                Steel(2500).Knock(1) * 0.6 + Butcher.Talk("a haa", 0.22, [1.1, 1.7, 1.2]).At(0.35)
            ),
            Once(
                "ButcherSharpingKnifeGroan",
                Plain,
                (Butcher with { Rasp = 0.7 }).Say("urrraar", 1, [1, 1.4, 1.1, 0.8])
            ),
            Once(
                "ButcherStudyingPicture",
                Plain,
                Butcher.Talk("hmmm . . . o hoo", 0.25, [1, 1.25, 0.9, 1.2, 1.6, 1.1])
            ),
            Once(
                "ButcherSweetingFood",
                Plain,
                Rattle(0.14, 22, 6000).Repeated(6, 0.24) * 0.5 + Butcher.Talk("mm mmm", 0.25, [1.1, 1.6, 1]).At(1.5)
            ),
        ];

    /// <summary>What everybody does, each in their own voice.</summary>
    private static SoundDefinition[] Person(string name, Throat voice, Func<double, Recipe> footstep, Substance weapon)
    {
        var cross = voice with { Rasp = voice.Rasp + 0.2 };
        return
        [
            Once(name + "Footstep", Soft, Takes(6, footstep)),
            Once(name + "Chew", Plain, voice.Chew()),
            Once(name + "Vomit", Loud, voice.Retch()),
            Once(
                name + "AngryCatFinding",
                Loud,
                cross.Talk("a haaa . ba kaa", 0.17, [1.3, 2, 1.6, 1.8, 1.3]),
                cross.Talk("heei . ka mir", 0.18, [1.6, 2, 1.5, 1.8, 1.3])
            ),
            Once(
                name + "FistTalk",
                Loud,
                cross.Talk("ba ra ka ta . iu mo ti kaar", 0.13, [1.4, 1.7, 1.3, 1.8, 1.5, 1.9, 1.1])
            ),
            Once(name + "HitWoosh", Plain, Whoosh(900 * voice.Smallness) + cross.Talk("hu", 0.18, [1.5, 1.3]) * 0.4),
            Once(name + "HitImpact", Loud, weapon.Knock(1) + Thump(90, 0.2) + Noise(0.06, 1800).Decaying()),
            Once(name + "Fall", Loud, voice.Tumble()),
        ];
    }

    private static Instrument Humming(Throat voice) =>
        (hertz, seconds) => (voice with { Hertz = hertz }).Say("mum", seconds, [0.97, 1, 1, 1]) * 1.5;
}
