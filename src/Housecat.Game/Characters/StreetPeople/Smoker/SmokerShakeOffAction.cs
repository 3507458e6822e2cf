/*
 * Plays the ShakeOff clip and waits two seconds by default, while the ash is left to the clip's
 * own event so that it falls in time with the hand. The handler stays subscribed from OnStart to
 * OnDestroy, not just while the action runs.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;

namespace Housecat.Game.Characters.StreetPeople.Smoker;

/// <summary>Taps the ash off.</summary>
public sealed class SmokerShakeOffAction : TeacupChore
{
    internal int _shakingState;
    internal int _shakedState;
    internal ParticleSystem _shakeOffParticles;

    /// <summary>Seconds.</summary>
    internal float _duration = 2f;

    protected override int DoingState => _shakingState;
    protected override int DoneState => _shakedState;
    protected override int State => SmokerAnimations.ShakeOff;

    protected override IEnumerator<Wait> Work()
    {
        yield return Pause(_duration);
    }

    protected override void OnStart() => Animator.OnReceivedEvent += OnReceivedEvent;

    protected override void OnDestroy() => Animator.OnReceivedEvent -= OnReceivedEvent;

    private void OnReceivedEvent(string eventName)
    {
        if (eventName != SmokerAnimationEvents.ShakeOff)
            return;

        // Playing comes second, since the particles' object may still be switched off.
        _shakeOffParticles.SceneObject.SetActive(true);
        _shakeOffParticles.Play();
    }
}
