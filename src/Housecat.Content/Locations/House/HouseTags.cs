using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.House;

public sealed class BigWatchHintTag : Component, ITag;

public sealed class GarageHintTag : Component, ITag;
