using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// A running jump would carry the cat over a chair and down the far side. If the player looks at the chair, or lets go of
/// the key on the way, it comes down on it.
/// </summary>
internal sealed class Perches(PlayerMovement cat, Whiskers whiskers, Ledges ledges)
{
    /// <summary>Metres ahead in which tops are looked for.</summary>
    public const float Sight = 1.5f;

    /// <summary>Metres that the player sees from up on furniture to where a jump down may end.</summary>
    private const float SightDown = 2.5f;

    /// <summary>Metres from the far edge at which the cat comes down, if there is as much room.</summary>
    private const float Margin = 0.16f;

    /// <summary>The cosine of about 25 degrees.</summary>
    private const float StraightAhead = 0.9f;

    /// <summary>Metres by which the view may pass above the far edge of what the player is still looking at.</summary>
    private const float GlanceAbove = 0.15f;

    /// <summary>Where this jump is to end; nothing, if it gets there by itself or the player looks past it.</summary>
    private Vector3? _perch;

    /// <summary>What it would come down on if the player didn't look past it.</summary>
    private Vector3? _passed;

    /// <summary>The spot on a deck that the player had in view as he pressed the key.</summary>
    private Vector3? _spot;

    private Transform Eyes => cat.camera;

    /// <summary>The player has let go of the key while the cat is still before what it would fly over.</summary>
    private bool IsLetDown =>
        cat.Stick == Vector2.Zero
        && _passed is { } place
        && Vector3.Dot((place - whiskers.Feet).WithY(0f), cat.Rigidbody.Velocity) > 0f;

    /// <summary>The flight is over. The key that took the cat there doesn't take it on over the edge at once.</summary>
    public void Forget()
    {
        if (_perch is not null || IsLetDown)
            ledges.MindEdge();
        (_perch, _passed) = (null, null);
    }

    /// <summary>While the cat crouches it may run on, and look past what the player jumps for.</summary>
    public void Aim()
    {
        _spot = null;
        if (!whiskers.Ray(Eyes.Position, Eyes.Forward, SightDown, out var seen))
            return;

        // The edge before the cat hides what it jumps down to.
        var beyond = seen.Point + Eyes.Forward.WithY(0f).Normalized * Margin;
        var isOwnEdge =
            whiskers.IsOverGround(out var ground)
            && ground.Collider == seen.Collider
            && !whiskers.HasGround(beyond - whiskers.Feet, Ledges.LeastLeapUp);
        if (isOwnEdge && !whiskers.Ray(beyond, Eyes.Forward, SightDown, out seen))
            return;

        // What stands there gives way.
        var isLoose = Whiskers.GivesWay(seen.Body);
        if (!isLoose || whiskers.Ray(seen.Point, Vector3.Down, Sight, out seen, whiskers.Furniture))
            _spot = IsDeck(seen) ? seen.Point : null;
    }

    public void Choose()
    {
        (_perch, _passed) = (null, null);
        // A cat that has slipped off an edge flies on, though the player has let go of the key.
        var flight =
            cat.Stick == Vector2.Zero && !cat.IsGrounded
                ? cat.CurrentMovement.WithY(0f)
                : cat.Stick.ToXZ() * (cat.walkSpeed * cat.Haste * (1f + cat.freeStateInputInfluence));
        var (reach, way) = (flight.Length(), (cat.Transform.Rotation * flight).Normalized);
        if (reach <= 0f || cat.IsInDirectZone || cat.GroundVelocity != Vector3.Zero)
            return;

        // Tops ahead are level stretches. Each is judged where it ends, at a change of height.
        var (near, height, hasRisen) = (0f, whiskers.Feet.Y, false);
        SceneObject? thing = null;
        for (var ahead = Whiskers.Accuracy; ahead < Sight; ahead += Whiskers.Accuracy)
        {
            var top = whiskers.TopAt(way * ahead, out var next);
            if (MathF.Abs(next - height) > Ledges.Unevenness)
            {
                var far = ahead - Whiskers.Accuracy;
                var goal = far - MathF.Min(Margin, (far - near) / 2f);
                var isPerch = hasRisen && next < height - Ledges.LeastLeapUp && far - near > Ledges.WidestRim;
                if (isPerch && reach * TimeToFallTo(height, cat.LeapSpeed) is var landing && landing > near)
                {
                    _passed = landing > goal ? (whiskers.Feet + way * goal).WithY(height) : null;
                    _perch = IsLookingAt(thing, far, height) ? _passed : null;
                }
                (near, hasRisen, thing) = (ahead, next > height + Ledges.LeastLeapUp, top);
            }
            height = next;
        }
        _perch ??= IsAhead(_spot, way) ? _spot : null;
    }

    /// <summary>On a floor it jumps as far as ever, and what is higher has an edge to aim at.</summary>
    private bool IsDeck(RaycastHit seen) =>
        seen.Normal.Y > Whiskers.Flattest
        && seen.Point.Y <= whiskers.Feet.Y + Ledges.LeastLeapUp
        && !SurfaceMarker.IsFloor(seen.Collider);

    private bool IsAhead(Vector3? goal, Vector3 way) =>
        goal is { } place && Vector3.Dot((place - whiskers.Feet).WithY(0f).Normalized, way) > StraightAhead;

    /// <summary>Slower than it would fly, never faster: what is out of reach stays so.</summary>
    public Vector3 ComeDown(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        if ((_perch ?? (IsLetDown ? _passed : null)) is not { } perch || way == Vector3.Zero)
            return velocity;
        var speed = Vector3.Dot(perch - whiskers.Feet, way.Normalized) / TimeToFallTo(perch.Y, velocity.Y);
        return speed < way.Length() ? velocity + way.Normalized * MathF.Max(0f, speed) - way : velocity;
    }

    private bool IsLookingAt(SceneObject? thing, float far, float height)
    {
        var view = Eyes.Forward;
        return Eyes.Position.Y + view.Y / view.XZ.Length() * far < height + GlanceAbove
            || (
                whiskers.Ray(Eyes.Position, view, Sight, out var seen, whiskers.Furniture)
                && seen.Collider.SceneObject == thing
            );
    }

    /// <summary>Seconds, or not a number if it doesn't get up there.</summary>
    private float TimeToFallTo(float height, float rise)
    {
        var gravity = -cat.Runtime.Physics.Gravity.Y;
        return (rise + MathF.Sqrt(rise * rise - 2f * gravity * (height - whiskers.Feet.Y))) / gravity;
    }
}
