/*
 * Marks objects of the backyard by type: each class is an empty component, so its presence on an
 * object is all it says. Backyard, for one, puts ClayDuckTag on the row of clay ducks at the
 * slingshot range.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Locations.Outside;

public sealed class ButchersDoorHintTag : Component, ITag;

public sealed class ClayDuckTag : Component, ITag;

public sealed class CrocodileHintTag : Component, ITag;

public sealed class DandelionPlaqueTag : Component, ITag;

public sealed class DrainHintTag : Component, ITag;

public sealed class ManholeCoverTag : Component, ITag;

public sealed class ManholeHintTag : Component, ITag;

public sealed class NestEggTag : Component, ITag;

public sealed class RoofPlaqueTag : Component, ITag;

public sealed class SewerGateTag : Component, ITag;

public sealed class TargetPlaqueTag : Component, ITag;

public sealed class WaterworksHintTag : Component, ITag;
