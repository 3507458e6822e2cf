/*
 * Plays AttachSound on the slots' object each time AttachSlots on the same object raises
 * OnAttached. Construct must supply the audio system before that. SetAttachInstant stays silent,
 * since it does not raise the event.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>Beside the slots: sounds for each part that they fit.</summary>
public abstract class AttachSlotSound : Behaviour
{
    protected AudioEventSystem _audioEventSystem;

    protected abstract SoundEvent AttachSound { get; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => Require<AttachSlots>().OnAttached += Play;

    /// <summary>
    /// Get instead of Require, so a missing AttachSlots is tolerated here.
    /// </summary>
    protected override void OnDisable() => Get<AttachSlots>()?.OnAttached -= Play;

    private void Play(AttachSlots slots, SlotAttachable part) =>
        _audioEventSystem.PlayOnObject(AttachSound, slots.SceneObject);
}
