using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

public sealed class PlayerMovementStateMachine : Component;

public sealed class Climb : Component;

public sealed class StepClimb : Component;

public sealed class Jump : Component;

public sealed class PawRadiusBoneCollisionDetect : Component;

public sealed class SurfaceDifferenceCheck : Component;

/// <summary>The cat is not pulled onto it after a climb.</summary>
public sealed class ClimbPullIgnoreMarker : Component;

/// <summary>A two-paw jump is never aimed at it.</summary>
public sealed class JumpCorrectionIgnoreMarker : Component;

public sealed class LocomotionBodyIgnoreMarker : Component;
