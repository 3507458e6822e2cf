/*
 * Builds the sound definitions for handled objects by mixing short synthesis recipes. All joins
 * six private groups, and each entry pairs a name, usually with a loudness step, with a sound or a
 * material. Sturdy and Fragile turn one material into a sequence of definitions, hence the spread
 * dots before them, while Once, Impact, Tuned and Drone give one each. In a mix, method calls bind
 * first, then the factor, then the plus, so a trailing factor scales only the layer it touches.
 * Nothing is stored, and no group relies on another.
 */
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Instruments;
using static Housecat.Content.Sounds.Recipes.Machinery;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Score;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>Loose things being picked up, dropped, broken and used.</summary>
internal static class ThingSounds
{
    /// <summary>
    /// Each read runs all six groups again and returns a new array, so a caller that needs the
    /// definitions often should keep the result. The spreads preserve the order written here. A new
    /// group must be added to this list, because the groups are private and have no other way out.
    /// </summary>
    public static SoundDefinition[] All => [.. Crockery, .. Metalware, .. Gadgets, .. Belongings, .. Food, .. Oddities];

    /// <summary>
    /// Fragile gets only a name and a material, so these entries differ in the material alone. The
    /// smaller piece takes the higher number: 1750 for the cup against 1150 for the plate. A with
    /// expression copies the material and replaces just the settings it names, so Vase changes Ring
    /// and keeps the rest of China(620).
    /// </summary>
    private static SoundDefinition[] Crockery =>
        [
            .. Fragile("ParcelainPlate", China(1150)),
            .. Fragile("ParcelainCup", China(1750)),
            .. Fragile("Vase", China(620) with { Ring = 0.4 }),
            .. Fragile("GlassBig", Glass(1250) with { Ring = 0.35 }),
            .. Fragile("GlassSmall", Glass(2100)),
        ];

    /// <summary>
    /// Coin alone passes hardFall, replacing the default step with Soft. The brackets in CanShake
    /// make Repeated act on rattle and knock together, and those in AxeFall let Knock see the
    /// changed Ring. FlipLighterOpen is timed by its offsets: the knock comes at once, the scrape
    /// runs from 0.14 to 0.23, and the ignition enters at 0.2, before the scrape has ended. Moving
    /// one offset alone breaks that overlap.
    /// </summary>
    private static SoundDefinition[] Metalware =>
        [
            .. Sturdy("Pan", Cookware(390) with { Ring = 0.7 }),
            .. Sturdy("Pot", Cookware(290)),
            .. Sturdy("PotCap", Cookware(680) with { Bounces = 4 }),
            .. Sturdy("MetalStick", Steel(1900) with { Ring = 0.4 }),
            .. Sturdy("ChiefKnife", Steel(1250) with { Ring = 0.35, Innards = Wood(600).Knock() * 0.5 }),
            .. Sturdy("Coin", Steel(3900) with { Bounces = 5 }, hardFall: Soft),
            .. Sturdy("MetalBox", Tin(230)),
            .. Sturdy("Can", Tin(560) with { Ring = 0.18 }),
            .. Sturdy("CanCap", Tin(1250) with { Ring = 0.2, Bounces = 4 }),
            .. Sturdy("Toaster", Tin(310) with { Innards = Jingle(0.12, 4, 1500) * 0.35 }),
            .. Sturdy("FlipLighter", Steel(2500) with { Ring = 0.13 }),
            Once("ChiefKnifeCut", Plain, Crunch(0.12, 2800) * 0.6 + Wood(380).Knock(0.9).At(0.08)),
            Once("CanShake", Plain, (Rattle(0.1, 12, 2600) + Tin(560).Knock(0.2) * 0.4).Repeated(3, 0.13)),
            Once("ToasterPutBread", Soft, Scrape(0.14, 2400).Swelling() + Boing(310).At(0.08) * 0.5),
            Once("ChainTake", Plain, Jingle(0.3, 12, 2400)),
            Drone("ChainMoveLoop", Plain, Jingle(Turn, 60, 2300)),
            Impact("AxeFall", Loud, (Steel(720) with { Ring = 0.3 }).Knock(1) + Wood(210).FallStrong()),
            Once(
                "FlipLighterOpen",
                Plain,
                Steel(3100).Knock(0.9) + Scrape(0.09, 4000).Swelling().At(0.14) + Ignite(0.3).At(0.2) * 0.4
            ),
            Once("FlipLighterClose", Plain, Seat(Steel(1700) with { Ring = 0.09 })),
            Drone("FlipLighterFlameLoop", Plain, Flame(8, 750)),
        ];

