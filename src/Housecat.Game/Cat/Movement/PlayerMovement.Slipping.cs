using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

// Round whatever is in the way, if a cat gets past it: table legs, posts and door frames on the ground, sills above a climb.
public sealed partial class PlayerMovement
{
    // Metres a second, and the part of its speed below which the cat doesn't get on.
    private const float SidestepSpeed = 1.2f;
    private const float Blocked = 0.25f;

    /// <summary>Metres to either side in which it looks for a way past something tall.</summary>
    private const float Sidestep = 0.24f;

    /// <summary>The same for what it could jump onto: it may want to, and then has to stay in front of it.</summary>
    private const float SidestepBelowLedge = 0.08f;

    /// <summary>Metres to either side in which a climbing cat looks for a way up.</summary>
    private const float SidestepOnWall = 0.36f;
    private const float SidestepAccuracy = 0.04f;

    /// <summary>Metres that have to be free beyond.</summary>
    private const float WayThrough = 0.16f;

    /// <summary>How far it gives way for each metre aside, to slide along what it meets at an angle.</summary>
    private const float Recoil = 0.5f;

    // Metres above the feet: the body, and what the cat gets onto by a jump.
    private const float Knees = 0.16f;
    private const float Belly = 0.28f;
    private const float Ears = 0.4f;
    private const float JumpReach = 0.66f;

    // Metres above the head: what a climbing cat needs, and what makes a climb worth while.
    private const float Headroom = 0.08f;
    private const float LeastClimb = 0.4f;

    /// <summary>Seconds without getting on before the cat looks for another way.</summary>
    private const float Patience = 0.06f;

    private Vector3 _wish;
    private float _blockedFor;
    private bool _isUnderSill;

    private float SlimRadius => bodyCollider.Radius - Skin;

    private bool IsBlocked => _blockedFor > Patience;

    private void FeelProgress()
    {
        var progress = Vector3.Dot(Transform.Position - _lastPlace, _wish);
        var isBlocked = _wish != Vector3.Zero && progress < Blocked * _wish.LengthSquared() * Time.DeltaTime;
        _blockedFor = isBlocked ? _blockedFor + Time.DeltaTime : 0f;
        _wish = Vector3.Zero;
    }

    private Vector3 SlipPast(Vector3 velocity)
    {
        if (IsReaching || IsInDirectZone || IsPushingOff || GroundVelocity != Vector3.Zero)
            return velocity;
        _wish = velocity.WithY(0f);
        return IsBlocked && _wish != Vector3.Zero ? velocity + WayPast(_wish.Normalized) * SidestepSpeed : velocity;
    }

    /// <summary>To the nearer side on which the way is free, or zero.</summary>
    private Vector3 WayPast(Vector3 way)
    {
        if (IsOpen(Vector3.Zero, way * WayThrough))
            return Vector3.Zero;
        var right = Vector3.Cross(Vector3.Up, way);
        var reach = IsFree(JumpReach, Vector3.Zero, way * WayThrough) ? SidestepBelowLedge : Sidestep;
        for (var step = SidestepAccuracy; step <= reach; step += SidestepAccuracy)
            foreach (var side in new ReadOnlySpan<float>([1f, -1f]))
                if (IsOpen((right * side - way * Recoil) * step, way * (WayThrough + Recoil * step)))
                    return right * side;
        return Vector3.Zero;
    }

    private bool IsOpen(Vector3 aside, Vector3 beyond) =>
        IsFree(Knees, aside, beyond) && IsFree(Belly, aside, beyond) && IsFree(Ears, aside, beyond);

    /// <summary>Whether that part of the body gets aside, and from there on.</summary>
    private bool IsFree(float height, Vector3 aside, Vector3 beyond) =>
        IsFree(Transform.Position + Vector3.Up * height, aside)
        && IsFree(Transform.Position + Vector3.Up * height + aside, beyond);

    private bool IsFree(Vector3 from, Vector3 way) =>
        way == Vector3.Zero
        || !Physics.SphereCast(
            from,
            SlimRadius,
            way.Normalized,
            out _,
            way.Length(),
            Ground,
            QueryTriggers.Ignore,
            bodyCollider
        );

    /// <summary>Under a sill or a table there is nothing to climb to, and the cat on the ground looks for a way past.</summary>
    private void FeelOverhead() =>
        _isUnderSill =
            IsGrounded
            && !IsOnlyStepping
            && _rayGroundCheckersContainer.IsAnyChecked
            && (_isUnderSill || (RoomAbove() < LeastClimb && WayRoundAbove() == Vector3.Zero));

    /// <summary>A climb that leads up against something goes round it, or ends there.</summary>
    private Vector3 ClimbRound(Vector2 climb)
    {
        _wish = Vector3.Up * MathF.Max(0f, climb.Y);
        if (climb.Y <= 0f)
            return climb.WithZ(0f);
        var room = RoomAbove() - Headroom;
        var way = room <= 0f || (IsBlocked && !HasHeadroom(Vector3.Zero)) ? WayRoundAbove() : Vector3.Zero;
        return way == Vector3.Zero
            ? new(climb.X, Scalar.Clamp(room / Time.DeltaTime, 0f, climb.Y), 0f)
            : Transform.InverseTransformDirection(way) * SidestepSpeed;
    }

    private Vector3 WayRoundAbove()
    {
        var normal = _rayGroundCheckersContainer.CalculateAvarageNormal().WithY(0f);
        var along = normal == Vector3.Zero ? Transform.Right : Vector3.Cross(normal.Normalized, Vector3.Up);
        for (var step = SidestepAccuracy; step <= SidestepOnWall; step += SidestepAccuracy)
        {
            ReadOnlySpan<Vector3> sides = [along * step, -along * step];
            foreach (var aside in sides)
                if (HasHold(aside) && HasHeadroom(aside))
                    return aside.Normalized;
        }
        return Vector3.Zero;
    }

    /// <summary>Metres above the middle of its head: a round head gets past a narrow rim.</summary>
    private float RoomAbove() =>
        Physics.Raycast(
            Transform.Position + Vector3.Up * Belly,
            Vector3.Up,
            out var ceiling,
            bodyCollider.Height - Belly + LeastClimb,
            Ground,
            QueryTriggers.Ignore,
            bodyCollider
        )
            ? ceiling.Distance + Belly - bodyCollider.Height
            : LeastClimb;

    private bool HasHeadroom(Vector3 aside) =>
        IsFree(
            Transform.Position + Vector3.Up * (bodyCollider.Height - bodyCollider.Radius) + aside,
            Vector3.Up * LeastClimb
        );

    private bool HasHold(Vector3 aside) =>
        IsFree(Transform.Position + Vector3.Up * Belly, aside)
        && Physics.CheckSphere(
            forwardCollideChecker.Transform.Position + aside,
            forwardCollideChecker.checkRadius,
            forwardCollideChecker.checkMask,
            QueryTriggers.Ignore
        );
}
