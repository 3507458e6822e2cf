using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Surfaces;

/// <summary>The claws cannot hook a collider on this object.</summary>
public sealed class UngrabableMarker : Component;
