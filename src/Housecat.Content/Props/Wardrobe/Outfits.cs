/*
 * Lists the wardrobe's items and packs, which the closet is built from. Closets stocks each entry
 * of All, lays out the shelves in list order, and leaves out what Packs names, as that is shown on
 * the packs' dummies. Crown and Bridge say where a hat and glasses go on a head, and Of finds the
 * outfit for an id. The lists are built once, but a Look makes its model only when it is called.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Wardrobe;
using static Housecat.Game.Props.Wardrobe.StuffObject;

namespace Housecat.Content.Props;

/// <summary>Everything that the wardrobe holds, in the order of its shelves.</summary>
public static class Outfits
{
    /// <summary>Where a hat stands, from the middle of a head that faces +Z.</summary>
    public static Vector3 Crown => new(0, 0.062f, 0);

    /// <summary>Where glasses sit, likewise.</summary>
    public static Vector3 Bridge => new(0, 0.014f, 0.09f);

    /// <summary>
    /// Ids must be unique, as the stock is keyed by them. Each type has one item at price 0, which
    /// Make marks as owned from the start and worn; a second would start worn as well. The type
    /// comes from the id's place in StuffObject, not from the position here.
    /// </summary>
    public static IReadOnlyList<Outfit> All { get; } =
    [
        new(NoneHats, 0, Hats.None),
        new(SpiderHat, 150, Hats.Spider),
        new(SharkHat, 250, Hats.Shark),
        new(BananaHat, 100, Hats.Banana),
        new(AnanasHat, 150, Hats.Pineapple),
        new(PantherHat, 300, Hats.Panther),
        new(SpaceHat, 500, Hats.Space),
        new(DevilHat, 200, Hats.Devil),
        new(PirateHat, 300, Hats.Pirate),
        new(SantaHat, 300, Hats.Santa),
        new(VampireHat, 300, Hats.Vampire),
        new(NoneGlasses, 0, Spectacles.None),
        new(DiscoGlasses, 150, Spectacles.Disco),
        new(SkiGlasses, 200, Spectacles.Ski),
        new(PixelGlasses, 250, Spectacles.Pixel),
        new(HeartGlasses, 100, Spectacles.Hearts),
        new(BlindPatch, 50, Spectacles.SleepMask),
        new(RedGreenGlasses, 100, Spectacles.Cinema),
        new(SteampunkGlasses, 400, Spectacles.Goggles),
        new(PirateEyePatch, 150, Spectacles.EyePatch),
        new(SantaGlasses, 150, Spectacles.Santa),
        new(VampireGlasses, 150, Spectacles.Vampire),
        new(BaseFur, 0, () => ClosetModels.Fur(Palette.Ginger, Palette.Copper.Darker(), Palette.Cream)),
        new(PirateFur, 400, () => ClosetModels.Fur(Palette.China, Palette.Navy, Palette.Tomato)),
        new(SantaFur, 400, () => ClosetModels.Fur(Palette.Tomato, Palette.China, Palette.China)),
        new(VampireFur, 400, () => ClosetModels.Fur(Palette.Charcoal, Palette.Plum, Palette.OxBlood)),
        new(BaseWatch, 0, () => ClosetModels.Watch(Palette.Teal, Palette.Steel, Contours.Ellipse(0.036f, 0.036f))),
        new(
            PirateWatch,
            200,
            () => ClosetModels.Watch(Palette.Walnut, Palette.Brass, Contours.Star(0.031f, 0.02f, points: 8))
        ),
        new(SantaWatch, 200, () => ClosetModels.Watch(Palette.Forest, Palette.Tomato, Contours.Star(0.036f, 0.021f))),
        new(VampireWatch, 200, () => ClosetModels.Watch(Palette.Ink, Palette.OxBlood, Contours.Heart(0.062f))),
        new(BaseClaws, 0, () => ClosetModels.Claws(Palette.Ginger, Palette.China)),
        new(PirateClaws, 250, () => ClosetModels.Claws(Palette.Navy, Palette.Steel, hook: 0.016f)),
        new(SantaClaws, 250, () => ClosetModels.Claws(Palette.China, Palette.Tomato, hook: -0.008f)),
        new(VampireClaws, 250, () => ClosetModels.Claws(Palette.Charcoal, Palette.Berry, length: 0.037f)),
        new(GoldenClaws, 1000, () => ClosetModels.Claws(Palette.Plum, Palette.SafetyYellow, length: 0.034f)),
    ];

    /// <summary>
    /// The coat only colours the dummy; a pack holds just its hat and glasses. Both ids must be in
    /// All. Naming an item here also takes it off the shelves: 11 hats less 3 leave 8, which just
    /// fills two rows of four, so a hat dropped from a pack would leave one without a place.
    /// </summary>
    public static IReadOnlyList<(string Name, StuffObject Hat, StuffObject Glasses, Colour Coat)> Packs { get; } =
    [
        ("Captain Whiskers", PirateHat, PirateEyePatch, Palette.Ginger),
        ("Jolly Paws", SantaHat, SantaGlasses, Palette.Walnut.Lighter(0.2f)),
        ("Count Purrington", VampireHat, VampireGlasses, Palette.Lavender),
    ];

    /// <summary>
    /// Searches from the start of the list, and First throws if no outfit has the id.
    /// </summary>
    public static Outfit Of(StuffObject id) => All.First(item => item.Id == id);
}
