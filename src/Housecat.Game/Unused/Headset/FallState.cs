/*
 * Fills the gap between the other states: the body counts as falling when it is off the ground and
 * neither a jump, a recent climb nor a scramble explains that. Initialize must run first, since it
 * fetches the three states that CanEnterState asks and subscribes Land to the body's collisions.
 */
using Housecat.Engine.Physics;

namespace Housecat.Game.Unused.Headset;

/// <summary>Active in the air when no other state accounts for it.</summary>
public sealed class FallState : LocomotionState
{
    // Seconds.
    private const float EarliestScramble = 0.05f;
    private const float CalmAfterScramble = 0.1f;

    private JumpState? _jumpState;
    private ClimbState? _climbState;
    private ScrambleState? _scrambleState;
    private float _lastCollisionTime;

    public override void Initialize(TrackedBody locomotion)
    {
        base.Initialize(locomotion);
        _jumpState = locomotion.GetState<JumpState>();
        _climbState = locomotion.GetState<ClimbState>();
        _scrambleState = locomotion.GetState<ScrambleState>();
        locomotion.OnCollision += Land;
    }

    /// <summary>
    /// A state that was not found is null and fails its pattern, so the fall cannot be entered
    /// without all three. ClimbingWasActive delays it for a while after a climb.
    /// </summary>
    public override bool CanEnterState(IList<MoveData> moveData) =>
        !Locomotion.IsGrounded
        && _jumpState is { IsCanEnterOrActive: false, IsJumped: false }
        && _climbState is { ClimbingWasActive: false }
        && _scrambleState is { IsCanEnterOrActive: false, TimeSinceLastScramblingUsage: >= EarliestScramble };

    public override void OnUpdate(IList<MoveData> moveData) { }

    private void Land(Collision collision)
    {
        // The rig records no speed of fall.
        if (
            _jumpState is { IsCanEnterOrActive: false }
            && _climbState is { IsCanEnterOrActive: false }
            && _scrambleState is { IsCanEnterOrActive: false }
            && Time.Now - _scrambleState.TimeSinceLastScramblingUsage > CalmAfterScramble
        )
            Rig.HeightChanger.AnimateLand(Vector3.Zero, _lastCollisionTime);
        // Written after the landing is reported, so that AnimateLand receives the time of the
        // collision before this one.
        _lastCollisionTime = Time.Now;
    }
}
