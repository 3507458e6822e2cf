namespace Housecat.Game.Kitchen.FlowerPots;

/// <summary>Marks flower pots for tasks and hints.</summary>
public sealed class FlowerPotTag : Component, ITag;
