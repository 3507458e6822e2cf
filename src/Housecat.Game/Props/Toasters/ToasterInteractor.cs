using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Toasters;

/// <summary>Puts bread into a toaster, or into one slot of it.</summary>
public sealed class ToasterInteractor : Component, IInteractor
{
    public bool InteractWith(InteractableObject interactable) =>
        interactable is ToasterInteractable or ToasterHoleInteractable && interactable.Interact();
}
