using Housecat.Engine.Scenes;

namespace Housecat.Game.Interaction.Aiming;

/// <summary>Accepts one kind of interactable, which then does all the work itself.</summary>
public abstract class KindInteractor<TKind> : Component, IInteractor
    where TKind : InteractableObject
{
    public bool InteractWith(InteractableObject interactable) => interactable is TKind && interactable.Interact();
}
