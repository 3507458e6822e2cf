namespace Housecat.Game.Interaction.Aiming;

/// <summary>One of the cat's ways of using things. It sits on or below the cat's <c>ObjectInteractor</c>.</summary>
public interface IInteractor
{
    /// <summary>While this is true it is offered nothing.</summary>
    bool IsInProgress => false;

    /// <summary>Returns false, having done nothing, for a kind that it doesn't handle.</summary>
    bool InteractWith(InteractableObject interactable);

    /// <summary>Ends or drops whatever it holds or does.</summary>
    void EmptyInteract() { }
}
