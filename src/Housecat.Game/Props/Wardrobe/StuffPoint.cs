using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>Where a place shows its item.</summary>
public sealed class StuffPoint : Component;
