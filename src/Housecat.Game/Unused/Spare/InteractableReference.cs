using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Unused.Spare;

/// <summary>Lets a separate part of a prop, such as a handle or a lid, stand for the prop.</summary>
public sealed class InteractableReference : InteractableObject
{
    internal InteractableObject _interactableRef;

    public override bool IsCanInteract => _interactableRef.IsCanInteract;

    public override InteractableObject RealInteractable => _interactableRef;

    public override bool Interact() => false;
}
