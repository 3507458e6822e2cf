using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Cat.Aiming;

/// <summary>Something that takes a prop out of the cat's paw or, if that is empty, out of its mouth.</summary>
public abstract class ReceptacleInteractable : InteractableObject
{
    private ObjectInteractor? _objectInteractor;

    /// <summary>Whether it would take what the cat carries.</summary>
    public virtual bool Fits => IsCanInteract;

    /// <summary>Metres by which the aim may miss it.</summary>
    public virtual float AimRadius => 0.2f;

    /// <summary>Null in a scene without the cat.</summary>
    protected ObjectGrabInteractor? GrabInteractor => _objectInteractor?.GetInteractor<ObjectGrabInteractor>();

    public void Construct(ObjectInteractor? objectInteractor) => _objectInteractor = objectInteractor;

    protected bool IsPawFull => GrabInteractor is { IsInProgress: true };

    private Mouth? Mouth => field ??= Scene.Find<Mouth>();

    protected T? Held<T>()
        where T : class =>
        IsPawFull ? GrabInteractor?.RealHeldObject?.Get<T>()
        : Mouth is { IsObjectInMouth: true, ObjectInMouth: { IsDestroyed: false } mouthful }
            ? mouthful.SurfaceMarker.Get<T>()
        : null;

    protected void DropHeld()
    {
        if (IsPawFull)
            GrabInteractor?.EmptyInteract();
        else
            Mouth?.MouthRelease();
    }
}
