/*
 * Names the sounds of the watch, the rewards and the menus; no method of this class plays them, so
 * their callers choose how.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

// The watch and the menus.
public sealed partial class AudioEventSystem
{
    /// <summary>
    /// PlayOnObject drops a sound while the scene is settling, whereas PlayOnHead does not check
    /// for that. This matters for a sound wanted right after a load.
    /// </summary>
    public readonly SoundEvent WatchOpen = new(nameof(WatchOpen));
    public readonly SoundEvent WatchClose = new(nameof(WatchClose));
    public readonly SoundEvent NotifyBell = new(nameof(NotifyBell));
    public readonly SoundEvent LevelUp = new(nameof(LevelUp));
    public readonly SoundEvent XpUp = new(nameof(XpUp));
    public readonly SoundEvent MissionComplete = new(nameof(MissionComplete));

    [Uncalled]
    public readonly SoundEvent UITV = new(nameof(UITV));
    public readonly SoundEvent MenuButton = new(nameof(MenuButton));

    [Uncalled]
    public readonly SoundEvent MenuSelectObject = new(nameof(MenuSelectObject));
    public readonly SoundEvent MenuSelecting = new(nameof(MenuSelecting));

    [Uncalled]
    public readonly SoundEvent MenuBuy = new(nameof(MenuBuy));
}
