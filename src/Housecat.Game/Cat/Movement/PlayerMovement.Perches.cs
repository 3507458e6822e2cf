using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Movement;

// A running jump would carry the cat over a chair and down the far side. If the player looks at the chair, it comes down on it.
public sealed partial class PlayerMovement
{
    // Metres: how far ahead tops are looked for, how closely, and how uneven one may be.
    private const float PerchSight = 1.5f;
    private const float PerchAccuracy = 0.04f;
    private const float Unevenness = 0.05f;

    /// <summary>Metres from the far edge at which the cat comes down, if there is as much room.</summary>
    private const float PerchMargin = 0.16f;

    /// <summary>Metres above the floor.</summary>
    private const float LeastDeck = 0.05f;

    /// <summary>Kilograms of what is loose, but bears a cat that lands on it.</summary>
    private const float FirmMass = 3f;

    /// <summary>Metres by which the view may pass above the far edge of what the player is still looking at.</summary>
    private const float GlanceAbove = 0.15f;

    /// <summary>Where this jump is to end; nothing, if it gets there by itself or the player looks past it.</summary>
    private Vector3? _perch;

    /// <summary>Without what stands on a table: that gives way.</summary>
    private LayerMask Furniture => Ground.Without(GameLayers.Dynamic);

    private float LeapSpeed => jumpForce / rigidbody.Mass;

    private float LeapHeight => LeapSpeed * LeapSpeed / (-2f * Physics.Gravity.Y);

    private void ChoosePerch()
    {
        _perch = null;
        var reach = _inputListener.MoveInput.Length() * walkSpeed * Haste * (1f + freeStateInputInfluence);
        var way = (FollowView() * _inputListener.MoveInput.ToXZ()).Normalized;
        if (reach <= 0f || IsInDirectZone || GroundVelocity != Vector3.Zero)
            return;

        var (near, height, hasRisen) = (0f, Transform.Position.Y, false);
        SceneObject? thing = null;
        for (var ahead = PerchAccuracy; ahead < PerchSight; ahead += PerchAccuracy)
        {
            var top = TopAt(way * ahead, out var next);
            if (MathF.Abs(next - height) > Unevenness)
            {
                var far = ahead - PerchAccuracy;
                var goal = far - MathF.Min(PerchMargin, (far - near) / 2f);
                var isPerch = hasRisen && next < height - LeastLeapUp && far - near > WidestRim;
                if (isPerch && reach * TimeToFallTo(height, LeapSpeed) is var landing && landing > near)
                    _perch =
                        landing > goal && IsLookingAt(thing, far, height)
                            ? (Transform.Position + way * goal).WithY(height)
                            : null;
                (near, hasRisen, thing) = (ahead, next > height + LeastLeapUp, top);
            }
            height = next;
        }
        _perch ??= LowPlaceInView();
    }

    /// <summary>A box, whose bottom is as low as the floor around it, or the spot that the player looks at on a low deck.</summary>
    private Vector3? LowPlaceInView()
    {
        if (
            !Physics.Raycast(
                camera.Position,
                camera.Forward,
                out var seen,
                PerchSight,
                Ground,
                QueryTriggers.Ignore,
                bodyCollider
            )
        )
            return null;
        if (seen.Collider.GetInParent<SnugBox>() is { } box)
            return box.Transform.Position;
        var isDeck = seen.Normal.Y > Flattest && seen.Body is null or { Mass: >= FirmMass };
        var rise = seen.Point.Y - Transform.Position.Y;
        return isDeck && rise is > LeastDeck and <= LeastLeapUp ? seen.Point : null;
    }

    private SceneObject? TopAt(Vector3 aside, out float height)
    {
        var isThere = Physics.Raycast(
            Transform.Position + aside + Vector3.Up * LeapHeight,
            Vector3.Down,
            out var top,
            2f * LeapHeight,
            Furniture,
            QueryTriggers.Ignore,
            bodyCollider
        );
        height = isThere ? top.Point.Y : float.NegativeInfinity;
        return isThere ? top.Collider.SceneObject : null;
    }

    private bool IsLookingAt(SceneObject? thing, float far, float height)
    {
        var view = camera.Forward;
        return camera.Position.Y + view.Y / view.XZ.Length() * far < height + GlanceAbove
            || (
                Physics.Raycast(
                    camera.Position,
                    view,
                    out var seen,
                    PerchSight,
                    Furniture,
                    QueryTriggers.Ignore,
                    bodyCollider
                )
                && seen.Collider.SceneObject == thing
            );
    }

    /// <summary>Seconds, or not a number if it doesn't get up there.</summary>
    private float TimeToFallTo(float height, float rise)
    {
        var gravity = -Physics.Gravity.Y;
        return (rise + MathF.Sqrt(rise * rise - 2f * gravity * (height - Transform.Position.Y))) / gravity;
    }

    /// <summary>Slower than it would fly, never faster: what is out of reach stays so.</summary>
    private Vector3 ComeDownOnPerch(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        if (_perch is not { } perch || way == Vector3.Zero)
            return velocity;
        var speed = Vector3.Dot(perch - Transform.Position, way.Normalized) / TimeToFallTo(perch.Y, velocity.Y);
        return speed < way.Length() ? velocity + way.Normalized * MathF.Max(0f, speed) - way : velocity;
    }
}
