using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// The key that took the cat up a wall doesn't take it off the far side: that needs another press, or a jump.
/// </summary>
internal sealed class ClimbTop(PlayerMovement cat, Whiskers whiskers)
{
    /// <summary>Degrees by which it turns aside from an edge.</summary>
    private const float Aside = 45f;

    // Metres: how far ahead the top may go on behind a gap, and how much lower.
    private const float WidestGap = 0.65f;
    private const float DeepestStep = 0.1f;

    /// <summary>Metres.</summary>
    private const float HalfBody = 0.12f;

    private bool _isOnTop;

    public void Remember(MoveState before)
    {
        var state = cat.CurrentMoveState;
        var isJumpingOff = before == MoveState.Walk && state == MoveState.Free && cat.IsPushingOff;
        _isOnTop =
            cat.Stick.Y > 0f
            && state is (MoveState.Free or MoveState.Walk)
            && (before == MoveState.Climb || (_isOnTop && !isJumpingOff));
    }

    public Vector3 Stay(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        if (!_isOnTop || way == Vector3.Zero || whiskers.IsGroundAhead(way))
            return velocity;
        velocity -= way;
        // At a corner, a cat that comes up at a slant would else hang there for ever, in a tree's fork stop beside the
        // deck, and on the edge of a ladder stay with half its body over the drop.
        return
            cat.CurrentMoveState == MoveState.Free
            || whiskers.HasGround(way.Normalized * WidestGap, DeepestStep)
            || IsOnRim(way)
            ? velocity + WayOntoTop(way)
            : velocity;
    }

    /// <summary>Whether there is a drop right beside it, on one side only.</summary>
    private bool IsOnRim(Vector3 way)
    {
        var side = Vector3.Cross(Vector3.Up, way).Normalized * HalfBody;
        return whiskers.HasGround(side, DeepestStep) != whiskers.HasGround(-side, DeepestStep);
    }

    private Vector3 WayOntoTop(Vector3 way)
    {
        foreach (var side in new ReadOnlySpan<float>([-Aside, Aside]))
            if (Quaternion.Euler(0f, side, 0f) * way is var turned && whiskers.IsGroundAhead(turned))
                return turned;
        return Vector3.Zero;
    }
}
