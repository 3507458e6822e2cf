using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Cat.CloseUps;

/// <summary>An interactor that runs close-ups.</summary>
public interface IUniqueInteractor : IInteractor
{
    void ExitInteract();
}
