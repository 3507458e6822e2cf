using Housecat.Toolkit.Helpers;
using Housecat.Engine.Scenes;
using Housecat.Content.Kit;

namespace Housecat.Content.Locations.House;

public sealed class BigWatchHintTag : Component, ITag;

public sealed class GarageHintTag : Component, ITag;
