using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;

namespace Housecat.Game.Cat.Movement;

// The two jumps: off the ground, and off a wall that it climbs.
public sealed partial class PlayerMovement
{
    // Seconds.
    private const float CrouchTime = 0.1f;
    private const float GravityTime = 0.5f;

    private float currentJumpDelay;
    private float currentUndetectGroundDelay;
    private float currentClimbToFreeDuration;
    private float currentGravityMulOnJump = 1f;
    private bool _isCrouching;

    /// <summary>From the press of the key until the next is allowed.</summary>
    internal bool IsJumping => currentJumpDelay > 0f;

    /// <summary>The same from the push on.</summary>
    internal bool IsPushingOff => IsJumping && !_isCrouching;

    private void Jump()
    {
        if (IsJumping || CurrentMoveState == MoveState.Free)
            return;
        _audioEventSystem.PlayOnObject(_audioEventSystem.JumpStart, SceneObject);
        if (CurrentMoveState != MoveState.Walk)
            JumpOffWall();
        else if (IsGrounded || currentUndetectGroundDelay > 0f)
            StartRoutine(JumpOffGround());
    }

    private IEnumerator<Wait> JumpOffGround()
    {
        _playerAnimator?.JumpAnimation();
        currentJumpDelay = jumpDelay;
        _isCrouching = true;
        yield return Wait.Seconds(CrouchTime);

        _isCrouching = false;
        _flight.Begin();
        // As high as ever, though the cat may be slipping off an edge.
        Push(Vector3.Up * (jumpForce + rigidbody.Mass * MathF.Max(0f, -rigidbody.Velocity.Y)));
        currentGravityMulOnJump = gravityMulOnJump;
        yield return Wait.Seconds(GravityTime);

        currentGravityMulOnJump = 1f;
    }

    private void JumpOffWall()
    {
        currentClimbToFreeDuration = climbToFreeDuration;
        _flight.Begin();
        Push(
            Stick.Y != 0f
                ? (Vector3.Up * Stick.Y - Transform.Forward * climbMoveBackForce) * forwardStuckJumpForce
                : Transform.Forward * -climbIdleBackForce
        );
    }

    private void Push(Vector3 impulse) => rigidbody.AddForce(impulse, ForceMode.Impulse);
}
