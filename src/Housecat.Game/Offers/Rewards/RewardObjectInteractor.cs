using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Offers.Rewards;

/// <summary>Asks a reward prop before the ordinary interactors. It passes every press on to them.</summary>
public sealed class RewardObjectInteractor : Component, IInteractor
{
    public bool InteractWith(InteractableObject interactable) =>
        interactable.Get<RewardObjectInteractable>()?.Interact() ?? false;
}
