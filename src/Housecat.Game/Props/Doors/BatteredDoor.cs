/*
 * Plays a hit or break sound at the door on each OnHit of the one that Battered gives. Subclasses
 * can swap the door and either sound.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Doors;

/// <summary>The noise of battering a door, and of its giving way.</summary>
public class BatteredDoor : Component
{
    protected AudioEventSystem _audioEventSystem;

    /// <summary>
    /// Read on enabling and again on disabling, so an override must be ready by then and give the
    /// same door both times, or the handler stays on the first.
    /// </summary>
    protected virtual KillableDoor Battered => Require<KillableDoor>();

    protected virtual SoundEvent HitSound => _audioEventSystem.WallHit;

    protected virtual SoundEvent BreakSound => _audioEventSystem.WallBreak;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => Battered.OnHit += PlayHit;

    protected override void OnDisable() => Battered.OnHit -= PlayHit;

    private void PlayHit(KillableDoor door, bool isKilled) =>
        _audioEventSystem.PlayOnObject(isKilled ? BreakSound : HitSound, door.SceneObject);
}
