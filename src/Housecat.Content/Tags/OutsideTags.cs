/*
 * Gives the outdoor objects their identity through empty marker components, one type for each
 * role. A tag has no members of its own, so a difference between two objects, such as wheel size,
 * is expressed by a second type and not by a value. The types are siblings under Component and
 * ITag, with no shared base for keys, locks or hints. Plain tags come first and hint tags last,
 * and an object may need one of each.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Content.Tags;

// By these, tasks, awards and characters find the things of the yard, the street and the sewer.

public sealed class AdditionalSlingshotTag : Component, ITag;

public sealed class BlenderTag : Component, ITag;

public sealed class ButcherDoorKeyTag : Component, ITag;

public sealed class ButcherDoorLockTag : Component, ITag;

public sealed class CakeFullTag : Component, ITag;

public sealed class CaseTag : Component, ITag;

public sealed class CatnipSeedsTag : Component, ITag;

public sealed class ClayDuckTag : Component, ITag;

public sealed class DandelionPlaqueTag : Component, ITag;

public sealed class DiggingSurfaceTag : Component, ITag;

/// <summary>Dirt for a sponge to wipe off.</summary>
public sealed class DirtTag : Component, ITag;

public sealed class DuckEggTag : Component, ITag;

public sealed class DuckTag : Component, ITag;

public sealed class FlipLighterTag : Component, ITag;

/// <summary>
/// Not the same type as GarageLockTag, which belongs to the house. Both are visible in this
/// namespace, so check which one is meant before using either.
/// </summary>
public sealed class GarageDoorLockTag : Component, ITag;

public sealed class GardenPlugTag : Component, ITag;

public sealed class GasolineTankTag : Component, ITag;

public sealed class GreenhouseGlassTag : Component, ITag;

/// <summary>
/// Separate from GreenhouseGlassTag, so the glass and its target can be looked up without one
/// turning up among the other.
/// </summary>
public sealed class GreenhouseGlassTargetTag : Component, ITag;

public sealed class HiveTargetTag : Component, ITag;

public sealed class JuiceMagTag : Component, ITag;

public sealed class KeptGunTag : Component, ITag;

public sealed class KeyCardTag : Component, ITag;

public sealed class KotovnikFruitTag : Component, ITag;

public sealed class KotovnikTag : Component, ITag;

public sealed class LawnTreasureTag : Component, ITag;

public sealed class LawnmoverJoystickTag : Component, ITag;

public sealed class LawnmoverRepairTag : Component, ITag;

public sealed class LawnmoverWheelBigTag : Component, ITag;

/// <summary>
/// The big and the small wheel have a type each, so code that accepts either must ask for both.
/// </summary>
public sealed class LawnmoverWheelSmallTag : Component, ITag;

public sealed class LogTag : Component, ITag;

/// <summary>
/// Differs from JuiceMagTag only in word order, yet the two are unrelated types and the compiler
/// will not notice a swap.
/// </summary>
public sealed class MagJuiceTag : Component, ITag;

public sealed class MailTag : Component, ITag;

public sealed class ManholeCoverTag : Component, ITag;

public sealed class NestEggTag : Component, ITag;

public sealed class OilCanTag : Component, ITag;

public sealed class PaintWallTag : Component, ITag;

public sealed class PepperTag : Component, ITag;

public sealed class PipeEndTag : Component, ITag;

public sealed class RoofPlaqueTag : Component, ITag;

public sealed class SewerGateTag : Component, ITag;

public sealed class SewingGatesTag : Component, ITag;

public sealed class SlingshotTargetTag : Component, ITag;

public sealed class SpareKeyTag : Component, ITag;

public sealed class StainTag : Component, ITag;

public sealed class StreetCaseTag : Component, ITag;

/// <summary>
/// One of three plaque tags, with DandelionPlaqueTag and RoofPlaqueTag. They have no plaque base in
/// common, so a count of plaques must add up the three.
/// </summary>
public sealed class TargetPlaqueTag : Component, ITag;

public sealed class TomatoTag : Component, ITag;

public sealed class WashingTag : Component, ITag;

public sealed class WaterTag : Component, ITag;

public sealed class WatergunBundleTag : Component, ITag;

public sealed class WatermelonTag : Component, ITag;

public sealed class ZucchiniTag : Component, ITag;

// Each goes on whatever the task of its name needs, for its hint to show.

public sealed class BlenderHintTag : Component, ITag;

/// <summary>
/// Spelled with an s, unlike ButcherDoorKeyTag and ButcherDoorLockTag, so a text search for
/// ButcherDoor misses it.
/// </summary>
public sealed class ButchersDoorHintTag : Component, ITag;

public sealed class CatnipHintTag : Component, ITag;

public sealed class CrocodileHintTag : Component, ITag;

public sealed class DrainHintTag : Component, ITag;

public sealed class HarbeckHintTag : Component, ITag;

public sealed class HeapHintTag : Component, ITag;

public sealed class MailHintTag : Component, ITag;

public sealed class ManholeHintTag : Component, ITag;

public sealed class RepairHintTag : Component, ITag;

/// <summary>
/// The hint for seeds, where CatnipSeedsTag is the plain tag; CatnipHintTag is a third type, and
/// none of them implies another.
/// </summary>
public sealed class SeedsHintTag : Component, ITag;

public sealed class WashingHintTag : Component, ITag;

public sealed class WaterworksHintTag : Component, ITag;
