/*
 * Works in two phases that share the target, arc height and speed fields. While the state is
 * inactive, CanEnterState calls AimOverWall, which refreshes those fields as long as a wall is
 * ahead. Once the wall is no longer hit, the last values stand, and the state may begin if the
 * other conditions hold. OnUpdate then steers the velocity along the arc until its progress passes
 * 1 or the body finds other support.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Headset;

/// <summary>After a climb, pulls the body in an arc over the top of the wall.</summary>
public sealed class PostClimbPulling : LocomotionState
{
    private const float CalmAfterScramble = 0.5f;
    private const float FlatEnough = 0.75f;
    private const float AboveLanding = 0.01f;

    /// <summary>Progress along the arc for each metre a second that the body had.</summary>
    internal float pullingSpeed;
    internal float pullingForce;
    internal LayerMask groundLayerMask;

    /// <summary>Per second.</summary>
    internal float velocityChangeSpeed = 15f;
    internal float climbHeightMultiplier = 1f;
    internal float maxDistanceToSurface = 0.36f;

    private ClimbState _climbState;
    private ScrambleState _scrambleState;
    private JumpState? _jumpState;
    private Vector3 _targetLandPosition;
    private float _lastDetectedRadius;
    private float _travelTime;
    private float _velocityMultiplier;

    private float Reach => (maxDistanceToSurface + PhysicsWorld.ContactOffset) * 2f;

    /// <summary>
    /// The inner handles lie at 35% and 70% of the level way, raised by height above the end. From
    /// (0, 0, 0) to (0, 1, 1) with height 0.5 they are (0, 1.5, 0.35) and (0, 1.5, 0.7), so the
    /// curve climbs before it moves across.
    /// </summary>
    public static Vector3 CalculateArcPosition(Vector3 start, Vector3 end, float height, float t)
    {
        const float FirstHandle = 0.35f;
        const float SecondHandle = 0.7f;
        var level = start.WithY(end.Y);
        var (way, top) = (end - level, level + Vector3.Up * height);
        return Utilities.CalculateBezier(start, top + way * FirstHandle, top + way * SecondHandle, end, t);
    }

    public override void Initialize(TrackedBody locomotion)
    {
        base.Initialize(locomotion);
        _climbState = locomotion.GetState<ClimbState>()!;
        _scrambleState = locomotion.GetState<ScrambleState>()!;
        _jumpState = locomotion.GetState<JumpState>();
        // Changes the field in place, so Initialize must run once only. At a world scale of 1 the
        // factor is 2, and 0.36 becomes 0.18.
        maxDistanceToSurface /= locomotion.ScaleFactor;
    }

    public override bool CanEnterState(IList<MoveData> moveData)
    {
        var isUnsupported =
            !Locomotion.IsGrounded
            && !_climbState.IsCanEnterOrActive
            && !_scrambleState.IsCanEnterOrActive
            && _jumpState is not { IsJumped: true };
        if (IsCanEnterOrActive)
            return isUnsupported && _travelTime <= 1f;
        // Comes first because it also records the target that CanLand and the speed test read;
        // later in the chain it could be skipped and leave them stale.
        return !AimOverWall()
            && isUnsupported
            && _velocityMultiplier > 0f
            && _climbState.ClimbingWasActive
            && Time.Now - _scrambleState.TimeSinceLastScramblingUsage > CalmAfterScramble
            && CanLand();
    }

    public override void OnUpdate(IList<MoveData> moveData)
    {
        // With pullingSpeed 1 and a recorded speed of 2, progress grows by 2 a second and the pull
        // lasts about half a second.
        _travelTime += Time.FixedDeltaTime * pullingSpeed * _velocityMultiplier;
        var from = Locomotion.GroundPoint;
        // The arc is drawn anew from where the body is now, so the pull corrects for drift.
        var onArc = CalculateArcPosition(from, _targetLandPosition, _lastDetectedRadius, _travelTime);
        var pull = (onArc - from) * (pullingForce * _velocityMultiplier);
        Body.Velocity = Vector3.LerpClamped(Body.Velocity, pull, velocityChangeSpeed * Time.FixedDeltaTime);
    }

    /// <summary>While there is still a wall ahead, keeps the target just beyond it. Returns whether there is.</summary>
    private bool AimOverWall()
    {
        var (origin, intoWall) = (Locomotion.ColliderPosition, _climbState.LastClimbDirection);
        if (
            intoWall.Normalized == Vector3.Zero
            || !Physics.SphereCast(
                origin,
                maxDistanceToSurface / 3f,
                intoWall.Normalized,
                out var wall,
                Reach,
                groundLayerMask,
                QueryTriggers.Ignore
            )
        )
            return false;

        _lastDetectedRadius = Vector3.Distance(origin, wall.Point) * climbHeightMultiplier;
        // The two directions are added without normalising, so looking along the climb moves the
        // target further over the edge than looking sideways.
        _targetLandPosition = wall.Point + (Rig.Head.Forward + intoWall).WithY(0f) * (_lastDetectedRadius / 2f);
        (_travelTime, _velocityMultiplier) = (0f, Body.Velocity.Length());
        return true;
    }

    /// <summary>
    /// The cast starts slightly above the target. A normal above 0.75 allows slopes up to about 41
    /// degrees.
    /// </summary>
    private bool CanLand() =>
        LookDown(_targetLandPosition + Vector3.Up * AboveLanding, Reach, groundLayerMask, out var ground)
        && ground.Normal.Y > FlatEnough
        && ground.Collider.Get<ClimbPullIgnoreMarker>() is null;
}
