using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Movement;

/// <summary>Beside a table, the cat jumps up past the edge and gets onto it, not against the underside.</summary>
internal sealed class Overhangs(PlayerMovement cat, Whiskers whiskers, Ledges ledges)
{
    /// <summary>The upward part of a look up, about 12 degrees.</summary>
    private const float LookUp = 0.2f;

    /// <summary>Metres ahead at which a run would take it under something before it is up.</summary>
    private const float Approach = 0.48f;

    // Metres and metres a second: how far out from under something the cat swings, and how fast.
    private const float Reach = 0.32f;
    private const float Speed = 2.4f;

    /// <summary>Metres: how closely it looks for the edge.</summary>
    private const float Accuracy = 0.02f;

    /// <summary>Where this jump goes up, until the cat's feet are above that height.</summary>
    private (Vector3 Place, float Height)? _swing;

    public void Forget() => _swing = null;

    public void Choose()
    {
        _swing = null;
        var ahead = cat.camera.Forward.WithY(0f).Normalized;
        if (cat.IsInDirectZone || cat.GroundVelocity != Vector3.Zero || WayUp(ahead) is not { } way)
            return;
        var isTable = ledges.IsTable(way + ahead * Ledges.GrabReach, ahead, out var top) && top > whiskers.Crown.Y;
        if (isTable || cat.camera.Forward.Y > LookUp)
            _swing = (whiskers.Feet + way, isTable ? top : float.PositiveInfinity);
    }

    public Vector3 SwingOut(Vector3 velocity)
    {
        if (cat.CurrentMoveState != MoveState.Free && !cat.IsJumping)
            _swing = null;
        if (_swing is not { } swing)
            return velocity;
        if (whiskers.Feet.Y > swing.Height)
            return Flight.Slow(velocity);
        var way = (swing.Place - whiskers.Feet).WithY(0f);

        // It gets out from under the edge by itself, but up to it only where the player sends it.
        if (Vector3.Dot(way, cat.Transform.Forward) > 0f && Vector3.Dot(way, velocity) <= 0f)
            return velocity;
        return Flight.Along(way, Speed, cat.Runtime.Time.DeltaTime) + Vector3.Up * velocity.Y;
    }

    /// <summary>To the last place before whatever its head would meet.</summary>
    private Vector3? WayUp(Vector3 ahead)
    {
        var (way, isBlocked) = ((Vector3?)null, false);
        for (var step = -Reach; step <= Approach; step += Accuracy)
            if (IsUnder(ahead * step))
            {
                if (way is not null)
                    return way;
            }
            else if (!isBlocked && whiskers.IsOpen(ahead * step, Vector3.Zero))
                way = ahead * (step - 2f * Whiskers.Skin);
            else
                isBlocked = way is not null;
        return null;
    }

    /// <summary>
    /// Whether its head would meet something in a jump from there that it isn't in already. The leaves of a plant on a
    /// sill give way.
    /// </summary>
    private bool IsUnder(Vector3 aside) =>
        whiskers.Ball(
            whiskers.Crown + aside,
            whiskers.BodyRadius - Whiskers.Skin,
            Vector3.Up,
            whiskers.LeapHeight,
            out var ceiling,
            whiskers.Furniture
        )
        && ceiling.Distance > 0f;
}
