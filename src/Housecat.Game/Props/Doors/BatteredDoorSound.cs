/*
 * Turns each OnHit of its KillableDoor into a sound played at that door, which is looked up on
 * waking because enabling and disabling both need it.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Doors;

/// <summary>The noise of battering a wooden door, and of its giving way.</summary>
public sealed class BatteredDoorSound : Component
{
    private AudioEventSystem _audioEventSystem;
    private KillableDoor _door;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _door = Require<KillableDoor>();

    protected override void OnEnable() => _door.OnHit += Play;

    protected override void OnDisable() => _door.OnHit -= Play;

    /// <summary>
    /// KillableDoor sets the flag before it reports the killing blow, so that blow gives the break
    /// sound alone.
    /// </summary>
    private void Play(KillableDoor door, bool isKilled) =>
        _audioEventSystem.PlayOnObject(
            isKilled ? _audioEventSystem.WallBreak : _audioEventSystem.WallHit,
            door.SceneObject
        );
}
