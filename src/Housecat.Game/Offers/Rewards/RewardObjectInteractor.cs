using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Offers.Rewards;

/// <summary>Lets a locked reward prop swallow a press before the ordinary interactors see it.</summary>
public sealed class RewardObjectInteractor : Component, IInteractor
{
    public bool InteractWith(InteractableObject interactable) =>
        interactable.Get<RewardObjectInteractable>()?.Interact() ?? false;
}
