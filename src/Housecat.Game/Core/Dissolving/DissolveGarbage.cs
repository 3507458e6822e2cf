/*
 * A component with no members, which tells objects apart by type alone.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Core.Dissolving;

public sealed class DissolveGarbage : Component;
