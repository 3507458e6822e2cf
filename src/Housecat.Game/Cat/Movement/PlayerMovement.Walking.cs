using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

// Wherever it goes, what carries or leads it there, and how it keeps its feet on the ground.
public sealed partial class PlayerMovement
{
    /// <summary>Metres above and below the feet in which a slope is looked for.</summary>
    private const float Reach = 0.1f;

    /// <summary>Metres by which the probe is slimmer than the body, so that it misses walls.</summary>
    private const float Skin = 0.01f;

    /// <summary>Metres a second.</summary>
    private const float LeastRise = 0.1f;

    // The upward part of a normal: about 60, 50 and 3 degrees.
    private const float SteepestEdge = 0.5f;
    private const float Steepest = 0.64f;
    private const float Flattest = 0.9985f;

    private bool _isFollowing;
    private Vector3 currentFreeStateInfluenceMovement;
    private float ungroundedRotationFollowStep = 1f;

    /// <summary>Metres a second, in the world: a moving floor carries the cat while it stands on it.</summary>
    public Vector3 GroundVelocity { get; set; }

    public bool IsInDirectZone { get; set; }

    public Vector3 DirectInZone { get; set; }

    public Quaternion RotationInZone { get; set; } = Quaternion.Identity;

    /// <summary>The zone that last wrote the three values above, and alone may clear them.</summary>
    internal MoveDirectionZone? Zone { get; set; }

    private float Haste => _inputListener.SprintInput > 0f ? sprintMultiplier : 1f;

    private LayerMask Ground => groundChecker.checkMask;

    private Vector3 HeelCentre =>
        Transform.TransformPoint(bodyCollider.Centre + Vector3.Down * (bodyCollider.Height / 2f - bodyCollider.Radius));

    /// <summary>The velocity, in the world, with which the cat goes where it wants to.</summary>
    private Vector3 Go(MoveState target, Vector3 movement, Vector3 steering)
    {
        if (target != MoveState.Free && !IsPushingOff)
            _thrown = Vector3.Zero;
        // Or a cat that was running would run on through what has thrown it back.
        if (_thrown != Vector3.Zero)
            movement = Vector3.Up * movement.Y;
        (CurrentMovement, currentFreeStateInfluenceMovement) = (movement, steering);
        forwardCollideChecker.RadiusMultiplier = target == MoveState.Free ? ReachInFlight : 1f;
        var velocity = FollowView() * (movement + steering) + _thrown;
        IsMoving = velocity.LengthSquared() > LeastSquaredSpeed;
        return IsGrounded ? velocity + GroundVelocity : velocity;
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

    /// <summary>Neither a ledge nor the top of a slope may launch a walking cat.</summary>
    private Vector3 FollowGround(Vector3 velocity, MoveState before)
    {
        _isFollowing &= before == MoveState.Walk;
        var isOnSlope = !IsInDirectZone && !IsPushingOff && IsOverSlope();
        var hasCaughtLedge = (before == MoveState.Free && velocity.Y > 0f) || _pullFor > 0f;
        if (IsInDirectZone || (!isOnSlope && !_isFollowing && !hasCaughtLedge))
        {
            _isFollowing = false;
            return velocity;
        }
        var rise = IsPushingOff && IsOverSlope() ? 0f : RiseOfGround(velocity);
        _isFollowing = isOnSlope || rise > LeastRise;
        return velocity.WithY(rise);
    }

    /// <summary>The speed that took its feet up onto the ground ends there.</summary>
    private Vector3 LeaveGround(Vector3 velocity)
    {
        var isLifted = _isFollowing && !IsPushingOff && _thrown == Vector3.Zero;
        _isFollowing = false;
        return isLifted ? velocity.WithY(MathF.Min(velocity.Y, 0f)) : velocity;
    }

    private bool IsOverSlope() =>
        IsOverGround(out var ground) && ground is { Body: null, Normal.Y: > Steepest and < Flattest };

    private bool IsOverGround(out RaycastHit ground) =>
        Physics.Raycast(
            HeelCentre,
            Vector3.Down,
            out ground,
            bodyCollider.Radius + Reach,
            Ground,
            QueryTriggers.Ignore,
            bodyCollider
        );

    /// <summary>The upward speed that ends this step on the ground ahead, but not on a loose thing, which gives way.</summary>
    private float RiseOfGround(Vector3 velocity)
    {
        var stride = velocity.WithY(0f) * Time.DeltaTime;
        var above = HeelCentre + stride + Vector3.Up * Reach;
        return
            stride != Vector3.Zero
            && Physics.SphereCast(
                above,
                bodyCollider.Radius - Skin,
                Vector3.Down,
                out var ground,
                2f * Reach,
                Ground,
                QueryTriggers.Ignore,
                bodyCollider
            )
            && ground is { Distance: > 0f, Normal.Y: > SteepestEdge, Body: not Rigidbody { IsKinematic: false } }
            ? (Reach - ground.Distance + Skin / ground.Normal.Y) / Time.DeltaTime
            : 0f;
    }
}
