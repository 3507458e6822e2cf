/*
 * Defines the sounds of things the player presses, turns, or puts on and takes off. Button and
 * Fitting each turn one pitch or substance into a matched pair of sounds, and the rest are written
 * out by hand as a slide or a press with a knock or pop at its end. Things that turn or tick are
 * loops, made with Drone. The names also seed the rendering, so changing one alters the takes as
 * well as the key.
 */
using Housecat.Content.Sounds.Synthesis;
using Housecat.Engine.Audio;
using static Housecat.Content.Sounds.Recipes.Foley;
using static Housecat.Content.Sounds.Recipes.Instruments;
using static Housecat.Content.Sounds.Recipes.Machinery;
using static Housecat.Content.Sounds.Recipes.Substance;
using static Housecat.Content.Sounds.Synthesis.Sources;
using static Housecat.Content.Sounds.Tables.Entries;

namespace Housecat.Content.Sounds.Tables;

/// <summary>Buttons, knobs and things that fit into other things.</summary>
internal static class ControlSounds
{
    /// <summary>
    /// Button adds Push and Release to the name, Fitting adds Attach and Dettach, and that spelling
    /// is part of the key. In the handwritten pairs the closing knock starts just before the slide
    /// ends: the cork creaks for 0.14 seconds and thumps at 0.11, the knife scrapes for 0.15 and
    /// knocks at 0.13. When a length changes, its At must move too, or the two come apart. A gain
    /// after a term applies to that term alone, not to the sum. The toaster's clockwork has half
    /// the beat of the microwave timer's, so it ticks twice as fast.
    /// </summary>
    public static SoundDefinition[] All =>
        [
            .. Button("RadioButton", 620),
            .. Button("GasButton", 900),
            .. Button("MicrowaveStartButton", 1100),
            .. Button("MoleGameButton", 480),
            .. Button("MouseGameButton", 560),
            .. Button("TVRemoteButton", 1400),
            .. Button("MouseButton", 2100),
            .. Button("KeyboardButton", 1000),
            .. Button("CoolerButton", 720),
            Once(
                "MoleGameHitButtonPush",
                Plain,
                Wood(330).Knock(1) + Sine(0.16, [900, 1500, 700]).Swelling().At(0.03) * 0.7
            ),
            Once(
                "MoleGameHitButtonRelease",
                Soft,
                Takes(5, size => Pop(330 + 100 * size) + Boing(220 + 80 * size) * 0.5)
            ),
            Once("MicrowaveDoorButtonPush", Plain, Press(420) + Tin(340).Knock(0.4).At(0.06) * 0.7),
            Once("MicrowaveDoorButtonRelease", Plain, Tin(260).Knock(0.6) + Thump(140) + Press(700).At(0.03) * 0.7),
            Once("ToasterStart", Plain, Scrape(0.16, [2600, 1500]).Swelling() * 0.5 + Tin(480).Knock(0.7).At(0.14)),
            Once("ToasterEnd", Loud, Tin(520).Knock(1) + Boing(240) + Bell(2350, 0.3).At(0.04) * 0.4),
            Drone("RadioRollLoop", Soft, Ratchet(Plastic(1300), 18)),
            Drone("GasRollLoop", Soft, Ratchet(Plastic(950), 12) + Scrape(Turn, 1500) * 0.15),
            Drone("MicrowaveRollLoop", Soft, Ratchet(Plastic(1700), 22)),
            Drone("ToasterRollLoop", Soft, Clockwork(2400, beat: 0.125) + Hum(100, 700) * 0.12),
            Drone("MicrowaveTimerLoop", Faint, Clockwork(1900, beat: 0.25)),
            .. Fitting("CanCap", Tin(1050) with { Ring = 0.12 }),
            .. Fitting("PotCap", Cookware(640) with { Ring = 0.5 }),
            .. Fitting("FlashDrive", Plastic(1800)),
            .. Fitting("CardboardCap", Cardboard(300)),
            Once("ChiefKnifeAttach", Plain, Scrape(0.15, [5000, 3000]).Swelling() * 0.5 + Wood(420).Knock().At(0.13)),
            Once(
                "ChiefKnifeDettach",
                Plain,
                Scrape(0.2, [3000, 6500]).Swelling() + Steel(2700).Knock(0.5).At(0.13) * 0.6
            ),
            Once("PlantAttach", Plain, Thump(130) + Crunch(0.2, 1300) * 0.6 + Rustle(0.3).Swelling() * 0.3),
            Once("PlantDettach", Plain, Crunch(0.3, 1400) + Pop(190).At(0.14) * 0.8 + Rustle(0.4).Swelling() * 0.4),
            Once("CorkAttach", Plain, Creak(0.14, [420, 260], 1300).Swelling() + Thump(260, 0.06).At(0.11)),
            Once("CorkDettach", Plain, Creak(0.1, [300, 520], 1300).Swelling() * 0.4 + Pop(480).At(0.09)),
        ];
}
