using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// A cat that comes at a curtain along the wall gets its claws into the cloth, and swings round to the front of it.
/// From there it climbs as ever.
/// </summary>
internal sealed class DrapeHold(PlayerMovement cat, Whiskers whiskers, Progress progress, Flight flight)
{
    // Degrees to either side of its way, and metres from its body, in which it reaches for cloth.
    private const float Aside = 45f;
    private const float Reach = 0.32f;

    /// <summary>The same for cloth that hangs beside it while it faces the wall.</summary>
    private const float Beside = 85f;
    private const float PawReach = 0.17f;

    /// <summary>Metres from its eyes to the cloth that the player looks at.</summary>
    private const float Sight = 0.45f;

    // Degrees from straight on: between these the cat would slip past the cloth, and here it has come round to it.
    private const float LeastSlant = 40f;
    private const float MostSlant = 100f;
    private const float StraightOn = 15f;

    /// <summary>Degrees a second.</summary>
    private const float TurnRate = 300f;

    // Metres a second.
    private const float SwingSpeed = 1.6f;
    private const float Rise = 0.6f;

    /// <summary>Metres from the edge of the cloth at which it hangs.</summary>
    private const float Margin = 0.1f;

    /// <summary>Metres within which it has got there.</summary>
    private const float Arrived = 0.03f;

    /// <summary>Seconds, if something is in its way.</summary>
    private const float LongestSwing = 0.6f;

    private (Vector3 Place, Vector3 Ahead)? _hold;
    private float _swungFor;

    private Vector3 Level => cat.Transform.Forward;

    public Vector3 SwingRound(Vector3 velocity)
    {
        if (_hold is null)
            (_hold, _swungFor) = (FindHold(), 0f);
        if (_hold is not { } hold)
            return velocity;

        var way = (hold.Place - whiskers.Feet).WithY(0f);
        var isThere = way.Length() < Arrived;
        _swungFor += cat.Runtime.Time.DeltaTime;
        var isFacing = Vector3.Angle(Level, hold.Ahead) <= StraightOn;
        if (_swungFor > LongestSwing || (isThere && isFacing && !cat.IsGrounded))
            _hold = null;
        // It may still be under the sill.
        var rise = isThere ? Rise : Scalar.Clamp(velocity.Y, 0f, Rise);
        return Flight.Along(way, SwingSpeed, cat.Runtime.Time.DeltaTime) + Vector3.Up * rise;
    }

    public void Turn()
    {
        if (_hold is not { } hold || Vector3.Angle(Level, hold.Ahead) is not (> StraightOn and var left))
            return;
        var gaze = cat.camera.Forward;
        var view = hold.Ahead.WithY(gaze.Y / gaze.XZ.Length());
        cat.View.LookAlong(view, MathF.Min(1f, TurnRate * cat.Runtime.Time.DeltaTime / left));
    }

    /// <summary>
    /// Where its feet then are, and which way the wall is. On the ground it may only be passing, unless it jumps at the
    /// cloth that the player looks at, or is held up there.
    /// </summary>
    private (Vector3 Place, Vector3 Ahead)? FindHold()
    {
        var isAfterIt = cat.IsGrounded ? progress.IsBlocked || cat.IsLeavingWall : !cat.IsLeavingWall;
        if (!isAfterIt || cat.Stick.Y <= 0f || cat.IsInDirectZone || flight.Thrown != Vector3.Zero)
            return null;
        var eyes = cat.camera;
        if (FindHold(eyes.Position, eyes.Forward, Sight, leastSlant: 0f, isSeen: true) is { } seen)
            return seen;
        if (cat.IsGrounded)
            return null;
        var chest = whiskers.Feet + Vector3.Up * Whiskers.Belly;
        foreach (var side in new ReadOnlySpan<float>([0f, -Aside, Aside]))
            if (FindHold(chest, Quaternion.Euler(0f, side, 0f) * Level, Reach, LeastSlant) is { } felt)
                return felt;
        // One that has jumped at the wall just beside the cloth gets a paw on it.
        if (!whiskers.Ray(chest, Level, Reach, out _))
            return null;
        foreach (var side in new ReadOnlySpan<float>([-Aside, Aside, -Beside, Beside]))
            if (FindHold(chest, Quaternion.Euler(0f, side, 0f) * Level, PawReach, leastSlant: 0f) is { } touched)
                return touched;
        return null;
    }

    private (Vector3 Place, Vector3 Ahead)? FindHold(
        Vector3 from,
        Vector3 way,
        float reach,
        float leastSlant,
        bool isSeen = false
    )
    {
        if (
            !whiskers.Ray(from, way, reach, out var hit, cat.forwardCollideChecker.checkMask)
            || hit.Collider.GetInParent<Drape>()?.Transform is not { } drape
            || Vector3.Angle(Level, drape.Forward) is not (< MostSlant and var slant)
            || slant < leastSlant
        )
            return null;

        var cloth = hit.Collider.Bounds;
        if (cloth.Max.Y < whiskers.Crown.Y)
            return null;
        var (away, across) = (whiskers.Feet - cloth.Centre, Vector3.Dot(cloth.Extents, Vector3.Abs(drape.Right)));
        var aside = Vector3.Dot(away, drape.Right);
        // An ordinary climb, then.
        if (slant < LeastSlant && MathF.Abs(aside) < across)
            return null;
        // Between two curtains it may be after the sill.
        if (!isSeen && slant < LeastSlant && aside * Vector3.Dot(cloth.Centre - drape.Position, drape.Right) < 0f)
            return null;
        var depth = Vector3.Dot(cloth.Extents, Vector3.Abs(drape.Forward)) + whiskers.BodyRadius;
        var place =
            cloth.Centre + drape.Right * Scalar.Clamp(aside, Margin - across, across - Margin) - drape.Forward * depth;
        return (place, drape.Forward);
    }
}
