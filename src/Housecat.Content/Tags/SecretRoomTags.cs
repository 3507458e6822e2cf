using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Content.Tags;

// By these, tasks, awards and characters find the things of the secret room's map.

public sealed class MapPointBeachTag : Component, ITag;

public sealed class MapPointButcherTag : Component, ITag;

public sealed class MapPointGarageTag : Component, ITag;

public sealed class MapPointGlacierTag : Component, ITag;

public sealed class MapPointHouseTag : Component, ITag;

public sealed class MapPointLightHouseTag : Component, ITag;

public sealed class MapPointMillTag : Component, ITag;

public sealed class MapPointRocketTag : Component, ITag;

public sealed class MapPointStreetTag : Component, ITag;

public sealed class MapPointSubmarineTag : Component, ITag;
