/*
 * Marks objects by type alone: each class is an empty component, so which tag an object carries is
 * all that the tag says. None derives from another, so code that asks for one tag type is not
 * answered by a different one. The classes share a namespace with the tags of the other places,
 * and a new name must be free there too. Hint tags stand apart from plain tags, even where the
 * names nearly match.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Content.Tags;

// By these, tasks, awards and characters find the things of the butcher's shop.

public sealed class AtticButtonTag : Component, ITag;

public sealed class AtticHatchTag : Component, ITag;

public sealed class BestSalmonTag : Component, ITag;

public sealed class BreadInZoneTag : Component, ITag;

public sealed class BurgerBunTag : Component, ITag;

public sealed class BurgerMeatTag : Component, ITag;

public sealed class ButcherMainShopWindowTag : Component, ITag;

public sealed class CakeCoverTag : Component, ITag;

public sealed class CashTag : Component, ITag;

public sealed class CobwebTag : Component, ITag;

public sealed class ColdMeatTag : Component, ITag;

public sealed class CurretLightBulbTriggerTag : Component, ITag;

public sealed class DenDoorTag : Component, ITag;

public sealed class EggStainTag : Component, ITag;

public sealed class FinaleTag : Component, ITag;

public sealed class FreezerOnTag : Component, ITag;

public sealed class FridgeControllerTag : Component, ITag;

public sealed class FridgeItemTag : Component, ITag;

public sealed class GrimyNoticeTag : Component, ITag;

/// <summary>
/// Shares nothing with SecretRoomPlugTag beyond Component and ITag, so code meant for both plugs
/// has to name both types.
/// </summary>
public sealed class FridgePlugTag : Component, ITag;

public sealed class GarlandTumblerTag : Component, ITag;

public sealed class HangingHamTag : Component, ITag;

public sealed class KitchenDoorTag : Component, ITag;

public sealed class LitterTag : Component, ITag;

public sealed class OctopusCenterTag : Component, ITag;

public sealed class OctopusDoorTag : Component, ITag;

/// <summary>
/// The name joins two others, but the type is neither an OctopusDoorTag nor a FridgeControllerTag;
/// an object that should answer to several tags needs each of them added.
/// </summary>
public sealed class OctopusFridgeTag : Component, ITag;

public sealed class OctopusKeyTag : Component, ITag;

public sealed class OctopusSocketTag : Component, ITag;

public sealed class PartyTag : Component, ITag;

public sealed class PlasterPigTag : Component, ITag;

public sealed class PodiumTag : Component, ITag;

public sealed class PortraitTag : Component, ITag;

public sealed class ReadyMinceTag : Component, ITag;

public sealed class RescuedOctopusTag : Component, ITag;

public sealed class RingLightTag : Component, ITag;

public sealed class SecretRoomPlugTag : Component, ITag;

public sealed class ShowcaseAttacherTag : Component, ITag;

public sealed class ShowcaseKeyTag : Component, ITag;

/// <summary>
/// Distinct from ShowcaseAttacherTag, ShowcaseKeyTag and ShowcaseHintTag. The compiler accepts any
/// of the four where a tag type is wanted, so a mix-up shows only when the game runs.
/// </summary>
public sealed class ShowcaseTag : Component, ITag;

public sealed class StickerPlacementTag : Component, ITag;

public sealed class StickerTag : Component, ITag;

public sealed class StoveHotAreaTag : Component, ITag;

public sealed class TillKeyTag : Component, ITag;

public sealed class TrophyGlassTag : Component, ITag;

public sealed class TrophyTag : Component, ITag;

public sealed class VaseTag : Component, ITag;

public sealed class VaultDoorTag : Component, ITag;

public sealed class VentDoorTag : Component, ITag;

/// <summary>The guests as they face the door, before they turn to the throne.</summary>
public sealed class WelcomeTag : Component, ITag;

public sealed class WinningSwitchTag : Component, ITag;

/// <summary>What the freezer's blizzard leaves behind.</summary>
public sealed class WinterTag : Component, ITag;

// What can be used up only once is kept back until the story asks for it.

/// <summary>Kept back until the spring clean, so that nothing it needs can be used up before.</summary>
public sealed class SpringCleanKitTag : Component, ITag;

// Each goes on whatever the task of its name needs, for its hint to show.

public sealed class BinHintTag : Component, ITag;

/// <summary>
/// Like the other hints here, it derives straight from Component and not from ArrowHintTag, the
/// base of the house's hints with an arrow, so code that handles ArrowHintTag passes it by.
/// </summary>
public sealed class BreadBoardHintTag : Component, ITag;

/// <summary>
/// Does not stand in for CobwebTag: an object with only this one is not found by a search for the
/// plain tag, nor the other way round.
/// </summary>
public sealed class CobwebHintTag : Component, ITag;

public sealed class CuttingSpotHintTag : Component, ITag;

public sealed class EggHintTag : Component, ITag;

public sealed class FryerHintTag : Component, ITag;

public sealed class GrilleHintTag : Component, ITag;

public sealed class HomecomingHintTag : Component, ITag;

public sealed class KitchenDoorHintTag : Component, ITag;

public sealed class MincerHintTag : Component, ITag;

public sealed class OctopusDoorHintTag : Component, ITag;

public sealed class PasswordHintTag : Component, ITag;

public sealed class ShowcaseHintTag : Component, ITag;

public sealed class SnowdriftHintTag : Component, ITag;

public sealed class ThawHintTag : Component, ITag;

public sealed class ThroneHintTag : Component, ITag;

/// <summary>
/// A hint needs no plain counterpart, and there is no WindowFoodTag to go with this one.
/// </summary>
public sealed class WindowFoodHintTag : Component, ITag;
