using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Wardrobe;

/// <summary>Where a place shows its item.</summary>
public sealed class StuffPoint : Component;
