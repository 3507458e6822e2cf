using Housecat.Toolkit.Helpers;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Props.Gym;

public sealed class TrophyTag : Component, ITag;
