/*
 * Defines the sounds of kitchen appliances and water, of living room toys and devices, and of
 * walls and windows being struck or broken. Three private tables hold the entries, and All joins
 * them into one array. Most entries layer a few recipes with + and weigh them with *, while At and
 * Then place parts later in time. PaintMove also carries variants bound to a game parameter. Beep
 * is the small electronic tone that entries in two of the tables share.
 */
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using Housecat.Game.Sound;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Instruments;
using static Housecat.Content.Sounds.Recipes.Machinery;
using static Housecat.Content.Sounds.Recipes.Nature;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Score;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>The appliances, fittings and toys of the house and the shop.</summary>
internal static class HouseSounds
{
    /// <summary>
    /// Builds a new array on every read, evaluating the three tables again, in the order kitchen,
    /// living room, walls. A new table is heard of outside this class only once it is spread here.
    /// </summary>
    public static SoundDefinition[] All => [.. Kitchen, .. LivingRoom, .. Walls];

    /// <summary>
    /// FaucetDrop passes its three bubbles as separate arguments, so they stay alternatives;
    /// joining them with + would sound them at once. WaterSplash gets shorter as it gets higher:
    /// size 0 gives 0.6 s at 700, size 1 gives 0.4 s at 1100. The two hums of
    /// RefregiratorWorkNoiceLoop are deliberately not an exact octave apart: twice 49.5 is 99, so
    /// they drift against each other once a second. FaucetControllerLoop starts and ends its
    /// contour on 330 to keep the join smooth.
    /// </summary>
    private static SoundDefinition[] Kitchen =>
        [
            Once("FaucetDrop", Soft, Bubble(950), Bubble(1250), Bubble(1600, 0.05)),
            Drone("FaucetWaterLoop", Plain, Pour(8, 1100, spray: 1)),
            Once(
                "FaucetWaterStart",
                Plain,
                Creak(0.15, [300, 500], 1900).Swelling() * 0.5 + Pour(0.5, 1100, spray: 1).Swelling().At(0.08)
            ),
            Once(
                "FaucetWaterEnd",
                Soft,
                Creak(0.15, [500, 280], 1900).Swelling() + Bubbles(0.45, 20, 1100, isDwindling: true)
            ),
            Drone("FaucetControllerLoop", Soft, Creak(Turn, [330, 420, 360, 470, 330], 1900)),
            Drone("CoolerWaterLoop", Plain, Pour(8, 850, spray: 0.3)),
            Once("WaterSplash", Plain, Takes(8, size => Splash(0.6 - 0.2 * size, 700 + 400 * size))),
            Once(
                "RefregiratorDoorOpen",
                Plain,
                Pop(130) + Swish(0.3, [700, 1600]) * 0.4 + Jingle(0.25, 3, 1900).At(0.08) * 0.2
            ),
            Once(
                "RefregiratorDoorClose",
                Plain,
                Thump(85, 0.25) + Fabric(150).Knock() * 0.6 + Jingle(0.2, 4, 1900).At(0.03) * 0.2
            ),
            Drone("RefregiratorWorkNoiceLoop", Faint, Hum(100, 520) + Hum(49.5, 200) * 0.5 + Noise(Turn, 900) * 0.12),
            Drone("RefregiratorSlideLoop", Soft, Rolling(380)),
            Once("GasStart", Plain, Ignite(0.6)),
            Drone("GasLoop", Soft, Hiss(8, 3400) + Flame(8, 500) * 0.7),
            Once("GasSpark", Soft, Tick(5200) + Tick(2400) * 0.5),
            Tuned("MicrowaveBell", Plain, Bell(2093, 1)),
            Tuned("MicrowaveBeep", Soft, Beep(1976, 0.2)),
            Drone("MicrowaveNoiceLoop", Soft, Hum(120, 900) + Noise(Turn, 600) * 0.6),
            Drone("BlenderCutEmptyLoop", Plain, Motor(260, whine: 0.45, air: 0.6)),
            Drone(
                "BlenderCutSurfaceLoop",
                Plain,
                Motor(205, air: 0.5).Flickering(9, depth: 0.4) + Crackle(Turn, 110, 1700) + Bubbles(Turn, 40, 450) * 0.6
            ),
            Drone("IceHideLoop", Soft, Hiss(Turn, 6000) * 0.4 + Crackle(Turn, 35, 3800) + Bubbles(Turn, 7, 1800) * 0.6),
        ];

