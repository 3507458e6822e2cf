using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Kitchen.FlowerPots;

/// <summary>Marks flower pots for tasks and hints.</summary>
public sealed class FlowerPotTag : Component, ITag;
