using Housecat.Engine.Maths;
using Housecat.Engine.Routines;

namespace Housecat.Game.Cat.Movement;

/// <summary>What becomes of a flight's direction, and what others want to know about it.</summary>
internal sealed class Flight(PlayerMovement cat)
{
    // Seconds.
    private const float Memory = 0.1f;
    private const float FallSampleTime = 0.05f;

    /// <summary>Metres a second that a rise loses at once as it ends against something.</summary>
    private const float LeastBump = 1f;

    private Quaternion _rotationBeforeJump = Quaternion.Identity;
    private float _ungroundedRotationFollowStep = 1f;
    private float _resetLastFlyVeloctyDelay = 0.2f;

    /// <summary>Metres a second, level and in the world: what a throw adds to the flight.</summary>
    public Vector3 Thrown { get; set; }

    /// <summary>Metres a second, as the last step set it.</summary>
    public float Rise { private get; set; }

    /// <inheritdoc cref="PlayerMovement.LastFlyVelocity"/>
    public Vector3 LastVelocity { get; private set; }

    /// <inheritdoc cref="PlayerMovement.PreviousVelocity"/>
    public Vector3 FastestFall { get; set; }

    /// <summary>Its head has just met something above it.</summary>
    public bool HasBumped =>
        cat.CurrentMoveState == MoveState.Free && Rise > LeastBump && Rise - cat.Rigidbody.Velocity.Y > LeastBump;

    private float Seconds => cat.Runtime.Time.DeltaTime;

    public void Feel()
    {
        if (cat.CurrentMoveState == MoveState.Free)
        {
            (LastVelocity, _resetLastFlyVeloctyDelay) = (cat.Rigidbody.Velocity, Memory);
            return;
        }

        if ((_resetLastFlyVeloctyDelay -= Seconds) < 0f)
            (LastVelocity, _resetLastFlyVeloctyDelay) = (Vector3.Zero, 0f);
    }

    /// <summary>From here on the flight turns from where the cat faces now to where it will look.</summary>
    public void Begin() => (_rotationBeforeJump, _ungroundedRotationFollowStep) = (cat.Transform.Rotation, 0f);

    /// <summary>The frame in which the cat moves in this step.</summary>
    public Quaternion FollowView()
    {
        // Kept up to date on the ground, for a flight that begins without a jump.
        if (cat.IsGrounded)
            return _rotationBeforeJump = cat.Transform.Rotation;
        _ungroundedRotationFollowStep = Scalar.Clamp01(
            _ungroundedRotationFollowStep + Seconds * cat.ungroundedRotationFollowIncreaseSpeed
        );
        var share = cat.ungraundedRotationFollowIncreaseCurve.Evaluate(_ungroundedRotationFollowStep);
        return Quaternion.SlerpClamped(_rotationBeforeJump, cat.Transform.Rotation, share);
    }

    public IEnumerator<Wait> SampleFalls()
    {
        while (true)
        {
            yield return Wait.Seconds(FallSampleTime);
            if (cat.Rigidbody.Velocity.Y < FastestFall.Y)
                FastestFall = cat.Rigidbody.Velocity;

            yield return Wait.Seconds(FallSampleTime);
            if (cat.Rigidbody.Velocity.Y > 0f)
                FastestFall = cat.Rigidbody.Velocity;
        }
    }
}
