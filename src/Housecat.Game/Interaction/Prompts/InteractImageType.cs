namespace Housecat.Game.Interaction.Prompts;

/// <summary>The icon of the prompt and of the interact button.</summary>
public enum InteractImageType
{
    Default = 0,
    Unique = 1,
    Reward = 2,
}
