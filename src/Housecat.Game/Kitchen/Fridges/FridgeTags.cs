using Housecat.Toolkit.Helpers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Kitchen.Fridges;

public sealed class FridgeItemTag : Component, ITag;

public sealed class FridgePlugTag : Component, ITag;
