/*
 * Judges each step's paw samples in CanEnterState and keeps the verdicts in _perHandScrambleState,
 * from which OnUpdate derives the flags for each hand. Entering takes a sample that passes
 * IsTryToScramble; staying takes a paw with a passing verdict that still touches. PostClimbPulling
 * reads the time recorded here to wait until scrambling has calmed down.
 */
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>Active while a paw pushes down on a ledge.</summary>
public sealed class ScrambleState : LocomotionState
{
    private const int MostSamples = 4;
    private const float YoungJumpSeconds = 1f;

    /// <summary>How far below the ground point a paw may be.</summary>
    internal float scramblingActivationOffset = 0.00875f;

    /// <summary>The least upward part of the surface's normal; half of it in the air.</summary>
    internal float scramblingActivationAngle = 0.95f;

    /// <summary>Entries beyond a step's samples keep what an earlier step left.</summary>
    private readonly (VRController Hand, bool IsTrying)[] _perHandScrambleState = new (VRController, bool)[MostSamples];
    private bool _isActiveForLeftHand;
    private bool _isActiveForRightHand;

    /// <summary>The game time of the last scrambling step, not a duration.</summary>
    public float TimeSinceLastScramblingUsage { get; private set; }

    public bool IsActiveForHand(VRController hand) =>
        IsCanEnterOrActive
        && hand switch
        {
            VRController.Left => _isActiveForLeftHand,
            VRController.Right => _isActiveForRightHand,
            _ => false,
        };

    public override bool CanEnterState(IList<MoveData> moveData)
    {
        var isAnyTrying = false;
        for (var i = 0; i < Math.Min(moveData.Count, MostSamples); i++)
        {
            _perHandScrambleState[i] = (moveData[i].realHandTransform.handSide, IsTryToScramble(moveData[i]));
            isAnyTrying |= _perHandScrambleState[i].IsTrying;
        }

        // The entering step returns here, so the time stamp and the height switch below begin with
        // the next step.
        if (!IsCanEnterOrActive)
            return isAnyTrying;
        // Without samples the stored verdicts are all from earlier steps, so they must not keep
        // the state alive.
        if (moveData.Count == 0 || !IsAnyPawStillOn())
            return false;
        TimeSinceLastScramblingUsage = Time.Now;
        Rig.HeightChanger.IsHightByHead = false;
        return true;
    }

    public override void OnUpdate(IList<MoveData> moveData)
    {
        _isActiveForLeftHand = _isActiveForRightHand = false;
        // Uses the verdicts by index, so CanEnterState must have seen the same samples first.
        for (var i = 0; i < Math.Min(moveData.Count, MostSamples); i++)
        {
            var (hand, isTrying) = _perHandScrambleState[i];
            // Or-ing lets one hand have several samples: one that passes is enough.
            _isActiveForLeftHand |= isTrying && hand == VRController.Left;
            _isActiveForRightHand |= isTrying && hand == VRController.Right;
        }
    }

    public override void OnExit()
    {
        _isActiveForLeftHand = _isActiveForRightHand = false;
        Rig.HeightChanger.IsHightByHead = true;
    }

    private bool IsAnyPawStillOn()
    {
        foreach (var (hand, isTrying) in _perHandScrambleState)
            if (isTrying && Rig.GetHand(hand) is { IsTouch: true })
                return true;
        return false;
    }

    private bool IsTryToScramble(MoveData sample)
    {
        // On the ground 0.95 allows a tilt of about 18 degrees; in the air 0.475 allows about 62.
        var leastUp = Locomotion.IsGrounded ? scramblingActivationAngle : scramblingActivationAngle / 2f;
        if (sample.normal.Y <= leastUp || sample.IsOn<ScrambleIgnoreMarker>())
            return false;
        // Without a jump JumpedAt is null and the comparison is false, so a plain fall is judged
        // by paw height.
        var isLongInFlight = !Locomotion.IsGrounded && Time.Now - Locomotion.JumpedAt >= YoungJumpSeconds;
        // With the ground point at 1, a paw must be above 0.99125.
        return isLongInFlight || sample.handPosition.Y > Locomotion.GroundPoint.Y - scramblingActivationOffset;
    }
}
