/*
 * Defines the sounds of the car, the workshop and the gym as named recipes, built from the
 * materials, machines and noises imported statically above. The three private tables hold the
 * entries and All joins them. An entry pairs a name and a loudness with a recipe: + layers parts,
 * * scales one, and At delays one in seconds. Explosion and WindDown hold the layered recipes that
 * several entries share at different lengths and pitches.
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

/// <summary>The car, the workshop and the gym.</summary>
internal static class GarageSounds
{
    /// <summary>
    /// Spreads the three tables into a new array, in this order. These are computed properties, so
    /// every read rebuilds the recipes too; keep the result if it is needed twice.
    /// </summary>
    public static SoundDefinition[] All => [.. Car, .. Workshop, .. Gym];

    /// <summary>
    /// Method calls bind tighter than *, and * tighter than +, so a trailing factor scales only the
    /// layer just before it; brackets are needed to delay or repeat a sum. In CarHoodFall the hinge
    /// creaks for 0.35 s, and the bracketed blow starts at 0.35, just as the creak ends, then
    /// recurs at spacings of 0.27 while fading. The with expressions alter Ring on a copy of the
    /// material for that entry alone.
    /// </summary>
    private static SoundDefinition[] Car =>
        [
            Drone("CarEngineLoop", Plain, PetrolEngine(26, exhaustHertz: 95, clatter: 0.2)),
            Once("CarEngineFall", Huge, Tin(105).FallStrong() + Cookware(170).Knock(1) * 0.6 + Thump(55, 0.4)),
            Once("CarClawOpen", Plain, Seat(Steel(430)) + Creak(0.6, [90, 190, 130], 1100).Swelling().At(0.1) * 0.6),
            Once(
                "CarHoodFall",
                Loud,
                Creak(0.35, [170, 90], 900).Swelling() * 0.3
                    + ((Tin(125) with { Ring = 0.5 }).Knock(1) + Thump(80)).Repeated(3, 0.27, fading: 0.4).At(0.35)
            ),
            Once(
                "CarCrash",
                Huge,
                (Tin(110) with { Ring = 0.8 }).Shatter(1.1, pieces: 16)
                    + Explosion(1.2) * 0.7
                    + Glass(1300).Shatter(1.1, pieces: 30).At(0.08) * 0.5
            ),
            Drone("CarLeverLoop", Plain, Ratchet(Steel(900), 11)),
            Once("TireInflatorPump", Plain, Swish(0.35, [1200, 2600, 3400]) + Rubber(180).Knock(0.3).At(0.26) * 0.6),
            Once("TireInflatorAttachWheel", Plain, Seat(Rubber(120)) + Hiss(0.25, 4500).Decaying().At(0.1) * 0.7),
            Once("WheelAxleAttachWheel", Loud, Seat(Steel(380) with { Ring = 0.3 }) + Rubber(105).Knock().At(0.07)),
        ];

    /// <summary>
    /// Loops are written against Turn so that their parts fill the same span: RollerGateLoop spaces
    /// 14 knocks by Turn / 14, so changing one 14 means changing the other. HandScrewingLoop begins
    /// and ends its contour on 150, which avoids a pitch jump at the join. CircularSawStop starts
    /// near the 310 of CircularSawLoop: a size of 0.5 gives 290 + 40 * 0.5 = 310.
    /// </summary>
    private static SoundDefinition[] Workshop =>
        [
            Drone("RollerChainLoop", Plain, Jingle(Turn, 44, 1500) + Ratchet(Steel(620), 14) * 0.6),
            Drone(
                "RollerGateLoop",
                Plain,
                Rolling(230) + Tin(170).Knock(0.4).Repeated(14, Turn / 14, looseness: 0.3) * 0.7
            ),
            Drone("MovingPlatformLoop", Plain, Motor(72, whine: 0.2) + Rolling(200) * 0.5),
            Drone("DynamiteLoop", Plain, Hiss(Turn, 5200).Flickering(35) + Crackle(Turn, 70, 3500)),
            Once("DynamiteExplode", Huge, Explosion(2.2) + Rattle(1.4, 30, 1800).At(0.25) * 0.15),
            Once("NailGunShoot", Loud, Tin(700).Knock(1) + Thump(160, 0.08) + Hiss(0.22, 4200).Decaying() * 1.2),
            Drone("CircularSawLoop", Plain, Motor(310, whine: 0.8, air: 0.9)),
            Once("CircularSawStop", Plain, Takes(3, size => WindDown(1.4 + 0.4 * size, 290 + 40 * size))),
            Once(
                "HandSaw",
                Plain,
                Scrape(0.4, [1700, 2800, 2200]).Pulsing(60, depth: 0.8).Swelling()
                    + Creak(0.4, [55, 85], 600).Swelling() * 0.6
            ),
            Drone("ScrewdriverIdleLoop", Plain, Motor(230, whine: 0.5)),
            Drone("ScrewdriverScrewingLoop", Plain, Motor(165, whine: 0.4) + Ratchet(Steel(1100), 24)),
            Once("ScrewdriverScrewingStop", Plain, Press(700).Repeated(3, 0.05) + WindDown(0.45, 200) * 0.7),
            Drone("HandScrewingLoop", Soft, Creak(Turn, [150, 260, 170, 290, 150], 1500).Pulsing(2.5, depth: 0.9)),
            Drone("SprayLoop", Soft, Hiss(Turn, 6200)),
            Drone("BrushPaintLoop", Soft, Scrape(Turn, 2600, grit: 25) + Bubbles(Turn, 14, 1900) * 0.2),
            Once("BrushInBucketHit", Plain, Squelch(0.22, 750) + Bubble(260, 0.13)),
        ];

    /// <summary>
    /// The power checker scores that start with "." leave one step free, so the blow sounds before
    /// the first note, 0.08 s later for a good hit and 0.15 s for a bad one. In PowerCheckerDestroy
    /// the tin breaks at 0.45, while the 0.5 s of sparks is still swelling.
    /// </summary>
    private static SoundDefinition[] Gym =>
        [
            Once(
                "BoxBagHit",
                Plain,
                Takes(8, size => Thump(85 + 20 * size, 0.18) + Noise(0.07, 1000 + 600 * size).Decaying() * 1.2)
            ),
            Once(
                "BoxBagDestroy",
                Loud,
                Thump(85, 0.2) + Scrape(0.25, [900, 2600], grit: 140).Swelling() + Rustle(0.7, 2600).Decaying(0.05)
            ),
            Tuned("PowerCheckerGoodHit", Loud, Thump(90, 0.2) * 1.5 + Play(Chip, 0.08, ". C5 E5 G5 C6 -") * 0.5),
            Tuned("PowerCheckerBadHit", Plain, Thump(110) * 1.5 + Play(Chip, 0.15, ". E4 C4 -") * 0.5),
            Tuned("PowerCheckerCount", Soft, Play(Chip, 0.07, "C5 D5 E5 F5 G5 A5 B5 C6")),
            Once(
                "PowerCheckerDestroy",
                Loud,
                Bell(1250, 0.3).Repeated(6, 0.07) * 0.5
                    + Sparks(0.5, 90).Swelling()
                    + Tin(220).Shatter(0.6, pieces: 9).At(0.45)
            ),
            Drone("TreadmillLoop", Plain, Motor(85, whine: 0.15) + Rolling(330).Pulsing(3, depth: 0.4)),
        ];

    /// <summary>
    /// The three layers start together. Only the rumble and the thump follow seconds; the opening
    /// burst stays at 0.15 s, so a longer explosion keeps the same sharp start. Explosion(2.2)
    /// gives a 2.2 s rumble over a 1.1 s thump.
    /// </summary>
    private static Recipe Explosion(double seconds) =>
        Noise(0.15, 2200, sharpness: 0.5).Decaying() * 1.4
        + Rumble(seconds, [2400, 500, 220, 120, 80]).Flickering(25, depth: 0.5).Decaying(0.006) * 1.6
        + Thump(60, seconds / 2) * 1.2;

    /// <summary>
    /// Lets a motor run down: the buzz, its filter and a thin whine above it fall together, and the
    /// shape ends at 0 so the sound finishes in silence. Each contour is a multiple of hertz, so
    /// one argument moves the whole sound. For 200 the buzz falls through 200, 110, 60 and 24, the
    /// filter from 2000 to 400, and the whine from 1400 to 200.
    /// </summary>
    private static Recipe WindDown(double seconds, double hertz) =>
        (
            Buzz(seconds, [hertz, hertz * 0.55, hertz * 0.3, hertz * 0.12]).LowPass([hertz * 10, hertz * 2])
            + Sine(seconds, [hertz * 7, hertz * 4, hertz * 2, hertz]) * 0.3
        ).Shaped([1, 0.6, 0.3, 0]);
}
