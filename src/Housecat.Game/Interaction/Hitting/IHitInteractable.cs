namespace Housecat.Game.Interaction.Hitting;

/// <summary>A thing that reacts to being swiped. It sits on the object of the thing's surface marker.</summary>
public interface IHitInteractable
{
    void OnHitInteract();
}
