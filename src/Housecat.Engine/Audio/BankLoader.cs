using Housecat.Engine.Scenes;

namespace Housecat.Engine.Audio;

/// <summary>Holds a list of banks until it is told to load them.</summary>
public sealed class BankLoader : Component
{
    public IReadOnlyList<SoundBank> Banks { get; set; } = [];

    public void Load()
    {
        foreach (var bank in Banks)
            Audio.Load(bank);
    }
}
