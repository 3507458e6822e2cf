using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Household;

// The markers by which tasks, awards and hints find the small props and the creatures.

public sealed class AtticButtonTag : Component, ITag;

public sealed class BeerCanTag : Component, ITag;

public sealed class CurretLightBulbTriggerTag : Component, ITag;

public sealed class DiggingSurfaceTag : Component, ITag;

public sealed class FanTag : Component, ITag;

public sealed class FireExtinguisherTag : Component, ITag;

public sealed class GarlandTumblerTag : Component, ITag;

public sealed class OctopusCenterTag : Component, ITag;

public sealed class OctopusFridgeTag : Component, ITag;

public sealed class OctopusKeyTag : Component, ITag;

public sealed class OctopusSocketTag : Component, ITag;

/// <summary>On the colliders that count as a snowball's target.</summary>
public sealed class SnowballsAimTag : Component, ITag;

public sealed class SnowmanPart : Component;
