namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>An action that looks for a culprit, and may lead to an <see cref="ICatPursuit"/>.</summary>
public interface ICatSuspicion
{
    /// <summary>The mind is made up, and only a glare is between the cat and the hunt.</summary>
    bool IsCatBlamed { get; }
}
