using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

/// <summary>The paths of the game's buses. The pause screen mutes the two below the master.</summary>
public static class SoundBuses
{
    public const string Master = SoundBus.MasterPath;
    public const string Looped = "bus:/Looped";
    public const string Characters = "bus:/Characters";
}
