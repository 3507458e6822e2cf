using Housecat.Content.Sounds.Tables;
using Housecat.Engine.Audio;

namespace Housecat.Content.Sounds;

/// <summary>Every sound of the game, each under the name that the audio service's catalogue gives it.</summary>
public static class GameSounds
{
    /// <summary>Holds only recipes until a sound device asks for samples, which every runtime then shares.</summary>
    public static SoundBank Bank { get; } =
        new([
            .. AmbientSounds.All,
            .. MusicSounds.All,
            .. ThingSounds.All,
            .. ControlSounds.All,
            .. HouseSounds.All,
            .. GarageSounds.All,
            .. YardSounds.All,
            .. InterfaceSounds.All,
            .. CatSounds.All,
            .. PeopleSounds.All,
            .. AnimalSounds.All,
        ]);
}
