/*
 * Decides from the paws' contact samples whether the body is climbing, and works out the direction
 * into the wall. CanEnterState does more than answer: it runs the clock behind ClimbingWasActive,
 * which FallState reads to hold off a fall, and records in _magnitezeClimb whether the surface
 * pulls. OnUpdate relies on that record when it sets LastClimbDirection.
 */
namespace Housecat.Game.Unused.Headset;

/// <summary>Active while a paw is on a wall that the body faces.</summary>
public sealed class ClimbState : LocomotionState
{
    private const float LeastFacing = 0.6f;
    private const float SteepestBody = 0.8f;

    /// <summary>Seconds by which <see cref="ClimbingWasActive"/> outlasts the climb.</summary>
    internal float climbPastStateMaxWait = 0.4f;

    private bool _magnitezeClimb;

    public bool ClimbingWasActive { get; set; }

    /// <summary>Into the wall.</summary>
    public Vector3 LastClimbDirection { get; set; }

    public float TimeSinceLastClimb { get; private set; }

    public override bool CanEnterState(IList<MoveData> moveData)
    {
        // The clock advances one fixed step per call and comes before the early returns, so the
        // 0.4 seconds run down during a scramble too.
        if (TimeSinceLastClimb >= climbPastStateMaxWait)
            ClimbingWasActive = false;
        else if (ClimbingWasActive)
            TimeSinceLastClimb += Time.FixedDeltaTime;
        if (Locomotion.IsClimbing)
            (ClimbingWasActive, TimeSinceLastClimb) = (true, 0f);
        if (IsRunning<ScrambleState>())
            return false;

        var (isClimbing, pulls) = (false, false);
        for (var i = 0; i < moveData.Count; i++)
        {
            if (moveData[i].IsOn<ClimbIgnoreMarker>())
                return false;
            isClimbing = Faces(moveData[i].normal);
            if (!isClimbing)
                continue;
            (ClimbingWasActive, TimeSinceLastClimb) = (true, 0f);
            Rig.HeightChanger.IsHightByHead = false;
            pulls |= !moveData[i].IsOn<ClimbNonMagnitizeMarker>();
        }

        _magnitezeClimb = pulls;
        return isClimbing;
    }

    public override void OnUpdate(IList<MoveData> moveData)
    {
        LastClimbDirection = Vector3.Zero;
        // Sums the reversed normals as an average: (1, 0, 0) and (0, 0, 1) give (-0.5, 0, -0.5),
        // which is shorter than a unit vector. A surface that does not pull leaves zero.
        for (var i = 0; _magnitezeClimb && i < moveData.Count; i++)
            LastClimbDirection -= moveData[i].normal / moveData.Count;
    }

    public override void OnExit() => Rig.HeightChanger.IsHightByHead = true;

    private bool Faces(Vector3 normal)
    {
        // For unit vectors, 0.6 admits normals within about 53 degrees of the body's axis, and 0.8
        // rejects a body pitched about 53 degrees or more.
        var forward = Locomotion.BodyForwardDirection;
        return MathF.Abs(Vector3.Dot(normal, forward)) >= LeastFacing && MathF.Abs(forward.Y) < SteepestBody;
    }
}
