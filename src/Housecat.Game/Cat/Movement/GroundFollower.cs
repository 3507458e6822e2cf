using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Keeps a walking cat's feet on the ground, so that neither a ledge nor the top of a slope launches it, and takes it
/// up onto what is too low for a jump: a doorstep, the deck of a lift.
/// </summary>
internal sealed class GroundFollower(PlayerMovement cat, Whiskers whiskers)
{
    /// <summary>Metres a second.</summary>
    private const float LeastRise = 0.1f;

    /// <summary>The upward part of a normal: about 60 degrees.</summary>
    private const float SteepestEdge = 0.5f;

    // Metres above the feet: what a walking cat goes up by itself, and what it doesn't notice.
    private const float HighestStep = 0.16f;
    private const float LeastStep = 0.03f;

    /// <summary>Metres from the body to where the top is looked for.</summary>
    private const float Tread = 0.05f;

    /// <summary>
    /// Metres a second at most. What carries it to the top and no further is enough: it would else hop over what lies
    /// there.
    /// </summary>
    private const float StepSpeed = 1.3f;

    /// <summary>Its speed up or down is that of the ground ahead.</summary>
    public bool IsFollowing { get; private set; }

    /// <param name="isPulling">It pulls itself onto a ledge.</param>
    public Vector3 Follow(Vector3 velocity, MoveState before, bool isPulling)
    {
        var hasCaughtLedge = isPulling || (before == MoveState.Free && velocity.Y > 0f);
        IsFollowing &= before == MoveState.Walk && !cat.IsInDirectZone;
        var isOnSlope = !cat.IsPushingOff && whiskers.IsOverSlope();
        if (cat.IsInDirectZone || (!isOnSlope && !IsFollowing && !hasCaughtLedge))
            return velocity;
        var rise = cat.IsPushingOff && whiskers.IsOverSlope() ? 0f : RiseOfGround(velocity);
        IsFollowing = isOnSlope || rise > LeastRise;
        return velocity.WithY(rise);
    }

    /// <summary>The speed that took its feet up onto the ground ends there.</summary>
    public Vector3 Leave(Vector3 velocity, bool isLaunched)
    {
        var isLifted = IsFollowing && !isLaunched;
        IsFollowing = false;
        return isLifted ? velocity.WithY(MathF.Min(velocity.Y, 0f)) : velocity;
    }

    public Vector3 StepOnto(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        return
            way != Vector3.Zero
            && !cat.IsJumping
            && !cat.IsInDirectZone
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
            out var top,
            whiskers.Furniture
        );
        rise = top.Point.Y - whiskers.Feet.Y;
        return isThere && top is { Distance: > 0f, Normal.Y: > Whiskers.Flattest } && HasRoomOn(rise, ahead);
    }

    private bool HasRoomOn(float rise, Vector3 ahead) =>
        whiskers.IsFree(rise + Whiskers.Knees, Vector3.Zero, ahead)
        && whiskers.IsFree(rise + Whiskers.Ears, Vector3.Zero, ahead);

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
            && ground is { Distance: > 0f, Normal.Y: > SteepestEdge, Body: not Rigidbody { IsKinematic: false } }
            ? (Reach - ground.Distance + Whiskers.Skin / ground.Normal.Y) / seconds
            : 0f;
    }
}
