using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Grabbing;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Knives;

/// <summary>Falls into slices when it is swiped with a knife in the paw.</summary>
public sealed class KnifeHitInteractable : Component, IHitInteractable
{
    private ObjectInteractor? _objectInteractor;

    public void Construct(ObjectInteractor? objectInteractor) => _objectInteractor = objectInteractor;

    public void OnHitInteract()
    {
        var held = _objectInteractor?.GetInteractor<ObjectGrabInteractor>()?.RealHeldObject;
        if (held?.Get<Knife>() is not null && Get<Breakable>() is { PartingType: PartingType.Cut } breakable)
            breakable.Break();
    }
}
