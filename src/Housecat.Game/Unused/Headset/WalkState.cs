using Housecat.Engine.Tweening;

namespace Housecat.Game.Unused.Headset;

/// <summary>The default state. While the others have taken over, the belly capsule is grown.</summary>
public sealed class WalkState : LocomotionState
{
    private const float BellyRadius = 0.18f;
    private const float BellySeconds = 0.5f;

    /// <summary>Stairs change it while the cat is on them.</summary>
    public float powerMultiplier = 1f;

    private bool _isBellyActive;

    public override bool CanEnterState(IList<MoveData> moveData)
    {
        var isTakenOver =
            Locomotion.JumpedAt is not null
            && IsRunning<ClimbState>()
            && IsRunning<StairsState>()
            && IsRunning<ScrambleState>();
        if (isTakenOver != _isBellyActive)
            ResizeBelly(isTakenOver);
        return !isTakenOver;
    }

    public override void OnUpdate(IList<MoveData> moveData) { }

    private void ResizeBelly(bool isActive)
    {
        _isBellyActive = isActive;
        var belly = Locomotion.BellyCollider;
        Tweens
            .To(() => belly.Radius, radius => belly.Radius = radius, isActive ? BellyRadius : 0f, BellySeconds)
            .For(this);
    }
}
