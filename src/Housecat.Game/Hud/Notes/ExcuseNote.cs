using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says why a thing doesn't work yet, to whoever tries it. It goes once the thing does.</summary>
public sealed class ExcuseNote : InteractableObject
{
    /// <summary>Where the prompt is shown.</summary>
    internal Transform _point;

    internal string _text = "";

    /// <summary>Takes what the thing lacks, also out of the mouth.</summary>
    internal ReceptacleInteractable? _lock;

    /// <summary>A full paw may hold what the thing lacks.</summary>
    public override bool IsCanInteract => !ObjectGrabInteractor.IsInProcess && _lock is not { Fits: true };

    public override Transform InteractPoint => _point;

    public override bool Interact()
    {
        Scene.Find<InfoPanelHUD>()?.Tell(_text);
        return true;
    }
}
