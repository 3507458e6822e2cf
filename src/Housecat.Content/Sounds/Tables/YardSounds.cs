/*
 * Builds the outdoor sound definitions as one flat list, with each sound mixed from layers of
 * synthesis recipes. Once makes the single events and Drone the loops, and there are no material
 * families here, so every name is written out in full. Related entries, such as the start, loop
 * and stop of the fire, are tied only by their names. The list is built anew on each read and
 * holds no state.
 */
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Machinery;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>The garden and the street: earth, fire, water and the mower.</summary>
internal static class YardSounds
{
    /// <summary>
    /// DigLoop starts a crunch of 0.28 every 0.25, so neighbours overlap by 0.03 and leave no
    /// silence. Its 8 steps of 0.25 span 2, as do the 16 of 0.125 in WatergunJamLoop; these are
    /// plain numbers beside layers that last Turn, so they must be revised by hand if Turn changes.
    /// SteamRotatorLoop begins and ends its list on 110 to close the loop, while the single
    /// GateOpen is free to end elsewhere. The mower's first figure doubles from 19 at idle to 38
    /// when riding and drops to 34 in grass.
    /// </summary>
    public static SoundDefinition[] All =>
        [
            Once("DigHit", Plain, Thump(120, 0.1) + Crunch(0.22, 1400)),
            Drone(
                "DigLoop",
                Plain,
                Crunch(0.28, 1400).Repeated(8, 0.25, looseness: 0.2) + Crackle(Turn, 50, 2600) * 0.3
            ),
            Once("WoodCrash", Loud, Wood(170).Shatter(0.9, pieces: 16) + Crunch(0.3, 1500)),
            Once("GateOpen", Loud, Seat(Steel(520)) + Creak(1.3, [140, 330, 260, 420, 210], 1200).Swelling().At(0.2)),
            Drone("GrassMovingLoop", Soft, Rustle(Turn, 4200).Pulsing(2, depth: 0.4)),
            Once("FireStart", Plain, Ignite(1.1) + Crackle(1, 30, 2600).Swelling() * 0.5),
            Drone("FireLoop", Plain, Flame(8, 420) * 0.5 + Crackle(8, 24, 2500)),
            Once("FireStop", Plain, Sizzle(1.4).Shaped([0, 1, 0.6, 0.3, 0.1, 0]) + Ignite(0.4) * 0.5),
            Once("WaterHoseStart", Plain, Glug(3, 0.09, 240) + Splash(0.6, 1000).At(0.22)),
            Drone("WaterHoseLoop", Plain, Pour(8, 1400, spray: 2.2)),
            Drone("WateringPotLoop", Soft, Pour(8, 2200, spray: 0.8)),
            Drone("WatergunWaterLoop", Plain, Pour(8, 1700, spray: 1.8).Pulsing(8, depth: 0.35)),
            Drone(
                "WatergunJamLoop",
                Plain,
                Squelch(0.2, 750).Repeated(16, 0.125, looseness: 0.4) + Bubbles(Turn, 25, 380) * 0.7
            ),
            Drone("GasolineOutLoop", Plain, Glug(10, 0.2, 210) + Pour(Turn, 800, spray: 0.3) * 0.3),
            Drone("SteamLoop", Plain, Hiss(Turn, 4200) + Noise(Turn, 2300, sharpness: 14) * 0.25),
            Drone("SteamRotatorLoop", Plain, Creak(Turn, [110, 200, 140, 230, 110], 1050) + Rolling(300) * 0.3),
            Drone("LawnmowerIdleLoop", Plain, PetrolEngine(19, exhaustHertz: 140, clatter: 0.5)),
            Drone(
                "LawnmowerRideLoop",
                Plain,
                PetrolEngine(38, exhaustHertz: 165, clatter: 0.45) + Noise(Turn, 900) * 0.25
            ),
            Drone(
                "LawnmowerGrassRideLoop",
                Plain,
                PetrolEngine(34, exhaustHertz: 155, clatter: 0.4) + Rustle(Turn, 3200) * 0.7
            ),
            Once("SlingshotStretch", Plain, Creak(0.6, [45, 70, 130], 800).Swelling()),
            Once("SlingshotShot", Plain, Tick(1800) + Boing(140) + Whoosh(1800) * 0.5),
            Once("SlingshotAimCrash", Loud, Wood(380).Shatter(0.45, pieces: 10) + Tin(620).Knock() * 0.5),
        ];
}
