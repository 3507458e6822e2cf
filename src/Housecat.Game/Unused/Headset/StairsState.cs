/*
 * Applies stair values through Tuning while a StairsMarker lies below the head. CanEnterState
 * saves the old values on entry, OnUpdate writes the stair values, and OnExit restores the saved
 * ones; TrackedBody calls OnExit after all states have had their turn in the step.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>On stairs the paws' triggers are wider and there is no belly capsule.</summary>
public sealed class StairsState : LocomotionState
{
    internal LayerMask stairsLayerMask;
    internal float handsColliderMultiplier = 1.5f;
    internal float walkPowerOnStairs = 1.05f;

    private WalkState _walkState;
    private (float WalkPower, float HandsMultiplier, float BellyRadius) _before;

    private (float WalkPower, float HandsMultiplier, float BellyRadius) Tuning
    {
        get => (_walkState.powerMultiplier, Locomotion.HandsRadiusMultiplier, Locomotion.BellyCollider.Radius);
        set => (_walkState.powerMultiplier, Locomotion.HandsRadiusMultiplier, Locomotion.BellyCollider.Radius) = value;
    }

    public override void Initialize(TrackedBody locomotion)
    {
        base.Initialize(locomotion);
        _walkState = locomotion.GetState<WalkState>()!;
    }

    public override bool CanEnterState(IList<MoveData> moveData)
    {
        if (
            !LookDown(Rig.Head.Position, Locomotion.BodyCollider.Height, stairsLayerMask, out var ground)
            || ground.Collider.Get<StairsMarker>() is null
        )
            return false;
        // Saved only while inactive: a later step would save the stair values themselves, and
        // leaving would then restore nothing.
        if (!IsCanEnterOrActive)
            _before = Tuning;
        return true;
    }

    public override void OnUpdate(IList<MoveData> moveData) =>
        Tuning = (walkPowerOnStairs, handsColliderMultiplier, 0f);

    public override void OnExit() => Tuning = _before;
}
