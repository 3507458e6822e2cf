using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Props.Controls;

public sealed class WellcomeBoardTag : Component, ITag;
