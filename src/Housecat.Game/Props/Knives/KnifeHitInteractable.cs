/*
 * Takes the object that the grab interactor really holds and goes on only if it carries a Knife
 * and this object's own Breakable parts by cutting. Then it plays the cut on the knife and breaks
 * the food.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Knives;

/// <summary>Falls into slices when it is swiped with a knife in the paw.</summary>
public sealed class KnifeHitInteractable : Component, IHitInteractable
{
    private ObjectInteractor? _objectInteractor;
    private AudioEventSystem _audioEventSystem;

    public void Construct(ObjectInteractor? objectInteractor, AudioEventSystem audioEventSystem) =>
        (_objectInteractor, _audioEventSystem) = (objectInteractor, audioEventSystem);

    public void OnHitInteract()
    {
        var held = _objectInteractor?.GetInteractor<ObjectGrabInteractor>()?.RealHeldObject;
        // An absent interactor, an empty paw or a held object without a Knife all give null here,
        // and the swipe is ignored.
        if (held?.Get<Knife>() is not { } knife || Get<Breakable>() is not { PartingType: PartingType.Cut } breakable)
            return;

        _audioEventSystem.PlayOnObject(_audioEventSystem.ChiefKnifeCut, knife.SceneObject);
        breakable.Break();
    }
}
