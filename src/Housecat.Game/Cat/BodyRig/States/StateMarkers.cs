using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.BodyRig.States;

/// <summary>A paw on it ends any climb.</summary>
public sealed class ClimbIgnoreMarker : Component;

/// <summary>A climb on it does not pull the cat towards the wall.</summary>
public sealed class ClimbNonMagnitizeMarker : Component;

/// <summary>The cat is not pulled onto it after a climb.</summary>
public sealed class ClimbPullIgnoreMarker : Component;

/// <summary>A two-paw jump is never aimed at it.</summary>
public sealed class JumpCorrectionIgnoreMarker : Component;

public sealed class ScrambleIgnoreMarker : Component;

public sealed class StairsMarker : Component;

public sealed class LocomotionBodyIgnoreMarker : Component;
