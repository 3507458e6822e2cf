/*
 * Plays a sound on the socket's object whenever its OnPlug fires, with subclasses choosing which.
 * Construct has to come before the first such event, as the sounds are read from the audio system
 * only then.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.SpringSockets;

/// <summary>Beside a spring socket: sounds as a plug goes in and as it comes out.</summary>
public abstract class SpringSocketSound : Behaviour
{
    protected AudioEventSystem _audioEventSystem;

    protected abstract SoundEvent AttachSound { get; }

    protected virtual SoundEvent DeattachSound => AttachSound;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => Require<SpringSocket>().OnPlug += Play;

    /// <summary>
    /// Get instead of Require, as the socket may already be gone here.
    /// </summary>
    protected override void OnDisable() => Get<SpringSocket>()?.OnPlug -= Play;

    private void Play(SpringSocket socket, SpringPlug plug, bool isPlugged) =>
        _audioEventSystem.PlayOnObject(isPlugged ? AttachSound : DeattachSound, socket.SceneObject);
}
