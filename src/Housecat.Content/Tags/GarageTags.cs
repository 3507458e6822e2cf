using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Tags;

/// <summary>Marks the mechanic's tablet.</summary>
public sealed class TabletTag : Component, ITag;

public sealed class BeerCanTag : Component, ITag;

public sealed class FanTag : Component, ITag;

public sealed class FireExtinguisherTag : Component, ITag;

// The markers by which tasks, awards and hints find the things of the garage.

public sealed class HouseKeyTag : Component, ITag;

public sealed class HouseLockTag : Component, ITag;

public sealed class StreetKeyTag : Component, ITag;

public sealed class StreetLockTag : Component, ITag;

public sealed class PigeonTag : Component, ITag;

/// <summary>Marks the protein cocktail for tasks and hints.</summary>
public sealed class ProteinCocktailTag : Component, ITag;

public sealed class CarTag : Component, ITag;

/// <summary>The car's interior.</summary>
public sealed class SalonTag : Component, ITag;

public sealed class TireTag : Component, ITag;

public sealed class WheelTag : Component, ITag;

public sealed class ScrewdriverTag : Component, ITag;

public sealed class ScrewGunTag : Component, ITag;

public sealed class EngineLiftTag : Component, ITag;

public sealed class LostLeverTag : Component, ITag;

public sealed class PassKeyTag : Component, ITag;

public sealed class TransistorWireTag : Component, ITag;

/// <summary>On each door that is to be painted.</summary>
public sealed class CarDoorTag : Component, ITag;

/// <summary>The plate itself, until it is fitted.</summary>
public sealed class LoosePlateTag : Component, ITag;

/// <summary>The mirror itself, until it is fitted.</summary>
public sealed class LooseMirrorTag : Component, ITag;

public sealed class BoxingGloveTag : Component, ITag;

public sealed class DumbBellTag : Component, ITag;

public sealed class PoopTag : Component, ITag;

public sealed class TrafficConeTag : Component, ITag;

public sealed class WeightTag : Component, ITag;

public sealed class RollersTag : Component, ITag;

/// <summary>Something that a task wants photographed.</summary>
public sealed class PhotoTag : Component, ITag;

// A repair can be done only once in a visit, so what it needs is kept back until its chapter asks for it.

public sealed class RepairKitTag : Component, ITag;

public sealed class TrimKitTag : Component, ITag;

public sealed class RoostTag : Component, ITag;

// Each is on a job and on what it takes.

public sealed class ToolboxHintTag : Component, ITag;

public sealed class WayHomeHintTag : Component, ITag;

public sealed class PumpHintTag : Component, ITag;

public sealed class AxleHintTag : Component, ITag;

public sealed class BoltsHintTag : Component, ITag;

public sealed class DentHintTag : Component, ITag;

public sealed class AtticStairsHintTag : Component, ITag;

public sealed class TeaPartyHintTag : Component, ITag;

public sealed class PlateHintTag : Component, ITag;

public sealed class MirrorHintTag : Component, ITag;

public sealed class SpoilerHintTag : Component, ITag;

public sealed class GloveBoxHintTag : Component, ITag;

public sealed class CarPaintHintTag : Component, ITag;

public sealed class IgnitionHintTag : Component, ITag;

public sealed class WayOutHintTag : Component, ITag;

// By these the workshop's and the gym's tasks find their things.

public sealed class FuseBoxHintTag : Component, ITag;

public sealed class WireSocketTag : Component, ITag;

public sealed class CraneLeverHintTag : Component, ITag;

public sealed class CraneHintTag : Component, ITag;

public sealed class TargetHintTag : Component, ITag;

/// <summary>On the mechanic's best score, which hangs over the cat's.</summary>
public sealed class OldRecordTag : Component, ITag;

public sealed class CampJamTag : Component, ITag;

public sealed class GasValveHintTag : Component, ITag;

public sealed class ShaftHintTag : Component, ITag;

public sealed class TreadmillHintTag : Component, ITag;

public sealed class SummitHintTag : Component, ITag;

public sealed class BagHintTag : Component, ITag;

public sealed class ReactionHintTag : Component, ITag;

public sealed class GlovesHintTag : Component, ITag;

public sealed class StrengthHintTag : Component, ITag;

public sealed class DummyHintTag : Component, ITag;

public sealed class BirdhouseTag : Component, ITag;

public sealed class GymTrophyTag : Component, ITag;
