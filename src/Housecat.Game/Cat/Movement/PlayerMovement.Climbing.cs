using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

// From the first push against a wall until the cat is over the top of it.
public sealed partial class PlayerMovement
{
    // Metres a second: into the wall, and what counts as climbing rather than walking.
    private const float WallPress = 0.3f;
    private const float SlowestClimb = 0.5f;

    /// <summary>The share of its speed along the wall with which the cat steps off the side of it, onto a sill perhaps.</summary>
    private const float SidewaysOffWall = 0.25f;

    /// <summary>The part of its way forward that leads into the wall: within 45 degrees of straight on.</summary>
    private const float FacingWall = 0.7f;

    // Metres: how far ahead an edge is seen, from how far above the feet, and the deepest step that the cat takes at it.
    private const float EdgeSight = 0.22f;
    private const float EdgeSightHeight = 0.35f;
    private const float DeepestStep = 0.6f;

    /// <summary>Degrees by which it turns aside from an edge.</summary>
    private const float Aside = 45f;

    private float _pushedFor;
    private bool _hasReached;
    private bool _hasToppedOut;

    /// <summary>There is something before the cat that it can use, so a step forward is no wish to climb.</summary>
    public bool IsReaching { get; set; }

    /// <summary>Whether the cat may be passing, or stepping up to something that it can use, rather than climbing.</summary>
    private bool IsOnlyStepping => _pushedFor < climbDelay + (_hasReached ? reachDelay : 0f);

    private void FeelPush(float forward)
    {
        // What was in reach leaves the view at the last step, so it is remembered until the key comes up.
        _hasReached = forward > 0f && (_hasReached || IsReaching);
        if (forward <= 0f || !forwardCollideChecker.IsColliding)
            _pushedFor = 0f;
        else
            // A climb that touches a ledge on its way goes on at once.
            _pushedFor = IsGrounded ? _pushedFor + Time.DeltaTime : float.PositiveInfinity;
    }

    /// <summary>Straight up to the wall, if the cat more or less faces it: sliding along would take it past what it reaches for, or would climb.</summary>
    private Vector3 StepUp(Vector3 walk)
    {
        var wall = Transform.InverseTransformDirection(-_rayGroundCheckersContainer.CalculateAvarageNormal()).WithY(0f);
        return walk.X == 0f && wall.Z > FacingWall
            ? (wall * (Vector3.Dot(walk, wall) / wall.LengthSquared())).WithY(walk.Y)
            : walk;
    }

    /// <summary>Straight, however the cat faces it: a press aslant would take it off the side of a curtain.</summary>
    private Vector3 PressOnWall()
    {
        var wall = Transform.InverseTransformDirection(-_rayGroundCheckersContainer.CalculateAvarageNormal()).WithY(0f);
        return (wall == Vector3.Zero ? Vector3.Forward : wall.Normalized) * WallPress;
    }

    /// <summary>Without the last step's sideways steering, which would else pile up and fling the cat off.</summary>
    private Vector3 CarriedAlongWall() =>
        Transform.InverseTransformDirection(rigidbody.Velocity) - Vector3.Right * currentFreeStateInfluenceMovement.X;

    private void PullOverTop()
    {
        Push((Vector3.Up + Transform.Forward) * changeClimbToWalkStateForce);
        if (currentClimbToFreeDuration <= 0f)
            CurrentMovement = CurrentMovement with { X = CurrentMovement.X * SidewaysOffWall };
    }

    /// <summary>The key that took the cat up a wall doesn't take it off the far side: that needs another press, or a jump.</summary>
    private void RememberTop(MoveState before)
    {
        var isJumpingOff = before == MoveState.Walk && CurrentMoveState == MoveState.Free && IsPushingOff;
        _hasToppedOut =
            _inputListener.MoveInput.Y > 0f
            && CurrentMoveState is (MoveState.Free or MoveState.Walk)
            && (before == MoveState.Climb || (_hasToppedOut && !isJumpingOff));
    }

    private Vector3 StayOnTop(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        if (!_hasToppedOut || way == Vector3.Zero || IsGroundAhead(way))
            return velocity;
        velocity -= way;
        // At a corner, a cat that comes up at a slant would else hang there for ever.
        return CurrentMoveState == MoveState.Free ? velocity + WayOntoTop(way) : velocity;
    }

    private Vector3 WayOntoTop(Vector3 way)
    {
        foreach (var side in new ReadOnlySpan<float>([-Aside, Aside]))
            if (Quaternion.Euler(0f, side, 0f) * way is var turned && IsGroundAhead(turned))
                return turned;
        return Vector3.Zero;
    }

    private bool IsGroundAhead(Vector3 way, float deepestStep = DeepestStep) =>
        HasGround(way.Normalized * EdgeSight, deepestStep);

    private bool HasGround(Vector3 aside, float deepestStep) =>
        Physics.Raycast(
            Transform.Position + aside + Vector3.Up * EdgeSightHeight,
            Vector3.Down,
            out _,
            EdgeSightHeight + deepestStep,
            Ground,
            QueryTriggers.Ignore
        );
}
