using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Controls;

/// <summary>Lets the cat press or turn something that is not one of the usual controls.</summary>
public sealed class RotatorLikeInteractable : Component;

/// <summary>Works one family of mechanisms. A press on a busy one is still taken, so nothing else gets it.</summary>
public abstract class MechanismInteractor : Component, IInteractor
{
    public bool InteractWith(InteractableObject interactable)
    {
        if (!Handles(interactable))
            return false;
        interactable.Interact();
        return true;
    }

    protected abstract bool Handles(InteractableObject interactable);
}

public sealed class ArticulationInteractor : MechanismInteractor
{
    protected override bool Handles(InteractableObject interactable) =>
        interactable.GetInParent<ArticulationBody>() is not null
        && interactable.GetInParent<ArticulationInteractable>() is not null;
}

public sealed class ButtonInteractor : MechanismInteractor
{
    protected override bool Handles(InteractableObject interactable) =>
        interactable.GetInParent<SpringButton>() is not null
        || interactable.GetInParent<RotationController>() is not null
        || interactable.GetInParent<RotatorLikeInteractable>() is not null;
}

public sealed class TouchHoldInteractor : Component, IInteractor
{
    public bool InteractWith(InteractableObject interactable) =>
        interactable.GetInParent<TouchHoldInteractable>() is not null && interactable.Interact();
}
