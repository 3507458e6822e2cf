using Housecat.Engine.Maths;
using Housecat.Engine.Routines;

namespace Housecat.Game.Cat.Movement;

// Jumps from the ground and from walls, and what others want to know about a flight.
public sealed partial class PlayerMovement
{
    // Seconds.
    private const float CrouchTime = 0.1f;
    private const float JumpGravityTime = 0.5f;
    private const float FlightMemory = 0.1f;
    private const float FallSampleTime = 0.05f;

    /// <summary>So that a wall which the cat has just left does not catch it again.</summary>
    private const float ReachInFlight = 0.8f;

    // Metres a second: a cat that gets on no faster than the first is held up, and then leaps onto things at the second.
    private const float HeldUpSpeed = 0.5f;
    private const float LeapOverSpeed = 1.2f;

    private float currentUndetectGroundDelay;
    private float currentJumpDelay;
    private float currentClimbToFreeDuration;
    private float currentGravityMulOnJump = 1f;
    private float resetLastFlyVeloctyDelay = 0.2f;
    private bool _isCrouching;
    private bool _isHeldUp;
    private Vector3 _lastPlace;
    private Quaternion rotationBeforeJump = Quaternion.Identity;

    /// <summary>Metres a second, level and in the world: what a throw adds to the flight.</summary>
    private Vector3 _thrown;

    /// <summary>The velocity in flight, kept for a moment after it.</summary>
    public Vector3 LastFlyVelocity { get; private set; }

    /// <summary>The fastest fall since the cat last rose.</summary>
    public Vector3 PreviousVelocity { get; set; }

    /// <summary>From the push of a ground jump until the next is allowed.</summary>
    private bool IsPushingOff => currentJumpDelay > 0f && !_isCrouching;

    /// <summary>Sends the cat off at that velocity. A mere push would be lost, as each step sets the speed anew.</summary>
    public void Throw(Vector3 velocity)
    {
        rigidbody.Velocity = velocity;
        _thrown = velocity.WithY(0f);
        currentJumpDelay = jumpDelay;
    }

    private void Jump()
    {
        if (currentJumpDelay > 0f || CurrentMoveState == MoveState.Free)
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
        ungroundedRotationFollowStep = 0f;
        currentJumpDelay = jumpDelay;
        _isCrouching = true;
        yield return Wait.Seconds(CrouchTime);

        _isCrouching = false;
        rotationBeforeJump = Transform.Rotation;
        Push(Vector3.Up * jumpForce);
        currentGravityMulOnJump = gravityMulOnJump;
        yield return Wait.Seconds(JumpGravityTime);

        currentGravityMulOnJump = 1f;
    }

    private void JumpOffWall()
    {
        currentClimbToFreeDuration = climbToFreeDuration;
        ungroundedRotationFollowStep = 0f;
        rotationBeforeJump = Transform.Rotation;
        var stick = _inputListener.MoveInput.Y;
        Push(
            stick != 0f
                ? (Vector3.Up * stick - Transform.Forward * climbMoveBackForce) * forwardStuckJumpForce
                : Transform.Forward * -climbIdleBackForce
        );
    }

    /// <summary>Pushing against a table doesn't add up to a run-up that would take the cat over it and down the far side.</summary>
    private Vector3 LeapOver(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        return _isHeldUp && way.Length() > LeapOverSpeed ? velocity + (way.Normalized * LeapOverSpeed - way) : velocity;
    }

    private void RememberProgress()
    {
        if (CurrentMoveState != MoveState.Free)
            _isHeldUp = rigidbody.Velocity.WithY(0f).Length() > HeldUpSpeed && Progress() < HeldUpSpeed;
        _lastPlace = Transform.Position;

        float Progress() => (Transform.Position - _lastPlace).XZ.Length() / Time.DeltaTime;
    }

    private void RememberFlight()
    {
        if (CurrentMoveState == MoveState.Free)
            (LastFlyVelocity, resetLastFlyVeloctyDelay) = (rigidbody.Velocity, FlightMemory);
        else if ((resetLastFlyVeloctyDelay -= Time.DeltaTime) < 0f)
            (LastFlyVelocity, resetLastFlyVeloctyDelay) = (Vector3.Zero, 0f);
    }

    private IEnumerator<Wait> SampleFalls()
    {
        while (true)
        {
            yield return Wait.Seconds(FallSampleTime);
            if (rigidbody.Velocity.Y < PreviousVelocity.Y)
                PreviousVelocity = rigidbody.Velocity;

            yield return Wait.Seconds(FallSampleTime);
            if (rigidbody.Velocity.Y > 0f)
                PreviousVelocity = rigidbody.Velocity;
        }
    }
}
