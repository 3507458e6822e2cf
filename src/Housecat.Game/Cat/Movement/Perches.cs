using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// A running jump would carry the cat over a chair and down the far side. If the player looks at the chair, it comes
/// down on it.
/// </summary>
internal sealed class Perches(PlayerMovement cat, Whiskers whiskers)
{
    /// <summary>Metres ahead in which tops are looked for.</summary>
    public const float Sight = 1.5f;

    /// <summary>Metres from the far edge at which the cat comes down, if there is as much room.</summary>
    private const float Margin = 0.16f;

    /// <summary>Metres above the floor.</summary>
    private const float LeastDeck = 0.05f;

    /// <summary>Kilograms of what is loose, but bears a cat that lands on it.</summary>
    private const float FirmMass = 3f;

    /// <summary>The cosine of about 25 degrees.</summary>
    private const float StraightAhead = 0.9f;

    /// <summary>Metres by which the view may pass above the far edge of what the player is still looking at.</summary>
    private const float GlanceAbove = 0.15f;

    /// <summary>Where this jump is to end; nothing, if it gets there by itself or the player looks past it.</summary>
    private Vector3? _perch;

    /// <summary>What the player had in view as he pressed the key.</summary>
    private Vector3? _goal;

    private Transform Eyes => cat.camera;

    public void Forget() => _perch = null;

    /// <summary>While the cat crouches it may run on, and look past what the player jumps for.</summary>
    public void Aim() => _goal = cat.LeapGoal;

    public void Choose()
    {
        _perch = null;
        var reach = cat.Stick.Length() * cat.walkSpeed * cat.Haste * (1f + cat.freeStateInputInfluence);
        var way = (cat.Transform.Rotation * cat.Stick.ToXZ()).Normalized;
        if (reach <= 0f || cat.IsInDirectZone || cat.GroundVelocity != Vector3.Zero)
            return;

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
                    _perch =
                        landing > goal && IsLookingAt(thing, far, height)
                            ? (whiskers.Feet + way * goal).WithY(height)
                            : null;
                (near, hasRisen, thing) = (ahead, next > height + Ledges.LeastLeapUp, top);
            }
            height = next;
        }
        _perch = IsAhead(_goal, way) ? _goal : _perch ?? LowPlaceInView();
    }

    private bool IsAhead(Vector3? goal, Vector3 way) =>
        goal is { } place && Vector3.Dot((place - whiskers.Feet).WithY(0f).Normalized, way) > StraightAhead;

    /// <summary>Slower than it would fly, never faster: what is out of reach stays so.</summary>
    public Vector3 ComeDown(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        if (_perch is not { } perch || way == Vector3.Zero)
            return velocity;
        var speed = Vector3.Dot(perch - whiskers.Feet, way.Normalized) / TimeToFallTo(perch.Y, velocity.Y);
        return speed < way.Length() ? velocity + way.Normalized * MathF.Max(0f, speed) - way : velocity;
    }

    /// <summary>
    /// A box, whose bottom is as low as the floor around it, or the spot that the player looks at on a low deck.
    /// </summary>
    private Vector3? LowPlaceInView()
    {
        if (!whiskers.Ray(Eyes.Position, Eyes.Forward, Sight, out var seen))
            return null;
        if (seen.Collider.GetInParent<SnugBox>() is { } box)
            return box.Transform.Position;
        var isDeck = seen.Normal.Y > Whiskers.Flattest && seen.Body is null or { Mass: >= FirmMass };
        var rise = seen.Point.Y - whiskers.Feet.Y;
        return isDeck && rise is > LeastDeck and <= Ledges.LeastLeapUp ? seen.Point : null;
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
