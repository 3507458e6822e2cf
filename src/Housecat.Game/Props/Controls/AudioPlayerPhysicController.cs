/*
 * Listens to the PhysicController on its own object and plays a sound there at each change of
 * state. Subclasses supply the two sounds. The controller is looked up in OnWake, which must come
 * before OnEnable subscribes to it.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Controls;

/// <summary>Gives the control beside it one sound for state 1 and another for every other state.</summary>
public abstract class AudioPlayerPhysicController : Component
{
    [Inject]
    protected AudioEventSystem _audioEventSystem;

    private PhysicController _physicController;

    protected abstract SoundEvent SoundNameStateOn { get; }

    protected abstract SoundEvent SoundNameStateOff { get; }

    protected override void OnWake() => _physicController = Require<PhysicController>();

    protected override void OnEnable() => _physicController.OnStateChanged += OnStateChanged;

    protected override void OnDisable() => _physicController.OnStateChanged -= OnStateChanged;

    /// <summary>
    /// Both speeds come with the event but have no say in which sound is played.
    /// </summary>
    private void OnStateChanged(PhysicController control, int state, float linearSpeed, float angularSpeed) =>
        _audioEventSystem.PlayOnObject(state == 1 ? SoundNameStateOn : SoundNameStateOff, control.SceneObject);
}
