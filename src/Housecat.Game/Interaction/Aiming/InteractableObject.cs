using Housecat.Engine.Scenes;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Interaction.Aiming;

/// <summary>Something that the cat can aim at and use.</summary>
public abstract class InteractableObject : Behaviour
{
    public virtual bool IsCanInteract => true;

    /// <summary>A button: it is narrower than a paw, and only a swipe right at it presses it.</summary>
    public virtual bool IsControl => false;

    /// <summary>It tells on the screen what to press, in place of the prompt.</summary>
    public virtual bool HasOwnSign => false;

    /// <summary>Where the prompt is shown.</summary>
    public virtual Transform InteractPoint => Transform;

    /// <summary>Lit while this is the target. For most kinds it is the one on their own object.</summary>
    public virtual OutlineRenderer? Outline => Get<OutlineRenderer>();

    /// <summary>
    /// The one that really handles an interaction. A chain of these must end at one that names itself.
    /// </summary>
    public virtual InteractableObject RealInteractable => this;

    /// <summary>The end of that chain.</summary>
    public InteractableObject Handler
    {
        get
        {
            var last = this;
            while (last.RealInteractable != last)
                last = last.RealInteractable;
            return last;
        }
    }

    /// <summary>Its own side of an interaction. Returns whether that took place.</summary>
    public abstract bool Interact();
}
