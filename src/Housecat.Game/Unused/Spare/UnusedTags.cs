/*
 * Components without members of their own, which mark a scene object by their type alone.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Spare;

public sealed class CakePartTag : Component, ITag;

public sealed class EggTag : Component, ITag;

public sealed class BottleTag : Component, ITag;

public sealed class PinButtonTag : Component, ITag;
