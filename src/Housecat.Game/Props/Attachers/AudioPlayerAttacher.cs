using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Attachers;

/// <summary>Beside a lock: sounds at the key as it goes in and as it comes out.</summary>
public abstract class AudioPlayerAttacher : LockListener<Attacher>
{
    [Inject]
    protected AudioEventSystem _audioEventSystem;

    protected abstract SoundEvent SoundNameStateOn { get; }

    protected abstract SoundEvent SoundNameStateOff { get; }

    protected override void OnKeySeated(Attacher key) =>
        _audioEventSystem.PlayOnObject(SoundNameStateOn, key.SceneObject);

    protected override void OnKeyReleased(Attacher key) =>
        _audioEventSystem.PlayOnObject(SoundNameStateOff, key.SceneObject);
}
