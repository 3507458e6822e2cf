using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// What a velocity alone doesn't do with this physics: it keeps a walking cat's feet on stairs, so that neither an edge
/// nor the top of a slope launches it, takes it over a doorstep, and past a post that it meets dead centre.
/// </summary>
internal sealed class Footing(PlayerMovement cat, Whiskers whiskers)
{
    // Metres a second.
    private const float LeastRise = 0.1f;
    private const float SlipSpeed = 1.2f;

    /// <summary>
    /// Metres a second at most. What carries it to the top and no further is enough: it would else hop over what lies
    /// there.
    /// </summary>
    private const float StepSpeed = 1.3f;

    // Metres above the feet: what a walking cat goes up by itself, and what it doesn't notice.
    private const float HighestStep = 0.16f;
    private const float LeastStep = 0.03f;

    /// <summary>Metres from the body to where the top is looked for.</summary>
    private const float Tread = 0.05f;

    /// <summary>The part of its speed below which the cat is held up, and the seconds until it slips past.</summary>
    private const float HeldUp = 0.25f;
    private const float Patience = 0.06f;

    // Metres: how far aside it slips, what has to be free beyond, and how far it gives way for each metre aside, to
    // slide along what it meets at an angle.
    private const float WidestSlip = 0.16f;
    private const float WayThrough = 0.16f;
    private const float Recoil = 0.5f;

    private Vector3 _wish;
    private Vector3 _lastPlace;
    private float _heldUpFor;

    /// <summary>Its speed up or down is that of the ground ahead.</summary>
    public bool IsFollowing { get; private set; }

    public void Feel()
    {
        var (place, seconds) = (cat.Transform.Position, cat.Runtime.Time.DeltaTime);
        var isHeldUp =
            _wish != Vector3.Zero && Vector3.Dot(place - _lastPlace, _wish) < HeldUp * _wish.LengthSquared() * seconds;
        _heldUpFor = isHeldUp ? _heldUpFor + seconds : 0f;
        (_lastPlace, _wish) = (place, Vector3.Zero);
    }

    public Vector3 Keep(Vector3 velocity, MoveState before, bool isAtWall)
    {
        if (cat.IsInDirectZone)
            return velocity;
        switch (cat.CurrentMoveState)
        {
            case MoveState.Walk:
                return StepOnto(Follow(SlipPast(velocity), before));
            case MoveState.WalkOrClimb when !isAtWall:
                return SlipPast(velocity);
            default:
                return velocity;
        }
    }

    private Vector3 SlipPast(Vector3 velocity)
    {
        if (cat.IsPushingOff || cat.GroundVelocity != Vector3.Zero)
            return velocity;
        _wish = velocity.WithY(0f);
        return _heldUpFor > Patience && _wish != Vector3.Zero
            ? velocity + WayPast(_wish.Normalized) * SlipSpeed
            : velocity;
    }

    /// <summary>To the nearer side on which the way is free, or zero.</summary>
    private Vector3 WayPast(Vector3 way)
    {
        if (whiskers.IsOpen(Vector3.Zero, way * WayThrough))
            return Vector3.Zero;
        var right = Vector3.Cross(Vector3.Up, way);
        for (var step = Whiskers.Accuracy; step <= WidestSlip; step += Whiskers.Accuracy)
            foreach (var side in new ReadOnlySpan<float>([1f, -1f]))
                if (whiskers.IsOpen((right * side - way * Recoil) * step, way * (WayThrough + Recoil * step)))
                    return right * side;
        return Vector3.Zero;
    }

    private Vector3 Follow(Vector3 velocity, MoveState before)
    {
        var hasCaughtLedge = before == MoveState.Free && velocity.Y > 0f;
        var isOnSlope = !cat.IsPushingOff && whiskers.IsOverSlope();
        IsFollowing &= before == MoveState.Walk;
        if (!isOnSlope && !IsFollowing && !hasCaughtLedge)
            return velocity;
        var rise = cat.IsPushingOff && whiskers.IsOverSlope() ? 0f : RiseOfGround(velocity);
        IsFollowing = isOnSlope || rise > LeastRise;
        return velocity.WithY(rise);
    }

    private Vector3 StepOnto(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        return
            way != Vector3.Zero
            && !cat.IsJumping
            && !IsFollowing
            && IsStepAhead(way.Normalized * (whiskers.BodyRadius + Tread), out var rise)
            && !whiskers.IsOverSlope()
            ? velocity.WithY(MathF.Min(StepSpeed, MathF.Sqrt(-2f * cat.Runtime.Physics.Gravity.Y * rise)))
            : velocity;
    }

    /// <param name="rise">Metres that are left of it.</param>
    private bool IsStepAhead(Vector3 ahead, out float rise)
    {
        var isThere = whiskers.Ray(
            whiskers.Feet + ahead + Vector3.Up * HighestStep,
            Vector3.Down,
            HighestStep - LeastStep,
            out var top
        );
        rise = top.Point.Y - whiskers.Feet.Y;
        return isThere
            && top is { Distance: > 0f, Normal.Y: > Whiskers.Flattest }
            && whiskers.IsFree(rise + Whiskers.Knees, Vector3.Zero, ahead)
            && whiskers.IsFree(rise + Whiskers.Ears, Vector3.Zero, ahead);
    }

    /// <summary>
    /// The upward speed that ends this step on the ground ahead, but not on a loose thing, which gives way.
    /// </summary>
    private float RiseOfGround(Vector3 velocity)
    {
        const float Reach = Whiskers.Reach;
        var seconds = cat.Runtime.Time.DeltaTime;
        var stride = velocity.WithY(0f) * seconds;
        var above = whiskers.Heel + stride + Vector3.Up * Reach;
        return
            stride != Vector3.Zero
            && whiskers.Ball(above, whiskers.BodyRadius - Whiskers.Skin, Vector3.Down, 2f * Reach, out var ground)
            && ground
                is { Distance: > 0f, Normal.Y: > Whiskers.SteepestEdge, Body: not Rigidbody { IsKinematic: false } }
            ? (Reach - ground.Distance + Whiskers.Skin / ground.Normal.Y) / seconds
            : 0f;
    }
}
