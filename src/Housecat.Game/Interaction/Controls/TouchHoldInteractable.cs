using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Interaction.Controls;

/// <summary>A switch: each use gives the control on its object the other of the states 1 and 0.</summary>
public sealed class TouchHoldInteractable : InteractableObject
{
    /// <summary>The state sent next.</summary>
    internal int interactValue = 1;

    public override bool Interact()
    {
        var state = interactValue;
        interactValue = Math.Abs(state - 1);
        Require<PhysicController>().ChangeStateController(state);
        return true;
    }
}
