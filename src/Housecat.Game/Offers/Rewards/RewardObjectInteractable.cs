using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Interaction.Aiming;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Offers.Rewards;

/// <summary>
/// Marks a prop as a reward. It unlocks itself at the start, and leaves every use to the prop's ordinary interactable,
/// which comes first.
/// </summary>
public sealed class RewardObjectInteractable : InteractableObject
{
    /// <summary>Seconds.</summary>
    private const float UnlockDelay = 0.1f;

    internal RewardObjectInteractable[] connectedRewardInteractables = [];
    internal Label? rentLabel;

    private InteractableObject? rewardInteractable;

    [Uncalled]
    public bool IsLocked { get; private set; } = true;

    public override OutlineRenderer? Outline => rewardInteractable == this ? base.Outline : rewardInteractable?.Outline;

    public override bool Interact() => false;

    public void Unlock()
    {
        // Tweens, because a connected prop may still be hidden in its box.
        foreach (var reward in connectedRewardInteractables.Prepend(this))
            Tweens.After(UnlockDelay, () => reward.IsLocked = false).For(this);
    }

    [Uncalled]
    public void ForceUnlock() => Unlock();

    protected override void OnWake()
    {
        rewardInteractable = Get<InteractableObject>();
        rentLabel?.SceneObject.SetActive(false);
    }

    protected override void OnStart()
    {
        Unlock();
        IsLocked = false;
    }
}
