/*
 * Holds one sound for each thing that can happen to a prop, and the table that fills them in by
 * kind. AudioPlayerDynamic calls Of at its start, then picks VeryLight, Light or Strong by speed
 * and plays Break, Attach, Detach, Drag and Parting on their own occasions; Take is not among
 * those it plays. An entry left out is a default SoundEvent, which PlayOnce drops, so leaving it
 * out is how a kind is kept quiet. No arm of Of sets Parting, so it has to come with sounds set
 * beforehand, which OnStart keeps for Faucet, Carpet and Sofa.
 */
using Housecat.Engine.Audio;
using Housecat.Game.World.Surfaces;
using static Housecat.Game.World.Surfaces.InteractionObject;

namespace Housecat.Game.Sound.Contacts;

/// <summary>The sounds that a kind of prop makes. An empty one is silence.</summary>
public readonly record struct PropSounds(
    SoundEvent Take = default,
    SoundEvent VeryLight = default,
    SoundEvent Light = default,
    SoundEvent Strong = default,
    SoundEvent Break = default,
    SoundEvent Attach = default,
    SoundEvent Detach = default,
    SoundEvent Drag = default,
    SoundEvent Parting = default
)
{
    /// <summary>
    /// Most arms go through Falling, which puts the light sound into both VeryLight and Light; a
    /// "with" then changes just the entries it names. A direct "new" fills by position instead, so
    /// its second sound is VeryLight alone: a Cup plays SmallObjectFallLight at 0.5 m/s and
    /// ParcelainCupFallLight at 1 m/s. Arms without a strong sound leave Strong empty, so above 2
    /// m/s a Vase has no knock, and its Break is played separately. A kind without an arm throws,
    /// so a new InteractionObject needs one here, even if it only joins the silent kinds at the
    /// top.
    /// </summary>
    public static PropSounds Of(InteractionObject kind, AudioEventSystem audio) =>
        kind switch
        {
            None or Paint or Carpet or Sofa or CatWatch => default,
            ComputerMouse => Falling(audio.GadgetSmallTake, audio.GadgetSmallFallLight, audio.GadgetSmallFallStrong),
            Plant => Falling(audio.PlantTake, audio.PlantFallLight, audio.PlantFallStrong),
            BasketBall => Falling(audio.BallTake, audio.BallFallLight, audio.BallFallStrong),
            Book => Falling(audio.BookTake, audio.BookFallLight, audio.BookFallStrong),
            SmartCube => Falling(audio.CartonTake, audio.CartonFallLight, audio.CartonFallStrong),
            Cup => new(
                audio.ParcelainCupTake,
                audio.SmallObjectFallLight,
                audio.ParcelainCupFallLight,
                Break: audio.ParcelainCupBreak
            ),
            Bottle => Falling(audio.GlassBigTake, audio.GlassBigFallLight) with { Break = audio.GlassBigBreak },
            Glass => Falling(audio.GlassSmallTake, audio.GlassSmallFallLight) with { Break = audio.GlassSmallBreak },
            Pot => Falling(audio.PotTake, audio.PotFallLight, audio.PotFallStrong) with
            {
                Attach = audio.PotCapAttach,
                Detach = audio.PotCapDettach,
            },
            FlashDrive or CatFood => Falling(
                audio.SmallObjectTake,
                audio.SmallObjectFallLight,
                audio.SmallObjectFallStrong
            ),
            GrillPad or BreadBox => Falling(audio.MetalBoxTake, audio.MetalBoxFallLight, audio.MetalBoxFallStrong),
            Pillow => Falling(audio.PillowTake, audio.PillowFallLight, audio.PillowFallStrong),
            Plate => new(
                audio.ParcelainPlateTake,
                audio.SmallObjectFallLight,
                audio.ParcelainPlateFallLight,
                Break: audio.ParcelainPlateBreak
            ),
            TVRemote => Falling(audio.TVRemoteTake, audio.TVRemoteFallLight, audio.TVRemoteFallStrong),
            PetRobot => Falling(audio.PetRobotTake, audio.PetRobotFallLight, audio.PetRobotFallStrong),
            Vase => Falling(audio.VaseTake, audio.VaseFallLight) with { Break = audio.VaseBreak },
            WoodSmall => Falling(audio.WoodSmallTake, audio.WoodSmallFallLight, audio.WoodSmallFallStrong),
            ChiefKnife => Falling(audio.ChiefKnifeTake, audio.ChiefKnifeFallLight, audio.ChiefKnifeFallStrong),
            Cutlery => Falling(audio.MetalStickTake, audio.MetalStickFallLight, audio.MetalStickFallStrong),
            Spatula => Falling(audio.WoodStickTake, audio.WoodStickFallLight, audio.WoodStickFallStrong),
            Pan => Falling(audio.PanTake, audio.PanFallLight, audio.PanFallStrong),
            PotCap => Falling(audio.PotCapTake, audio.PotCapFallLight, audio.PotCapFallStrong),
            Radio => Falling(audio.GadgetBigTake, audio.GadgetBigFallLight, audio.GadgetBigFallStrong),
            Figure => Falling(audio.FigureTake, audio.FigureFallLight, audio.FigureFallStrong),
            Fish => Falling(audio.FishTake, audio.FishFallLight, audio.FishFallStrong),
            Vegetable => Falling(audio.VegetableTake, audio.VegetableFallLight, audio.VegetableFallStrong),
            BulkBox => Falling(audio.BulkBoxTake, audio.BulkBoxFallLight, audio.BulkBoxFallStrong),
            Toaster => Falling(audio.ToasterTake, audio.ToasterFallLight, audio.ToasterFallStrong),
            Can => Falling(audio.CanTake, audio.CanFallLight, audio.CanFallStrong) with
            {
                Attach = audio.CanCapAttach,
                Detach = audio.CanCapDettach,
            },
            CanCap => Falling(audio.CanCapTake, audio.CanCapFallLight, audio.CanCapFallStrong),
            Faucet => new(audio.FaucetWaterEnd),
            Coin => Falling(audio.CoinTake, audio.CoinFallLight, audio.CoinFallStrong),
            Bread => Falling(audio.BreadTake, audio.BreadFallLight, audio.BreadFallStrong),
            VegetablePiece => Falling(
                audio.VegetablePieceTake,
                audio.VegetablePieceFallLight,
                audio.VegetablePieceFallStrong
            ),
            InteractionObject.Monitor => Falling(audio.MonitorTake, audio.MonitorFallLight, audio.MonitorFallStrong),
            Egg => Falling(audio.EggTake, audio.EggFall) with { Break = audio.EggBreak },
            Sponge => Falling(audio.SpongeTake, audio.SpongeFallLight, audio.SpongeFallStrong) with
            {
                Drag = audio.SpongeFrictionLoop,
            },
            Octopus => Falling(audio.OctopusTake, audio.OctopusFallLight, audio.OctopusFallStrong) with
            {
                Attach = audio.OctopusPartConnect,
            },
            Meat => Falling(audio.MeatTake, audio.MeatFallLight, audio.MeatFallStrong) with { Break = audio.MeatCut },
            Chain => new(audio.ChainTake),
            Banana => Falling(audio.BananaTake, audio.BananaFallLight, audio.BananaFallStrong),
            Dumpling => Falling(audio.DumplingTake, audio.DumplingFallLight, audio.DumplingFallStrong),
            FlipLighter => Falling(audio.FlipLighterTake, audio.FlipLighterFallLight, audio.FlipLighterFallStrong),
            Snowball => new(audio.SnowballTake, audio.SnowballFall, Attach: audio.SnowballFall),
            Snow => Falling(audio.SnowballTake, audio.SnowballFall) with
            {
                Break = audio.SnowballBreak,
                Attach = audio.SnowballFall,
            },
            Axe => new(audio.PotCapTake, audio.PotCapFallLight, audio.AxeFall, audio.AxeFall),
            Bug => Falling(audio.BugTake, audio.BugFall, audio.BugFall),
            Log => Falling(audio.WoodSmallTake, audio.WoodSmallFallLight, audio.WoodSmallFallStrong) with
            {
                Break = audio.LogBreak,
            },
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
        };

    /// <summary>What hardly falls at all sounds as it does when it falls lightly.</summary>
    private static PropSounds Falling(SoundEvent take, SoundEvent light, SoundEvent strong = default) =>
        new(take, light, light, strong);
}
