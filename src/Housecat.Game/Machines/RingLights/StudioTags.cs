/*
 * Empty marker components that identify a ring light, a trophy or a vase.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Machines.RingLights;

public sealed class RingLightTag : Component, ITag;

public sealed class TrophyTag : Component, ITag;

public sealed class VaseTag : Component, ITag;
