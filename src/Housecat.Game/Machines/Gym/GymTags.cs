/*
 * Empty marker components that identify gym props by type; none of them holds state or behaviour.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Machines.Gym;

public sealed class BoxingGloveTag : Component, ITag;

public sealed class DumbBellTag : Component, ITag;

public sealed class PoopTag : Component, ITag;

public sealed class TrafficConeTag : Component, ITag;

public sealed class WeightTag : Component, ITag;
