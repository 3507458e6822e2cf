using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// A flower pot would throw a cat that lands on it off the sill. So where a ledge is narrow, the cat comes down beside
/// what stands there.
/// </summary>
internal sealed class RoomToLand(PlayerMovement cat, Whiskers whiskers)
{
    // Metres ahead in which the ledge is looked for, how deep one is on which there is room anyway, and how far aside
    // the cat comes down.
    private const float Sight = 1.2f;
    private const float Deep = 0.5f;
    private const float Widest = 0.5f;

    /// <summary>Metres above the ledge: what is lower doesn't matter.</summary>
    private const float LeastThing = 0.1f;

    // Metres a second, and seconds.
    private const float FastestSidestep = 1.6f;
    private const float SoonestStep = 0.05f;

    private (Vector3 Place, Vector3 Along)? _landing;

    public void Forget() => _landing = null;

    public void Choose()
    {
        _landing = null;
        var way = cat.Transform.Forward;
        if (cat.Stick.Y <= 0f || cat.IsInDirectZone || cat.GroundVelocity != Vector3.Zero)
            return;
        if (!FindLedge(way, out var ledge) || !whiskers.Ray(Below(ledge), way, Sight, out var edge))
            return;
        var along = Vector3.Cross(Vector3.Up, edge.Normal).Normalized;
        if (!IsTaken(ledge, out var thing) || !Whiskers.GivesWay(thing))
            return;
        for (var step = Whiskers.Accuracy; step <= Widest; step += Whiskers.Accuracy)
            foreach (var side in new ReadOnlySpan<float>([step, -step]))
                if (IsLevel(ledge + along * side) && !IsTaken(ledge + along * side, out _))
                {
                    _landing = (ledge + along * side, along);
                    return;
                }
    }

    public Vector3 Steer(Vector3 velocity)
    {
        if (_landing is not { } landing || cat.Stick.X != 0f)
            return velocity;
        var (left, along) = ((landing.Place - whiskers.Feet).WithY(0f), landing.Along);
        var (aside, drift) = (Vector3.Dot(left, along), Vector3.Dot(velocity, along));
        // Before it gets there, or it would touch what it is to miss.
        var seconds = (left - along * aside).Length() / (velocity.WithY(0f) - along * drift).Length();
        var speed = Scalar.Clamp(aside / MathF.Max(seconds, SoonestStep), -FastestSidestep, FastestSidestep);
        return velocity + along * (speed - drift);
    }

    /// <summary>The middle of the first that is higher, if it is narrow.</summary>
    private bool FindLedge(Vector3 way, out Vector3 middle)
    {
        var (near, top) = (0f, float.NaN);
        for (var ahead = Whiskers.Accuracy; ahead < Sight; ahead += Whiskers.Accuracy)
        {
            whiskers.TopAt(way * ahead, out var height);
            if (float.IsNaN(top))
            {
                if (height > whiskers.Feet.Y + Ledges.LeastLeapUp)
                    (near, top) = (ahead, height);
            }
            else if (MathF.Abs(height - top) > Ledges.Unevenness)
            {
                middle = (whiskers.Feet + way * ((near + ahead) / 2f)).WithY(top);
                return ahead - near < Deep;
            }
        }
        middle = default;
        return false;
    }

    private Vector3 Below(Vector3 ledge) => whiskers.Feet.WithY(ledge.Y - Whiskers.Skin);

    private bool IsLevel(Vector3 place)
    {
        whiskers.TopAt(place - whiskers.Feet, out var height);
        return MathF.Abs(height - place.Y) < Ledges.Unevenness;
    }

    /// <summary>Whether there is no room for its body.</summary>
    private bool IsTaken(Vector3 place, out PhysicsBody? thing)
    {
        var radius = whiskers.BodyRadius - Whiskers.Skin;
        var isTaken = whiskers.Ball(
            place + Vector3.Up * whiskers.BodyHeight,
            radius,
            Vector3.Down,
            whiskers.BodyHeight - radius - LeastThing,
            out var hit
        );
        thing = isTaken ? hit.Body : null;
        return isTaken;
    }
}
