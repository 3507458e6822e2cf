using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Grabbing;

namespace Housecat.Game.Interaction.Attaching;

/// <summary>Something that takes a prop out of the cat's paw.</summary>
public abstract class ReceptacleInteractable : InteractableObject
{
    private ObjectInteractor? _objectInteractor;

    /// <summary>Whether it would take what the paw holds.</summary>
    public virtual bool Fits => IsCanInteract;

    /// <summary>Null in a scene without the cat.</summary>
    protected ObjectGrabInteractor? GrabInteractor => _objectInteractor?.GetInteractor<ObjectGrabInteractor>();

    public void Construct(ObjectInteractor? objectInteractor) => _objectInteractor = objectInteractor;

    protected T? Held<T>()
        where T : class => GrabInteractor?.RealHeldObject?.Get<T>();

    protected void DropHeld() => GrabInteractor?.EmptyInteract();
}
