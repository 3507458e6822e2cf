using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Ducks;

/// <summary>On a body that turns any duck it hits into feathers.</summary>
public sealed class DuckPuffTag : Component;

/// <summary>On a collider that ducks swim on. It must be no trigger, and on a layer that they pass through.</summary>
public sealed class PondTag : Component;
