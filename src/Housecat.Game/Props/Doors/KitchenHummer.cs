/*
 * Marks a tool: KillableDoor looks for its interface, KitchenDestroyableDoor for the class itself.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Doors;

public sealed class KitchenHummer : Component, IKillDoor;
