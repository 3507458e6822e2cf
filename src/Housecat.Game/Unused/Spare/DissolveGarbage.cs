/*
 * Marks an object by its presence alone, with no data or behaviour.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

public sealed class DissolveGarbage : Component;
