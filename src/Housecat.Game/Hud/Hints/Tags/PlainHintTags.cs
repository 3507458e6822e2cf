/*
 * Marks scene objects by component type alone. The tags hold no fields, methods or state, so what
 * tells one from another is nothing but its class, and an object carries the mark for as long as
 * it has the component. Two tags with the same empty body are therefore not interchangeable:
 * merging them would make their objects indistinguishable to code that asks for one type. All are
 * sealed, so a tag can't be made a special case of another, and ITag is the one type, besides
 * Component, that they share here.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Hud.Hints.Tags;

// Each goes on the objects that the task of its name needs.

public sealed class BasketballHintTag : Component, ITag;

public sealed class BreakBottlesHintTag : Component, ITag;

public sealed class BreakPiggyHintTag : Component, ITag;

public sealed class BreakPlatesHintTag : Component, ITag;

public sealed class BreakPotsHintTag : Component, ITag;

public sealed class BurnersHintTag : Component, ITag;

public sealed class BurstBalloonsHintTag : Component, ITag;

public sealed class CarToyHintTag : Component, ITag;

public sealed class CatchMouseHintTag : Component, ITag;

public sealed class ChickenMicrowaveHintTag : Component, ITag;

public sealed class ComputerHintTag : Component, ITag;

public sealed class CoolerWaterHintTag : Component, ITag;

public sealed class CutTomatoHintTag : Component, ITag;

public sealed class FaucetHintTag : Component, ITag;

public sealed class FishHintTag : Component, ITag;

public sealed class FlashDriveHintTag : Component, ITag;

public sealed class FoodFishHintTag : Component, ITag;

public sealed class HighestHousePointHintTag : Component, ITag;

public sealed class PianoHintTag : Component, ITag;

public sealed class PillowHintTag : Component, ITag;

public sealed class PoopHintTag : Component, ITag;

public sealed class PotatoFryHintTag : Component, ITag;

public sealed class RobotToBedHintTag : Component, ITag;

public sealed class SafeHintTag : Component, ITag;

public sealed class ScatterBowlFoodHintTag : Component, ITag;

public sealed class ToasterHintTag : Component, ITag;

public sealed class TopRefrigeratorHintTag : Component, ITag;

public sealed class TouchPaintingsHintTag : Component, ITag;

public sealed class TurnUpRadioHintTag : Component, ITag;

public sealed class WaterToMugHintTag : Component, ITag;
