using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;

namespace Housecat.Game.Cat.Movement;

/// <summary>Pushes the cat off the ground, or off a wall that it climbs.</summary>
internal sealed class Jumps(
    PlayerMovement cat,
    Flight flight,
    Perches perches,
    RoomToLand roomToLand,
    Overhangs overhangs
)
{
    // Seconds.
    private const float CrouchTime = 0.1f;
    private const float GravityTime = 0.5f;

    private float currentJumpDelay;
    private float currentUndetectGroundDelay;
    private float currentClimbToFreeDuration;
    private bool _isCrouching;

    public float CurrentGravityMulOnJump { get; private set; } = 1f;

    /// <summary>From the press of the key until the next is allowed.</summary>
    public bool IsJumping => currentJumpDelay > 0f;

    /// <summary>The same from the push on.</summary>
    public bool IsPushingOff => IsJumping && !_isCrouching;

    public bool IsLeavingWall => currentClimbToFreeDuration > 0f;

    /// <summary>The ground is only just gone, and the player may not have seen it yet.</summary>
    public bool MayStillJump => currentUndetectGroundDelay > 0f;

    public void CountDown(float seconds)
    {
        currentJumpDelay -= seconds;
        currentUndetectGroundDelay -= seconds;
        currentClimbToFreeDuration -= seconds;
    }

    public void NoteTakeOff() => currentUndetectGroundDelay = cat.undetectGroundDelay;

    public void PutOff() => currentJumpDelay = cat.jumpDelay;

    public IEnumerator<Wait> JumpOffGround()
    {
        cat._playerAnimator?.JumpAnimation();
        PutOff();
        _isCrouching = true;
        overhangs.Choose();
        perches.Aim();
        yield return Wait.Seconds(CrouchTime);

        _isCrouching = false;
        flight.Begin();
        perches.Choose();
        roomToLand.Choose();
        Push(Vector3.Up * (cat.jumpForce + cat.Rigidbody.Mass * MathF.Max(0f, -cat.Rigidbody.Velocity.Y)));
        CurrentGravityMulOnJump = cat.gravityMulOnJump;
        yield return Wait.Seconds(GravityTime);

        CurrentGravityMulOnJump = 1f;
    }

    public void JumpOffWall()
    {
        currentClimbToFreeDuration = cat.climbToFreeDuration;
        flight.Begin();
        var (stick, forward) = (cat.Stick.Y, cat.Transform.Forward);
        Push(
            stick != 0f
                ? (Vector3.Up * stick - forward * cat.climbMoveBackForce) * cat.forwardStuckJumpForce
                : forward * -cat.climbIdleBackForce
        );
    }

    /// <summary>Takes a climbing cat on over the top of the wall.</summary>
    public void PullOverTop() => Push((Vector3.Up + cat.Transform.Forward) * cat.changeClimbToWalkStateForce);

    private void Push(Vector3 impulse) => cat.Rigidbody.AddForce(impulse, ForceMode.Impulse);
}
