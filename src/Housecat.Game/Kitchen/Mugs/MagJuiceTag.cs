using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Kitchen.Mugs;

/// <summary>Marks the juice mug for tasks and hints.</summary>
public sealed class MagJuiceTag : Component, ITag;
