using Housecat.Engine.Audio;
using Housecat.Game.World.Surfaces;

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
    public static PropSounds Of(InteractionObject kind, AudioEventSystem audio) =>
        kind switch
        {
            InteractionObject.None
            or InteractionObject.Paint
            or InteractionObject.Carpet
            or InteractionObject.Sofa
            or InteractionObject.CatWatch => default,
            InteractionObject.ComputerMouse => new(
                audio.GadgetSmallTake,
                audio.GadgetSmallFallLight,
                audio.GadgetSmallFallLight,
                audio.GadgetSmallFallStrong
            ),
            InteractionObject.Plant => new(
                audio.PlantTake,
                audio.PlantFallLight,
                audio.PlantFallLight,
                audio.PlantFallStrong
            ),
            InteractionObject.BasketBall => new(
                audio.BallTake,
                audio.BallFallLight,
                audio.BallFallLight,
                audio.BallFallStrong
            ),
            InteractionObject.Book => new(
                audio.BookTake,
                audio.BookFallLight,
                audio.BookFallLight,
                audio.BookFallStrong
            ),
            InteractionObject.SmartCube => new(
                audio.CartonTake,
                audio.CartonFallLight,
                audio.CartonFallLight,
                audio.CartonFallStrong
            ),
            InteractionObject.Cup => new(
                audio.ParcelainCupTake,
                audio.SmallObjectFallLight,
                audio.ParcelainCupFallLight,
                Break: audio.ParcelainCupBreak
            ),
            InteractionObject.Bottle => new(
                audio.GlassBigTake,
                audio.GlassBigFallLight,
                audio.GlassBigFallLight,
                Break: audio.GlassBigBreak
            ),
            InteractionObject.Glass => new(
                audio.GlassSmallTake,
                audio.GlassSmallFallLight,
                audio.GlassSmallFallLight,
                Break: audio.GlassSmallBreak
            ),
            InteractionObject.Pot => new(
                audio.PotTake,
                audio.PotFallLight,
                audio.PotFallLight,
                audio.PotFallStrong,
                Attach: audio.PotCapAttach,
                Detach: audio.PotCapDettach
            ),
            InteractionObject.FlashDrive or InteractionObject.CatFood => new(
                audio.SmallObjectTake,
                audio.SmallObjectFallLight,
                audio.SmallObjectFallLight,
                audio.SmallObjectFallStrong
            ),
            InteractionObject.GrillPad or InteractionObject.BreadBox => new(
                audio.MetalBoxTake,
                audio.MetalBoxFallLight,
                audio.MetalBoxFallLight,
                audio.MetalBoxFallStrong
            ),
            InteractionObject.Pillow => new(
                audio.PillowTake,
                audio.PillowFallLight,
                audio.PillowFallLight,
                audio.PillowFallStrong
            ),
            InteractionObject.Plate => new(
                audio.ParcelainPlateTake,
                audio.SmallObjectFallLight,
                audio.ParcelainPlateFallLight,
                Break: audio.ParcelainPlateBreak
            ),
            InteractionObject.TVRemote => new(
                audio.TVRemoteTake,
                audio.TVRemoteFallLight,
                audio.TVRemoteFallLight,
                audio.TVRemoteFallStrong
            ),
            InteractionObject.PetRobot => new(
                audio.PetRobotTake,
                audio.PetRobotFallLight,
                audio.PetRobotFallLight,
                audio.PetRobotFallStrong
            ),
            InteractionObject.Vase => new(
                audio.VaseTake,
                audio.VaseFallLight,
                audio.VaseFallLight,
                Break: audio.VaseBreak
            ),
            InteractionObject.WoodSmall => new(
                audio.WoodSmallTake,
                audio.WoodSmallFallLight,
                audio.WoodSmallFallLight,
                audio.WoodSmallFallStrong
            ),
            InteractionObject.ChiefKnife => new(
                audio.ChiefKnifeTake,
                audio.ChiefKnifeFallLight,
                audio.ChiefKnifeFallLight,
                audio.ChiefKnifeFallStrong
            ),
            InteractionObject.Cutlery => new(
                audio.MetalStickTake,
                audio.MetalStickFallLight,
                audio.MetalStickFallLight,
                audio.MetalStickFallStrong
            ),
            InteractionObject.Spatula => new(
                audio.WoodStickTake,
                audio.WoodStickFallLight,
                audio.WoodStickFallLight,
                audio.WoodStickFallStrong
            ),
            InteractionObject.Pan => new(audio.PanTake, audio.PanFallLight, audio.PanFallLight, audio.PanFallStrong),
            InteractionObject.PotCap => new(
                audio.PotCapTake,
                audio.PotCapFallLight,
                audio.PotCapFallLight,
                audio.PotCapFallStrong
            ),
            InteractionObject.Radio => new(
                audio.GadgetBigTake,
                audio.GadgetBigFallLight,
                audio.GadgetBigFallLight,
                audio.GadgetBigFallStrong
            ),
            InteractionObject.Figure => new(
                audio.FigureTake,
                audio.FigureFallLight,
                audio.FigureFallLight,
                audio.FigureFallStrong
            ),
            InteractionObject.Fish => new(
                audio.FishTake,
                audio.FishFallLight,
                audio.FishFallLight,
                audio.FishFallStrong
            ),
            InteractionObject.Vegetable => new(
                audio.VegetableTake,
                audio.VegetableFallLight,
                audio.VegetableFallLight,
                audio.VegetableFallStrong
            ),
            InteractionObject.BulkBox => new(
                audio.BulkBoxTake,
                audio.BulkBoxFallLight,
                audio.BulkBoxFallLight,
                audio.BulkBoxFallStrong
            ),
            InteractionObject.Toaster => new(
                audio.ToasterTake,
                audio.ToasterFallLight,
                audio.ToasterFallLight,
                audio.ToasterFallStrong
            ),
            InteractionObject.Can => new(
                audio.CanTake,
                audio.CanFallLight,
                audio.CanFallLight,
                audio.CanFallStrong,
                Attach: audio.CanCapAttach,
                Detach: audio.CanCapDettach
            ),
            InteractionObject.CanCap => new(
                audio.CanCapTake,
                audio.CanCapFallLight,
                audio.CanCapFallLight,
                audio.CanCapFallStrong
            ),
            InteractionObject.Faucet => new(audio.FaucetWaterEnd),
            InteractionObject.Coin => new(
                audio.CoinTake,
                audio.CoinFallLight,
                audio.CoinFallLight,
                audio.CoinFallStrong
            ),
            InteractionObject.Bread => new(
                audio.BreadTake,
                audio.BreadFallLight,
                audio.BreadFallLight,
                audio.BreadFallStrong
            ),
            InteractionObject.VegetablePiece => new(
                audio.VegetablePieceTake,
                audio.VegetablePieceFallLight,
                audio.VegetablePieceFallLight,
                audio.VegetablePieceFallStrong
            ),
            InteractionObject.Monitor => new(
                audio.MonitorTake,
                audio.MonitorFallLight,
                audio.MonitorFallLight,
                audio.MonitorFallStrong
            ),
            InteractionObject.Egg => new(audio.EggTake, audio.EggFall, audio.EggFall, Break: audio.EggBreak),
            InteractionObject.Sponge => new(
                audio.SpongeTake,
                audio.SpongeFallLight,
                audio.SpongeFallLight,
                audio.SpongeFallStrong,
                Drag: audio.SpongeFrictionLoop
            ),
            InteractionObject.Octopus => new(
                audio.OctopusTake,
                audio.OctopusFallLight,
                audio.OctopusFallLight,
                audio.OctopusFallStrong,
                Attach: audio.OctopusPartConnect
            ),
            InteractionObject.Meat => new(
                audio.MeatTake,
                audio.MeatFallLight,
                audio.MeatFallLight,
                audio.MeatFallStrong,
                audio.MeatCut
            ),
            InteractionObject.Chain => new(audio.ChainTake),
            InteractionObject.Banana => new(
                audio.BananaTake,
                audio.BananaFallLight,
                audio.BananaFallLight,
                audio.BananaFallStrong
            ),
            InteractionObject.Dumpling => new(
                audio.DumplingTake,
                audio.DumplingFallLight,
                audio.DumplingFallLight,
                audio.DumplingFallStrong
            ),
            InteractionObject.FlipLighter => new(
                audio.FlipLighterTake,
                audio.FlipLighterFallLight,
                audio.FlipLighterFallLight,
                audio.FlipLighterFallStrong
            ),
            InteractionObject.Snowball => new(audio.SnowballTake, audio.SnowballFall, Attach: audio.SnowballFall),
            InteractionObject.Snow => new(
                audio.SnowballTake,
                audio.SnowballFall,
                audio.SnowballFall,
                Break: audio.SnowballBreak,
                Attach: audio.SnowballFall
            ),
            InteractionObject.Axe => new(audio.PotCapTake, audio.PotCapFallLight, audio.AxeFall, audio.AxeFall),
            InteractionObject.Bug => new(audio.BugTake, audio.BugFall, audio.BugFall, audio.BugFall),
            InteractionObject.Log => new(
                audio.WoodSmallTake,
                audio.WoodSmallFallLight,
                audio.WoodSmallFallLight,
                audio.WoodSmallFallStrong,
                audio.LogBreak
            ),
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
        };
}
