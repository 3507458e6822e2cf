/*
 * Empty marker components that identify two kinds of plug-related object by type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Machines.Plugs;

public sealed class FridgeControllerTag : Component, ITag;

public sealed class SecretRoomPlugTag : Component, ITag;
