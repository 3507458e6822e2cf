using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Markers;

/// <summary>The top of the cat's rig: every rigid body under it moves in a teleport.</summary>
public sealed class PlayerMarker : Component;

public sealed class PlayerMovementStateMachine : Component;

public sealed class PullUp : Component;

public sealed class Climb : Component;

public sealed class StepClimb : Component;

public sealed class Jump : Component;

public sealed class PawRadiusBoneCollisionDetect : Component;

public sealed class SurfaceDifferenceCheck : Component;
