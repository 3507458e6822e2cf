using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.House;

public sealed class BigWatchHintTag : Component, ITag;

public sealed class GarageHintTag : Component, ITag;

/// <summary>Kept back until the story asks for balloons, since the others seldom last that long.</summary>
public sealed class SpareBalloonTag : Component, ITag;