    /// <summary>
    /// PetRobotLove is two phrases joined by Then: the first lasts 0.22 and the gap 0.04, so the
    /// second starts at 0.26 and lengthening the first pushes it later. In MouseToyEngineLoop the
    /// 0.5 halves the motor but leaves the ratchet at full strength.
    /// </summary>
    private static SoundDefinition[] Gadgets =>
        [
            .. Sturdy("GadgetBig", Gadget(260)),
            .. Sturdy("GadgetSmall", Gadget(820)),
            .. Sturdy("TVRemote", Gadget(610)),
            .. Sturdy("Monitor", Gadget(190) with { Ring = 0.12 }),
            .. Sturdy("PetRobot", Gadget(400) with { Innards = Jingle(0.1, 3, 1800) * 0.3 }),
            Drone("PetRobotMoveLoop", Soft, Motor(190, whine: 0.5).Pulsing(4, depth: 0.3)),
            Tuned(
                "PetRobotAnger",
                Soft,
                Square(0.6, [300, 210, 260, 130]).LowPass(1800).Pulsing(22, depth: 0.9).Held()
            ),
            Tuned(
                "PetRobotLove",
                Plain,
                Sine(0.22, [700, 1100, 1300])
                    .Held()
                    .Then(Sine(0.45, [1000, 1600, 1450, 1750]).Pulsing(14).Held(0.01, 0.2), gap: 0.04)
            ),
            Tuned("PetRobotWakeUp", Plain, Sine(0.3, [200, 350, 800]).Held().Then(Play(Chip, 0.09, "G5 C6 E6 -"))),
            Drone("MouseToyEngineLoop", Soft, Motor(330) * 0.5 + Ratchet(Plastic(1900), 28)),
        ];

    /// <summary>
    /// Innards adds a sound of its own to a material, such as the rustle of a book's pages, and its
    /// factor sets how far it stays behind the body. BulkBoxPieceFall hands Once two falls as
    /// separate arguments; joining them with a plus would make them one sound with both layers.
    /// </summary>
    private static SoundDefinition[] Belongings =>
        [
            .. Sturdy("WoodStick", Wood(760) with { Bounces = 3 }),
            .. Sturdy("WoodSmall", Wood(480)),
            .. Sturdy("SmallObject", Plastic(1300)),
            .. Sturdy("Figure", Stone(880) with { Contact = 0.6, Ring = 0.1, Bounces = 2 }),
            .. Sturdy("Ball", Rubber(135)),
            .. Sturdy("Carton", Cardboard(240)),
            .. Sturdy("Book", Cardboard(150) with { Bounces = 0, Innards = Rustle(0.2).Decaying(0.02) * 0.5 }),
            .. Sturdy("BulkBox", Cardboard(190) with { Innards = Rattle(0.22, 24, 3000) * 0.5 }),
            .. Sturdy("Plant", Stone(330) with { Innards = Rustle(0.3).Swelling() * 0.35 }),
            .. Sturdy("Pillow", Fabric(105)),
            .. Sturdy("Sponge", Fabric(230) with { Squash = 0.1, Innards = Squelch(0.1, 2200) * 0.3 }),
            Once("BulkBoxShake", Plain, (Rattle(0.16, 30, 3200) + Cardboard(190).Knock(0.2) * 0.4).Repeated(2, 0.17)),
            Once("BulkBoxPieceFall", Faint, Wood(2100).FallLight(), Wood(2600).FallLight()),
            Drone(
                "SpongeFrictionLoop",
                Soft,
                Scrape(Turn, 1900).Pulsing(3, depth: 0.5) + Bubbles(Turn, 25, 2600) * 0.25
            ),
            Once("LogBreak", Loud, Wood(210).Shatter(0.35, pieces: 9) + Crunch(0.2, 1700)),
        ];

