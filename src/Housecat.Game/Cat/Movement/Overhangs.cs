using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>Beside a table and looking up at it, the cat jumps up past the edge, not against the underside.</summary>
internal sealed class Overhangs(PlayerMovement cat, Whiskers whiskers)
{
    /// <summary>The upward part of a look up, about 12 degrees.</summary>
    private const float LookUp = 0.2f;

    /// <summary>Metres by which the view may miss the edge.</summary>
    private const float GlanceBeside = 0.08f;

    // Metres and metres a second: how far out from under something the cat swings, and how fast.
    private const float Reach = 0.32f;
    private const float Speed = 2.4f;

    /// <summary>Where this jump goes up, until the cat's feet are above that height.</summary>
    private (Vector3 Place, float Height)? _swing;

    public void Forget() => _swing = null;

    public void Choose()
    {
        _swing = null;
        var view = cat.camera.Forward;
        if (view.Y < LookUp || cat.IsInDirectZone || cat.GroundVelocity != Vector3.Zero)
            return;
        var isSeen = whiskers.Ball(cat.camera.Position, GlanceBeside, view, Perches.Sight, out var seen);
        var thing = isSeen ? seen.Collider.SceneObject : null;
        var ahead = view.WithY(0f).Normalized;
        if (!isSeen || (Overhead(Vector3.Zero) != thing && Overhead(ahead * Reach) != thing))
            return;
        for (var step = 0f; step <= Reach; step += Whiskers.Accuracy)
            foreach (var side in new ReadOnlySpan<float>([-1f, 1f]))
                if (
                    ahead * (side * step) is var aside
                    && whiskers.IsOpen(aside, Vector3.Zero)
                    && Overhead(aside) is null
                )
                {
                    var isInReach = whiskers.TopAt(aside + ahead * Reach, out var top) == thing;
                    _swing = (whiskers.Feet + aside, isInReach ? top : float.PositiveInfinity);
                    return;
                }
    }

    public Vector3 SwingOut(Vector3 velocity)
    {
        if (cat.CurrentMoveState != MoveState.Free && !cat.IsJumping)
            _swing = null;
        if (_swing is not { } swing || whiskers.Feet.Y > swing.Height)
            return velocity;
        var way = (swing.Place - whiskers.Feet).WithY(0f);
        return way.Normalized * MathF.Min(way.Length() / cat.Runtime.Time.DeltaTime, Speed) + Vector3.Up * velocity.Y;
    }

    /// <summary>What the head would meet in a jump from there; not what it is in already.</summary>
    private SceneObject? Overhead(Vector3 aside) =>
        whiskers.Ball(
            whiskers.Crown + aside,
            whiskers.BodyRadius - Whiskers.Skin,
            Vector3.Up,
            whiskers.LeapHeight,
            out var ceiling
        )
        && ceiling.Distance > 0f
            ? ceiling.Collider.SceneObject
            : null;
}
