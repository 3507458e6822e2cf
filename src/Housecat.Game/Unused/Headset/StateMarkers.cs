using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>A paw on it ends any climb.</summary>
public sealed class ClimbIgnoreMarker : Component;

/// <summary>A climb on it does not pull the cat towards the wall.</summary>
public sealed class ClimbNonMagnitizeMarker : Component;

/// <summary>An edge that the body can pull itself up to.</summary>
public sealed class PullUp : Component;

public sealed class ScrambleIgnoreMarker : Component;

public sealed class StairsMarker : Component;
