using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Content.Tags;

// By these, tasks, awards and characters find the things of the garage.

public sealed class BeerCanTag : Component, ITag;

public sealed class BirdhouseTag : Component, ITag;

public sealed class BoxingGloveTag : Component, ITag;

public sealed class CampJamTag : Component, ITag;

/// <summary>On each door that is to be painted.</summary>
public sealed class CarDoorTag : Component, ITag;

public sealed class CarTag : Component, ITag;

public sealed class DumbBellTag : Component, ITag;

public sealed class EngineLiftTag : Component, ITag;

public sealed class FanTag : Component, ITag;

public sealed class FireExtinguisherTag : Component, ITag;

public sealed class GymTrophyTag : Component, ITag;

public sealed class HouseKeyTag : Component, ITag;

public sealed class HouseLockTag : Component, ITag;

/// <summary>The mirror itself, until it is fitted.</summary>
public sealed class LooseMirrorTag : Component, ITag;

/// <summary>The plate itself, until it is fitted.</summary>
public sealed class LoosePlateTag : Component, ITag;

/// <summary>Keeps the first wire that is plugged in.</summary>
public sealed class FirstWireSocketTag : Component, ITag;

public sealed class LostLeverTag : Component, ITag;

public sealed class PassKeyTag : Component, ITag;

/// <summary>Something that a task wants photographed.</summary>
public sealed class PhotoTag : Component, ITag;

public sealed class PigeonTag : Component, ITag;

public sealed class PoopTag : Component, ITag;

public sealed class ProteinCocktailTag : Component, ITag;

public sealed class RollersTag : Component, ITag;

/// <summary>The car's interior.</summary>
public sealed class SalonTag : Component, ITag;

public sealed class ScrewGunTag : Component, ITag;

public sealed class ScrewdriverTag : Component, ITag;

public sealed class StreetKeyTag : Component, ITag;

public sealed class StreetLockTag : Component, ITag;

public sealed class TabletTag : Component, ITag;

public sealed class TireTag : Component, ITag;

public sealed class TrafficConeTag : Component, ITag;

public sealed class TransistorWireTag : Component, ITag;

public sealed class WeightTag : Component, ITag;

public sealed class WheelTag : Component, ITag;

public sealed class WireSocketTag : Component, ITag;

// What can be used up only once is kept back until the story asks for it.

public sealed class RepairKitTag : Component, ITag;

public sealed class RoostTag : Component, ITag;

/// <summary>On the mechanic's best score, which hangs over the cat's.</summary>
public sealed class OldRecordTag : Component, ITag;

public sealed class TrimKitTag : Component, ITag;

// Each goes on whatever the task of its name needs, for its hint to show.

public sealed class AtticStairsHintTag : Component, ITag;

public sealed class AxleHintTag : Component, ITag;

public sealed class BagHintTag : Component, ITag;

public sealed class BoltsHintTag : Component, ITag;

public sealed class CarPaintHintTag : Component, ITag;

public sealed class CraneHintTag : Component, ITag;

public sealed class CraneLeverHintTag : Component, ITag;

public sealed class DentHintTag : Component, ITag;

public sealed class DummyHintTag : Component, ITag;

public sealed class FuseBoxHintTag : Component, ITag;

public sealed class GasValveHintTag : Component, ITag;

public sealed class GloveBoxHintTag : Component, ITag;

public sealed class GlovesHintTag : Component, ITag;

public sealed class IgnitionHintTag : Component, ITag;

public sealed class MirrorHintTag : Component, ITag;

public sealed class PlateHintTag : Component, ITag;

public sealed class PumpHintTag : Component, ITag;

public sealed class ReactionHintTag : Component, ITag;

public sealed class ShaftHintTag : Component, ITag;

public sealed class SpoilerHintTag : Component, ITag;

public sealed class StrengthHintTag : Component, ITag;

public sealed class SummitHintTag : Component, ITag;

public sealed class TargetHintTag : Component, ITag;

public sealed class TeaPartyHintTag : Component, ITag;

public sealed class ToolboxHintTag : Component, ITag;

public sealed class TreadmillHintTag : Component, ITag;

public sealed class WayHomeHintTag : Component, ITag;

public sealed class WayOutHintTag : Component, ITag;
