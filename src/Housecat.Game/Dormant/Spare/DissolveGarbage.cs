/*
 * An empty component, separate from the class of the same name in Core.Dissolving.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Dormant.Spare;

public sealed class DissolveGarbage : Component;
