/*
 * Empty components that mark props in the rooms behind the shop, so that hints, tasks and scene
 * points can find them by type instead of holding references.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.ButcherShop;

public sealed class FreezerOnTag : Component, ITag;

/// <summary>What the freezer's blizzard leaves behind.</summary>
public sealed class WinterTag : Component, ITag;

public sealed class SnowdriftHintTag : Component, ITag;

public sealed class AtticHatchTag : Component, ITag;

/// <summary>
/// Shared by the ice block in the cold room and the lighters in the attic.
/// </summary>
public sealed class ThawHintTag : Component, ITag;

public sealed class RescuedOctopusTag : Component, ITag;

public sealed class OctopusDoorTag : Component, ITag;

/// <summary>
/// Wider than OctopusDoorTag: the icicles of the winter group carry it as well as the door.
/// </summary>
public sealed class OctopusDoorHintTag : Component, ITag;

public sealed class HomecomingHintTag : Component, ITag;

public sealed class DenDoorTag : Component, ITag;

public sealed class WinningSwitchTag : Component, ITag;

public sealed class PasswordHintTag : Component, ITag;

public sealed class VaultDoorTag : Component, ITag;

public sealed class PodiumTag : Component, ITag;

public sealed class PartyTag : Component, ITag;

/// <summary>The guests as they face the door, before they turn to the throne.</summary>
public sealed class WelcomeTag : Component, ITag;

public sealed class ThroneHintTag : Component, ITag;

public sealed class FinaleTag : Component, ITag;
