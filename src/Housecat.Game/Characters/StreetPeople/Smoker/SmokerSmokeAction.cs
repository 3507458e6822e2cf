/*
 * Plays the Smoke clip for TeacupPastime's duration and then returns to Idle, while the smoke
 * waits for the clip's BreathOut event. The handler is tied to the component's life, from OnStart
 * to OnDestroy, and not to the action's.
 */
using Housecat.Engine.Particles;

namespace Housecat.Game.Characters.StreetPeople.Smoker;

/// <summary>Takes a drag and blows the smoke out.</summary>
public sealed class SmokerSmokeAction : TeacupPastime
{
    internal int _smokingState;
    internal int _smokedState;
    internal ParticleSystem _breathOutParticles;

    protected override int DoingState => _smokingState;
    protected override int DoneState => _smokedState;
    protected override int State => SmokerAnimations.Smoke;
    protected override int RestingState => SmokerAnimations.Idle;

    protected override void OnStart() => Animator.OnReceivedEvent += OnReceivedEvent;

    protected override void OnDestroy() => Animator.OnReceivedEvent -= OnReceivedEvent;

    private void OnReceivedEvent(string eventName)
    {
        // Events are told apart by name alone, so another one, such as ShakeOff, must be passed
        // over here.
        if (eventName != SmokerAnimationEvents.BreathOut)
            return;

        // Switching it on alone would show only the first breath.
        _breathOutParticles.SceneObject.SetActive(true);
        _breathOutParticles.Play();
    }
}
