/*
 * Marks things in the butcher's shop by type alone: each class here is an empty component, so what
 * counts is whether an object carries it. One object may carry more than one, as the showcase key
 * does with a tag of its own and a hint tag.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.ButcherShop;

public sealed class BinHintTag : Component, ITag;

public sealed class LitterTag : Component, ITag;

/// <summary>Kept back until the spring clean, so that nothing it needs can be used up before.</summary>
public sealed class SpringCleanKitTag : Component, ITag;

public sealed class CobwebTag : Component, ITag;

public sealed class CobwebHintTag : Component, ITag;

public sealed class PortraitTag : Component, ITag;

public sealed class EggHintTag : Component, ITag;

public sealed class EggStainTag : Component, ITag;

/// <summary>
/// Shared by the four pigs in the show window, which carry SpringCleanKitTag as well.
/// </summary>
public sealed class PlasterPigTag : Component, ITag;

public sealed class ShowcaseKeyTag : Component, ITag;

public sealed class ShowcaseHintTag : Component, ITag;

public sealed class BestSalmonTag : Component, ITag;

public sealed class CuttingSpotHintTag : Component, ITag;

public sealed class WindowFoodHintTag : Component, ITag;

public sealed class MincerHintTag : Component, ITag;

public sealed class KitchenDoorHintTag : Component, ITag;

public sealed class GrilleHintTag : Component, ITag;

public sealed class TillKeyTag : Component, ITag;

public sealed class FryerHintTag : Component, ITag;

public sealed class BreadBoardHintTag : Component, ITag;

public sealed class HangingHamTag : Component, ITag;

public sealed class CakeCoverTag : Component, ITag;
