/*
 * Plays a sound at this object for each clip event of its Animator, which is fetched on waking
 * because enabling subscribes to it.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Doors;

/// <summary>The noise of a panel that its animator moves, at that animator's events.</summary>
public sealed class SlidingPanelSound : Component
{
    /// <summary>
    /// The constant's name is also the text that clip events are compared with, so renaming it
    /// changes which event knocks.
    /// </summary>
    public const string Knocks = nameof(Knocks);
    public const string Slides = nameof(Slides);

    private AudioEventSystem _audioEventSystem;
    private Animator _animator;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _animator = Require<Animator>();

    protected override void OnEnable() => _animator.OnClipEvent += Play;

    protected override void OnDisable() => _animator.OnClipEvent -= Play;

    /// <summary>
    /// Any name other than Knocks, not just Slides, gives the gate sound.
    /// </summary>
    private void Play(string name) =>
        _audioEventSystem.PlayOnObject(
            name == Knocks ? _audioEventSystem.WallHit : _audioEventSystem.GateOpen,
            SceneObject
        );
}
