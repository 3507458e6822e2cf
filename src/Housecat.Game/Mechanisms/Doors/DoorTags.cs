/*
 * Empty door-related components: two are plain tags, while KitchenHummer carries IKillDoor
 * instead.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.Doors;

public sealed class KitchenHummer : Component, IKillDoor;

public sealed class KitchenDoorTag : Component, ITag;

public sealed class VentDoorTag : Component, ITag;
