using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

// Beside a table and looking up at it, the cat jumps up past the edge, not against the underside.
public sealed partial class PlayerMovement
{
    /// <summary>The upward part of a look up, about 12 degrees.</summary>
    private const float LookUp = 0.2f;

    /// <summary>Metres by which the view may miss the edge.</summary>
    private const float GlanceBeside = 0.08f;

    // Metres and metres a second: how far out from under something the cat swings, and how fast.
    private const float SwingReach = 0.32f;
    private const float SwingSpeed = 2.4f;

    /// <summary>Metres a second that a rise loses at once as it ends against something.</summary>
    private const float LeastBump = 1f;

    /// <summary>Metres a second, as it was set in the last step.</summary>
    private float _rise;

    /// <summary>Where this jump goes up, until the cat's feet are above that height.</summary>
    private (Vector3 Place, float Height)? _swing;

    /// <summary>Else a jump that ends against the underside of a table would only seem to fail.</summary>
    private void FeelBump()
    {
        if (CurrentMoveState == MoveState.Free && _rise - rigidbody.Velocity.Y > LeastBump && _rise > LeastBump)
        {
            _audioEventSystem.PlayOnObject(_audioEventSystem.JumpLanding, SceneObject);
            _playerAnimator?.Bump();
        }
    }

    private void ChooseSwing()
    {
        _swing = null;
        var view = camera.Forward;
        if (view.Y < LookUp || IsInDirectZone || GroundVelocity != Vector3.Zero || !IsSeen(out var thing))
            return;
        var ahead = view.WithY(0f).Normalized;
        if (Overhead(Vector3.Zero) != thing && Overhead(ahead * SwingReach) != thing)
            return;
        for (var step = 0f; step <= SwingReach; step += SidestepAccuracy)
            foreach (var side in new ReadOnlySpan<float>([-1f, 1f]))
                if (ahead * (side * step) is var aside && IsOpen(aside, Vector3.Zero) && Overhead(aside) is null)
                {
                    var isInReach = TopAt(aside + ahead * SwingReach, out var top) == thing;
                    _swing = (Transform.Position + aside, isInReach ? top : float.PositiveInfinity);
                    return;
                }

        bool IsSeen(out SceneObject? thing)
        {
            var isSeen = Physics.SphereCast(
                camera.Position,
                GlanceBeside,
                view,
                out var seen,
                PerchSight,
                Ground,
                QueryTriggers.Ignore,
                bodyCollider
            );
            thing = isSeen ? seen.Collider.SceneObject : null;
            return isSeen;
        }
    }

    /// <summary>What the head would meet in a jump from there; not what it is in already.</summary>
    private SceneObject? Overhead(Vector3 aside) =>
        Physics.SphereCast(
            Transform.Position + Vector3.Up * (bodyCollider.Height - bodyCollider.Radius) + aside,
            SlimRadius,
            Vector3.Up,
            out var ceiling,
            LeapHeight,
            Ground,
            QueryTriggers.Ignore,
            bodyCollider
        )
        && ceiling.Distance > 0f
            ? ceiling.Collider.SceneObject
            : null;

    private Vector3 SwingOut(Vector3 velocity)
    {
        if (_swing is not { } swing || Transform.Position.Y > swing.Height)
            return velocity;
        if (CurrentMoveState != MoveState.Free && !_isCrouching && !IsPushingOff)
        {
            _swing = null;
            return velocity;
        }
        var way = (swing.Place - Transform.Position).WithY(0f);
        return way.Normalized * MathF.Min(way.Length() / Time.DeltaTime, SwingSpeed) + Vector3.Up * velocity.Y;
    }
}
