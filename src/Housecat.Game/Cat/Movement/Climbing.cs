using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Takes the cat up a wall: when it begins to climb, how it faces the wall, and how it gets round what juts out above.
/// </summary>
internal sealed class Climbing(
    PlayerMovement cat,
    Whiskers whiskers,
    Progress progress,
    RayGroundCheckersContainer wall
)
{
    /// <summary>Metres a second into the wall.</summary>
    public const float Press = 0.3f;

    /// <summary>The part of its way forward that leads into the wall: within 57 degrees of straight on.</summary>
    private const float FacingWall = 0.54f;

    /// <summary>Metres to either side in which it looks for a way up.</summary>
    private const float WidestDetour = 0.44f;

    // Metres above the head: what a climbing cat needs, and what makes a climb worth while.
    private const float Headroom = 0.08f;
    private const float LeastClimb = 0.4f;

    private float _pushedFor;
    private bool _hasReached;

    /// <summary>
    /// Whether the cat may be passing, or stepping up to something that it can use, rather than climbing.
    /// </summary>
    public bool IsOnlyStepping => _pushedFor < cat.climbDelay + (_hasReached ? cat.reachDelay : 0f);

    /// <summary>
    /// Under a sill or a table there is nothing to climb to, and the cat on the ground looks for a way past.
    /// </summary>
    public bool IsUnderSill { get; private set; }

    /// <summary>
    /// Metres a second, in the cat's own frame. However it faces the wall: a press aslant would take it off the side of
    /// a curtain.
    /// </summary>
    public Vector3 PressOn => (Ahead == Vector3.Zero ? Vector3.Forward : Ahead.Normalized) * Press;

    /// <summary>Into the wall, in the cat's own frame.</summary>
    private Vector3 Ahead => cat.Transform.InverseTransformDirection(-wall.CalculateAvarageNormal()).WithY(0f);

    /// <param name="forward">How far the player pushes the cat forward.</param>
    public void Feel(float forward)
    {
        // What was in reach leaves the view at the last step, so it is remembered until the key comes up.
        _hasReached = forward > 0f && (_hasReached || cat.IsReaching) && !cat.IsHunted();
        if (forward <= 0f || !cat.forwardCollideChecker.IsColliding)
            _pushedFor = 0f;
        else
            // A climb that touches a ledge on its way goes on at once.
            _pushedFor = cat.IsGrounded ? _pushedFor + cat.Runtime.Time.DeltaTime : float.PositiveInfinity;

        IsUnderSill =
            cat.IsGrounded
            && !IsOnlyStepping
            && wall.IsAnyChecked
            && (IsUnderSill || (RoomAbove() < LeastClimb && WayRoundAbove() == Vector3.Zero));
    }

    /// <summary>
    /// Straight up to the wall, if the cat more or less faces it: sliding along would take it past what it reaches for,
    /// or would climb.
    /// </summary>
    public Vector3 StepUp(Vector3 walk)
    {
        var ahead = Ahead;
        return walk.X == 0f && ahead.Z > FacingWall
            ? (ahead * (Vector3.Dot(walk, ahead) / ahead.LengthSquared())).WithY(walk.Y)
            : walk;
    }

    /// <summary>A climb that leads up against something goes round it, or ends there.</summary>
    /// <param name="climb">To the side and up, in metres a second.</param>
    public Vector3 Climb(Vector2 climb)
    {
        progress.Wish = Vector3.Up * MathF.Max(0f, climb.Y);
        if (climb.Y <= 0f)
            return climb.WithZ(0f);
        var room = RoomAbove() - Headroom;
        var way = room <= 0f || (progress.IsBlocked && !HasHeadroom(Vector3.Zero)) ? WayRoundAbove() : Vector3.Zero;
        return way == Vector3.Zero
            ? new(climb.X, Scalar.Clamp(room / cat.Runtime.Time.DeltaTime, 0f, climb.Y), 0f)
            : cat.Transform.InverseTransformDirection(way) * Detours.Speed;
    }

    /// <summary>Along any side that it faces: at a corner there are two, and only one of them may lead on.</summary>
    private Vector3 WayRoundAbove()
    {
        for (var step = Whiskers.Accuracy; step <= WidestDetour; step += Whiskers.Accuracy)
        {
            var last = Vector3.Zero;
            foreach (var feeler in wall.RayGroundCheckers)
            {
                var (normal, off) = feeler.IsHitting ? Side(feeler.Hits[0]) : (-cat.Transform.Forward, 0f);
                if (normal == last || feeler.IsHitting != wall.IsAnyChecked)
                    continue;
                last = normal;
                var along = Vector3.Cross(normal, Vector3.Up);
                foreach (var side in new ReadOnlySpan<float>([1f, -1f]))
                    if (IsWayUp(normal * off, along * (side * step)))
                        return along * side;
            }
        }
        return Vector3.Zero;
    }

    /// <summary>
    /// Which way it faces, and how far the cat has to give way to get along it: it may hang round a corner.
    /// </summary>
    private (Vector3 Normal, float Off) Side(RaycastHit hit)
    {
        var normal = hit.Normal.WithY(0f).Normalized;
        return (normal, MathF.Max(0f, whiskers.BodyRadius - Vector3.Dot(whiskers.Feet - hit.Point, normal)));
    }

    /// <summary>Whether it gets there, and then finds hold and room above.</summary>
    private bool IsWayUp(Vector3 off, Vector3 along) =>
        whiskers.IsFree(Whiskers.Belly, off, along)
        && cat.forwardCollideChecker.WouldCollide(off + along)
        && HasHeadroom(off + along);

    /// <summary>Metres above the middle of its head: a round head gets past a narrow rim.</summary>
    private float RoomAbove()
    {
        const float Belly = Whiskers.Belly;
        var reach = whiskers.BodyHeight - Belly + LeastClimb;
        return whiskers.Ray(whiskers.Feet + Vector3.Up * Belly, Vector3.Up, reach, out var ceiling)
            ? ceiling.Distance + Belly - whiskers.BodyHeight
            : LeastClimb;
    }

    private bool HasHeadroom(Vector3 aside) => whiskers.IsFree(whiskers.Crown + aside, Vector3.Up * LeastClimb);
}
