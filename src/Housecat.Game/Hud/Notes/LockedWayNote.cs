using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says why a way to another place stays shut, to whoever tries its doors.</summary>
public sealed class LockedWayNote : InteractableObject
{
    internal TransitionHole _way;

    /// <summary>Where the doors can be aimed at while they are locked.</summary>
    internal Collider _front;

    /// <summary>Where the prompt is shown, clear of the name on the doors.</summary>
    internal Transform _point;

    internal string _text = "";

    /// <summary>Only an empty paw tries the doors: a full one may hold the key.</summary>
    public override bool IsCanInteract => !_way.IsAcessible && !ObjectGrabInteractor.IsInProcess;

    public override bool IsControl => true;

    public override Transform InteractPoint => _point;

    public override bool Interact()
    {
        Scene.Find<InfoPanelHUD>()?.Tell(_text);
        return true;
    }

    protected override void OnFrame() => _front.Enabled = !_way.IsAcessible;
}
