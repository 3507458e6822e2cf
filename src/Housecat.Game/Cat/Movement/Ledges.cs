using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// A leap that falls short by a paw's length still ends on top, and one that gets there doesn't run on over the far
/// edge.
/// </summary>
internal sealed class Ledges(PlayerMovement cat, Whiskers whiskers)
{
    /// <summary>Metres: what counts as a leap up.</summary>
    public const float LeastLeapUp = 0.15f;

    /// <summary>Metres. The cat doesn't stay on what is no wider, such as a car's door.</summary>
    public const float WidestRim = 0.1f;

    /// <summary>Metres by which a top may be uneven.</summary>
    public const float Unevenness = 0.05f;

    // Metres: how far ahead and above its feet a falling cat still gets hold of an edge, and by how much it then clears
    // it.
    public const float GrabReach = 0.17f;
    private const float GrabHeight = 0.1f;
    private const float GrabClearance = 0.03f;

    /// <summary>
    /// Metres above its feet to which its paws reach: onto a table that it sees over, but not onto a counter.
    /// </summary>
    private const float HaulHeight = 0.31f;

    // Seconds and metres a second: how a cat gets onto an edge that it has caught in flight.
    private const float PullTime = 0.3f;
    private const float PullSpeed = 1.2f;

    /// <summary>
    /// Seconds after a leap up in which the cat minds the edge: enough for the player to let go of the key.
    /// </summary>
    private const float SteadyTime = 0.7f;

    /// <summary>Metres: the deepest step that the cat takes right after it.</summary>
    private const float DeepestStep = 0.15f;

    /// <summary>Metres ahead to a side that the cat touches aslant.</summary>
    private const float WidestSlant = 0.25f;

    /// <summary>The cosine of 40 degrees.</summary>
    private const float MostlyAhead = 0.77f;

    /// <summary>The height at which it last stood.</summary>
    private float _footing;

    /// <summary>Level and in the world, in metres a second.</summary>
    private Vector3 _flight;
    private bool _hasGrabbed;
    private float _pullFor;
    private float _steadyFor;

    public bool IsPulling => _pullFor > 0f;

    public void Remember(MoveState before, Vector3 velocity)
    {
        if (cat.Stick == Vector2.Zero)
            _steadyFor = 0f;
        if (cat.CurrentMoveState == MoveState.Free)
        {
            _flight = velocity.WithY(0f);
            return;
        }
        _hasGrabbed = false;
        if (before == MoveState.Free && whiskers.Feet.Y > _footing + LeastLeapUp)
            MindEdge();
        if (!cat.IsPushingOff)
            _footing = whiskers.Feet.Y;
    }

    public void MindEdge() => _steadyFor = SteadyTime;

    public void CountDown(float seconds)
    {
        _steadyFor -= seconds;
        _pullFor -= seconds;
    }

    /// <summary>In flight, up to an edge that a better timed leap would have got onto.</summary>
    public Vector3 Grab(Vector3 velocity)
    {
        var way = velocity.WithY(0f).Normalized;
        if (_hasGrabbed || velocity.Y >= 0f || way == Vector3.Zero)
            return velocity;
        if (!FindHold(way, out var edge) && !FindHold(StraightOn(way), out edge))
            return velocity;
        _hasGrabbed = true;
        var rise = edge - whiskers.Feet.Y + GrabClearance;
        return velocity.WithY(MathF.Sqrt(2f * rise * -cat.Runtime.Physics.Gravity.Y));
    }

    /// <summary>A leap aslant against furniture would slide along it and past its corner, rather than get up there.</summary>
    public Vector3 KeepTo(Vector3 velocity)
    {
        var way = velocity.WithY(0f).Normalized;
        if (cat.Stick.X != 0f || way == Vector3.Zero)
            return velocity;
        var ahead = StraightOn(way);
        // A wall is no higher to the whiskers than the floor beyond it.
        return
            Vector3.Dot(way, ahead) > MostlyAhead
            && IsTable(ahead * GrabReach, ahead, out var top)
            && top > whiskers.Feet.Y
            ? (ahead * Vector3.Dot(velocity, ahead)).WithY(velocity.Y)
            : velocity;
    }

    /// <summary>
    /// Paws that come down on an edge pull the rest of the cat after them, though the player has let go of the key.
    /// </summary>
    public Vector3 PullOnto(Vector3 velocity, MoveState before)
    {
        if (before == MoveState.Free && !whiskers.IsOverGround(out _))
            _pullFor = PullTime;
        if (!IsPulling || cat.IsPushingOff || _flight == Vector3.Zero || velocity.WithY(0f) != Vector3.Zero)
            return velocity;
        if (whiskers.IsOverGround(out _) || !whiskers.IsGroundAhead(_flight, 0f))
            _pullFor = 0f;
        return IsPulling ? velocity + _flight.Normalized * PullSpeed : velocity;
    }

    /// <summary>
    /// A cat that has leapt up onto something doesn't run on over the far edge of it at once, unless that is a mere
    /// rim.
    /// </summary>
    public Vector3 Steady(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        return
            _steadyFor > 0f
            && way != Vector3.Zero
            && !cat.IsPushingOff
            && !whiskers.IsGroundAhead(way, DeepestStep)
            && whiskers.HasGround(Vector3.Zero, DeepestStep)
            && whiskers.HasGround(way.Normalized * -WidestRim, DeepestStep)
            ? velocity - way
            : velocity;
    }

    /// <summary>Whether there is furniture at that place onto which it can pull itself up, and no mere rail.</summary>
    public bool IsTable(Vector3 aside, Vector3 way, out float height) =>
        whiskers.TopAt(aside, out height, HaulHeight) is not null
        && whiskers.TopAt(aside + way * WidestRim, out var beyond, HaulHeight) is not null
        && MathF.Abs(beyond - height) < Unevenness;

    private bool FindHold(Vector3 way, out float height) =>
        FindEdge(way, GrabHeight, whiskers.LeapHeight, null, out height) || FindTable(way, out height);

    /// <summary>The way of a cat that flies aslant against furniture, and perhaps into the corner beside it.</summary>
    private Vector3 StraightOn(Vector3 way) =>
        whiskers.Ray(whiskers.Feet + Vector3.Up * Whiskers.Knees, way, WidestSlant, out var side, GameLayers.Scenery)
            ? -side.Normal.WithY(0f).Normalized
            : way;

    /// <summary>Furniture onto which it can pull itself up, but no fence, and nobody's back.</summary>
    private bool FindTable(Vector3 way, out float height) =>
        FindEdge(way, HaulHeight, whiskers.LeapHeight + HaulHeight, GameLayers.Scenery, out height)
        && IsTable(way * GrabReach, way, out var top)
        && MathF.Abs(top - height) < Unevenness;

    private bool FindEdge(Vector3 way, float reach, float highest, LayerMask? mask, out float height)
    {
        var paws = whiskers.Feet + way * GrabReach + Vector3.Up * reach;
        var isThere = whiskers.Ray(paws, Vector3.Down, reach, out var edge, mask);
        height = edge.Point.Y;
        return isThere
            && edge is { Distance: > 0f, Normal.Y: > Whiskers.Steepest }
            && height > _footing + LeastLeapUp
            && height < _footing + highest
            && HasRoom(Whiskers.Knees)
            && HasRoom(Whiskers.Ears);

        // What stands on a table gives way.
        bool HasRoom(float above) =>
            whiskers.IsFree(whiskers.Feet + Vector3.Up * (reach + above), way * GrabReach, mask);
    }
}
