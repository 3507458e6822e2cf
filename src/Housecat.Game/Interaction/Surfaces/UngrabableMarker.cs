using Housecat.Engine.Scenes;

namespace Housecat.Game.Interaction.Surfaces;

/// <summary>The claws cannot hook a collider on this object.</summary>
public sealed class UngrabableMarker : Component;
