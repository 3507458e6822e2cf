/*
 * Empty marker components that identify fridge items and plugs by type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Kitchen.Fridges;

public sealed class FridgeItemTag : Component, ITag;

public sealed class FridgePlugTag : Component, ITag;
