namespace Housecat.Game.Props.Wardrobe;

/// <summary>The wardrobe's items, in a block of a hundred for each place that they are worn.</summary>
public enum StuffObject
{
    NoneGlasses = 0,
    PirateEyePatch,
    SantaGlasses,
    VampireGlasses,
    DiscoGlasses,
    SkiGlasses,
    PixelGlasses,
    HeartGlasses,
    BlindPatch,
    RedGreenGlasses,
    SteampunkGlasses,

    NoneHats = 100,
    PirateHat,
    SantaHat,
    VampireHat,
    SpiderHat,
    SharkHat,
    BananaHat,
    AnanasHat,
    PantherHat,
    SpaceHat,
    DevilHat,

    BaseFur = 200,
    PirateFur,
    SantaFur,
    VampireFur,

    BaseWatch = 300,
    PirateWatch,
    SantaWatch,
    VampireWatch,

    BaseClaws = 400,
    PirateClaws,
    SantaClaws,
    VampireClaws,
    GoldenClaws,
}
