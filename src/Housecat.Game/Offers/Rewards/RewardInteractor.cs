using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Offers.Rewards;

public sealed class RewardInteractor : Component, IInteractor
{
    public bool InteractWith(InteractableObject interactable) => interactable is RewardObjectInteractable or RewardedPaidItemObject && interactable.Interact();
}
