using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Interaction.Tags;

// The markers by which tasks, awards and hints find the things of the yard and the street.

public sealed class BlenderTag : Component, ITag;

public sealed class ButcherDoorKeyTag : Component, ITag;

public sealed class ButcherDoorLockTag : Component, ITag;

public sealed class CakeFullTag : Component, ITag;

public sealed class CakePartTag : Component, ITag;

public sealed class CaseTag : Component, ITag;

public sealed class DogTargetTag : Component, ITag;

public sealed class DuckEggTag : Component, ITag;

public sealed class DuckTag : Component, ITag;

public sealed class EggTag : Component, ITag;

public sealed class GarageDoorLockTag : Component, ITag;

public sealed class GasolineTankTag : Component, ITag;

public sealed class GreenhouseGlassTag : Component, ITag;

public sealed class GreenhouseGlassTargetTag : Component, ITag;

public sealed class HiveTargetTag : Component, ITag;

public sealed class JuiceMagTag : Component, ITag;

public sealed class KeyCardTag : Component, ITag;

public sealed class KotovnikFruitTag : Component, ITag;

public sealed class KotovnikTag : Component, ITag;

public sealed class LawnmoverJoystickTag : Component, ITag;

public sealed class LawnmoverRepairTag : Component, ITag;

public sealed class LawnmoverWheelBigTag : Component, ITag;

public sealed class LawnmoverWheelSmallTag : Component, ITag;

public sealed class MailTag : Component, ITag;

public sealed class PaintWallTag : Component, ITag;

public sealed class PepperTag : Component, ITag;

public sealed class PigeonTag : Component, ITag;

public sealed class PipeEndTag : Component, ITag;

public sealed class SewingGatesTag : Component, ITag;

public sealed class SlingshotTargetTag : Component, ITag;

public sealed class StreetCaseTag : Component, ITag;

public sealed class TomatoTag : Component, ITag;

public sealed class WaterTag : Component, ITag;

public sealed class WatergunBundleTag : Component, ITag;

public sealed class WatermelonTag : Component, ITag;

public sealed class FlipLighterTag : Component, ITag;

public sealed class ZucchiniTag : Component, ITag;