    /// <summary>
    /// EggTake and EggFall each build the same China(1500) with a short Ring, so change both
    /// together to keep one egg. EggBreak uses no China at all: a crunch of 0.09 with a squelch
    /// entering at 0.04, while the crunch still sounds.
    /// </summary>
    private static SoundDefinition[] Food =>
        [
            .. Sturdy("Bread", Fabric(190) with { Squash = 0.08, Innards = Crunch(0.08, 3200) * 0.3 }),
            .. Sturdy("Vegetable", Pulp(210)),
            .. Sturdy("VegetablePiece", Pulp(430)),
            .. Sturdy("Banana", Pulp(165) with { Bounces = 0 }),
            .. Sturdy("Dumpling", Flesh(270)),
            .. Sturdy("Fish", Flesh(215) with { ContactHertz = 2400, Contact = 1, Bounces = 1 }),
            .. Sturdy("Meat", Flesh(125)),
            Once("MeatCut", Plain, Squelch(0.25, 1100) + Wood(260).Knock(1).At(0.06)),
            Once("BananaSlide", Plain, Squelch(0.2, 1300) + Sine(0.4, [500, 700, 1500]).Swelling() * 0.7),
            Once("EggTake", Soft, (China(1500) with { Ring = 0.04 }).Take()),
            Impact("EggFall", Plain, (China(1500) with { Ring = 0.04 }).FallLight()),
            Once("EggBreak", Plain, Crunch(0.09, 4200) + Squelch(0.25, 1200).At(0.04) * 0.7),
            Drone("CookLoop", Soft, Sizzle(8)),
            Once("BurnOut", Plain, Ignite(0.6) + Sizzle(1.1).Shaped([0, 1, 0.5, 0.2, 0]) * 0.7),
        ];

    /// <summary>
    /// OctopusRunLoop fits 18 steps of Turn / 18 into exactly one Turn, so it follows if Turn
    /// changes. The number lists in OctopusStretchLoop and BugSqueezeLoop end on the value they
    /// start with, 60 and 1500, so that the repeat joins without a jump; keep the two ends equal.
    /// Octopus is the one material here whose Innards carry no factor.
    /// </summary>
    private static SoundDefinition[] Oddities =>
        [
            .. Sturdy("Octopus", Flesh(165) with { Ring = 0.2, Innards = Squelch(0.24, 800) }),
            Drone("OctopusStretchLoop", Plain, Creak(Turn, [60, 95, 70, 110, 60], 750)),
            Drone(
                "OctopusRunLoop",
                Plain,
                (Pop(420) * 0.6 + Squelch(0.08, 1500)).Repeated(18, Turn / 18, looseness: 0.3)
            ),
            Once("OctopusMoneyTake", Plain, Rustle(0.2).Swelling() + Jingle(0.2, 4, 3900).At(0.1)),
            Once("OctopusPartConnect", Plain, Squelch(0.14, 900) * 0.6 + Pop(330).At(0.1)),
            Once("SnowballTake", Soft, Crunch(0.2, 2000)),
            Impact("SnowballFall", Plain, Thump(130, 0.1) + Crunch(0.15, 1600) * 0.6),
            Once("SnowballBreak", Plain, Thump(150, 0.1) + Crunch(0.25, 2200) + Noise(0.5, 4500).Decaying() * 0.6),
            Drone("SnowballFrictionLoop", Plain, Crackle(Turn, 200, 1800).Pulsing(2.5) + Rumble(Turn, 350) * 0.3),
            Once("BugTake", Soft, Rattle(0.18, 10, 4500) + Sine(0.1, [2600, 3400]).Swelling() * 0.5),
            Impact("BugFall", Soft, Plastic(1700).FallLight()),
            Once("BugExplode", Loud, Pop(300) + Crunch(0.1, 3200) + Squelch(0.35, 1000).At(0.03)),
            Drone("BugSqueezeLoop", Soft, Hum([1500, 1900, 1600, 2100, 1500], 5000).Pulsing(11, depth: 0.9)),
        ];
}
