/*
 * Passes a press on to reward props and reward boxes, and turns down everything else.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Detection;

namespace Housecat.Game.Offers.Rewards;

public sealed class RewardInteractor : Component, IInteractor
{
    /// <summary>
    /// The type pattern covers both kinds before the &amp;&amp; applies, so Interact is not called
    /// on other objects.
    /// </summary>
    public bool InteractWith(InteractableObject interactable) =>
        interactable is RewardObjectInteractable or RewardedPaidItemObject && interactable.Interact();
}
