namespace Housecat.Game.Cat.CloseUps;

/// <summary>A prop that is used from a fixed close-up view.</summary>
public interface IUniqueInteractable
{
    /// <summary>From the moment the close-up is entered until leaving it starts.</summary>
    bool IsInInteraction { get; }

    /// <summary>Starts the camera's way back, after which the cat has its controls again.</summary>
    void ExitInteract();
}
