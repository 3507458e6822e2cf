using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Cat.Movement;

// What content sets.
public sealed partial class PlayerMovement
{
    /// <summary>Metres a second at full stick, on the ground and up a wall.</summary>
    internal float walkSpeed;
    internal float sprintMultiplier = 1f;

    /// <summary>Times the length of a step, a downward force on top of the world's own gravity.</summary>
    internal float gravity = 10f;

    /// <summary>The least seconds between two reactions to a change of state.</summary>
    internal float handleChangeMoveStateDelay = 0.2f;

    // Looking.
    [SetByContent]
    internal float mouseSensitivity = 1f;

    /// <summary>The limit of the pitch, in degrees either way.</summary>
    internal float updownRange;

    // Climbing.

    /// <summary>The impulses up and forward that take the cat over the top of a wall.</summary>
    internal float changeClimbToWalkStateForce = 2f;

    // Jumping.

    /// <summary>The upward impulse of a ground jump.</summary>
    internal float jumpForce;
    internal float gravityMulOnJump = 1f;

    /// <summary>The least seconds between two ground jumps.</summary>
    internal float jumpDelay = 0.3f;

    /// <summary>Seconds after losing the ground in which a walking cat may still jump.</summary>
    internal float undetectGroundDelay = 0.2f;

    /// <summary>
    /// The impulse of a climb jump with forward or back input, and the share of it that leads off the wall.
    /// </summary>
    [SetByContent]
    internal float forwardStuckJumpForce = 1f;
    internal float climbMoveBackForce = 0.3f;

    /// <summary>The backward impulse of any other climb jump.</summary>
    [SetByContent]
    internal float climbIdleBackForce = 2f;

    /// <summary>Seconds for which a climb jump's velocity carries on.</summary>
    internal float climbToFreeDuration = 0.2f;

    // In the air.

    /// <summary>The share of the walk input that steers.</summary>
    [SetByContent]
    internal float freeStateInputInfluence = 0.3f;

    /// <summary>How a flight swings from the direction of the jump to that of the view, over 0..1.</summary>
    internal Curve ungraundedRotationFollowIncreaseCurve;

    /// <summary>Progress along that curve, per second.</summary>
    internal float ungroundedRotationFollowIncreaseSpeed = 5f;

    // Its body.

    /// <summary>The pivot that the look input pitches.</summary>
    internal Transform camera;
    internal Rigidbody rigidbody;
    internal PlayerAnimator? _playerAnimator;
    internal GroundChecker groundChecker;
    internal GroundChecker forwardCollideChecker;
    internal GroundChecker backCollideChecker;
    internal CapsuleCollider _bodyCollider;
    internal PhysicsMaterial _slick;
    internal PhysicsMaterial _grippy;
}
