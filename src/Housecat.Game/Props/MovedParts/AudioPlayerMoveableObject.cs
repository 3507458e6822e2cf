/*
 * Ties a sound loop to the movement events of the MoveableObjectLogic that it requires. A start
 * plays the loop that the subclass names, at the moving visual, and a completion fades it out.
 * Listening lasts only while this is enabled.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.MovedParts;

/// <summary>Plays a loop while the part beside it moves.</summary>
public abstract class AudioPlayerMoveableObject : Component
{
    [Inject]
    protected AudioEventSystem _audioEventSystem;

    private readonly LoopingSound _audioLoop = new();
    private MoveableObjectLogic _moveableObject;

    protected abstract SoundEvent SoundNameLoop { get; }

    protected override void OnWake() => _moveableObject = Require<MoveableObjectLogic>();

    protected override void OnEnable()
    {
        _moveableObject.MovementStarted += OnMovementStarted;
        _moveableObject.MovementCompleted += OnMovementCompleted;
    }

    protected override void OnDisable()
    {
        _moveableObject.MovementStarted -= OnMovementStarted;
        _moveableObject.MovementCompleted -= OnMovementCompleted;
        // Once unsubscribed, this no longer hears a move complete, so a loop still playing would
        // go on.
        _audioLoop.FadeOut();
    }

    private void OnMovementStarted() => _audioLoop.Play(SoundNameLoop, _moveableObject.Visual);

    private void OnMovementCompleted() => _audioLoop.FadeOut();
}