    /// <summary>
    /// PaintMove has a plain creak as its base and, through By, two variants for
    /// SoundParameters.PictureMove: a light wooden knock first, then the creak with a scrape. Their
    /// order in the call is the order of the variants, so don't swap them casually. ComputerOn
    /// rests for two steps of 0.14, which lets the 0.12 s beep finish before the tune enters at
    /// 0.28. ShockerIdleLoop spaces 36 ticks by Turn / 36 to spread them evenly over one Turn, so
    /// both numbers must change together.
    /// </summary>
    private static SoundDefinition[] LivingRoom =>
        [
            Once("BalloonBoom", Huge, Noise(0.14, 1600, sharpness: 0.5).Decaying(0.0005) + Thump(170, 0.1) * 0.5),
            Once("BasketballInNet", Plain, Rustle(0.4, 2600).Swelling() + Swish(0.3, [1500, 700])),
            Once(
                "BasketballHitCircle",
                Plain,
                Steel(310).Knock(0.8).Pulsing(22, depth: 0.5) + Rubber(135).Knock() * 0.7
            ),
            Once(
                "MouseGameToyAttach",
                Plain,
                Seat(Plastic(800)) + Sine(0.1, [2400, 3300, 2800]).Swelling().At(0.1) * 0.5
            ),
            Once(
                "MouseGameBorderMove",
                Plain,
                Scrape(0.3, [600, 1000]).Swelling() * 0.6 + Wood(300).FallLight().At(0.26)
            ),
            Tuned("ComputerOn", Plain, Beep(990) * 0.4 + Play(Bell, 0.14, ". . F4 C5 G5 A5+F4 - -").InRoom()),
            Once(
                "TVTurnOn",
                Plain,
                Thump(110) + Crackle(0.4, 90, 5000).Decaying() + Sine(0.5, [1500, 5000, 6000]).Swelling() * 0.12
            ),
            Once("TVChannelChange", Soft, Press(800) + Hiss(0.16, 3000).Held() * 0.5),
            Tuned("TVVolumeChange", Soft, Beep(1320, 0.05)),
            Drone("FanLoop", Soft, Noise(Turn, 520, sharpness: 0.7).Pulsing(19, depth: 0.45) + Hum(76, 400) * 0.5),
            Once(
                "InstantCameraShoot",
                Plain,
                Press(1500).Then(Unpress(1100)) + Sine(0.5, [2500, 5500]).Swelling().At(0.1) * 0.08
            ),
            Once(
                "InstantCameraPrint",
                Plain,
                (Buzz(1.1, [170, 240, 235, 245, 200]).BandPass(1500) + Scrape(1.1, 3000) * 0.15)
                    .Held(0.04, 0.08)
                    .Then(Tick(1500) * 0.5)
            ),
            Once("PaintMove", Soft, Creak(0.8, [45, 80, 55], 650).Swelling())
                .By(
                    SoundParameters.PictureMove,
                    Variant("PaintMove", Wood(300).Knock(0.2)),
                    Variant("PaintMove", Creak(0.8, [45, 80, 55], 650).Swelling() + Scrape(0.9, 1100).Swelling() * 0.4)
                ),
            Drone("TrimmerIdleLoop", Soft, Hum(120, 3200).HighPass(300)),
            Drone(
                "TrimmerAttackLoop",
                Plain,
                Hum(112, 4200).HighPass(300).Flickering(14, depth: 0.4) + Crackle(Turn, 160, 4800) * 0.7
            ),
            Drone("ShockerIdleLoop", Soft, Tick(3600).Repeated(36, Turn / 36) + Hum(100, 2000) * 0.15),
            Drone("ShockerAttackLoop", Plain, Sparks(Turn, 85) + Hum(170, 1200) * 0.4),
        ];

    /// <summary>
    /// Hits and breaks come in pairs made of related materials: a hit is a single Knock, a break is
    /// a Shatter whose pieces set how dense the debris is. The vent goes from Tin(150) to a
    /// slightly lower, longer ringing Tin(135), so it still sounds like the same sheet. Loose parts
    /// enter a little after the blow, at 0.05 or 0.2.
    /// </summary>
    private static SoundDefinition[] Walls =>
        [
            Once("WallHit", Loud, Wood(130).Knock(1) + Thump(80, 0.2) + Rattle(0.35, 8, 2200).At(0.05) * 0.2),
            Once(
                "WallBreak",
                Huge,
                Stone(190).Shatter(0.9, pieces: 34) + Wood(150).Shatter(0.5, pieces: 8) + Rumble(0.9, 220).Decaying()
            ),
            Once("VentWallHit", Loud, (Tin(150) with { Ring = 0.6 }).Knock(1)),
            Once(
                "VentWallBreak",
                Huge,
                (Tin(135) with { Ring = 0.7 }).Shatter(0.7, pieces: 7) + Jingle(0.6, 5, 3200).At(0.2) * 0.3
            ),
            Once("WindowCrash", Huge, Glass(1050).Shatter(1.2, pieces: 60)),
        ];

    /// <summary>
    /// A square wave holds only odd harmonics, and the filter at 2.5 times the pitch sits below the
    /// third, which softens the buzz. For 990 the cutoff is 2475 and the third harmonic 2970. The
    /// two Held times add up to 0.019 s, which fits into the shortest beep used here, 0.05 s; a
    /// much shorter one would leave them no room.
    /// </summary>
    private static Recipe Beep(double hertz, double seconds = 0.12) =>
        Square(seconds, hertz).LowPass(hertz * 2.5).Held(0.004, 0.015);
}
