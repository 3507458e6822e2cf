/*
 * Checks both hands on each regular update while enabled and asks a hand's AntiStuckHelper for a
 * soft reset when it is far from its real target with an obstacle between it and the head.
 * Construct must run before the component is enabled, because OnEnable and OnDisable use the
 * handle it creates.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Unused.Headset;

/// <summary>Notices a hand that is caught behind something, far from its target.</summary>
public sealed class AntiStuckController : Behaviour
{
    internal TrackedBody locomotion;
    internal float stuckedMaxDistance = 0.9f;
    internal LayerMask collisionMask;

    private UpdateHandle _updateHandle;
    private ScrambleState? _scrambleState;

    public void Construct(PersistentUpdateService updateService) =>
        _updateHandle = updateService.CreateUpdateHandle(this);

    protected override void OnEnable() => _updateHandle.Start(PersistentUpdateType.Regular, CheckHands);

    protected override void OnDisable() => _updateHandle.Stop(PersistentUpdateType.Regular);

    protected override void OnStart() => _scrambleState = locomotion.GetState<ScrambleState>();

    private void CheckHands()
    {
        Check(locomotion.Rig.RightHand);
        Check(locomotion.Rig.LeftHand);
    }

    private void Check(LocomotionHand hand)
    {
        // Comparing with false also skips the hand while the scramble state is null, as it is
        // until OnStart.
        if (_scrambleState?.IsActiveForHand(hand.HandSide) != false || hand.AntiStuckHelper.IsAntistuckWorking)
            return;
        var (head, target) = (locomotion.Rig.Head.Position, hand.RealHandTransform.position);
        // The visual target is tried first, and the hand itself only if that is not cut off; hit
        // belongs to whichever succeeded. The direction passed on points from the hand towards the
        // head.
        if (IsCutOff(hand.VisualHandTarget.Position, out var hit) || IsCutOff(hand.Transform.Position, out hit))
            hand.AntiStuckHelper.TryToResetSoft(hit.Point, (head - hand.Transform.Position).Normalized);

        bool IsCutOff(Vector3 point, out RaycastHit obstacle)
        {
            // Needed because a point within the distance limit skips the linecast, which would
            // otherwise set the result.
            obstacle = default;
            return Vector3.Distance(point, target) > stuckedMaxDistance
                && Physics.Linecast(head, point, out obstacle, collisionMask, QueryTriggers.Ignore);
        }
    }
}
