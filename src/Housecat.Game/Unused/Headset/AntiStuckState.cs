/*
 * Resets each hand that is almost still and yet far from its real target, judging every sample in
 * the move data on its own.
 */
namespace Housecat.Game.Unused.Headset;

/// <summary>Puts a paw back on its target when it rests far behind.</summary>
public sealed class AntiStuckState : LocomotionState
{
    internal float stuckedMaxSpeed = 0.025f;
    internal float stuckedMaxDistance = 0.9f;

    public override bool CanEnterState(IList<MoveData> moveData) => true;

    public override void OnUpdate(IList<MoveData> moveData)
    {
        for (var i = 0; i < moveData.Count; i++)
        {
            var (sample, target) = (moveData[i], moveData[i].realHandTransform);
            // Both limits must hold: a paw 1 m behind is reset at speed 0.02 but left alone at
            // 0.5, when it may still be catching up.
            if (
                sample.speed <= stuckedMaxSpeed
                && Vector3.Distance(sample.handPosition, target.position) >= stuckedMaxDistance
            )
                Rig.GetHand(target.handSide)?.ResetHand();
        }
    }
}
