using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Movement;

// Wherever it goes, and what carries or leads it there.
public sealed partial class PlayerMovement
{
    private Vector3 currentFreeStateInfluenceMovement;
    private float ungroundedRotationFollowStep = 1f;

    /// <summary>Metres a second, in the world: a moving floor carries the cat while it stands on it.</summary>
    public Vector3 GroundVelocity { get; set; }

    public bool IsInDirectZone { get; set; }

    public Vector3 DirectInZone { get; set; }

    public Quaternion RotationInZone { get; set; } = Quaternion.Identity;

    /// <summary>The zone that last wrote the three values above, and alone may clear them.</summary>
    internal MoveDirectionZone? Zone { get; set; }

    private float Speed => walkSpeed * (_inputListener.SprintInput > 0f ? sprintMultiplier : 1f);

    private void Go(MoveState target, Vector3 movement, Vector3 steering)
    {
        (CurrentMovement, currentFreeStateInfluenceMovement) = (movement, steering);
        forwardCollideChecker.RadiusMultiplier = target == MoveState.Free ? ReachInFlight : 1f;
        if (target != MoveState.Free && !IsPushingOff)
            _thrown = Vector3.Zero;
        rigidbody.Velocity = FollowView() * (movement + steering) + _thrown;
        IsMoving = rigidbody.Velocity.LengthSquared() > LeastSquaredSpeed;
        if (IsGrounded)
            rigidbody.Velocity += GroundVelocity;
    }

    private Quaternion FollowView()
    {
        // Kept up to date on the ground, for a flight that begins without a jump.
        if (IsGrounded)
            return rotationBeforeJump = Transform.Rotation;
        ungroundedRotationFollowStep = Scalar.Clamp01(
            ungroundedRotationFollowStep + Time.DeltaTime * ungroundedRotationFollowIncreaseSpeed
        );
        var share = ungraundedRotationFollowIncreaseCurve.Evaluate(ungroundedRotationFollowStep);
        return Quaternion.SlerpClamped(rotationBeforeJump, Transform.Rotation, share);
    }

    private Vector3 AlongZone(Vector3 climb)
    {
        var turned = Quaternion.LookRotation(DirectInZone) * Transform.Rotation * climb;
        var facing = Vector3.Dot(DirectInZone, Transform.Forward);
        return turned * new Vector3(facing, facing, 1f);
    }
}
