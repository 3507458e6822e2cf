using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says why a thing doesn't work yet, to whoever tries it. It goes once the thing does.</summary>
public sealed class ExcuseNote : InteractableObject
{
    /// <summary>Where the prompt is shown.</summary>
    internal Transform _point;

    internal string _text = "";

    /// <summary>A full paw or mouth may hold what the thing lacks.</summary>
    public override bool IsCanInteract => !ObjectGrabInteractor.IsInProcess && Mouth is not { IsObjectInMouth: true };

    public override Transform InteractPoint => _point;

    private Mouth? Mouth => field ??= Scene.Find<Mouth>();

    public override bool Interact()
    {
        Scene.Find<InfoPanelHUD>()?.Tell(_text);
        return true;
    }
}
