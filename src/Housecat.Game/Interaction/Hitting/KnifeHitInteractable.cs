/*
 * Breaks the object beside it on a swipe, provided that the paw holds a knife and the breakable
 * there parts by being cut. Any other swipe passes without effect.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Detection;
using Housecat.Game.Interaction.Grabbing;
using Housecat.Game.Kitchen.Utensils;
using Housecat.Game.Mechanisms.Breaking;

namespace Housecat.Game.Interaction.Hitting;

/// <summary>Falls into slices when it is swiped with a knife in the paw.</summary>
public sealed class KnifeHitInteractable : Component, IHitInteractable
{
    private ObjectInteractor? _objectInteractor;

    public void Construct(ObjectInteractor? objectInteractor) => _objectInteractor = objectInteractor;

    public void OnHitInteract()
    {
        // Stays null without an interactor or with an empty paw, and the test below then fails
        // quietly.
        var held = _objectInteractor?.GetInteractor<ObjectGrabInteractor>()?.RealHeldObject;
        if (held?.Get<Knife>() is not null && Get<Breakable>() is { PartingType: PartingType.Cut } breakable)
            breakable.Break();
    }
}
