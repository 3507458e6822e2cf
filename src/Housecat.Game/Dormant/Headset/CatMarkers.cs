/*
 * Declares empty component types named after the cat's movements and checks. None holds any
 * movement logic, so each can only mark an object.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Dormant.Headset;

public sealed class PlayerMovementStateMachine : Component;

public sealed class PullUp : Component;

public sealed class Climb : Component;

public sealed class StepClimb : Component;

public sealed class Jump : Component;

public sealed class PawRadiusBoneCollisionDetect : Component;

public sealed class SurfaceDifferenceCheck : Component;
