using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Offers;
using Housecat.Toolkit.Extensions;

namespace Housecat.Content.Tags;

// By these, tasks, awards and characters find the things of the house.

public sealed class CapTag : Component, ITag;

public sealed class CatFoodBowlTag : Component, ITag;

public sealed class CatPoopTag : Component, ITag;

public sealed class CoachTag : Component, ITag;

public sealed class CoolerColdFlowTag : Component, ITag;

public sealed class CoolerHotFlowTag : Component, ITag;

public sealed class CupTag : Component, ITag;

public sealed class FaucetFlowTag : Component, ITag;

public sealed class FlashkaPronTag : Component, ITag;

public sealed class FlowerPotTag : Component, ITag;

public sealed class GarageKeyTag : Component, ITag;

public sealed class GarageLockTag : Component, ITag;

public sealed class HobHotAreaTag : Component, ITag;

public sealed class HobTag : Component, ITag;

public sealed class LostFishTag : Component, ITag;

public sealed class MicrowaveHotAreaTag : Component, ITag;

public sealed class PaintTag : Component, ITag;

public sealed class PetRobotTag : Component, ITag;

public sealed class PillowTag : Component, ITag;

public sealed class SafeKeyTag : Component, ITag;

public sealed class SafeSecretTag : Component, ITag;

/// <summary>Where Granny stops to sit down.</summary>
public sealed class TVNearSofaPointTag : Component, ITag;

public sealed class ToasterHotAreaTag : Component, ITag;

public sealed class TomatoFullTag : Component, ITag;

public sealed class ToyCarTag : Component, ITag;

// What can be used up only once is kept back until the story asks for it.

/// <summary>Kept back until the story asks for balloons, since the others seldom last that long.</summary>
public sealed class SpareBalloonTag : Component, ITag;

// Each goes on whatever the task of its name needs, for its hint to show.

public sealed class BasketballHintTag : Component, ITag;

public sealed class BigWatchHintTag : Component, ITag;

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

public sealed class GarageHintTag : Component, ITag;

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

// Hints with an arrow over them.

public sealed class CatBedHintTag : ArrowHintTag;

public sealed class SecondFloorHintTag : ArrowHintTag;

public sealed class TVRemoteHintTag : ArrowHintTag;

// How the cat strikes with them in its paw.

public sealed class HitAnimationAsFishFoodTag() : UniqueHitAnimation(UniqueHitAnimationType.FishFood);

public sealed class HitAnimationAsKnifeTag() : UniqueHitAnimation(UniqueHitAnimationType.Knife);

// What is sold in boxes.

public sealed class PaidBoxStuffBananaTag : PaidBoxStuffTag;

public sealed class PaidBoxStuffBaseballTag : PaidBoxStuffTag;

public sealed class PaidBoxStuffShockerTag : PaidBoxStuffTag;
