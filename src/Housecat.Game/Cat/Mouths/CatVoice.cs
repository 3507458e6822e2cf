/*
 * Turns trigger presses from both paws into meows: a press passes one check of its paw, then
 * starts a routine that plays the sound and raises the event halfway. Construct must come before
 * the first meow, as the routine uses the audio system without a null check.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;

namespace Housecat.Game.Cat.Mouths;

/// <summary>Meows when the trigger of an empty paw is tapped, which is the right button.</summary>
public sealed class CatVoice : Behaviour
{
    internal PawStatePoser _leftPawStatePoser;
    internal PawStatePoser _rightPawStatePoser;

    /// <summary>The least seconds between two meows.</summary>
    internal float _meowInterval = 0.5f;

    private AudioEventSystem _audioEventSystem;
    private Routine? _meow;

    /// <summary>Halfway through a meow.</summary>
    public event Action? OnMeow;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void PlayMeow()
    {
        // True when there is no routine yet or the last one is done, so a press during a meow is
        // dropped, not queued.
        if (_meow is not { IsDone: false })
            _meow = StartRoutine(Meow());
    }

    protected override void OnEnable()
    {
        _leftPawStatePoser.OnTriggerPressed += HearLeft;
        _rightPawStatePoser.OnTriggerPressed += HearRight;
    }

    protected override void OnDisable()
    {
        _leftPawStatePoser.OnTriggerPressed -= HearLeft;
        _rightPawStatePoser.OnTriggerPressed -= HearRight;
    }

    private void HearLeft() => MeowIfFree(_leftPawStatePoser);

    private void HearRight() => MeowIfFree(_rightPawStatePoser);

    private void MeowIfFree(PawStatePoser paw)
    {
        if (!paw.IsPointing && !paw.SurfaceDetector.Grabber.IsGrabbing)
            PlayMeow();
    }

    private IEnumerator<Wait> Meow()
    {
        _audioEventSystem.PlayMeow();
        yield return Wait.Seconds(_meowInterval / 2f);

        OnMeow?.Invoke();
        // Keeps the routine unfinished, which holds back the next meow: at 0.5, the event comes
        // after 0.25 s and a new meow after 0.5 s.
        yield return Wait.Seconds(_meowInterval / 2f);
    }
}
